/*
 * Checks how RoundResult.Last reads a blocked round from the scores: with no winner (-1) sum and
 * total are 0, while winner 1 gets the sum 12 and the total 30 from overall_scores.
 */
using Quorzel.Games.Dominoes;

namespace Quorzel.Client.Tests.Games;

public sealed class DominoRoundTests : TableStage
{
    [Theory]
    [InlineData(-1, 0, 0)]
    [InlineData(1, 12, 30)]
    public void A_round_is_counted_also_when_nobody_wins_it(int winner, int sum, int total)
    {
        Open($$""" "gafla":true,"overall_scores":[5,30],"track_scores":[[[0,12],{{winner}}]] """, "Dominoes", players: 2);
        var round = RoundResult.Last();
        Assert.Equal((winner, sum, total, true), (round.Winner, round.Sum, round.Total, round.IsBlocked));
    }
}
