using System.Globalization;

namespace Quorzel.Interface;

/// <summary>Shows how many of something wait for the player, and nothing while there are none.</summary>
sealed class CountBadge : Component
{
    public const float Height = 52,
        Inset = 14;
    const float Margin = 28;

    public Label? label;

    [Copied]
    int count;

    /// <summary>What goes beyond it is told as "99+".</summary>
    public int Most = 99;

    public int Count
    {
        get => count;
        set
        {
            count = value;
            label!.Text = value > Most ? $"{Most}+" : value.ToString(CultureInfo.InvariantCulture);
            Transform.Size = new(MathF.Max(Height, label.PreferredWidth + Margin), Height);
            Object.SetActive(value > 0);
        }
    }

    /// <summary>Sits in the corner where reading ends.</summary>
    protected override void WhenEnabled()
    {
        var side = ReadingOrder.BeginsAtRight(Transform.Parent!) ? 0 : 1;
        Transform.AnchorMin = Transform.AnchorMax = new(side, 1);
        Transform.AnchoredPosition = new(side == 0 ? Inset : -Inset, -Inset);
    }
}
