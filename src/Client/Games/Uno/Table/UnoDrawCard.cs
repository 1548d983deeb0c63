using System.Numerics;
using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel;

/// <summary>Draws a card when the deck is pressed, and points at it when nothing else is left to do.</summary>
sealed class UnoDrawCard : StateWidget
{
    const int AboveCards = 1000;
    const float AboveDeck = 144,
        Swing = 20;
    const double SwingTime = 0.5;

    protected override string[] events { get; } = ["change:gs", "change:gs:state", "change:gs:hs:player_turn"];

    public required SceneObject Arrow { get; init; }

    /// <summary>Lies over the deck, whose cards take no clicks themselves.</summary>
    public static SceneObject Build(float cardWidth)
    {
        var text = Theme.ButtonS.Label(Theme.Ink);
        text.Wraps = false;
        var arrow = new Row("Arrow", 8, Alignment.MiddleCenter)
        {
            Transform = { AnchoredPosition = new(0, AboveDeck) },
            Padding = new(20, 8),
            Components =
            {
                new Canvas
                {
                    OverridesSorting = true,
                    SortingLayer = SortingLayer.InGame,
                    SortingOrder = AboveCards,
                },
                new RoundedImage
                {
                    Color = Theme.Brass,
                    Radius = Corners.Pill,
                    Shadow = Theme.Rest,
                    TakesRays = false,
                },
                new ContentFitter { Width = Fit.Preferred, Height = Fit.Preferred },
            },
            Children =
            {
                new Words("Text", text) { Term = "ingame.uno.draw" },
                new Icon("arrow-down", Theme.Ink, Theme.IconSize.Small),
            },
        };
        return new("DrawCard")
        {
            Transform = { AnchoredPosition = UnoTable.Deck, Size = CardDesign.Current.Size * (cardWidth / CardDesign.Current.Size.X) },
            Components =
            {
                new Image { Color = SKColors.Transparent },
                new Button { Clicked = { Draw } },
                new UnoDrawCard { Arrow = arrow },
            },
            Children = { arrow },
        };
    }

    public override void Change()
    {
        var isNeeded = MayDraw && !UnoHelpers.HasPlayableCard();
        if (isNeeded == Arrow.ActiveSelf)
            return;
        Arrow.SetActive(isNeeded);
        Tweens.Kill(Arrow.Transform);
        Arrow.Transform.AnchoredPosition = new(0, AboveDeck);
        if (isNeeded)
            Arrow.Transform.AnchoredMoveTo(new Vector2(0, AboveDeck + Swing), SwingTime).Ease(Ease.InOutSine).Loop(thereAndBack: true);
    }

    static bool MayDraw => GameStore.InState("in_hand") && GameStore.IsMyTurn() && !UnoHelpers.IsFakeTurn() && UnoHelpers.Drawn is null;

    static void Draw()
    {
        if (UnoGameUI.Instance is not { inHold: false } table || !MayDraw)
            return;
        table.inHold = true;
        UnoActions.Draw();
    }
}
