using System.Numerics;

namespace Quorzel.Engine.Tests;

/// <summary>Rectangles as layouts are thought of: x and y of the upper left corner in the parent, width, height.</summary>
static class Boxes
{
    public static SceneObject Box(float width, float height, params Component[] components)
    {
        var box = new SceneObject("box") { Transform = { Size = new(width, height) } };
        foreach (var component in components)
            box.Components.Add(component);
        return box;
    }

    public static SceneObject With(this SceneObject parent, params SceneObject[] children)
    {
        foreach (var child in children)
            parent.Children.Add(child);
        return parent;
    }

    public static string Place(this SceneObject item)
    {
        var parent = item.Parent!.Transform;
        var rect = item.Transform.Rect;
        var min = new Vector2(item.Transform.LocalPosition.X, item.Transform.LocalPosition.Y) + rect.Min - parent.Rect.Min;
        return FormattableString.Invariant($"{min.X:0.##} {parent.Size.Y - min.Y - rect.Height:0.##} {rect.Width:0.##} {rect.Height:0.##}");
    }

    public static string Places(this SceneObject parent) => string.Join(", ", parent.Children.Select(Place));
}

/// <summary>Like a paragraph: it would like one line, and gets higher when it is narrow.</summary>
class Paragraph(float area) : Component, ILayoutElement
{
    Paragraph()
        : this(0) { }

    public int Measured;

    public LayoutSize SizeAlong(Axis axis) =>
        axis == Axis.Horizontal ? new(0, area / 10, -1) : LayoutSize.Fixed(area / MathF.Max(1, Transform.Size.X));

    public void Measure(Axis axis) => Measured++;
}
