using System.Numerics;
using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>The cards that have been played. Only the last of them are seen, each as it fell.</summary>
public class DiscardPile : Stacker
{
    public const string StackName = "stack_table_fire";

    const int Seen = 5,
        Tilts = 5;
    const float TiltStep = 4,
        Glide = 0.1f,
        Turn = 0.2f,
        Growth = 5;

    public required float CardScale { get; init; }

    /// <param name="dropArea">Where cards may be dropped on it.</param>
    public static SceneObject Build(Vector2 place, Area dropArea, DiscardPile drawnBy) =>
        new(StackName)
        {
            Tag = StackName,
            Layer = CardTable.StackLayer,
            Transform = { LocalPosition = CardTable.At(place) },
            Components =
            {
                new BoxCollider
                {
                    Offset = (dropArea.Middle - place) / TableLayout.UnitsInWorld,
                    Size = dropArea.Size / TableLayout.UnitsInWorld,
                },
                drawnBy,
            },
        };

    /// <summary>Brings a card to its place on the pile.</summary>
    /// <param name="order">Counted from the lowest that is seen.</param>
    public void Lay(CardController card, int order = Seen)
    {
        Take(card, Object);
        card.CardPositioning.IsDragging = card.CardPositioning.IsOutOfStack = false;
        card.ResetSortingOrder();
        card.FadingCard(1);
        card.DimCard(0);
        card.EnableInvalidMask(false, useForOtherStacks: true);
        card.SetSortingOrder(order + 1);
        card.CardScaling.SetScale(CardScale, saveToStackScale: true, keepScale: false, Growth);
        card.CardPositioning.MoveToPos(Vector3.Zero, Glide);
        card.CardRotating.RotateCard((card.ID % Tilts - Tilts / 2) * TiltStep, Turn);
    }

    protected override void Draw()
    {
        cards = [.. GameStore.GetStack(Object.Name).TakeLast(Seen)];
        var seen = cards.ConvertAll(CardOf);
        foreach (var card in Object.GetAllInChildren<CardController>().Except(seen).ToList())
            Leave(card);
        for (var i = 0; i < cards.Count; i++)
        {
            seen[i].Value = ValueOf(cards[i], isTop: i == cards.Count - 1);
            Lay(seen[i], i);
        }
    }

    protected override void DrawNoStacks() => cards.ForEach(entry => cardsController!.TakeBack(CardOf(entry)));

    /// <summary>The face that a card shows here.</summary>
    protected virtual int ValueOf(JToken entry, bool isTop) => (int)entry["val"]!;

    /// <summary>A card is not seen here any more.</summary>
    protected virtual void Leave(CardController card) => cardsController!.TakeBack(card);
}
