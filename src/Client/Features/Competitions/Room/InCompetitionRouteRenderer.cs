/*
 * Tells the app how to frame the competition's room: no bars, a title taken from the competition,
 * and where leaving leads. It keeps no competition of its own but reads the store each time, so
 * title and way back follow what is open there. InCompetitionRenderer calls for a new title once
 * the competition has come.
 */
using Quorzel.Models;

namespace Quorzel;

/// <summary>What stands around a competition's room, and where it is left to.</summary>
sealed class InCompetitionRouteRenderer : QuorzelRouteRenderer
{
    const string Hunt = "InTreasureHunt";

    /// <summary>The room's name in what is told of buttons.</summary>
    public required string Location { get; init; }
    public required bool IsNewer { get; init; }

    public override RouteUIConfiguration UIConfiguration { get; } =
        new()
        {
            Name = "InCompetition",
            ShowNavbar = false,
            ShowInfoBar = false,
            ShowMenuButton = false,
        };

    /// <summary>Whoever plays for a treasure hunt goes back to it.</summary>
    public override string? LeadsBackTo =>
        CompetitionsHelper.MyCompetitionSource(Open) == "competition_road" && OurSceneManager.routesArray.Contains(Hunt) ? Hunt : null;

    /// <summary>
    /// Until the competition has arrived, the title of the base class stands in.
    /// </summary>
    protected override string Title =>
        Open is { } competition ? CompetitionsHelper.GetTitle(competition, HeaderTitle.LettersInLine) : base.Title;

    static Competition? Open => UniduxWrapper.State.GetState<CompetitionState>().CurrentCompetition;

    public override void Leave()
    {
        CompetitionsAnalytics.LogInAppButton(IsNewer ? "Close (X)" : "Back (<)", Location);
        // Read before base.Leave, because the room empties the store's competition when it is
        // destroyed.
        var party = Open is { } competition && competition.IsPartyCompetition() ? competition.group : null;
        base.Leave();
        // The party's conversation opens after leaving; a group with id 12 gives the channel
        // "p_12".
        if (party is not null)
            SocialViewManager.ShowConversationPopup($"p_{party.id}");
    }

    public override void OnRouteLoad(long? moduleId, Dictionary<string, string>? parameters)
    {
        // Without an id nothing is fetched here, and the room relies on the id that
        // InCompetitionRenderer finds when enabled.
        if (moduleId is { } competition)
            CompetitionActions.GetCompetition(competition);
    }
}
