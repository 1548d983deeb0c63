using System.Globalization;

namespace Quorzel.Shared.UI.UserProfile;

// What the player's record tells.
public sealed partial class UserProfilePage
{
    List<ProfilePanel> panels = [];

    InnerPopups Inner => innerHost.OrNull()?.Popups ?? new();

    void Fill()
    {
        UpdateLogin();
        UpdateProfileCover();
        head.Level.Text = user!.level.ToString(CultureInfo.InvariantCulture);
        UpdateCountry();
        chips.Setup(user);
        SetupButtons();
        EnterSections();
        head.Number.Show(isOwnProfile ? SignedIn.User?.player_number ?? "" : "", hasMore: head.Country.ActiveSelf);
    }

    void UpdateLogin() => head.Name.Component.SetUser(user!, ItemsHelpers.DARK_BACKGROUND);

    void UpdateProfileCover() => head.Cover.Render(user!, null, useSupplementaryCoverUrl: !isWide);

    void UpdateCountry()
    {
        if (user!.country is null)
            return;
        head.Country.SetActive(true);
        head.CountryName.Text = I18n.RTL((I18n.CurrentFamilyLanguage() == "en" ? user.country : user.ar_country) ?? "");
        if (UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts?.GetCountryFlag(user.country_code) is { } flag)
            ImageLoader.LoadSpriteToTarget(flag, head.Flag);
    }

    void EnterSections()
    {
        panels = Entries.Create<ProfilePanel>();
        foreach (var panel in panels)
            (panel.Player, panel.Popups, panel.Changed) = (user!, Inner, ShowSections);
        UpdateSectionsOrdering();
        foreach (var panel in panels)
            Object.Components.Add(panel);
    }

    /// <summary>As the player has put them; those that he cannot move come last.</summary>
    void UpdateSectionsOrdering()
    {
        panels = [.. panels.OrderBy(panel => OrderOf(panel.Key) ?? int.MaxValue)];
        sections.Arrange([.. panels.Where(panel => panel.IsOffered).Concat(panels.Where(panel => !panel.IsOffered)).Select(panel => panel.Place)]);
    }

    int? OrderOf(string key) => key switch
    {
        "badges" => user!.profile_settings?.badges?.order,
        "gifts" => user!.profile_settings?.gifts?.order,
        "collectables" => user!.profile_settings?.collectables?.order,
        _ => null,
    };

    /// <summary>Each is built in a frame of its own, when its turn has come.</summary>
    void RevealSections()
    {
        var offered = panels.FindAll(panel => panel.IsOffered);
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
        foreach (var panel in panels)
        {
            if (panel.IsOffered)
                ShowSection(panel);
            else
                panel.Show(false);
        }
    }

    void UpdateSections()
    {
        UpdateSectionsOrdering();
        foreach (var panel in panels)
        {
            panel.Player = user!;
            if (panel.Place.ActiveSelf)
                panel.Change();
        }
        ShowSections();
    }
}
