/*
 * Plays a patience with 104 spades: deals them, judges moves, takes whole suits off the columns
 * and suggests what to do next. Draw and Moved both end with TakeSuit, which relies on RunOf to
 * measure the run at the end of a column; MayMove and Best use the same measure. Moved sets
 * isFilling and Draw clears it, so that Best deals after filling a gap instead of moving the card
 * back.
 */
using Quorzel.Rules.Cards;

namespace Quorzel.Rules.Solitaire;

/// <summary>Ten columns of one suit, eight times over. Every whole suit from the king down to the ace goes.</summary>
public sealed class Spider : Patience
{
    public const int Columns = 10,
        Suits = 8,
        InSuit = 13;
    public const string Stockpile = "stockpile";

    const int Start = 500,
        PerMove = -1,
        PerSuit = 100,
        DealtAtFirst = 54;

    /// <summary>A card has been taken off only to fill an empty column.</summary>
    bool isFilling;

    /// <param name="ids">For each card of the pack, the piece that shows it.</param>
    public Spider(IReadOnlyList<Card> shuffled, IReadOnlyList<int> ids)
        : base([.. Foundations, .. Tableau, Stockpile])
    {
        // Going round the columns, 54 cards give the first four columns six each and the others
        // five; the remaining 50 are enough for five deals.
        for (var i = 0; i < shuffled.Count; i++)
            Stacks[i < DealtAtFirst ? Tableau[i % Columns] : Stockpile].Cards.Add(new(ids[i], shuffled[i]));
        foreach (var name in Tableau)
            Stacks[name].Closed = Stacks[name].Cards.Count - 1;
        Score = Start;
    }

    public static IReadOnlyList<string> Foundations { get; } = [.. Enumerable.Range(0, Suits).Select(i => $"foundation_{i}")];

    public static IReadOnlyList<string> Tableau { get; } = [.. Enumerable.Range(0, Columns).Select(i => $"tableau_{i}")];

    public static IReadOnlyList<Card> Pack { get; } =
    [.. Enumerable.Range(0, Suits * InSuit).Select(i => new Card(Suit.Spades, i % InSuit))];

    public int DealsLeft => Stacks[Stockpile].Cards.Count / Columns;

    public bool CanDraw => DealsLeft > 0 && Tableau.All(name => Stacks[name].Cards.Count > 0);

    public override bool IsWon => Foundations.All(name => Stacks[name].Cards.Count == InSuit);

    /// <summary>
    /// Foundations and stockpile are barred on both sides, so a suit that is taken off stays off.
    /// </summary>
    public override bool MayMove(PatienceStack from, int index, PatienceStack to) =>
        IsColumn(from) && IsColumn(to) && index >= RunOf(from) && (to.Top is not { } top || top.Rank == from.Cards[index].Rank + 1);

    public override bool Draw()
    {
        if (!CanDraw)
            return false;
        Remember();
        isFilling = false;
        var stockpile = Stacks[Stockpile];
        foreach (var name in Tableau)
            stockpile.Give(stockpile.Cards.Count - 1, Stacks[name]);
        foreach (var name in Tableau)
            TakeSuit(Stacks[name]);
        return true;
    }

    public override PatienceMove? Best()
    {
        // With several empty columns no deal is possible yet, so the next gap is filled before any
        // other move is looked for.
        if (isFilling && CanDraw)
            return PatienceMove.Draw;
        var columns = Tableau.Select(name => Stacks[name]).ToArray();
        if (isFilling && Filler(columns) is { } filler)
            return filler;
        // Runs become longer, or uncover what lies below them; the fewer cards lie there, the better.
        var runs = columns
            .Where(column => column.Cards.Count > 0)
            .Select(column => (Column: column, From: RunOf(column)))
            .OrderBy(run => run.From)
            .ToArray();
        // Joining runs is tried before using up an empty column. A run that starts at 0 isn't
        // moved to an empty one, as that would only swap the gap. Among several targets, the one
        // with the longest run wins.
        foreach (var isOntoCard in (bool[])[true, false])
        {
            foreach (var (from, run) in runs.Where(run => isOntoCard || run.From > 0))
            {
                if (
                    columns
                        .Where(to => to != from && to.Cards.Count > 0 == isOntoCard && MayMove(from, run, to))
                        .MaxBy(to => to.Cards.Count - RunOf(to)) is
                    { } to
                )
                    return new(from.Name, from.Cards[run].Id, to.Name);
            }
        }
        // If a gap blocks the deal, the column with the shortest run gives its top card to it;
        // null means that neither is possible.
        return CanDraw ? PatienceMove.Draw : Filler(columns);
    }

    /// <summary>Nothing is dealt while a column is empty.</summary>
    PatienceMove? Filler(PatienceStack[] columns) =>
        DealsLeft > 0
        && columns.FirstOrDefault(column => column.Cards.Count == 0) is { } empty
        && columns.Where(column => column.Cards.Count > 1).MinBy(column => column.Cards.Count - RunOf(column)) is { } giver
            ? new(giver.Name, giver.Top!.Value.Id, empty.Name)
            : null;

    protected override Action KeepRest()
    {
        var before = isFilling;
        return () => isFilling = before;
    }

    protected override void Moved(PatienceStack from, PatienceStack to, bool hasTurned)
    {
        Score = Math.Max(Score + PerMove, 0);
        // Has to be read before TakeSuit: a column of 14 that loses a suit would also be left with
        // one card and look like a filled gap.
        isFilling = to.Cards.Count == 1 && !hasTurned && from.Cards.Count > 0;
        TakeSuit(to);
    }

    /// <summary>Going back costs a move, too.</summary>
    protected override void Return(int scoreBefore) => Score = Math.Max(scoreBefore + PerMove, 0);

    /// <summary>Where the run begins that ends the column.</summary>
    public static int RunOf(PatienceStack column)
    {
        var index = column.Cards.Count - 1;
        // Closed cards never join a run. Ranks 8, 5, 4, 3, all open, give 1, as 8 isn't 5 + 1; an
        // empty column gives -1.
        while (index > column.Closed && column.Cards[index - 1].Rank == column.Cards[index].Rank + 1)
            index--;
        return index;
    }

    void TakeSuit(PatienceStack column)
    {
        var run = RunOf(column);
        // Ranks fall by one from 12 to 0 at most, so a run of 13 can only be king to ace. With 15
        // cards and a run from 2, 15 - 2 = 13 and the suit goes.
        if (column.Cards.Count - run < InSuit)
            return;
        column.Give(column.Cards.Count - InSuit, Stacks[Foundations.First(name => Stacks[name].Cards.Count == 0)]);
        Count(PerSuit, column.Name);
    }

    static bool IsColumn(PatienceStack stack) => stack.Name.StartsWith("tableau", StringComparison.Ordinal);
}
