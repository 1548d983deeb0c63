/*
 * Lays the cards of the current trick at their places and, once the state names a taker, queues
 * their flight to that player's stack. Change draws at once when the card objects exist, otherwise
 * through a waiting routine; Draw then turns seats into places counted from the player, positions
 * each card with Place and hands the laid cards to Flush. The card objects are shared through
 * CardsController, so drawing moves them here from whatever parent they had. CanDrop is false from
 * that queuing until Flush ends.
 */
using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>The middle of the table, where a trick gathers and from where it flies to its taker.</summary>
public sealed partial class SaneTableController : StateWidget
{
    public enum SaneTableType
    {
        zero,
        four,
        six,
    }

    const float Glide = 0.1f,
        Turn = 0.25f,
        Growth = 5;
    const int FirstOrder = 25;

    protected override string[] events { get; } = ["change:gs", "change:gs:hs:stacks", "change:gs:hs:stacks:sane_table"];
    List<JToken> cards = [];
    Transform?[] stacks = [];
    /// <summary>
    /// Set while DrawLater waits, so that further events before the cards exist start no second
    /// routine; the one drawing reads the state as it is by then.
    /// </summary>
    bool isWaiting;

    /// <summary>How many places the trick has; with none, all cards lie on one.</summary>
    public SaneTableType type { get; set; } = SaneTableType.four;

    public float cardScale { get; set; } = 0.55f;

    public Transform? zeroPos { get; set; }

    /// <summary>The player's own place comes first. Cards turn the way it is turned.</summary>
    public Transform[] fourPos { get; set; } = [];

    public Transform[] sixPos { get; set; } = [];

    public StacksController? stacksController { get; set; }

    /// <summary>No trick is about to be taken: the next card may come.</summary>
    public bool CanDrop { get; private set; } = true;

    /// <summary>Where the card of a place lies; 0 is the player's.</summary>
    public Transform GetCardPos(int index) =>
        type switch
        {
            SaneTableType.zero => zeroPos!,
            SaneTableType.four => fourPos[index],
            _ => sixPos[index],
        };

    public override void Change()
    {
        if (CardsController.ins?.FinishedInstantiating() == true)
            DrawNow();
        else if (!isWaiting)
            Routines.Start(DrawLater(), GameStore.GAME_COROUTINES);
    }

    protected override void WhenCreated()
    {
        if (type == SaneTableType.six)
            cardScale = 0.49f;
        else if (GameStore.recording)
            cardScale = 0.55f;
    }

    protected override void WhenEnabled()
    {
        CanDrop = true;
        stacks = stacksController.OrNull()?.GetStacks() ?? [];
        base.WhenEnabled();
    }

    IEnumerator<Wait> DrawLater()
    {
        isWaiting = true;
        try
        {
            yield return Wait.Until(static () => CardsController.ins?.FinishedInstantiating() == true);
        }
        finally
        {
            isWaiting = false;
        }
        DrawNow();
    }

    void DrawNow()
    {
        try
        {
            if (GameStore.Exists(["hs.stacks", "hs.stacks.sane_table"]))
                Draw();
            else
                Hide();
        }
        catch (Exception exception)
        {
            Analytics.Log(exception.ToString());
            Analytics.LogException(exception);
        }
    }

    void Draw()
    {
        if (GameStore.gameModule?.GetSaneTable() is not { } trick || trick["cards"] is not JArray played)
            return;
        cards = [.. played];
        var (me, players) = (GameStore.GetMyIndex(), GameStore.GetNumPlayers());
        var lying = new List<CardController>();
        for (var place = 0; place < cards.Count; place++)
        {
            // Place 0 is the player's own: for seat 2 of 4, places 0 to 3 read seats 2, 3, 0 and
            // 1.
            var seat = (place + me) % players;
            if (seat < cards.Count && cards[seat].HasValues)
                lying.Add(Place(cards[seat], place));
        }
        if (trick["flush_to"] is not JValue { Value: not null } taker)
            return;
        CanDrop = false;
        // The taker's seat becomes a place by the reverse step; adding players keeps it from going
        // negative: seat 1 seen from seat 2 of 4 gives (1 - 2 + 4) % 4 = 3.
        GameQueue.Enqueue(Flush(lying, ((int)taker - me + players) % players));
    }

    CardController Place(JToken entry, int place)
    {
        var card = CardsController.ins!.allCards[(int)entry["id"]!];
        if (card.CardPositioning.IsDragging)
            RaycastInputController.ins?.ReleaseCardFromMyHand();
        var at = GetCardPos(place);
        // Must be read before SetParent makes the card a child here; a card that is merely redrawn
        // then skips LayInTrick.
        var isNew = card.Object.Parent != Object;
        card.Object.SetParent(Object);
        card.CardScaling.SetScale(cardScale, saveToStackScale: false, keepScale: false, Growth);
        card.CardPositioning.MoveToPos(Transform.ToLocal(at.Position), Glide);
        card.CardRotating.RotateCard(Rotations.ToEuler(at.Rotation).Z, Turn);
        // Places 0 to 3 get orders 27, 28, 25 and 26, so the card at place 2 lies lowest and that
        // at place 1 on top.
        card.SetSortingOrder(FirstOrder + (place + 2) % 4);
        card.SetSortingLayerName("InGame");
        card.DimCard(0);
        card.Value = (int)entry["val"]!;
        if (isNew)
            GameStore.gameModule?.LayInTrick(card, place);
        return card;
    }

    void Hide()
    {
        // Uses the entries of the last drawing, since the state no longer holds a trick to read
        // them from.
        foreach (var entry in cards.Where(entry => entry.HasValues))
            CardsController.ins!.allCards[(int)entry["id"]!].CardScaling.SetScaleZero();
    }
}
