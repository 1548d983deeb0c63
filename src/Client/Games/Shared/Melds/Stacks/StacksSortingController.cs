using System.Numerics;

namespace Quorzel;

/// <summary>Where the first meld lies, and where the next ones go.</summary>
public enum ChildAlignment
{
    HorizontaLeftUpper,
    HorizontaLeftLower,
    VerticalUpper,
    VerticalUpperLeft,
    VerticalUpperRight,
    HorizontaRightUpper,
    HorizontaRightLower,
    BanakilUpper,
    BanakilLower,
}

/// <summary>
/// Lays melds side by side, in as many rows as they need. If they do not fit, all of their cards get smaller. The stacks below
/// it are the melds.
/// </summary>
public sealed class StacksSortingController : Component
{
    /// <summary>How much smaller the cards get in each try, and how small at the most.</summary>
    const float Shrinking = 0.95f,
        Smallest = 0.5f;

    const float BetweenRows = 0.05f,
        Glide = 0.1f;

    (ChildAlignment, float, Vector2, int) laid;

    public required ChildAlignment childAlignment { get; set; }

    /// <summary>Rows lie in the middle, however long they are.</summary>
    public bool isCentred { get; init; }

    /// <summary>Between neighbours.</summary>
    public float spacing { get; set; }

    /// <summary>Of the cards, where there is room.</summary>
    public required float cardScale { get; init; }

    [ReturnsAlive]
    BoxCollider Box => Object.Get<BoxCollider>()!;

    bool IsColumn =>
        childAlignment is ChildAlignment.VerticalUpper or ChildAlignment.VerticalUpperLeft or ChildAlignment.VerticalUpperRight;

    bool KeepsOrder => childAlignment is ChildAlignment.VerticalUpper or ChildAlignment.BanakilUpper or ChildAlignment.BanakilLower;

    public void Sort()
    {
        List<(StackSortingController Stack, int Cards)> melds =
        [
            .. Object
                .GetAllInChildren<StackSortingController>()
                .Select(static stack => (stack, Count(stack)))
                .Where(static meld => meld.Item2 > 0),
        ];
        if (!KeepsOrder)
            melds = [.. melds.OrderByDescending(static meld => meld.Cards)];
        var scale = cardScale;
        var places = Place(melds, scale, out var isInside);
        while (!isInside && scale > Smallest * cardScale)
            places = Place(melds, scale *= Shrinking, out isInside);
        var order = 1;
        for (var i = 0; i < melds.Count; i++)
        {
            Lay(melds[i].Stack, places[i], scale, order);
            order += melds[i].Cards;
        }
    }

    protected override void LateStep()
    {
        var counts = new HashCode();
        foreach (var meld in Object.Children)
        {
            counts.Add(meld.ChildCount);
            counts.Add(meld.Get<StackSortingController>()?.Parting);
        }
        if (laid == (laid = (childAlignment, spacing, Box.Size, counts.ToHashCode())))
            return;
        Sort();
    }

    static int Count(StackSortingController stack) => stack.Object.GetAllInChildren<CardController>().Count;

    /// <summary>The middle of each meld, at that size of the cards.</summary>
    List<Vector2> Place(List<(StackSortingController Stack, int Cards)> melds, float scale, out bool isInside)
    {
        var (room, card) = (Box.Size, CardDesign.Current.Size * scale);
        var places = new List<Vector2>();
        var (along, down, row) = (0f, 0f, 0);
        isInside = true;
        foreach (var (stack, cards) in melds)
        {
            var width = cards * card.X + (cards - 1) * stack.spacing + stack.GapFor(card.X);
            if (places.Count > 0 && (IsColumn || along + width > room.X))
            {
                Centre(places, row, room.X - along + spacing);
                (along, down, row) = (0, down + card.Y + (IsColumn ? spacing : BetweenRows + spacing), places.Count);
            }
            places.Add(new(along + width / 2, down + card.Y / 2));
            along += width + spacing;
            isInside &= along - spacing <= room.X && down + card.Y <= room.Y;
        }
        Centre(places, row, room.X - along + spacing);
        return places.ConvertAll(way => FromCorner(way, room));
    }

    /// <param name="row">The first meld in it.</param>
    /// <param name="free">The room that is left there.</param>
    void Centre(List<Vector2> places, int row, float free)
    {
        for (var i = row; isCentred && i < places.Count; i++)
            places[i] += new Vector2(free / 2, 0);
    }

    /// <param name="way">From the corner where the first meld lies.</param>
    Vector2 FromCorner(Vector2 way, Vector2 room) =>
        new(
            childAlignment switch
            {
                ChildAlignment.VerticalUpper => 0,
                ChildAlignment.HorizontaRightUpper or ChildAlignment.HorizontaRightLower or ChildAlignment.VerticalUpperRight => room.X / 2
                    - way.X,
                _ => way.X - room.X / 2,
            },
            childAlignment is ChildAlignment.HorizontaLeftLower or ChildAlignment.HorizontaRightLower or ChildAlignment.BanakilLower
                ? way.Y - room.Y / 2
                : room.Y / 2 - way.Y
        );

    static void Lay(StackSortingController meld, Vector2 place, float scale, int order)
    {
        // A new meld has no place that it could come from.
        if (meld.StackPositioning is { } positioning && meld.Transform.Size != default)
            positioning.MoveToPos(new(place, 0), Glide);
        else
            meld.Transform.LocalPosition = new(place, 0);
        meld.cardScale = scale;
        meld.ReSort("");
        meld.Transform.Size = meld.StackMarkerBounds!.CurrentSize + new Vector2(MeldTable.Tray);
        foreach (var card in meld.Object.GetAllInChildren<CardController>())
            card.SetSortingOrder(order++);
    }
}
