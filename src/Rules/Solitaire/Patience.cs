namespace Quorzel.Rules.Solitaire;

/// <param name="To">Null to turn or deal new cards instead.</param>
public readonly record struct PatienceMove(string From, int Id, string? To)
{
    public static PatienceMove Draw => default;
}

/// <summary>A game for one, with cards that lie in stacks known by their names.</summary>
public abstract class Patience
{
    readonly Stack<Position> past = new();
    readonly Dictionary<string, int> changes = [];

    protected Patience(params IEnumerable<string> stacks) => Stacks = stacks.ToDictionary(name => name, name => new PatienceStack(name));

    public IReadOnlyDictionary<string, PatienceStack> Stacks { get; }

    public int Score { get; protected set; }

    /// <summary>What the last move has brought, by the stack where players are to see it.</summary>
    public IReadOnlyDictionary<string, int> Changes => changes;

    public abstract bool IsWon { get; }

    public bool CanUndo => past.Count > 0;

    /// <summary>Whether the cards from there on may lie on the other stack.</summary>
    public abstract bool MayMove(PatienceStack from, int index, PatienceStack to);

    /// <summary>Turns or deals new cards.</summary>
    public abstract bool Draw();

    /// <summary>What a player would do who sees no closed card and forgets what he has seen; null once he is stuck.</summary>
    public abstract PatienceMove? Best();

    /// <summary>Moves a card with all that lie on it.</summary>
    public bool Move(string from, int id, string to)
    {
        if (from == to || !Stacks.TryGetValue(from, out var source) || !Stacks.TryGetValue(to, out var target))
            return false;
        var index = source.Cards.FindIndex(card => card.Id == id);
        if (index < source.Closed || !MayMove(source, index, target))
            return false;
        Remember();
        Moved(source, target, source.Give(index, target));
        return true;
    }

    public bool Do(PatienceMove move) => move.To is null ? Draw() : Move(move.From, move.Id, move.To);

    public void Undo()
    {
        var before = past.Pop();
        changes.Clear();
        foreach (var (name, cards, closed) in before.Stacks)
        {
            var stack = Stacks[name];
            stack.Cards.Clear();
            stack.Cards.AddRange(cards);
            stack.Closed = closed;
        }
        Return(before.Score);
        before.TakeBackRest();
    }

    /// <summary>A move has been undone.</summary>
    protected virtual void Return(int scoreBefore) => Score = scoreBefore;

    /// <summary>What else changes with a move, as a call that takes it back.</summary>
    protected abstract Action KeepRest();

    protected abstract void Moved(PatienceStack from, PatienceStack to, bool hasTurned);

    /// <summary>Keeps how all lies, before it changes.</summary>
    protected void Remember()
    {
        changes.Clear();
        past.Push(new([.. Stacks.Values.Select(stack => (stack.Name, stack.Cards.ToArray(), stack.Closed))], Score, KeepRest()));
    }

    /// <summary>Nobody falls below 0.</summary>
    protected void Count(int points, string at)
    {
        changes[at] = changes.GetValueOrDefault(at) + points;
        Score = Math.Max(Score + points, 0);
    }

    sealed record Position((string Name, PatienceCard[] Cards, int Closed)[] Stacks, int Score, Action TakeBackRest);
}
