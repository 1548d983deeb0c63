using Newtonsoft.Json.Linq;
using Quorzel.Interface;

namespace Quorzel;

public sealed partial class SaneTableController
{
    const float FirstLeaves = 0.05f,
        NextLeaves = 0.075f,
        Shrinking = 10;

    /// <summary>Takes the trick out of the state, lets it be seen for a moment, and sends it to its taker.</summary>
    /// <param name="flushCards">By place.</param>
    /// <param name="to">The taker's place.</param>
    public IEnumerator<Wait> Flush(List<CardController> flushCards, int to)
    {
        var isTaken = false;
        try
        {
            Forget();
            if (to == GameStore.MapIndexToUIIndex(GameStore.GetMyIndex()))
                GameEventManager.TriggerEvent("change:gs:hs:stacks");
            yield return Wait.Seconds(Theme.Motion.TrickRests);
            isTaken = true;
            StartAkleh(flushCards, to, stacks[to]!);
        }
        finally
        {
            CanDrop = true;
            // A new state has come; it puts back what still lies there.
            if (!isTaken && !IsDestroyed)
                flushCards.ForEach(card => card.CardScaling.ForceSetScale(0, Shrinking));
        }
    }

    /// <summary>Sends the cards off one by one, the taker's own first.</summary>
    public void StartAkleh(List<CardController> flushCards, int to, Transform fire)
    {
        if (flushCards.Count == 0 || GameStore.gameModule?.GetHandName() == "Prep")
            return;
        var delay = FirstLeaves;
        foreach (var card in ReorderFlushCards(flushCards, to))
        {
            card.CardPositioning.MoveToPos(Transform.ToLocal(fire.Position), Glide, delay);
            StartRoutine(card.CardScaling.SetScaleWithDealy(0, delay, Shrinking));
            delay += NextLeaves;
        }
    }

    /// <summary>The same cards, beginning at a place if there is such a card.</summary>
    public static List<CardController> ReorderFlushCards(List<CardController> oldList, int to) =>
        to < oldList.Count ? [.. oldList[to..], .. oldList[..to]] : oldList;

    static void Forget()
    {
        // The first card of the next trick may have come meanwhile.
        if (
            GameStore.Read("hs.stacks.sane_table") is not JObject table
            || GameStore.gameModule?.GetSaneTable()?["flush_to"] is not JValue { Value: not null }
        )
            return;
        var nobody = new JArray(Enumerable.Repeat(JValue.CreateNull(), GameStore.GetNumPlayers()));
        table["contains_new"] = new JArray
        {
            new JObject { ["cards"] = nobody, ["flush_to"] = null },
        };
    }
}
