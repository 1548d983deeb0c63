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
}
