using System.Globalization;
using SkiaSharp;

namespace Quorzel;

/// <summary>The form of the newer tables.</summary>
sealed class PlayerHandScoreNew : HandScoreBadge
{
    const float Wide = 78,
        Rounding = 22,
        Digit = 19;

    public Graphic? scoreImg;
    public Label? scoreText;

    /// <summary>Takes the softer colours.</summary>
    public bool applyNewColor;

    /// <summary>Tricks together with the bid need more room than a number.</summary>
    public void SetText(string value)
    {
        var room = Object.Get<LayoutElement>()!;
        if (scoreText!.Object.Get<IncrementalScore>() is { } counter && int.TryParse(value, CultureInfo.InvariantCulture, out var score))
        {
            counter.UpdateValue(score);
            room.Width = Math.Max(Rounding + Digit * value.Length, room.PreferredHeight);
            return;
        }
        scoreText.Text = value.Replace(" ", "", StringComparison.Ordinal);
        room.Width = value.Length > 2 ? Wide : room.PreferredHeight;
    }

    public void SetColor(string state) =>
        scoreImg!.Color = state switch
        {
            "winning" => applyNewColor ? DesignConsts.LTOOSH_WIN_NEW : DesignConsts.LTOOSH_WIN,
            "losing" => applyNewColor ? DesignConsts.SCORE_LOSER_NEW : DesignConsts.LTOOSH_LOSER,
            _ => SKColors.Black,
        };

    protected override void Show(string value, string? state)
    {
        SetText(value);
        SetColor(state ?? "default");
    }

    protected override void WhenDisabled()
    {
        SetColor("default");
        base.WhenDisabled();
    }
}
