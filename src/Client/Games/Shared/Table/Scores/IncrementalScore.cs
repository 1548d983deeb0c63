using System.Globalization;

namespace Quorzel;

/// <summary>Lets the number beside it count towards its new value.</summary>
public sealed class IncrementalScore : Component
{
    int currentScore,
        totalScore,
        incrementalValue = 1;

    /// <summary>In about how many frames it arrives.</summary>
    public int dividedOn { get; init; } = 20;

    [ReturnsAlive]
    Label Text => Object.Get<Label>()!;

    public void UpdateValue(int value)
    {
        if (value == totalScore)
        {
            Show();
            return;
        }
        incrementalValue = Math.Max(1, Math.Abs(value - totalScore) / Math.Max(dividedOn, 1));
        totalScore = value;
    }

    protected override void WhenEnabled() => Show();

    protected override void Step()
    {
        if (currentScore == totalScore)
            return;
        currentScore += Math.Clamp(totalScore - currentScore, -incrementalValue, incrementalValue);
        Show();
    }

    void Show() => Text.Text = currentScore.ToString(CultureInfo.InvariantCulture);
}
