using Quorzel.Models;

[assembly: Quorzel.Entry<Quorzel.CompetitionHost>]

namespace Quorzel;

sealed class CompetitionHost : TableHost
{
    const long Platform = -1;

    public override string? Name
    {
        get
        {
            if (!GameStore.IsCompetition())
                return null;
            var competition = UniduxWrapper.State.GetState<CompetitionState>().CurrentCompetition;
            return competition is null ? I18n.T("competition", applyRTL: false)
                : competition.user?.id == Platform ? "Quorzel"
                : competition.user?.login ?? "";
        }
    }

    public override string? BackTerm => GameStore.IsCompetition() ? "competition.game.back" : null;

    public override string? Next =>
        !GameStore.IsCompetition() || !GameStore.IAmPlaying() ? null
        : IsPlayedAgain ? I18n.T("competition.game.again")
        : GoesOn() ? I18n.T("competition.game.next_round")
        : FinalResult.IsDraw && Decided is { result: { } winners }
            ? I18n.T(winners.Any(id => (long?)id == SignedIn.User?.id) ? "competitions.won" : "competition.game.drawn_out")
        : null;

    /// <summary>Nobody has won, and the next table waits. After some draws the score decides.</summary>
    public static bool IsPlayedAgain =>
        FinalResult.IsDraw && SignedIn.User?.comps_with_active_games?.Contains(GameStore.CompID ?? 0) == true && Decided is null;

    /// <summary>This table of the bracket, once it is known who goes on from it.</summary>
    static CompetitionGame? Decided =>
        UniduxWrapper
            .State.GetState<CompetitionState>()
            .CurrentCompetition?.competition_games?.Find(game =>
                game is { result: not null, history: { } played } && played.ContainsKey($"{GameStore.GameID}")
            );

    /// <summary>Not only winners do, where nobody has a partner: that the room knows, soon after the game.</summary>
    public static bool GoesOn() =>
        (GameStore.iAmWinner() && !(bool)GameStore.Read("competition_final_round", false))
        || (
            UniduxWrapper.State.GetState<CompetitionState>().CurrentCompetition is { } competition
            && competition.id == GameStore.CompID
            && CompetitionStatus.LastGameOf(competition) is { } last
            && last.game_id != GameStore.GameID
        );
}
