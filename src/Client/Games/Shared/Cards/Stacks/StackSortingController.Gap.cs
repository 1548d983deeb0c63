using System.Numerics;

namespace Quorzel;

// Rows and columns close where a card is taken out, and open where one is held over them.
public sealed partial class StackSortingController
{
    /// <summary>The place that is kept free for a card; none while no card is held over the stack.</summary>
    public int? Gap { get; private set; }

    bool IsUpright =>
        stackType
            is StacksType.VerticalTop
                or StacksType.VerticalCenter
                or StacksType.VerticalBottom
                or StacksType.VerticalCenterWithoutCollider;

    /// <param name="aim">Where in the world the card is held.</param>
    public void OpenGap(Vector3 aim)
    {
        var lying = Object.GetAllInChildren<CardController>().FindAll(static card => !IsTakenOut(card));
        var way = lying.Count > 1 && Along(lying[^1].CardPositioning.CurrentPos) < Along(lying[0].CardPositioning.CurrentPos) ? -1 : 1;
        SetGap(lying.Count(card => way * Along(card.CardPositioning.CurrentPos) < way * Along(Transform.ToLocal(aim))));
    }

    public void CloseGap() => SetGap(null);

    void SetGap(int? gap)
    {
        if (Gap == gap)
            return;
        Gap = gap;
        ReSort("");
    }

    /// <summary>As the stack is read.</summary>
    float Along(Vector3 place) => IsUpright ? -place.Y : place.X;

    /// <summary>The cards in their order, with none where the gap is.</summary>
    List<CardController?> Places(List<CardController> cards)
    {
        List<CardController?> places = [.. cards.Where(static card => !IsTakenOut(card))];
        if (Gap is { } gap)
            places.Insert(Math.Min(gap, places.Count), null);
        return places;
    }

    static bool IsTakenOut(CardController card) =>
        RaycastInputController.ins is { IsDraggingOutOfStack: true } input && input.CardController == card;
}
