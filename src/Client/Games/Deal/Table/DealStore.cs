using System.Numerics;
using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>Where cards fly to and vanish: something else shows what lies there.</summary>
abstract class DealStore : Stacker
{
    const int OnTop = 200;
    const float Glide = 0.12f,
        Turn = 0.3f,
        Growth = 1.6f,
        Flies = 0.55f;

    /// <summary>A whole state has come: the cards are there already.</summary>
    bool isRestoring;

    /// <summary>The screen seat whose cards these are.</summary>
    public required int playerID { get; init; }

    /// <summary>The stack's name in the state, without the seat.</summary>
    protected abstract string Kind { get; }

    public int GetOwner() => GameStore.Exists("num_players") ? GameStore.MapIndexToRealIndex(playerID) : -1;

    public string GetRealStackName() => $"{Kind}_{GetOwner()}";

    /// <summary>A thing of the world, on which cards are dropped if it is the player's own.</summary>
    /// <param name="dropArea">None where nothing can be dropped.</param>
    protected static SceneObject Build(DealStore store, Vector2 place, Vector2? dropArea)
    {
        var item = new SceneObject($"{store.Kind}_{store.playerID}")
        {
            Transform = { LocalPosition = CardTable.At(place) },
            Components = { store },
        };
        if (dropArea is { } size)
        {
            (item.Tag, item.Layer) = (item.Name, CardTable.StackLayer);
            item.Components.Add(new BoxCollider { Size = size / TableLayout.UnitsInWorld });
        }
        return item;
    }

    protected override void Restore()
    {
        isRestoring = true;
        base.Restore();
    }

    protected override void Draw()
    {
        cards = [.. GameStore.GetStack(GetRealStackName())];
        Show(isRestoring);
        foreach (var entry in cards)
        {
            var card = CardOf(entry);
            var isHere = card.Object.Parent == Object;
            if (!isHere)
                Take(card, Object);
            if (isRestoring)
                Hide(card);
            else if (!isHere)
                Fly(card, entry);
        }
        isRestoring = false;
    }

    protected override void DrawNoStacks()
    {
        cards = [];
        Show(isNew: true);
    }

    /// <summary>Shows what lies here.</summary>
    protected abstract void Show(bool isNew);

    /// <summary>Where a card vanishes, in the world, and how large it is then.</summary>
    protected abstract (Vector3 Place, float Scale) TargetOf(JToken entry);

    protected abstract void Land(JToken entry);

    void Fly(CardController card, JToken entry)
    {
        card.CardPositioning.ResetFlags();
        card.Value = (int)entry["val"]!;
        card.Color = entry["color"]?.ToText();
        card.DimCard(0);
        card.EnableInvalidMask(false, useForOtherStacks: true);
        card.SetSortingLayerName("Card");
        card.SetSortingOrder(OnTop);
        card.CardRotating.RotateCard(0, Turn);
        var (place, scale) = TargetOf(entry);
        card.CardScaling.ForceSetScale(scale, Growth);
        card.CardPositioning.MoveToPos(Transform.ToLocal(place), Glide);
        StartRoutine(Vanish(card, entry));
    }

    IEnumerator<Wait> Vanish(CardController card, JToken entry)
    {
        yield return Wait.Seconds(Flies);
        // Somebody may have taken it meanwhile.
        if (card.Object.Parent != Object)
            yield break;
        Hide(card);
        Land(entry);
    }

    static void Hide(CardController card)
    {
        card.CardPositioning.ResetFlags();
        card.CardScaling.SetScaleZero();
        card.ResetSortingOrder();
    }
}
