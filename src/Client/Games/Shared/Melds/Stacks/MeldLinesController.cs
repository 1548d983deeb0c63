/*
 * Draws a bar above each marked meld in the hand and moves it along with the cards. MeldStacker
 * drives it on each draw: ClearMeldLines first, then AddCardToMeld for each marked card, then
 * CreateMeldLines. LateStep then shows, hides and places the bars, and pairs lines[i] with
 * melds[i], so both lists must keep the same order.
 */
using System.Numerics;
using SkiaSharp;

namespace Quorzel;

/// <summary>A coloured bar above each meld in the player's hand. It follows its cards, and is gone while one of them is held.</summary>
public sealed class MeldLinesController : Component
{
    const float Thickness = 12 / TableLayout.UnitsInWorld,
        Inset = 14 / TableLayout.UnitsInWorld;

    /// <summary>A card further below its place is still being dealt.</summary>
    const float Near = 0.2f;

    /// <summary>In the order of the colours that cards are marked with.</summary>
    static readonly SKColor[] colors =
    [
        new(0xFFF3D593),
        new(0xFF7FDDAE),
        new(0xFF8EC3F0),
        new(0xFFFF9F8F),
        new(0xFFD9B3F2),
        new(0xFFF7C27A),
        new(0xFFF2A9D3),
    ];

    readonly List<(string Color, List<CardController> Cards)> melds = [];
    readonly List<SceneObject> lines = [];

    public void ClearMeldLines()
    {
        lines.ForEach(static line => line.Destroy());
        lines.Clear();
        melds.Clear();
    }

    /// <param name="color">As cards are marked with it.</param>
    public void AddCardToMeld(string color, CardController card)
    {
        // Find gives a default tuple when no meld has this colour. Its Cards is null, so the
        // pattern fails and a new meld is started.
        if (melds.Find(meld => meld.Color == color).Cards is { } cards)
            cards.Add(card);
        else
            melds.Add((color, [card]));
    }

    /// <summary>
    /// Call this once after each clearing. A second call would make more lines than melds, and
    /// LateStep would index past the end.
    /// </summary>
    public void CreateMeldLines()
    {
        foreach (var (color, _) in melds)
        {
            // The bar stays hidden until LateStep has placed it. A colour that is not in the list
            // gives -1, which Max turns into the first colour.
            var line = new SceneObject("MeldLine")
            {
                ActiveSelf = false,
                Components =
                {
                    new Canvas { OverridesSorting = true, SortingLayer = SortingLayer.InGame },
                    new RoundedImage
                    {
                        Color = colors[Math.Max(0, Array.IndexOf(DesignConsts.CARDS_CORNERS, color))],
                        Radius = Corners.Pill,
                        TakesRays = false,
                    },
                },
            };
            // The bars are siblings of this object, not its children, so they don't disturb the
            // child indices that Lay uses to find the next card.
            Object.Parent!.Children.Add(line);
            lines.Add(line);
        }
    }

    protected override void LateStep()
    {
        for (var i = 0; i < lines.Count; i++)
        {
            var cards = melds[i].Cards;
            // One dragged card hides the bar, while one card near its place is enough to show it.
            var isSeen =
                !cards.Exists(static card => card.CardPositioning.IsDragging)
                && cards.Exists(static card => MathF.Abs(card.CardPositioning.CurrentPos.Y - card.Transform.LocalPosition.Y) < Near);
            lines[i].SetActive(isSeen);
            if (isSeen)
                Lay(lines[i], cards);
        }
    }

    /// <summary>As far as the last card is seen.</summary>
    void Lay(SceneObject line, List<CardController> cards)
    {
        var (first, last) = (cards[0], cards[^1]);
        var half = new Vector2(first.CardMarkerBounds.GetExtentX(), first.CardMarkerBounds.GetExtentY());
        var end = last.Transform.LocalPosition.X + half.X;
        var place = last.Object.SiblingIndex + 1;
        // A next card in the same row may cover part of the last one. With half a width of 0.5,
        // the last card at 3 and the next at 3.4, the end moves from 3.5 to 2.9.
        if (
            place < Object.ChildCount
            && Object.Children[place].Get<CardController>() is { } next
            && next.CardPositioning.CurrentPos.Y == last.CardPositioning.CurrentPos.Y
        )
            end = MathF.Min(end, next.Transform.LocalPosition.X - half.X);
        var start = first.Transform.LocalPosition.X - half.X;
        // The length never falls below the thickness, however closely the cards lie.
        line.Transform.Size = new(MathF.Max(Thickness, end - start - 2 * Inset), Thickness);
        line.Transform.LocalPosition =
            Transform.LocalPosition + new Vector3((start + end) / 2, first.Transform.LocalPosition.Y + half.Y + Thickness / 4, 0);
        line.Get<Canvas>()!.SortingOrder = first.GetSortingOrder() - 1;
    }
}
