using System.Numerics;
using Quorzel.Interface;
using Quorzel.Rules.Melds;
using SkiaSharp;

namespace Quorzel;

/// <summary>Shows a meld as it would be with the card that is held over it.</summary>
public sealed class NzoolTooltip : Component
{
    const int AboveCards = 1100;
    const float Between = 4,
        Inset = 14,
        TipWidth = 44,
        TipHeight = 24,
        Distance = 12;

    static readonly SKColor highlight = new(255, 247, 128, 128),
        movedHighlight = new(130, 129, 255, 128);
    static readonly PerRun<NzoolTooltip?> current = new(() => null);

    [ReturnsAlive]
    public static NzoolTooltip? ins => current.Value.OrNull();

    static Vector2 CardSize => CardDesign.Current.Size * MeldLayout.Current.MeldWidth / CardDesign.Current.Size.X;

    /// <summary>For the templates of games.</summary>
    public static SceneObject Build() =>
        new("NzoolTooltip")
        {
            Components =
            {
                new NzoolTooltip(),
                new Canvas
                {
                    OverridesSorting = true,
                    SortingLayer = SortingLayer.InGame,
                    SortingOrder = AboveCards,
                },
            },
        };

    /// <param name="meld">In the world.</param>
    public void Show(LaidOff laid, SceneObject meld)
    {
        HideToolTip();
        var (card, n) = (CardSize, laid.Meld.Count);
        var size = new Vector2(n * card.X + (n - 1) * Between, card.Y) + new Vector2(2 * Inset);
        var bubble = new SceneObject("Bubble")
        {
            Transform = { Size = size },
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.Dusk,
                    Radius = 22,
                    OutlineColor = Theme.Brass,
                    OutlineWidth = 3,
                    Shadow = Theme.Lifted,
                    TakesRays = false,
                },
            },
            Children =
            {
                new Artwork("Marks/bubble-tip", TipWidth, TipHeight)
                {
                    Image = { KeepsProportions = false },
                    Transform = { AnchoredPosition = new(0, -(size.Y + TipHeight) / 2 + 3) },
                },
            },
        };
        for (var i = 0; i < n; i++)
        {
            var place = new Vector2((card.X + Between) * (i - (n - 1) / 2f), 0);
            bubble.Children.Add(
                Part(
                    place,
                    card,
                    new Image { Sprite = Resources.Load<Sprite>(CardDesign.Current.MiniFace(laid.Meld[i].Value)), TakesRays = false }
                )
            );
            if (i == laid.Place || i == laid.Moved)
                bubble.Children.Add(
                    Part(
                        place,
                        card,
                        new RoundedImage
                        {
                            Color = i == laid.Place ? highlight : movedHighlight,
                            Radius = 6,
                            OutlineColor = Theme.Brass,
                            OutlineWidth = 3,
                            TakesRays = false,
                        }
                    )
                );
        }
        Object.Children.Add(bubble);
        var half = meld.Get<StackMarkerBounds>()!.GetHeight() / 2;
        Transform.Position = meld.Transform.ToWorld(new(0, half, 0));
        bubble.Transform.AnchoredPosition = new(0, size.Y / 2 + TipHeight + Distance);
        bubble.Transform.LocalScale = new(0.9f);
        bubble.Transform.ScaleTo(Vector3.One, 0.12);
    }

    public void HideToolTip()
    {
        foreach (var bubble in Object.Children.ToArray())
            bubble.DestroyNow();
    }

    protected override void WhenCreated() => current.Value = this;

    static SceneObject Part(Vector2 place, Vector2 size, Graphic graphic) =>
        new("Card") { Transform = { AnchoredPosition = place, Size = size }, Components = { graphic } };
}
