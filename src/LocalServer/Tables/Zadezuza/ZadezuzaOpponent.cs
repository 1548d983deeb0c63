using Quorzel.Rules.Cards;
using Quorzel.Rules.Zadezuza;
using static Quorzel.Rules.Zadezuza.MarbleBoard;

namespace Quorzel.LocalServer.Tables.Zadezuza;

/// <summary>Looks at what each move leaves: how far both sides have come, and who could be taken.</summary>
sealed class ZadezuzaOpponent(ZadezuzaRules rules)
{
    const double OnBoard = 14,
        AtHome = 20,
        OnStart = 3,
        Partner = 0.9,
        Danger = 0.04;
    const int Reach = 13;

    public MarbleMove Best(MarblePosition position, int seat, Card card) =>
        rules.MovesOf(position, seat, card).MaxBy(move => Judge(rules.Play(position, seat, card, move), seat))!;

    /// <summary>What the card would bring; null if nothing can be done with it.</summary>
    public double? Worth(MarblePosition position, int seat, Card card)
    {
        var moves = rules.MovesOf(position, seat, card).ToArray();
        // Cards that bring marbles down, or change places, are worth keeping.
        return moves.Length == 0
            ? null
            : moves.Max(move => Judge(rules.Play(position, seat, card, move), seat)) - Judge(position, seat) - Reserve(card);
    }

    static double Reserve(Card card) =>
        ZadezuzaRules.Face(card) switch
        {
            14 or 13 => 6,
            11 => 5,
            7 => 3,
            4 => 2,
            _ => 0,
        };

    static double Judge(MarblePosition position, int seat)
    {
        var worth = 0.0;
        for (var marble = 0; marble < position.Cells.Count; marble++)
        {
            var owner = SeatOf(marble);
            var value = ValueOf(position, marble, owner);
            worth +=
                owner == seat ? value
                : position.Seats == 4 && owner % 2 == seat % 2 ? Partner * value
                : -value / (position.Seats / 2);
        }
        return worth;
    }

    static double ValueOf(MarblePosition position, int marble, int owner)
    {
        var cell = position[marble];
        if (cell < 0)
            return 0;
        if (IsLane(cell))
            return OnBoard + Track + AtHome + cell - LaneOf(owner, position.Seats);
        var come = (cell - StartOf(owner, position.Seats) + Track) % Track;
        if (position.IsBlock(marble))
            return OnBoard + OnStart;
        // Just before the start, a few steps lead home.
        var value = OnBoard + come;
        var hunters = Enumerable
            .Range(1, Reach)
            .Count(steps => position.MarbleOn((cell - steps + Track) % Track) is { } other && SeatOf(other) % 2 != owner % 2);
        return value * (1 - Danger * hunters);
    }
}
