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
        !GameStore.IsCompetition() || !GameStore.IAmPlaying() || !GoesOn() ? null
        : FinalResult.IsDraw ? I18n.T("competition.game.again")
        : I18n.T("competition.game.next_round");

    /// <summary>Not only winners do, where nobody has a partner.</summary>
    static bool GoesOn()
    {
        if (
            UniduxWrapper.State.GetState<CompetitionState>().CurrentCompetition is not { } competition
            || competition.id != GameStore.CompID
        )
            return GameStore.iAmWinner() && !(bool)GameStore.Read("competition_final_round", false);
        return CompetitionStatus.LastGameOf(competition) is { } last && last.game_id != GameStore.GameID;
    }
}
