using System.Numerics;

namespace Quorzel;

/// <summary>Moves a popup that has grown high away from the table's header, and makes it smaller if it is higher than the rest of the screen.</summary>
sealed class KeptOnScreen : Component
{
    const float Header = 190,
        Margin = 20;

    /// <summary>Where its middle lies as long as there is room.</summary>
    public required float Middle { get; init; }

    protected override void WhenCreated() => Place();

    protected override void WhenResized() => Place();

    void Place()
    {
        var (top, bottom) = (TableLayout.Current.Screen.Y / 2 - Header, Margin - TableLayout.Current.Screen.Y / 2);
        var scale = MathF.Min(1, (top - bottom) / MathF.Max(1, Transform.Size.Y));
        var half = scale * Transform.Size.Y / 2;
        Transform.LocalScale = new Vector3(scale);
        Transform.AnchoredPosition = new(0, Math.Clamp(Middle, bottom + half, MathF.Max(bottom + half, top - half)));
    }
}
