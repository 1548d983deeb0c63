/*
 * Turns a list of cards into places, angles and drawing orders, by the stack's type. Lay first
 * settles which cards are buried and on which sorting layer they are, then hands the list to one
 * layout. Layouts work in the stack's own space, with its centre at zero, and space cards by their
 * size, the configured spacing and the room there is. Most of those below send their cards through
 * Put, which adds the shift and the stack's angle.
 */
using System.Numerics;

namespace Quorzel;

// Rows, columns, grids and piles.
public sealed partial class StackSortingController
{
    /// <summary>The uppermost cards of a pile: those below would only be drawn to be covered.</summary>
    const int SeenInPile = 3;

    /// <summary>Of a card's width.</summary>
    const float PartedBy = 0.35f;

    /// <summary>As the stack lies in the world.</summary>
    float StackAngle => Rotations.ToEuler(Transform.Rotation).Z;

    /// <summary>
    /// Needs at least one card, as the first one gives the measures; Sort returns before this on an
    /// empty stack.
    /// </summary>
    void Lay(List<CardController> cards)
    {
        // A discard pile shows its spread cards and three more: with 20 cards and maxDeckCards at
        // 5, eight are seen and the first 12 are buried.
        var seen = stackType switch
        {
            StacksType.Zero => SeenInPile,
            StacksType.FireStack => Apart(cards.Count) + SeenInPile,
            _ => cards.Count,
        };
        for (var i = 0; i < cards.Count; i++)
        {
            // Set on each pass, so a card is uncovered again once those above it have gone. With
            // fewer cards than may be seen the right side is negative and none is buried.
            cards[i].IsBuried = i < cards.Count - seen;
            // It was dragged here, above all others.
            if (cards[i].SpriteRenderer.SortingLayer == SortingLayer.Card && !cards[i].CardPositioning.IsDragging)
                cards[i].SetSortingLayerName("InGame");
        }
        var first = cards[0].CardMarkerBounds;
        // Null where the object has no StackMarkerBounds. Types that go by stackBoundary do
        // without it; the others here that read it fail on null, which Sort catches, logs and
        // answers with a reload.
        var bounds = StackMarkerBounds;
        switch (stackType)
        {
            case StacksType.PlayerStack:
                LayHand(cards, 0, cards.Count, 0, bounds!.GetExtentX());
                break;
            case StacksType.PlayerStackTwoRows:
                LayTwoRows(cards);
                break;
            case StacksType.CircleStack:
                LayFan(cards);
                break;
            case StacksType.NewCircleStacker:
                Object.GetInChildren<CircleStacker>()!.Sort(cards, firstCardLayer, cardScale, cardSpeedTime);
                break;
            case StacksType.PlayersStack:
                LayRow(cards, stackBoundary);
                break;
            case StacksType.HorizontalCenter:
                LayRow(cards, bounds!.GetExtentX());
                break;
            case StacksType.VerticalCenterWithoutCollider:
                LayColumn(cards, stackBoundary);
                break;
            case StacksType.VerticalCenter:
                LayColumn(cards, bounds!.GetExtentY());
                break;
            case StacksType.HorizontaLeft:
                LayFromEdge(cards, -Vector2.UnitX, first.GetExtentX(), bounds!.GetExtentX());
                break;
            case StacksType.HorizontalRight:
                LayFromEdge(cards, Vector2.UnitX, first.GetExtentX(), bounds!.GetExtentX());
                break;
            case StacksType.VerticalTop:
                LayFromEdge(cards, Vector2.UnitY, first.GetExtentY(), bounds!.GetExtentY());
                break;
            case StacksType.VerticalBottom:
                LayFromEdge(cards, -Vector2.UnitY, first.GetExtentY(), bounds!.GetExtentY());
                break;
            case StacksType.Zero:
                LayPile(cards);
                break;
            case StacksType.Grid:
                LayGrid(cards);
                break;
            case StacksType.DeckStack:
                LayDeck(cards);
                break;
            case StacksType.FireStack:
                LayDiscards(cards);
                break;
            case StacksType.NzoolStack:
                LayMeld(cards);
                break;
            case StacksType.VerticalTopFixed or StacksType.SpiderTableauStack:
                LayDown(cards);
                break;
            case StacksType.FoundationStack or StacksType.SpiderFoundationStack:
                LayFoundation(cards);
                break;
        }
    }

    /// <summary>The space between cards along a centred line, less than configured where they would not fit.</summary>
    /// <param name="count">How many cards lie apart.</param>
    /// <param name="half">Half a card's length along the line.</param>
    /// <param name="reach">Half the room.</param>
    float Fit(int count, float half, float reach) =>
        count * half - (count - 1) * MathF.Abs(spacing) / 2 > reach && count > 1 ? 2 * (reach - count * half) / (count - 1) : spacing;

    void LayRow(List<CardController> cards, float reach)
    {
        // A card being dragged out has no place here, while an open gap counts as one, so the row
        // closes or widens around it.
        var (half, places) = (cards[0].CardMarkerBounds.GetExtentX(), Places(cards));
        // Five cards with half a width of 1, spacing −0.5 and reach 3 would stick out by 1 on each
        // side. Fit returns −1, the step becomes 1, and the centres run from −2 to 2, with the
        // outer edges at ±3.
        var step = 2 * half + Fit(places.Count, half, reach);
        for (var i = 0; i < places.Count; i++)
            Put(places[i], new(step * (i - (places.Count - 1) / 2f), 0), i + 1);
    }

    /// <summary>
    /// The first card lies uppermost, since Y grows upwards, and each later one covers the one
    /// before.
    /// </summary>
    void LayColumn(List<CardController> cards, float reach)
    {
        var (half, places) = (cards[0].CardMarkerBounds.GetExtentY(), Places(cards));
        var step = 2 * half + Fit(places.Count, half, reach);
        for (var i = 0; i < places.Count; i++)
            Put(places[i], new(0, step * ((places.Count - 1) / 2f - i)), i + 1);
    }

    /// <param name="cards">The first lies at the edge.</param>
    /// <param name="edge">The direction in which the edge lies.</param>
    /// <param name="half">Half a card's length.</param>
    /// <param name="reach">How far away the edge is.</param>
    void LayFromEdge(List<CardController> cards, Vector2 edge, float half, float reach)
    {
        var places = Places(cards);
        var n = places.Count;
        // More than one place is required because the tighter step divides by n − 1.
        var isTight = n > 1 && 2 * half * n + (n - 1) * spacing > 2 * reach;
        // With half 1, spacing 0.5, reach 4 and five cards, 12 units are needed but 8 are there.
        // The step shrinks from 2.5 to 1.5, and the centres run from 3 to −3, counted towards the
        // edge.
        var step = 2 * half + (isTight ? 2 * (reach - n * half) / (n - 1) : spacing);
        // The cards nearest to the right and the lower edge cover the others.
        var isFirstOnTop = edge == Vector2.UnitX || edge == -Vector2.UnitY;
        for (var i = 0; i < n; i++)
            Put(places[i], edge * (reach - half - i * step), isFirstOnTop ? n + 1 - i : i + 1);
    }

    /// <summary>
    /// Goes without Put, so neither the shift nor the stack's angle applies. A frozen card gets its
    /// order but is not moved or turned.
    /// </summary>
    void LayPile(List<CardController> cards)
    {
        for (var i = 0; i < cards.Count; i++)
        {
            cards[i].SetSortingOrder(i + 1);
            if (cards[i].CardPositioning.IsCardFreeze)
                continue;
            cards[i].CardPositioning.MoveToPos(Vector3.Zero, cardSpeedTime);
            cards[i].CardRotating.RotateCard(0, Turn);
        }
    }

    void LayGrid(List<CardController> cards)
    {
        // With more cards than cells, none is moved: five cards in a grid of two by two stay where
        // they are.
        if (cards.Count > gridRow * gridColumn)
            return;
        var (width, height) = (cards[0].CardMarkerBounds.GetWidth() + spacing, cards[0].CardMarkerBounds.GetHeight() + spacing);
        // Rounds up, and only rows in use are centred. Five cards in three columns make two rows,
        // the lower with two cards half a step to either side of the middle.
        var rows = (cards.Count + gridColumn - 1) / gridColumn;
        for (var i = 0; i < cards.Count; i++)
        {
            var row = i / gridColumn;
            var inRow = Math.Min(gridColumn, cards.Count - row * gridColumn);
            Put(cards[i], new(width * (i % gridColumn - (inRow - 1) / 2f), height * ((rows - 1) / 2f - row)), i + 1);
        }
    }

    /// <summary>How many cards lie apart.</summary>
    int Apart(int count) => maxDeckCards == 0 ? count : Math.Min(maxDeckCards, count);

    void LayDeck(List<CardController> cards)
    {
        // Cards beyond the spread ones share the last place, and orders fall so that the first
        // card is on top. Ten cards with three apart: the last eight lie together at the right.
        var apart = Apart(cards.Count);
        var half = cards[0].CardMarkerBounds.GetExtentX();
        var step = 2 * half + Fit(apart, half, stackBoundary);
        for (var i = 0; i < cards.Count; i++)
            Put(cards[i], new(step * (Math.Min(i, apart - 1) - (apart - 1) / 2f), 0), cards.Count + 1 - i);
    }

    void LayDiscards(List<CardController> cards)
    {
        var apart = Apart(cards.Count);
        var (half, reach) = (cards[0].CardMarkerBounds.GetExtentX(), StackMarkerBounds!.GetExtentX());
        var step = 2 * half + Fit(apart, half, reach);
        // The reverse of a deck: the oldest cards share the first place and the newest are spread.
        // Of ten cards with four apart, the first seven lie together, and three follow to the
        // right.
        var piled = cards.Count - apart;
        for (var i = 0; i < cards.Count; i++)
            Put(cards[i], new(2 * half - reach + step * Math.Max(0, i - piled), 0), i + 1);
    }

    /// <summary>After which card of a meld there is a larger gap; −1 for none.</summary>
    public int Parting { get; set; } = -1;

    /// <summary>How much wider the meld is for that gap.</summary>
    public float GapFor(float cardWidth) => Parting >= 0 ? cardWidth * PartedBy : 0;

    void LayMeld(List<CardController> cards)
    {
        var (width, height) = (cards[0].CardMarkerBounds.GetWidth(), cards[0].CardMarkerBounds.GetHeight());
        var apart = GapFor(width);
        for (var i = 0; i < cards.Count; i++)
        {
            // Orders run from minus the count up to −1, so melds are drawn below cards of the same
            // layer that are numbered from 1.
            var order = dontEditOrderLayerForCards ? cards[i].GetSortingOrder() : i - cards.Count;
            // Both sides move half the gap away from the middle, which keeps the meld centred.
            // With Parting at −1 the gap is 0 and nothing moves.
            var x = (width + spacing) * (i - (cards.Count - 1) / 2f) + (i > Parting ? apart : -apart) / 2;
            Put(cards[i], new(x, 0), order);
        }
        // Here the bounds follow the cards, not the cards the bounds. Five cards of width 1
        // without spacing, parted once, make it 5.35 wide.
        StackMarkerBounds!.SetSize(cards.Count * width + spacing * (cards.Count - 1) + apart, height);
    }

    /// <param name="card">None where a place is kept free.</param>
    void Put(CardController? card, Vector2 place, int order)
    {
        // The caller has already counted this place, so skipping it leaves the hole open.
        if (card == null)
            return;
        card.CardPositioning.MoveToPos(new(place + shift, 0), cardSpeedTime);
        card.CardRotating.RotateCard(StackAngle, Turn);
        card.SetSortingOrder(order);
    }
}
