using Quorzel.Rules.Cards;
using static Quorzel.Rules.Zadezuza.MarbleBoard;

namespace Quorzel.Rules.Zadezuza;

/// <summary>What a card lets a marble do.</summary>
public enum Deed
{
    Move,
    ComeDown,
    Change,
}

/// <summary>One thing that can be done with a card, as a whole.</summary>
/// <param name="Steps">Below 0 backwards.</param>
/// <param name="Other">The marble with which it changes places, or which takes the rest of a seven.</param>
public sealed record MarbleMove(int Marble, Deed Deed, int Steps = 0, int? Other = null)
{
    /// <summary>What is left of a seven for the other marble.</summary>
    public int Rest => Deed == Deed.Move && Other is not null ? ZadezuzaRules.Seven - Steps : 0;
}

/// <summary>Which moves the cards allow. In the complex game a king takes everything on its way.</summary>
public sealed class ZadezuzaRules(bool isComplex)
{
    public const int Seven = 7,
        Ten = 10;

    const int Four = 4,
        Five = 5,
        Jack = 11,
        Queen = 12,
        King = 13,
        Ace = 14;

    /// <summary>From 2 to 14 for an ace.</summary>
    public static int Face(Card card) => card.Rank + 2;

    /// <summary>All that a seat can do with the card.</summary>
    public IEnumerable<MarbleMove> MovesOf(MarblePosition position, int seat, Card card)
    {
        int[] own = [.. MarblePosition.MarblesOf(position.PlaysFor(seat))];
        return Face(card) switch
        {
            Ace => own.SelectMany(marble => Out(position, marble, 1, 11)),
            King => own.SelectMany(marble => Out(position, marble, King)),
            Jack => own.Where(marble => IsTrack(position[marble]))
                .SelectMany(marble =>
                    Enumerable
                        .Range(0, position.Cells.Count)
                        .Where(other => !own.Contains(other) && position.MayChange(other))
                        .Select(other => new MarbleMove(marble, Deed.Change, Other: other))
                ),
            Seven => own.SelectMany(marble => Split(position, marble, own)),
            Four => own.SelectMany(marble => Steps(position, marble, -Four)),
            Five => own.SelectMany(marble => Steps(position, marble, Five))
                .Concat(
                    Enumerable
                        .Range(0, position.Cells.Count)
                        .Where(other => !own.Contains(other) && position.MayChange(other))
                        .SelectMany(other => Steps(position, other, Five, IsPartner(position, seat, other)))
                ),
            var steps => own.SelectMany(marble => Steps(position, marble, steps)),
        };
    }

    /// <summary>The position after one of the card's moves.</summary>
    public MarblePosition Play(MarblePosition position, int seat, Card card, MarbleMove move)
    {
        switch (move.Deed)
        {
            case Deed.ComeDown:
                return position.ComeDown(move.Marble);
            case Deed.Change:
                return position.Change(move.Marble, move.Other!.Value);
            default:
                var mayEnter = SeatOf(move.Marble) == position.PlaysFor(seat) || IsPartner(position, seat, move.Marble);
                var next = position.Go(
                    move.Marble,
                    position.WayOf(move.Marble, move.Steps, mayEnter)!,
                    takesAll: isComplex && Face(card) == King
                );
                return move.Other is { } other ? next.Go(other, next.WayOf(other, move.Rest)!) : next;
        }
    }

    static bool IsPartner(MarblePosition position, int seat, int marble) => position.Seats == 4 && SeatOf(marble) % 2 == seat % 2;

    static IEnumerable<MarbleMove> Out(MarblePosition position, int marble, params IEnumerable<int> steps) =>
        position.MayComeDown(marble) ? [new(marble, Deed.ComeDown)] : steps.SelectMany(count => Steps(position, marble, count));

    static IEnumerable<MarbleMove> Steps(MarblePosition position, int marble, int steps, bool mayEnter = true) =>
        position.WayOf(marble, steps, mayEnter) is null ? [] : [new(marble, Deed.Move, steps)];

    static IEnumerable<MarbleMove> Split(MarblePosition position, int marble, int[] own)
    {
        foreach (var whole in Steps(position, marble, Seven))
            yield return whole;
        for (var steps = 1; steps < Seven; steps++)
        {
            if (position.WayOf(marble, steps) is not { } way)
                continue;
            var next = position.Go(marble, way);
            foreach (var other in own.Where(other => other != marble && next.WayOf(other, Seven - steps) is not null))
                yield return new(marble, Deed.Move, steps, other);
        }
    }
}
