using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>Keeps an object for each meld that a side has on the table. An empty one goes once its last card has left.</summary>
public abstract class NzoolStacksController : StateWidget
{
    protected override string[] events { get; } =
    ["change:gs", "change:gs:state", "change:gs:hs:stacks", "change:gs:hs:player_turn", "change:gs:players_info"];

    /// <summary>The screen seat.</summary>
    public required int indexUI { get; init; }

    /// <summary>Whether a meld of that name lies here.</summary>
    /// <param name="stack">As the state names it.</param>
    protected abstract bool IsOurs(string stack);

    /// <summary>Draws one of the melds.</summary>
    protected virtual MeldStacker CreateStacker() => new();

    public override void Change()
    {
        var stacks = GameStore.Read("hs.stacks") as JObject ?? [];
        var wanted = stacks
            .Properties()
            .Select(static stack => stack.Name)
            .Where(name => GamesHelper.IsOnTableStack(name) && GameStore.GetStack(name).Count > 0 && IsOurs(name))
            .ToList();
        foreach (var meld in Object.Children.Where(meld => !wanted.Contains(meld.Name)))
            meld.Get<MeldStacker>()!.Enabled = false;
        foreach (var name in wanted)
        {
            if (Object.Find(name) is { } meld)
                meld.Get<MeldStacker>()!.Enabled = true;
            else
                Object.Children.Add(MeldTable.Meld(name, CreateStacker()));
        }
    }

    protected override void Step()
    {
        for (var i = Object.ChildCount - 1; i >= 0; i--)
        {
            var meld = Object.Children[i];
            // Not later in the frame: the next meld in this place would go with it.
            if (meld.ChildCount == 0 && !meld.Get<MeldStacker>()!.Enabled)
                meld.DestroyNow();
        }
    }
}
