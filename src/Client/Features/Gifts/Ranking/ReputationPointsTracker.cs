using Quorzel.Interface;

namespace Quorzel.SocialGifting;

/// <summary>The points that a player has gained with gifts, given and received, and the way to the rankings: `new ReputationPointsTracker("Points")`.</summary>
sealed class ReputationPointsTracker : KitObject
{
    readonly GenericButton given = Counter("Given"),
        received = Counter("Received");
    readonly GenericButton leaderboard = new IconButton("Leaderboard", "leaderboard") { Clicked = { OpenSocialGiftingLeaderboard } };

    public ReputationPointsTracker(string name)
        : base(name)
    {
        Components.Add(new HorizontalGroup { Spacing = Theme.Space.BetweenTargets });
        Components.Add(new ReadingOrder());
        Children.Add(given);
        Children.Add(received);
        Children.Add(leaderboard);
        given.Clicked.Add(() =>
        {
            Logging.LogSentGiftPointsClicked();
            GiftsLBHelper.ShowGivenPointsInfoPopup();
        });
        received.Clicked.Add(() =>
        {
            Logging.LogGainedGiftPointsClicked();
            GiftsLBHelper.ShowReceivedPointsInfoPopup();
        });
    }

    /// <summary>Asks for the points. Until they come, the counters stay as they are.</summary>
    public void InitializeReputationTrackers(long userId)
    {
        leaderboard.Object.SetActive(SignedIn.Settings is { social_gifting_leaderboards: true });
        GiftsActions.GetReceivedAndGivenPoints(userId, (answer, isThere) =>
        {
            if (Object == null || !isThere || answer is null || !Json.TryParse(answer, out var points))
                return;
            given.Text = Line("social_gifting.points_given", points["sent"]);
            received.Text = Line("social_gifting.points_received", points["received"]);
        });
    }

    static void OpenSocialGiftingLeaderboard()
    {
        Logging.LogGiftLeaderboardClicked();
        GiftsLBHelper.ShowSocialGiftingLeaderBoards();
        SocialGiftingAnalytics.LogLeaderboardsButtonPressed(deeplink: false);
    }

    static string Line(string term, Newtonsoft.Json.Linq.JToken? points) => I18n.T(term, "POINTS", ((int?)points ?? 0).Grouped());

    static GenericButton Counter(string name)
    {
        var counter = new GenericButton(name)
        {
            Surface = Theme.Row,
            Type = Theme.Body2,
            Height = Theme.Space.TouchTarget,
            Text = "0",
        };
        (counter.Width, counter.Object.Get<LayoutElement>()!.FlexibleWidth) = (0, 1);
        return counter;
    }
}
