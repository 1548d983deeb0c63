namespace Quorzel.Interface;

/// <summary>Keeps what a group holds in the middle of a wide window, as screens do, while its object goes from edge to edge.</summary>
sealed class InColumn : Component
{
    Padding? usual;

    protected override void WhenEnabled() => WhenResized();

    protected override void WhenResized()
    {
        var group = Object.Get<LayoutGroup>()!;
        var inside = usual ??= group.Padding;
        var side = MathF.Max(0, (Transform.Size.X - Theme.CanvasWidth) / 2);
        group.Padding = inside with { Left = inside.Left + side, Right = inside.Right + side };
    }
}
