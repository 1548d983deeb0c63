/*
 * Builds the hint that lies on the play button: a guide with a speech panel, and a pointing hand.
 * Build places both parts where the animation in WhenEnabled expects them and hands their
 * transforms to the component. Word makes the guide and his text on their own, for any term and
 * height. The hint starts inactive, so nothing moves until it is activated.
 */
using System.Numerics;
using Quorzel.Interface;

namespace Quorzel;

public sealed partial class FTUEPlayButton
{
    const float PanelHeight = 208,
        GuideWidth = 320 / 380f,
        HandWidth = 104,
        HandHeight = 160,
        HandAside = 300;

    /// <summary>
    /// A pivot in fractions of the picture: 0.36 of 104 across and 0.93 of 160 up. The hand is
    /// positioned by this point, not by its centre.
    /// </summary>
    static readonly Vector2 fingerTip = new(0.36f, 0.93f);

    /// <summary>Lies on the button. Nothing of it takes presses.</summary>
    internal static SceneObject Build()
    {
        var panel = Word("first_game.play", PanelHeight);
        // Anchored to the button's top edge with its pivot at the bottom, the panel stands above
        // the button. It starts one canvas width to the left, from where WhenEnabled slides it to
        // X 0.
        panel.Transform.AnchorMin = panel.Transform.AnchorMax = new(0.5f, 1);
        panel.Transform.Pivot = new(0.5f, 0);
        panel.Transform.AnchoredPosition = new(-Theme.CanvasWidth, Theme.Space.BetweenBlocks);
        var hand = new Artwork("Marks/pointing-hand", HandWidth, HandHeight, name: "Hand")
        {
            Transform = { Pivot = fingerTip, AnchoredPosition = new(HandAside, 0) },
        };
        var hint = new SceneObject("FirstGameHint")
        {
            ActiveSelf = false,
            Components =
            {
                new Canvas
                {
                    // Sorted by its own order, not by its place among the button's siblings.
                    OverridesSorting = true,
                    SortingLayer = SortingLayer.Default,
                    SortingOrder = 5,
                },
                new LayoutElement { IgnoresLayout = true },
                new FTUEPlayButton { panelKelvo = panel.Transform, pointerHand = hand.Transform },
            },
            Children = { panel, hand },
        };
        hint.Transform.Fill();
        return hint;
    }

    /// <summary>The guide, and beside him what he says.</summary>
    internal static SceneObject Word(string term, float height)
    {
        var picture = new Image { TakesRays = false };
        return new Row("Guide", Theme.Space.BetweenTargets, Alignment.LowerCenter)
        {
            Transform = { Size = new(Theme.PopupWidth, height) },
            Children =
            {
                new SceneObject("Picture")
                {
                    // The width follows from the height: 208 * 320 / 380 gives about 175.
                    Components =
                    {
                        picture,
                        new FTUECharacterSetter { imageCached = picture },
                        new LayoutElement { MinWidth = GuideWidth * height, PreferredHeight = height },
                    },
                },
                new Column("Word")
                {
                    Padding = new(Theme.Space.InsideWide),
                    ExpandsWidth = true,
                    Grows = true,
                    Components = { Theme.Popup.Image(Theme.Radius.Panel) },
                    Children = { new Words("Text", Theme.Title1, Theme.Ivory, wraps: true) { Term = term } },
                },
            },
        };
    }
}
