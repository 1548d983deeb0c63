/*
 * Shows a popup that ranks this week's organizers, with a panel for the player's own place. Open
 * asks the scheduler for the popup by its template path, and Build makes the view and hands its
 * parts to the component. On start the component requests the boards and follows them in the
 * competition state, so rows arrive through Show and not from the request itself. Pulling the list
 * sends the same request again.
 */
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.CompetitionOrganizerLeaderboard>("CompetitionsOrganizersLeaderBoard")]

namespace Quorzel;

/// <summary>This week's best organizers of competitions, for the game on display.</summary>
sealed class CompetitionOrganizerLeaderboard : Component, ITemplate
{
    /// <summary>
    /// The back button dismisses by this id, so it must be the one that Open shows the popup under.
    /// </summary>
    const string Id = "comp_organizer_leaderboard";

    public required ItemList<RankedPlayer, LeaderboardItem> Rows { get; init; }
    public required ListState List { get; init; }
    public required MyLeaderboardPanel myLeaderboardPanel { get; init; }
    public required IconButton infoButton { get; init; }

    public static void Open() =>
        PopupsScheduler.Show(
            new BasePopup(Id)
            {
                TemplatePath = "CompetitionsOrganizersLeaderBoard",
                CloseButton = false,
                OpenAnimation = new(PopupAnimation.PopupAnimationTween.BottomUp),
                DismissAnimation = new(PopupAnimation.PopupAnimationTween.TopDown),
            }
        );

    public static SceneObject Build()
    {
        var (rows, info) = (new ItemList<RankedPlayer, LeaderboardItem>(), new IconButton("Rules", "info"));
        var view = new ListView("Players", rows)
        {
            Empty = new NothingHere("leaderboard", "games.games_leaderboard.none"),
            Pulled = { CompetitionActions.RequestOrganizerLeaderboard },
        };
        view.Transform.Fill();
        var mine = MyLeaderboardPanel.Build();
        return new PopupSheet("Organizers")
        {
            Components =
            {
                new CompetitionOrganizerLeaderboard
                {
                    Rows = rows,
                    List = view.Component,
                    myLeaderboardPanel = mine.Get<MyLeaderboardPanel>()!,
                    infoButton = info,
                },
            },
            Frame =
            {
                Title = "competitions.organizers",
                Back = { () => PopupsScheduler.Dismiss(Id) },
                Content =
                {
                    new Row("About", Theme.Space.BetweenBlocks, Alignment.MiddleCenter)
                    {
                        Children = { PopupPanel.Line("Text", "competitions.organizers.about", Theme.Body2, Theme.Mist), info },
                    },
                    new SceneObject("Ranking") { Components = { new LayoutElement { FlexibleHeight = 1 } }, Children = { view, mine } },
                },
            },
        };
    }

    protected override void WhenStarted()
    {
        // Raised before the request goes out, since the rows only come later through the state.
        List.IsLoading = true;
        myLeaderboardPanel.Accompany(Rows, static row => row.IsMyUser);
        CompetitionActions.RequestOrganizerLeaderboard();
        var rules = SignedIn.Settings?.org_rating_rules_url;
        // Without an address for the rules the button is hidden, which is why the click handler
        // below can use rules without a check.
        infoButton.Object.SetActive(!string.IsNullOrEmpty(rules));
        infoButton.Clicked.Add(() => WebView.LoadUrl(rules!, ""));
        UniduxWrapper.Follow(this, state => state.GetState<CompetitionState>().organizersLeaderboards, Show);
    }

    void Show(GamesLeaderboards? boards)
    {
        // Null means that the state holds no boards yet, and the list is left as it is.
        if (boards is null)
            return;
        // A player without an entry gets an empty one, so the panel is not handed null.
        myLeaderboardPanel.SetPanelData(boards.me_current ?? new());
        // The rank comes from the order of the answer: index 0 becomes rank 1, index 9 rank 10. A
        // missing week gives an empty list.
        Rows.Data.Reset((boards.current_week ?? []).Select((user, i) => RankedPlayer.Of(user, i + 1)));
    }
}
