using System.Globalization;
using Quorzel.Interface;

namespace Quorzel;

/// <summary>Counts the last moves before the game is drawn.</summary>
sealed class DamaIdleMoves : StateWidget
{
    /// <summary>Moves without a capture.</summary>
    public const int Limit = 51;

    const int Shown = 5;
    const double FlashSeconds = 0.5;
    const float Width = 440,
        Height = 96;

    protected override string[] events { get; } = ["change:gs", "change:gs:moves_cnt"];

    public required Label text { get; init; }

    /// <summary>All that is seen.</summary>
    public required SceneObject panel { get; init; }

    public static SceneObject Build()
    {
        var text = Theme.Title3.Label(DesignConsts.WHITE);
        var look = Theme.Panel.Image(Theme.Radius.Button);
        look.Color = Theme.Night;
        var panel = new Row("Panel", Theme.Space.BetweenTargets, Alignment.MiddleCenter)
        {
            Transform = { Size = new(Width, Height) },
            Padding = new(Theme.Space.Inside, 0),
            Components = { look },
            Children = { new Icon("timer", Theme.BrassLight, Theme.IconSize.Small), new Words("Text", text) },
        };
        return new SceneObject("MovesLeft")
        {
            Components =
            {
                new DamaIdleMoves { text = text, panel = panel },
            },
            Children = { panel },
        };
    }

    public override void Change()
    {
        var left = Limit - (int?)GameStore.Read("moves_cnt");
        panel.SetActive(left <= Shown && !GameStore.recording);
        if (!panel.ActiveSelf)
            return;
        text.Text = I18n.T("dama.moves_left", "NUM", left!.Value.ToString(CultureInfo.InvariantCulture), count: left);
        Tweens.Kill(text);
        text.ColorTo(DesignConsts.RED, FlashSeconds).OnComplete(() => text.ColorTo(DesignConsts.WHITE, FlashSeconds));
    }
}
