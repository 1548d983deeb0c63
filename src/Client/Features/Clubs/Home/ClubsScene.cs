/*
 * Lays out the screen of clubs: the player's own club or founding card, the search row, the list
 * and the search results. Build wires the buttons to static methods that open popups, and these
 * reach the living screen through ins. The list is asked for whenever the screen is enabled or
 * pulled, with the filter that ClubsFilter leaves in filterData. While the games' ranking covers
 * the screen, ControlObjects switches the page off.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.ClubsScene>("Scenes/Clubs")]

namespace Quorzel;

/// <summary>All clubs to look into, the player's own above them, and the way to a new one.</summary>
sealed class ClubsScene : Component, ITemplate
{
    /// <summary>
    /// Set in WhenCreated. Callers have to expect null, since ins gives none before that or once
    /// the screen is gone.
    /// </summary>
    static readonly PerRun<ClubsScene?> instance = new(() => null);

    /// <summary>None until clubs were looked at.</summary>
    [ReturnsAlive]
    public static ClubsScene? ins => instance.Value.OrNull();

    /// <summary>What the list was last sifted by.</summary>
    public JObject? filterData { get; set; }

    /// <summary>
    /// Stored by ClubsFilter together with filterData, which holds only the country's code; the two
    /// belong together.
    /// </summary>
    public string filterCountryName { get; set; } = "";

    /// <summary>A ranking as large as the screen covers what lies here.</summary>
    public bool isOpen { get; private set; }

    public required GroupsList clubsList { get; init; }
    /// <summary>
    /// The first child of the frame rather than the scene object, so that switching it off leaves
    /// this component enabled and subscribed.
    /// </summary>
    public required SceneObject page { get; init; }
    public required SceneObject ClubsLeaderboardButton { get; init; }

    /// <summary>Stands there where games have no rankings of their own.</summary>
    public required SceneObject OlderLeaderboardButton { get; init; }

    public static SceneObject Build()
    {
        var (own, founding) = (OwnClubCard.Build(), FoundingCard.Build());
        // The list gets the same two cards that stand in the column above it, not copies.
        var clubs = new GroupsList { myClub = own, founding = founding };
        // Starts as loading, since the first request goes out only when the screen is enabled.
        var list = new ListView("Clubs", clubs.List)
        {
            Components = { clubs },
            Component = { IsLoading = true },
            Empty = new NothingHere("clubs", "clubs.none"),
            Pulled = { () => ins?.Ask() },
        };
        var (rankings, filter, signs) = (
            new IconButton("Rankings", "leaderboard") { IconColor = Theme.Brass },
            new IconButton("Filter", "sort"),
            new IconButton("Signs", "info")
        );
        var older = new IconButton("ClubsRanking", "leaderboard")
        {
            IconColor = Theme.Brass,
            Clicked = { ClubsLeaderboardScene.ShowLeaderBoard },
        };
        var top = new Column("Top") { ExpandsWidth = true, Children = { own, founding } };
        // All that gives way to the search. Both ranking buttons are named although only one is
        // shown, because the search brings back only what was active before.
        var (field, found) = ClubsSearchMode.Build([top, list, filter, rankings, older, signs]);
        // The cancel button is made by ClubsSearchMode but placed here, right beside the field.
        var row = new Row("SearchRow", Theme.Space.BetweenTargets, Alignment.UpperLeft)
        {
            Children = { field, field.Get<ClubsSearchMode>()!.cancelButton, filter, rankings, older, signs },
        };
        var page = new ScreenFrame("Panel")
        {
            HasInfoBar = true,
            HasNavigationBar = true,
            Content = { top, row, list, found },
        };
        var screen = new ClubsScene
        {
            clubsList = clubs,
            page = page.Object.Children[0],
            ClubsLeaderboardButton = rankings,
            OlderLeaderboardButton = older,
        };
        filter.Clicked.Add(OpenFilterPopup);
        signs.Clicked.Add(OpenIconsGuidePopup);
        rankings.Clicked.Add(GoToClubsLeaderboards);
        var scene = new SceneObject("Clubs") { Components = { screen, new ClubsRouteRenderer() }, Children = { page } };
        scene.Transform.Fill();
        return scene;
    }

    /// <summary>
    /// ClubsFilter dismisses itself by this same id.
    /// </summary>
    public static void OpenFilterPopup() => PopupsScheduler.Show(new BasePopup("club_Filter") { TemplatePath = "Clubs/Filter" });

    public static void OpenIconsGuidePopup() => PopupsScheduler.Show(new BasePopup("club_icons_guid") { TemplatePath = "Clubs/IconGuide" });

    /// <summary>
    /// The page goes off as the ranking starts to slide in and comes back as it starts to slide
    /// out, so that the clubs are already there while it leaves.
    /// </summary>
    public static void GoToClubsLeaderboards() =>
        PopupsScheduler.Show(
            new BasePopup(ClubsGamesLeaderboards.Id)
            {
                TemplatePath = "Clubs/ClubsGamesLeaderboards",
                OpenAnimation = new(PopupAnimation.PopupAnimationTween.BottomUp) { OnStart = () => ins?.ControlObjects(false) },
                DismissAnimation = new(PopupAnimation.PopupAnimationTween.TopDown) { OnStart = () => ins?.ControlObjects(true) },
                CloseButton = false,
            }
        );

    /// <summary>Tells once after each update what it has brought to clubs.</summary>
    public static void StartWhatsNewPopup()
    {
        // Anything stored but the running version opens the popup, and so does a first start with
        // nothing stored. The version is written before the popup opens, so it is not shown again
        // even if the player never answers it.
        if (StorageHelper.ReadStorage(StorageHelper.WhatsNew) == DeviceHelper.APP_VERSION)
            return;
        StorageHelper.WriteStorage(StorageHelper.WhatsNew, DeviceHelper.APP_VERSION);
        OpenWhatsNewPopup();
    }

    /// <summary>
    /// Opens whatever version is stored; only StartWhatsNewPopup checks that.
    /// </summary>
    public static void OpenWhatsNewPopup() =>
        Confirmation.Ask(
            "club_whats_new",
            "whats_new",
            "clubs.whatsnew",
            ("clubs.whatsnew.learnmore", LearnMore),
            ("clubs.whatsnew.cancel", null)
        );

    public static void LearnMore() => WebView.LoadUrl(QuorzelHandlers.GetDeepLink() + "newclub-updates", I18n.T("whats_new"));

    /// <param name="value">False while something as large as the screen covers it.</param>
    public void ControlObjects(bool value)
    {
        // The reverse of the page's state: true while the ranking covers the clubs.
        isOpen = !value;
        page.SetActive(value);
    }

    protected override void WhenCreated()
    {
        instance.Value = this;
        // Constants that are missing count as the older kind, so exactly one of the two ranking
        // buttons is shown.
        var isNewer = UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts is { enable_new_clubs_leaderboards: true };
        ClubsLeaderboardButton.SetActive(isNewer);
        OlderLeaderboardButton.SetActive(!isNewer);
    }

    protected override void WhenStarted() => StartWhatsNewPopup();

    protected override void WhenEnabled()
    {
        // Asks afresh on every enabling, with the last filter or null if there was none. The
        // subscription below ends on disabling, so each enabling makes its own and they do not
        // pile up.
        Ask();
        // Whoever visits a club has to leave it first.
        UniduxWrapper.Subscribe(
            this,
            [ClubsReducer.name],
            _ =>
            {
                // Matches only a signed-in user whose group_for_guest is there with an id other
                // than 0; everybody else stays.
                if (SignedIn.User is { group_for_guest.id: not 0 })
                    OurSceneManager.GoToScene("Home");
            },
            useTakeUntilDisable: true
        );
    }

    void Ask() => ClubsActions.GetClubsList(filterData);
}

sealed class ClubsRouteRenderer : QuorzelRouteRenderer
{
    /// <summary>
    /// Worked out once when the renderer is made, so a later change in whether the avatar is shown
    /// does not reach it.
    /// </summary>
    public override RouteUIConfiguration UIConfiguration { get; } =
        new()
        {
            Name = "Clubs",
            ShowBackArrow = false,
            ShowMenuButton = false,
            ShowAvatarInsideInfoBar = InfoBarController.ShouldShowWithAvatar(),
        };
}
