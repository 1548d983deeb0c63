using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel.Shared.UI.UserProfile;

/// <summary>The panels of a profile: one below the other, or on wide pages the first above and the others side by side.</summary>
sealed class ProfileSections : KitObject
{
    readonly SceneObject? first,
        others;

    /// <summary>For the buttons in the corner of a wide page.</summary>
    const float RoomBeside = Theme.Space.TouchTarget + Theme.Space.BetweenBlocks;

    public ProfileSections(bool isWide)
        : base("Sections")
    {
        Components.Add(
            new VerticalGroup
            {
                Spacing = Theme.Space.BetweenBlocks,
                ExpandsWidth = true,
                Padding = new(isWide ? 0 : Theme.Space.ScreenMargin, 0),
            }
        );
        if (!isWide)
            return;
        Children.Add(first = new Column("First") { Padding = new(0, RoomBeside, 0, 0), ExpandsWidth = true });
        Children.Add(
            others = new Row("Others", Theme.Space.BetweenBlocks, Alignment.UpperLeft)
            {
                Group = { ExpandsWidth = true, ExpandsHeight = true },
                Components = { new LayoutElement { FlexibleHeight = 1 } },
            }
        );
    }

    /// <summary>In the player's own order; those that he cannot move come last.</summary>
    public List<ProfilePanel> Panels { get; private set; } = [];

    /// <summary>Makes all that features have entered.</summary>
    /// <param name="page">Carries their components.</param>
    public void Enter(User player, InnerPopups popups, SceneObject page, Action changed)
    {
        Panels = Entries.Create<ProfilePanel>();
        foreach (var panel in Panels)
            (panel.Player, panel.Popups, panel.Changed) = (player, popups, changed);
        Order(player.profile_settings);
        foreach (var panel in Panels)
            page.Components.Add(panel);
    }

    /// <summary>The player's record has come again.</summary>
    public void Update(User player)
    {
        Order(player.profile_settings);
        foreach (var panel in Panels)
        {
            panel.Player = player;
            if (panel.Place.ActiveSelf)
                panel.Change();
        }
    }

    void Order(ProfileSettings? settings)
    {
        Panels = [.. Panels.OrderBy(panel => panel.SettingIn(settings)?.order ?? int.MaxValue)];
        Arrange([.. Panels.Where(panel => panel.IsOffered).Concat(Panels.Where(panel => !panel.IsOffered)).Select(panel => panel.Place)]);
    }

    /// <summary>Puts all of them there, in that order. Those that show nothing keep no place.</summary>
    void Arrange(IReadOnlyList<SceneObject> places)
    {
        for (var i = 0; i < places.Count; i++)
        {
            var home =
                first == null ? Object
                : i == 0 ? first
                : others!;
            if (places[i].Parent != home)
                home.Children.Add(places[i]);
            places[i].SetAsLastSibling();
        }
    }
}
