using System.Numerics;

namespace Quorzel;

/// <summary>Lays a hand along a curve between four points, and slides so that a short hand stays in the middle.</summary>
public sealed partial class CircleStacker : Component
{
    const int Segments = 100,
        FullHand = 13;
    const float Glide = 0.1f,
        Turn = 0.2f,
        Growth = 5;
    const float DimStep = 0.035f,
        Dimmest = 0.35f;

    float totalCurveLength;
    List<CardController> cards = [];

    /// <summary>The start, two control points, and the end.</summary>
    public Transform[] points { get; set; } = [];

    /// <summary>The greatest distance between neighbours, along the curve.</summary>
    public float spacing { get; set; } = 1;

    /// <summary>How far above the curve the cards lie.</summary>
    public float verticalOffset { get; set; } = 0.5f;

    /// <summary>Where the stacker is with no card, and with a full hand.</summary>
    public Transform? xMin { get; set; }

    public Transform? xMax { get; set; }

    /// <summary>Cards keep the order in which they lie along the curve now.</summary>
    /// <param name="cards">All that are in the hand.</param>
    /// <param name="firstCardLayer">Where their drawing orders begin.</param>
    /// <param name="cardScale">Of each card.</param>
    /// <param name="cardSpeedTime">Not used by this layout.</param>
    public void Sort(List<CardController> cards, int firstCardLayer, float cardScale, float cardSpeedTime)
    {
        this.cards = [.. cards.OrderBy(card => GetClosestPointOnCurve(card.Transform.Position))];
        var step = cards.Count > 1 ? MathF.Min(spacing, Length / (cards.Count - 1)) : spacing;
        for (var i = 0; i < cards.Count; i++)
            Lay(this.cards[i], Length > 0 ? Math.Clamp(i * step / Length, 0, 1) : 0, cardScale);
        for (var i = 0; i < cards.Count; i++)
        {
            this.cards[i].SetSortingOrder(firstCardLayer + cards.Count - 2 * i);
            this.cards[i].DimCard(i < 11 ? DimStep * i : Dimmest);
        }
        Recentre();
    }

    protected override void WhenStarted() => _ = Length;

    float Length => totalCurveLength > 0 ? totalCurveLength : totalCurveLength = CalculateBezierLength(Segments);

    void Lay(CardController card, float t, float cardScale)
    {
        card.CardScaling.SetScale(cardScale, saveToStackScale: true, keepScale: false, Growth);
        var (start, first, second, end) = Curve;
        var along = CalculateBezierTangent(t, start, first, second, end);
        if (start.X < end.X || second.X < end.X)
            along = -along;
        var place = CalculateBezierPoint(t, start, first, second, end) + new Vector3(0, verticalOffset, 0);
        card.CardPositioning.MoveToPos(Transform.ToLocal(place), Glide);
        card.CardRotating.RotateCard(along == Vector3.Zero ? 0 : float.RadiansToDegrees(MathF.Atan2(along.Y, along.X)), Turn);
    }

    void Recentre()
    {
        var empty = Math.Clamp(1 - cards.Count / (float)FullHand, 0, 1);
        var place = Vector3.Lerp(xMax!.Position, xMin!.Position, empty);
        var seen = cards.ConvertAll(card => card.Transform.Position);
        Transform.Position = place with { Z = Transform.Position.Z };
        // The cards glide after the stacker.
        for (var i = 0; i < cards.Count; i++)
            cards[i].Transform.Position = seen[i];
    }
}
