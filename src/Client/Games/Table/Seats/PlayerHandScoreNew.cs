/*
 * Shows a hand's score as a text and a coloured graphic. Show turns a missing state into
 * "default", which SetColor, like any state it does not know, paints black; applyNewColor matters
 * for winning and losing alone. Disabling resets the colour but leaves the text.
 */
using SkiaSharp;

namespace Quorzel;

/// <summary>The form of the newer tables.</summary>
sealed class PlayerHandScoreNew : HandScoreBadge
{
    public Graphic? scoreImg;
    public Label? scoreText;

    /// <summary>Takes the softer colours.</summary>
    public bool applyNewColor;

    public void SetText(string value) => scoreText!.Text = value;

    public void SetColor(string state) => scoreImg!.Color = state switch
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
