using Quorzel.Divisions;
using Quorzel.Models;

[assembly: BeforeFirstScene<Quorzel.CompetitionState>]

namespace Quorzel;

public sealed class CompetitionState : Slice<CompetitionState>
{
    public const string AnyGame = "Vavader";
    public const string NewOnes = "New";

    /// <summary>Of the chosen game.</summary>
    public Competition[]? Competitions;

    /// <summary>The events listed among them.</summary>
    public List<MinGameEvent>? CompetitionsDuva;
    public Competition[]? MyCompetitions;

    /// <summary>The open one.</summary>
    public Competition? CurrentCompetition;
    public int activeTab;

    /// <summary>"Mine" for the player's own list.</summary>
    public string? listCompetitionState = NewOnes;

    /// <summary>"time", "me", "money_a" or "money_d"; none for the server's order.</summary>
    public string? sortType;
    public bool autoShuffleFilter;
    public bool autoStartFilter;

    /// <summary>The seat that the organizer is moving.</summary>
    public CompetitionGameSeat? movingSeat;
    public string? gameModule = AnyGame;
    public GamesLeaderboards? organizersLeaderboards;
    public DivisionProgressInfo? DivisionProgressInfo;
    public bool showJoinCompetitionCodeButton;

    /// <summary>Of the competition that was found by its code; written without an action.</summary>
    public string? joinCompetitionCode;
}
