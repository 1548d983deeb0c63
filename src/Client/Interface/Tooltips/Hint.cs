/*
 * Builds a hidden tooltip as a child of the object it explains: a small square at one edge, which
 * holds a huge transparent background with a button, the bubble and its tip. The constructor hands
 * the background, its image and the bubble's button to a GenericToolTip, which callers reach
 * through Component. Term and Text write to the same label, so the one set last is seen.
 */
using System.Numerics;
using SkiaSharp;

namespace Quorzel.Interface;

/// <summary>
/// Explains the piece whose child it is, when code says so: `new IconButton("Gifts", "gifts") { Children = { hint } }`, then
/// `hint.Component.Render()`.
/// </summary>
sealed class Hint : KitObject
{
    const float Way = 26,
        Everywhere = 10000;
    const int LineLength = 28;

    readonly Label label = Bubble.Label();
    readonly BringForward forward = new();

    public Hint(string name, TooltipDir side)
        : base(name)
    {
        var behind = new Image { Color = SKColors.Transparent };
        var background = new Button { Tints = Tints.None };
        var bubble = Bubble.Paper("Bubble", label);
        var button = bubble.Add(new Button());
        Component = new GenericToolTip
        {
            background = background,
            backgroundImage = behind,
            toolTipButton = button,
        };
        // The bubble grows away from the edge, whatever its size.
        var edge = side switch
        {
            TooltipDir.TooltipTop => new Vector2(0.5f, 1),
            TooltipDir.TooltipBottom => new Vector2(0.5f, 0),
            TooltipDir.TooltipRight => new Vector2(1, 0.5f),
            _ => new Vector2(0, 0.5f),
        };
        // Turns the edge point into a direction from the centre: for TooltipTop (0.5, 1) gives (0,
        // 1), for TooltipLeft (0, 0.5) gives (-1, 0).
        var away = 2 * edge - Vector2.One;
        (Transform.AnchorMin, Transform.AnchorMax, Transform.Size) = (edge, edge, new(Way));
        // Half of Way outwards from the edge, so (0, 13) for TooltipTop.
        Transform.AnchoredPosition = away * Way / 2;
        (bubble.Transform.AnchorMin, bubble.Transform.AnchorMax, bubble.Transform.Pivot) = (edge, edge, Vector2.One - edge);
        // Stays hidden until it is asked for through Component.
        Object.ActiveSelf = false;
        // A layout on the parent would otherwise give the hint a place among the parent's other
        // children.
        Components.Add(new LayoutElement { IgnoresLayout = true });
        Components.Add(forward);
        Components.Add(Component);
        Children.Add(new SceneObject("Background") { Transform = { Size = new(Everywhere) }, Components = { behind, background } });
        Children.Add(bubble);
        Children.Add(Bubble.Tip(side));
    }

    public GenericToolTip Component { get; }

    /// <summary>At tables, where cards would lie over it.</summary>
    public bool IsAboveCards
    {
        set => forward.Layer = value ? SortingLayer.InGameLightbox : null;
    }

    public string Term
    {
        set => label.Text = I18n.T(value, LineLength);
    }

    /// <summary>One that is translated already.</summary>
    public string Text
    {
        set => label.Text = value;
    }
}
