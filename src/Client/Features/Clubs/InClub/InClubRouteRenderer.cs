[assembly: AtLoad<Quorzel.ClubLinks>]

namespace Quorzel;

/// <summary>The club as the newer router sees it: by the number in its route.</summary>
sealed class InClubRouteRenderer : QuorzelRouteRenderer
{
    /// <summary>The club that a route's number has brought here, and the one before it, which was opened without one.</summary>
    long numbered,
        before;

    public override RouteUIConfiguration UIConfiguration { get; } =
        new()
        {
            Name = "InClub",
            ShowNavbar = false,
            ShowMenuButton = false,
            ShowAvatarInsideInfoBar = InfoBarController.ShouldShowWithAvatar(),
        };

    protected override string Title =>
        I18n.Written(UniduxWrapper.State.GetState<ClubsState>().currentGroup?.name ?? "", HeaderTitle.LettersInLine);

    /// <summary>Whatever the screen has to settle first, it goes on the way back by itself.</summary>
    public override bool ShouldLeaveRoute(string from, string to, bool fromBackButton) =>
        to != RoutesManager.LastRoute()?.Name
        || InClubScene.ins?.StepBack(() => RoutesManager.GoBackFromRoute(fromBackButton, force: true)) != true;

    public override void OnRouteLoad(long? moduleId, Dictionary<string, string>? parameters)
    {
        if (moduleId is { } club)
        {
            if (ClubsActions.Wanted != numbered)
                before = ClubsActions.Wanted;
            numbered = club;
            ClubsActions.GetClub(club);
        }
        // Nobody has asked for another club since: this is the way back.
        else if (numbered != 0 && ClubsActions.Wanted == numbered && before > 0)
        {
            numbered = 0;
            ClubsActions.GetClub(before);
        }
        if (parameters?.GetValueOrDefault("tab") is { } tab)
            InClubScene.ins?.OpenSubSceneByName(tab);
        // The club may have come while the screen was still on its way.
        PublishRouteUIConfiguration();
    }
}

abstract class ClubLinks : IAtLoad
{
    public static void AtLoad() => Routes.Answer("clubs/:club_id", (queries, param) =>
        {
            if (!long.TryParse(param, System.Globalization.CultureInfo.InvariantCulture, out var club))
            {
                OurSceneManager.GoToScene("Clubs");
                return;
            }
            ClubsActions.GetClub(club);
            var tab = queries["tab"];
            Routes.OpenThen("InClub", () =>
            {
                if (tab is not null)
                    InClubScene.ins?.OpenSubSceneByName(tab);
                ClubsActions.AskAgainIfMissing();
            });
        });
}
