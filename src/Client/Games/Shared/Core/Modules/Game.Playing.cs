using System.Numerics;
using Newtonsoft.Json.Linq;

namespace Quorzel.Games.Core;

public abstract partial class Game
{
    /// <summary>The term of what newcomers are told on their first turn, where they have to know more than how a card is played.</summary>
    public virtual string FirstHint => "";

    /// <summary>Plays what the player has dropped.</summary>
    /// <param name="drop">"id" and "val" of the card, "fromStack" and "toStack" by their names in the state.</param>
    public virtual void DropCard(JObject drop) => DropCard(drop, []);

    /// <summary>Plays a card to the trick, and shows it there before the server does.</summary>
    public virtual void DropCard(JObject drop, JObject extraArgs)
    {
        if (!GameStore.IsMyTurn() || GameStore.InState("paused") || drop["toStack"].ToText() != "sane_table")
            return;
        var id = drop["id"].ToText();
        if (InvalidCards().ContainsKey(id))
        {
            GameEventManager.TriggerEvent("change:gs:hs:stacks");
            return;
        }
        var from = drop["fromStack"].ToText();
        if (GameStore.GetStack(from).FirstOrDefault(other => other["id"].ToText() == id) is not { } card)
            return;

        var value = (int)drop["val"]!;
        var sent = GameStore.MoveCard(value, from, "stack_table", extraArgs, isCardVal: true);
        // A card played with an effect has sounds of its own.
        if (!sent.ContainsKey("moment_id"))
            GameStore.HandleMoveSounds([new JArray("move", from, "stack_table", value)]);

        var me = GameStore.GetMyIndex();
        // Before the first trick there may be nothing to lay it into: it stays in the hand until the server answers.
        if (GetSaneTable() is { } trick && trick["cards"] is JArray played)
        {
            card.Remove();
            while (played.Count <= me)
                played.Add(JValue.CreateNull());
            played[me] = card;
            trick["flush_to"] = null;
        }
        GameStore.clientExec = true;
        GameStore.UpdateKeys(
            [
                GameStore.Change(GameStore.Read("hs.stacks"), "hs", "stacks"),
                GameStore.Change(-1, "hs", "player_turn"),
                GameStore.Change(false, "timeouts", me),
            ],
            silent: false,
            fromRecording: false
        );
    }

    /// <summary>What the server says against a move is written down.</summary>
    public virtual bool LogsRefusals => false;

    /// <summary>Where a dragged card is held, seen from the pointer.</summary>
    /// <param name="isOutOfStack">It has left the hand.</param>
    public virtual Vector2 HoldAt(CardMarkerBounds card, bool isOutOfStack) =>
        new(0, isOutOfStack ? card.GetExtentYOutOfStack() : card.GetExtentY() * 0.5f);

    /// <summary>Where a card of the hand rises to that is pressed.</summary>
    public virtual Vector2 RiseTo(CardMarkerBounds card, Vector2 home, Vector2 pointer) => home with { Y = home.Y + CardPositioning.Rise };

    /// <summary>Certain cards are to fly to a player.</summary>
    public virtual void FlushCertainCards(int toPlayer, JToken? cards, bool silent) =>
        OnFlushCertainCards.Raise(new(toPlayer, cards, silent));

    /// <summary>A card has come into the trick, and glides to its place there.</summary>
    /// <param name="place">Of whoever played it, counted from the player.</param>
    public virtual void LayInTrick(CardController card, int place) { }
}
