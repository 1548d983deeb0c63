using Newtonsoft.Json.Linq;
using Quorzel.Rules.Cards;
using Quorzel.Rules.Solitaire;

namespace Quorzel.LocalServer.Tables.Races;

/// <summary>A race in which all have the same cards to sort.</summary>
abstract class PatienceGame<TPatience> : RaceGame
    where TPatience : Patience
{
    const int Hidden = -1,
        OneSlipIn = 12;

    bool isDealt;

    protected PatienceGame(
        GameSetup setup,
        int seats,
        TimeSpan length,
        IReadOnlyList<Card> pack,
        Func<IReadOnlyList<Card>, IReadOnlyList<int>, TPatience> deal
    )
        : base(setup, seats, length)
    {
        var shuffled = pack.ToArray();
        do
        {
            Random.Shuffle(shuffled);
            MovesNeeded = MovesToWin(deal(shuffled, [.. Enumerable.Range(0, pack.Count)]));
        } while (MovesNeeded == 0);
        Games = [.. Enumerable.Range(0, seats).Select(_ => deal(shuffled, NewIds()))];

        int[] NewIds()
        {
            int[] ids = [.. Enumerable.Range(0, pack.Count)];
            Random.Shuffle(ids);
            return ids;
        }
    }

    protected IReadOnlyList<TPatience> Games { get; }

    protected int MovesNeeded { get; }

    /// <summary>What turns or deals new cards.</summary>
    protected abstract string DrawAction { get; }

    /// <summary>Piles that clients draw by other means.</summary>
    protected virtual bool IsSent(PatienceStack stack) => true;

    protected override int ScoreOf(int seat) => Games[seat].Score;

    protected override bool HasWon(int seat) => Games[seat].IsWon;

    public override void Deal()
    {
        base.Deal();
        isDealt = true;
    }

    protected override Outcome Play(int seat, JObject action)
    {
        var name = (string?)action["action"];
        if (name == "undo")
        {
            if (!Games[seat].CanUndo)
                return Outcome.Ignored;
            Games[seat].Undo();
            return Outcome.Done;
        }
        if (name == DrawAction)
            return Games[seat].Draw() ? Outcome.Done : Outcome.Ignored;
        if (name != "move_card")
            return Outcome.Ignored;
        return Games[seat].Move(Base($"{action["from"]}"), (int?)action["card_id"] ?? Hidden, Base($"{action["to"]}"))
            ? Outcome.Done
            : Outcome.Refused;

        string Base(string full) => full.StartsWith($"p_{seat}_", StringComparison.Ordinal) ? full[$"p_{seat}_".Length..] : "";
    }

    public override JObject Choose(int seat) =>
        Games[seat].Best() switch
        {
            // Nobody is always right: he takes it back, and looks again.
            _ when Games[seat].CanUndo && Random.Next(OneSlipIn) == 0 => new() { ["action"] = "undo" },
            null => new() { ["action"] = "finish_game" },
            { To: null } => new() { ["action"] = DrawAction },
            { } move => new()
            {
                ["action"] = "move_card",
                ["from"] = $"p_{seat}_{move.From}",
                ["to"] = $"p_{seat}_{move.To}",
                ["card_id"] = move.Id,
            },
        };

    protected override void DescribeGame(JObject state, JObject hand, Viewer viewer)
    {
        hand["stacks"] = new JObject(
            Games.SelectMany(
                (game, seat) =>
                    game
                        .Stacks.Values.Where(IsSent)
                        .Select(stack => new JProperty(
                            $"p_{seat}_{stack.Name}",
                            new JObject { ["contains_new"] = Describe(stack, viewer, seat) }
                        ))
            )
        );
        state["score_changes"] = new JArray(
            Games.Select(
                (game, seat) =>
                    new JObject(
                        game.Changes.Select(change => new JProperty(
                            change.Key == Klondike.Waste ? change.Key : $"p_{seat}_{change.Key}",
                            change.Value
                        ))
                    )
            )
        );
        state["can_undo"] = new JArray(Games.Select(game => game.CanUndo));
    }

    /// <summary>Players have the same cards, so nobody sees another's, nor his own before the clock runs.</summary>
    JArray Describe(PatienceStack stack, Viewer viewer, int seat)
    {
        var isSeen = isDealt && (viewer.Seat < 0 || viewer.Seat == seat);
        return new(
            stack.Cards.Select(
                (card, i) => new JObject { ["id"] = card.Id, ["val"] = isSeen && i >= stack.Closed ? card.Card.Value : Hidden }
            )
        );
    }

    /// <summary>As many as somebody needed who saw no closed card; 0 if he got stuck.</summary>
    static int MovesToWin(TPatience game)
    {
        const int Most = 600;
        var moves = 0;
        while (!game.IsWon)
        {
            if (++moves > Most || game.Best() is not { } move || !game.Do(move))
                return 0;
        }
        return moves;
    }
}
