namespace Quorzel.Interface;

/// <summary>Keeps what lies in a bar in the middle of a wide window, as screens do, while the bar itself goes from edge to edge.</summary>
/// <param name="group">That of the same object.</param>
sealed class InColumn(LayoutGroup group) : Component
{
    readonly Padding usual = group.Padding;

    protected override void WhenResized()
    {
        var side = MathF.Max(0, (Transform.Size.X - Theme.CanvasWidth) / 2);
        group.Padding = usual with { Left = usual.Left + side, Right = usual.Right + side };
    }
}
