using System.Numerics;

namespace Quorzel;

// A card dragged within the hand takes its new place there at once, and keeps it when the finger lifts.
public sealed partial class RaycastInputController
{
    /// <summary>From the finger to the middle of the card's place, when it was pressed: most of a card lies below the next one.</summary>
    float grip;

    /// <summary>It began in the upper row.</summary>
    bool wasInUpperRow;

    Vector3 InHand => stackSortingController!.Transform.ToLocal(Pointed);

    bool IsInUpperRow => cardIndex < stackSortingController!.upperRowCount;

    /// <summary>The place and the row that the finger points at.</summary>
    (int Index, bool IsUpper) FindPlace()
    {
        var (stack, finger) = (stackSortingController!, InHand);
        var others = stack.Object.GetAllInChildren<CardController>();
        others.Remove(CardController!);
        var isUpper = stack.HasTwoRows && finger.Y > CardController!.CardMarkerBounds.GetExtentY();
        var above = stack.HasTwoRows ? stack.upperRowCount - (IsInUpperRow ? 1 : 0) : 0;
        var row = isUpper ? others.Take(above) : others.Skip(above);
        return ((isUpper ? 0 : above) + row.Count(card => card.CardPositioning.CurrentPos.X < finger.X + grip), isUpper);
    }

    void OrderHand()
    {
        var (index, isUpper) = FindPlace();
        if (index == cardIndex && isUpper == IsInUpperRow)
            return;
        if (OriginalCardIndexAfterRelease < 0)
            (OriginalCardIndexAfterRelease, wasInUpperRow) = (cardIndex, IsInUpperRow);
        OrderCardInStack(index, isUpper);
    }

    void OrderCardInStack(int index, bool isUpper)
    {
        if (isUpper != IsInUpperRow)
            stackSortingController!.MoveToRow(isUpper);
        CardController!.Object.SiblingIndex = cardIndex = index;
        stackSortingController!.ReSort("reorder");
    }

    /// <summary>The card has left the hand, which lies as before.</summary>
    void TakeOrderBack()
    {
        if (OriginalCardIndexAfterRelease < 0)
            return;
        OrderCardInStack(OriginalCardIndexAfterRelease, wasInUpperRow);
        OriginalCardIndexAfterRelease = -1;
    }

    void FinishOrdering()
    {
        if (OriginalCardIndexAfterRelease < 0)
            rg!.ReChange(CardController!);
        else
            MoveCardTo(stackSortingController!.Object.Name, cardIndex);
    }
}
