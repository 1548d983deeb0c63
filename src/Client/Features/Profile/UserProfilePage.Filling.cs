namespace Quorzel.Shared.UI.UserProfile;

// What the player's record tells.
public sealed partial class UserProfilePage
{
    InnerPopups Inner => innerHost.OrNull()?.Popups ?? new() { Closed = () => LookAgain().Forget() };

    void Fill()
    {
        UpdateLogin();
        UpdateProfileCover();
        head.ShowFacts(user!);
        chips.Setup(user!);
        SetupButtons();
        sections.Enter(user!, Inner, Object, ShowSections);
        head.Number.Show(isOwnProfile ? SignedIn.User?.player_number ?? "" : "", hasMore: head.Country.ActiveSelf);
    }

    void UpdateLogin() => head.Name.Component.SetUser(user!, ItemsHelpers.DARK_BACKGROUND);

    void UpdateProfileCover() => head.Cover.Render(user!, null, useSupplementaryCoverUrl: !isWide);

    /// <summary>Each is built in a frame of its own, when its turn has come.</summary>
    void RevealSections()
    {
        var offered = sections.Panels.FindAll(panel => panel.IsOffered);
        for (var i = 0; i < offered.Count; i++)
        {
            var panel = offered[i];
            CallLater(() => ShowSection(panel), Stagger * (i + 2));
        }
    }

    void ShowSection(ProfilePanel panel)
    {
        if (panel.Place.ActiveSelf)
            return;
        panel.Show(true);
        panel.Change();
        Reveal(panel.Place, 0);
    }

    /// <summary>Something that a feature tells of has changed.</summary>
    void ShowSections()
    {
        if (!elementsShown)
            return;
        foreach (var panel in sections.Panels)
        {
            if (panel.IsOffered)
                ShowSection(panel);
            else
                panel.Show(false);
        }
    }

    void UpdateSections()
    {
        sections.Update(user!);
        ShowSections();
    }
}
