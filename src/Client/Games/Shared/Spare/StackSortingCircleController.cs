using System.Numerics;

namespace Quorzel;

/// <summary>Fans the cards below its object, without a stack of the state behind them.</summary>
public sealed class StackSortingCircleController : Component
{
    const float Glide = 0.1f,
        Growth = 5;

    int currentChildCount;

    public float distance { get; set; } = 1;

    public float cardScale { get; set; } = 0.5f;

    public float spaceBetweenCards { get; set; } = 3;

    public float cardRotation { get; set; } = 8;

    public float cardPositionY { get; set; } = 15;

    protected override void WhenCreated() => currentChildCount = Object.ChildCount;

    protected override void LateStep()
    {
        if (currentChildCount == Object.ChildCount)
            return;
        currentChildCount = Object.ChildCount;
        Sort();
    }

    void Sort()
    {
        var cards = Object.GetAllInChildren<CardController>();
        var centre = Transform.LocalPosition;
        for (var i = 0; i < cards.Count; i++)
        {
            var aim = new Vector3(spaceBetweenCards * (i - cards.Count / 2), cardPositionY, 0);
            cards[i].CardScaling.SetScale(cardScale, saveToStackScale: true, keepScale: false, Growth);
            cards[i].CardPositioning.MoveToPos(centre + distance * Motion.Unit(aim - centre), Glide);
            cards[i].Transform.Angle = cardRotation * ((cards.Count - 1) / 2f - i);
            cards[i].SetSortingOrder(cards.Count - i);
        }
    }
}
