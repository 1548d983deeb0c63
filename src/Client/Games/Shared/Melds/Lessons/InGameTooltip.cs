using System.Numerics;
using Quorzel.Interface;

namespace Quorzel;

/// <summary>A bubble with one hint at a time.</summary>
public sealed class InGameTooltip : Component
{
    const string Tag = "InGameTooltip";
    const float Shown = 20,
        Hidden = 40,
        HalfLine = 44;

    SceneObject toolTip = null!;
    HarfBuzzText tooltipText = null!;
    Sequence? tooltipSequence;

    /// <summary>It waits for its turn, or is shown.</summary>
    bool isDue,
        isShown;

    /// <summary>On wide tables beside the deck, or it would cover the melds that it speaks of. Elsewhere it grows upwards from where hints of one line end.</summary>
    static (Vector2 Place, float Width) Room =>
        TableLayout.Current.IsWide ? (new(570, 0), 400) : (TableLayout.Current.Hint - new Vector2(0, HalfLine), 800);

    public static SceneObject Build(InGameTooltip tooltip)
    {
        var (place, width) = Room;
        tooltip.tooltipText = new HarfBuzzText
        {
            FontSize = Theme.Title3.Size,
            IsBold = true,
            Color = Theme.Ink,
            MaxWidth = width - 2 * Theme.Space.Inside,
            TakesRays = false,
        };
        tooltip.toolTip = new Column("Bubble", alignment: Alignment.MiddleCenter)
        {
            Object = { ActiveSelf = false },
            Transform = { Pivot = new(0.5f, 0), AnchoredPosition = new(Hidden, 0) },
            Padding = new(Theme.Space.Inside, 20),
            Components =
            {
                new TransparencyGroup { Alpha = 0 },
                new RoundedImage
                {
                    Color = Theme.CardPaper,
                    Radius = Theme.Radius.Panel,
                    Shadow = Theme.Rest,
                    TakesRays = false,
                },
                new ContentFitter { Width = Fit.Preferred, Height = Fit.Preferred },
            },
            Children = { new SceneObject("Text") { Components = { tooltip.tooltipText } } },
        };
        return new SceneObject("InGameTooltip")
        {
            Transform = { AnchoredPosition = place },
            Components =
            {
                tooltip,
                new Canvas
                {
                    OverridesSorting = true,
                    SortingLayer = SortingLayer.InGame,
                    SortingOrder = 1140,
                },
            },
            Children = { tooltip.toolTip },
        };
    }

    /// <param name="duration">In seconds that it is seen; without one it stays until the next hint.</param>
    public void ShowTooltip(string term, double? duration = null)
    {
        var text = I18n.TFixer(term);
        if (tooltipText.Text == text)
            return;
        Routines.Stop(Tag);
        tooltipText.Text = text;
        isDue = true;
        if (isShown)
            Show();
        if (duration is { } seconds)
            Routines.Start(HideAfter(seconds), Tag);
    }

    public void HideTooltip()
    {
        isDue = false;
        Hide();
    }

    /// <summary>A hint that is no longer to be seen may come again.</summary>
    public void ForgetHidden()
    {
        if (!toolTip.ActiveSelf)
            tooltipText.Text = "";
    }

    protected override void Step()
    {
        if (isShown && HintTurn.IsPressed)
            isDue = false;
        var isSeen = isDue && HintTurn.IsFor(this);
        if (isSeen && !isShown)
            Show();
        else if (!isSeen && isShown)
            Hide();
    }

    protected override void WhenDisabled() => HintTurn.End(this);

    protected override void WhenDestroyed() => Routines.Stop(Tag);

    void Show()
    {
        isShown = true;
        tooltipSequence?.Kill(complete: true);
        HintTurn.Begin(this);
        toolTip.SetActive(true);
        toolTip.Transform.AnchoredPosition = new(Hidden, 0);
        ClearPlace.Find(toolTip.Transform);
        Slide(Shown, 1);
    }

    void Hide()
    {
        isShown = false;
        tooltipSequence?.Kill(complete: true);
        HintTurn.End(this);
        Slide(Hidden, 0).OnComplete(() => toolTip.SetActive(false));
    }

    Sequence Slide(float to, float alpha)
    {
        tooltipSequence = Tweens.Sequence().Append(toolTip.Transform.AnchoredMoveXTo(to, 1));
        return tooltipSequence.Join(toolTip.Get<TransparencyGroup>()!.FadeTo(alpha, 0.5));
    }

    IEnumerator<Wait> HideAfter(double seconds)
    {
        for (; isDue && seconds > 0; seconds -= isShown ? Time.Delta : 0)
            yield return Wait.NextFrame;
        HideTooltip();
    }
}
