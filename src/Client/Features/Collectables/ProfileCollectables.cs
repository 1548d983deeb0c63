/*
 * Puts a collectables section on a profile, with up to three collections and a link to the full
 * wall. Build makes the parts and has to run before Change, which relies on the link and the
 * question being there. Change sets what is visible for the player at hand and asks for a load;
 * changes of the collectables state ask through the same question. The answer then fills the
 * shelf.
 */
using Quorzel.Interface;

[assembly: Quorzel.Entry<Quorzel.Collectables.ProfileCollectables>(order: 30)]

namespace Quorzel.Collectables;

/// <summary>The first of a player's collections on a shelf, and the way to all. The player may hide them.</summary>
sealed class ProfileCollectables : ProfilePanel
{
    const int MostShown = 3;

    /// <summary>A term that only the servers' own sheets have.</summary>
    const string InfoAddress = "profile.collectables" + ".info_btn_url";

    readonly CollectablesShelf shelf = new();
    readonly Label hiddenText = Theme.Body2.Label(Theme.Mist);
    readonly LocalizedText hiddenReason = new();
    GenericButton? wall;
    CollectablesQuestion? question;

    public override string Key => "collectables";

    /// <summary>
    /// Missing settings count as not hidden; only an explicit enabled: false hides the section.
    /// </summary>
    bool IsHidden => Player.profile_settings?.collectables is { enabled: false };

    public override SceneObject Build()
    {
        var hidden = new Words("Hidden", hiddenText) { Component = hiddenReason };
        var section = new ProfileSection("CollectablesSection", "profile.collectables") { Content = { shelf, hidden } };
        if (I18n.TermExists(InfoAddress))
            section.AddInfo(OpenInfoUrl);
        wall = section.AddLink("CollectablesWall", "profile.collectables_button_title", OpenCollectablesWall);
        question = new(this, LoadCollectables);
        question.Follow();
        return section;
    }

    public override void Change()
    {
        shelf.Object.SetActive(!IsHidden);
        hiddenText.Object.SetActive(IsHidden);
        hiddenReason.Term = IsMe ? "profile.collectables.section_hidden_title" : "profile.collectables.section_hidden_from_other_players";
        // The owner keeps the way to the wall even while the section is hidden; others lose it
        // together with the shelf.
        wall!.Object.SetActive(IsMe || !IsHidden);
        question!.Ask();
    }

    public static void OpenInfoUrl()
    {
        // The term is checked again here because the wall's banner calls this method directly,
        // without the check that Build makes.
        if (I18n.TermExists(InfoAddress))
            WebView.LoadUrl(I18n.TFixer(InfoAddress), "");
    }

    void OpenCollectablesWall() => PlayerProfileHelper.ShowCollectableWallPopup(Player.id, Popups.Parent, Popups.Shown, Popups.Closed);

    void LoadCollectables()
    {
        PlayerProfileActions.LoadCollectablesOf(Player.id, MostShown, found =>
        {
            if (this == null)
                return;
            // An empty answer shows the free places, while null means a failed request and leaves
            // the shelf as it was. Take holds the limit of three even if more come than were asked
            // for.
            if (found is [])
                shelf.ShowEmpty();
            else if (found is not null)
                shelf.Init([.. found.Take(MostShown)], Player.id, profileShelf: true);
        });
    }
}
