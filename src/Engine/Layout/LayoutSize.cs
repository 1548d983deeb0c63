namespace Quorzel.Engine;

/// <summary>The room that something would like along one axis; −1 states nothing.</summary>
/// <param name="Min">Never less than this.</param>
/// <param name="Preferred">As much as this, where there is room.</param>
/// <param name="Flexible">Its share of what is left over.</param>
public readonly record struct LayoutSize(float Min, float Preferred, float Flexible)
{
    public static readonly LayoutSize None = new(-1, -1, -1);

    public static LayoutSize Fixed(float size) => new(size, size, -1);

    public bool IsNone => Min < 0 && Preferred < 0 && Flexible < 0;
}
