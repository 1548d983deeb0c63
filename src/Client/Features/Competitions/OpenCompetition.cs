/*
 * Maps both competition screens to the current competition's id, and gives 0 otherwise.
 */
[assembly: Quorzel.Entry<Quorzel.OpenCompetition>]

namespace Quorzel;

sealed class OpenCompetition : ScreenSubject
{
    public override long IdOn(string screen, State state) =>
        screen is "InCompetition" or "InCompetitionNew" ? state.GetState<CompetitionState>().CurrentCompetition?.id ?? 0 : 0;
}
