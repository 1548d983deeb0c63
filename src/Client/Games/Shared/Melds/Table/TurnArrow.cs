using System.Numerics;
using Quorzel.Interface;

namespace Quorzel;

/// <summary>Points from a pile to the player, who may take a card there, or to the pile, where one may be burnt. It dips once a second.</summary>
sealed class TurnArrow : Component
{
    const float Size = 60,
        Depth = 6,
        Dip = 0.35f;

    /// <summary>Those of the piles, not those in the player's hand.</summary>
    const int AboveCards = 900;

    float time;

    /// <summary>In seconds. Arrows side by side take turns.</summary>
    public required float Delay { get; init; }

    public required Vector2 Home { get; init; }

    public static SceneObject Build(string name, Vector2 place, bool toPile, float delay = 0) =>
        new Artwork("Marks/take", Size, name: name)
        {
            Object = { ActiveSelf = false },
            Transform = { AnchoredPosition = place, Angle = toPile ? 180 : 0 },
            Components =
            {
                new Canvas
                {
                    OverridesSorting = true,
                    SortingLayer = SortingLayer.InGame,
                    SortingOrder = AboveCards,
                },
                new TurnArrow { Home = place, Delay = delay },
            },
        };

    protected override void WhenEnabled() => time = -Delay;

    protected override void Step()
    {
        time = (time + Time.Delta) % 1;
        Transform.AnchoredPosition = Home - new Vector2(0, time is > 0 and < Dip ? Depth * MathF.Sin(MathF.PI * time / Dip) : 0);
    }
}
