/*
 * Builds a column of fixed-height rows that can be dragged into another order. The constructor
 * creates the list component and the hollow marker for the free place, and the Rows setter then
 * appends one object per pair. Order is read from sibling indexes, so the marker has to stay the
 * first child. A row ties a drag item to its group, shadow and face, while the list component
 * later sets the vertical positions.
 */
using Quorzel.Shared.UI.Generic;
using SkiaSharp;

namespace Quorzel.Interface;

/// <summary>
/// Rows to be put in order by dragging: `new OrderedRows("Sections") { Rows = [("badges", "profile.badges"), …] }`. Code hears of
/// changes by `Component.onOrderingChange`.
/// </summary>
sealed class OrderedRows : KitObject
{
    const float RowHeight = 112;

    public OrderedRows(string name)
        : base(name)
    {
        // Stays hidden until a drag begins; the list switches it on then and off again when the
        // drag ends.
        var place = new SceneObject("Place")
        {
            ActiveSelf = false,
            Components =
            {
                new RoundedImage
                {
                    IsHollow = true,
                    Radius = Theme.Radius.Button,
                    OutlineColor = Theme.Brass,
                    OutlineWidth = 3,
                    TakesRays = false,
                },
            },
        };
        // The marker needs the same anchors and pivot as the rows, because the list copies a row's
        // anchored position straight onto it.
        AtTop(place);
        Component = new() { spacing = Theme.Space.BetweenTargets, placementIndicator = place.Transform };
        Components.Add(Component);
        Children.Add(place);
    }

    public ReorderableList Component { get; }

    /// <summary>What each is called in code, and the term of its text.</summary>
    public (string Identifier, string Term)[] Rows
    {
        // Appends behind the children already there, so the marker keeps index 0 and rows from an
        // earlier assignment remain.
        set
        {
            foreach (var (identifier, term) in value)
                Children.Add(Row(identifier, term));
        }
    }

    static SceneObject Row(string identifier, string term)
    {
        // On an object of its own, so that lifting can fade and scale the shadow apart from the
        // face.
        var shadow = new RoundedImage
        {
            Color = SKColors.Transparent,
            Radius = Theme.Radius.Button,
            Shadow = Theme.Lifted,
            TakesRays = false,
        };
        var group = new TransparencyGroup();
        var face = Theme.Row.Image(Theme.Radius.Button);
        var row = new SceneObject(identifier)
        {
            Components =
            {
                group,
                new ReorderableListItem
                {
                    identifier = identifier,
                    canvasGroup = group,
                    shadow = shadow,
                    Target = face,
                },
            },
            Children =
            {
                new SceneObject("Shadow") { Components = { shadow } },
                new Row("Face")
                {
                    Padding = new(Theme.Space.Inside, 0),
                    Components = { face },
                    Children =
                    {
                        new Words("Label", Theme.Body1, Theme.Ivory, atStart: true, wraps: true) { Term = term, Grows = true },
                        new Icon("menu", Theme.Mist),
                    },
                },
            },
        };
        AtTop(row);
        // Set only now, because the row's transform does not exist while its components are being
        // initialised.
        row.Get<ReorderableListItem>()!.mainRect = row.Transform;
        foreach (var part in row.Children)
            part.Transform.Fill();
        return row;
    }

    /// <summary>As wide as the list, counted from its upper edge.</summary>
    static void AtTop(SceneObject item)
    {
        (item.Transform.AnchorMin, item.Transform.AnchorMax, item.Transform.Pivot) = (new(0, 1), new(1, 1), new(0.5f, 1));
        // A width of 0 adds nothing to the anchors, which already span the list. With the pivot on
        // the upper edge, y = 0 is the top of the list and the second row lies at -(112 +
        // spacing).
        item.Transform.SizeDelta = new(0, RowHeight);
    }
}
