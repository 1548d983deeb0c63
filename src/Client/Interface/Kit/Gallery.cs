using Quorzel.Models;
using Quorzel.Shared.UI.DesignSystem.Buttons;

[assembly: Template<Quorzel.Interface.Gallery>("Gallery/Kit")]

namespace Quorzel.Interface;

/// <summary>Everything of the kit on one screen, to be looked at after a change: `./look Gallery/Kit`.</summary>
sealed class Gallery : Component, ITemplate
{
    const float Gap = Theme.Space.BetweenBlocks;

    public static SceneObject Build()
    {
        var unread = new Badge();
        unread.Component.Count = 5;
        var many = new Badge();
        many.Component.Count = 120;
        var isOff = new Switch("Off");
        isOff.Component.Value = false;
        var gallery = new SceneObject("Gallery")
        {
            Components =
            {
                new Image { Color = Theme.Night },
                new VerticalGroup { Padding = new(Theme.Space.ScreenMargin), Spacing = Gap, ExpandsWidth = true },
            },
            Children =
            {
                Row(false, new IconButton("Chat", "chat") { Children = { unread } }, new IconButton("Notifications", "notifications") { Children = { many } },
                    new IconButton("Back", "arrow-left"), new IconButton("Locked", "lock") { Interactable = false }, new Switch("On"), isOff),
                Row(true, new GenericButton("Tokens") { Surface = Theme.Panel, Radius = Corners.Pill, Height = 96, Icon = "coin", IconColor = Theme.Brass, Text = "24,850", Type = Theme.Title2 },
                    new GenericButton("Rules") { Surface = Theme.Row, Height = 112, Icon = "rules", Term = "rules", Type = Theme.Body2_Bold }),
                new GenericButton("Play") { Surface = Theme.Buttons.Play, Radius = Theme.Radius.Panel, Height = 160, Term = "continue", Type = Theme.Display3 },
                Row(true, Design(ButtonStyle.Green, icon: ButtonIcon.Check), Design(ButtonStyle.Outline)),
                Row(true, Design(ButtonStyle.Yellow, ButtonSize.Medium), Design(ButtonStyle.Blue, ButtonSize.Medium, ButtonIcon.ArrowRight), Design(ButtonStyle.Grey, ButtonSize.Medium)),
                Row(true, Design(ButtonStyle.Red, ButtonSize.Small), Design(ButtonStyle.SolidGrey, ButtonSize.Small, ButtonIcon.FriendsIcon), Design(ButtonStyle.Purple, ButtonSize.Small)),
                Row(true, new DesignButton("Disabled") { Term = "confirm", Interactable = false }, new DesignButton("DisabledOutline") { Term = "cancel", Style = ButtonStyle.Outline, Interactable = false }),
                Row(false, Design(ButtonStyle.Green, ButtonSize.Square, ButtonIcon.GiftsIcon), Design(ButtonStyle.SolidGrey, ButtonSize.Square, ButtonIcon.SettingsIcon)),
                Row(true, new Tile("Gifts", "gifts") { Term = "news" }, new Tile("Piggy", "piggy") { Term = "support" }, new Tile("Missions", "missions") { Term = "whats_new" }),
                Row(false, Person("سلمى", "q:default", ""), Person("Karim_77", "", "", zorva: 1), Person("Nour", "q:hidden", """{"1":{"version":1,"applies_on":"seat_name"}}"""),
                    Person("أبو ليث", "q:default", """{"2":{"version":1,"applies_on":"seat_black"}}""")),
                new InputField("Input") { Term = "something_went_wrong" },
            },
        };
        gallery.Transform.Fill();
        return gallery;
    }

    static SceneObject Person(string login, string avatar, string items, int zorva = 0)
    {
        var (picture, name) = (new PlayerPicture(144), new PlayerName(Theme.Body2_Bold));
        var player = new MinUser { login = login, avatar = avatar, active_custom_items = items, zorva_left = zorva };
        picture.Component.SetUser(player);
        name.Component.SetUser(player, ItemsHelpers.DARK_BACKGROUND);
        return new SceneObject(login)
        {
            Components = { new VerticalGroup { Alignment = Alignment.UpperCenter, Spacing = 8 }, new LayoutElement { MinWidth = 200 } },
            Children = { picture, name },
        };
    }

    static DesignButton Design(ButtonStyle style, ButtonSize size = ButtonSize.Large, ButtonIcon icon = ButtonIcon.None) =>
        new(style.ToString()) { Style = style, Size = size, Icon = icon, Term = "confirm" };

    static SceneObject Row(bool fills, params SceneObject[] items)
    {
        var row = new SceneObject("Row") { Components = { new HorizontalGroup { Spacing = Gap, ExpandsWidth = fills }, new ReadingOrder() } };
        foreach (var item in items)
            row.Children.Add(item);
        return row;
    }
}
