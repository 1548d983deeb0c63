using System.Globalization;

namespace Quorzel;

/// <summary>How far something has come, with marks on the way.</summary>
public sealed class QuorzelGenericProgressBar : Component
{
    const double Duration = 1;

    /// <summary>Hold the picture that is filled, and the label of the numbers.</summary>
    public SceneObject? fill,
        text;

    /// <summary>Fills from the right in languages that are read from there. For a bar that is not turned as a whole.</summary>
    public bool fillRtl;

    /// <summary>The hidden mark that the others are copies of.</summary>
    public SceneObject? milestoneTemplate;

    readonly List<SceneObject> milestones = [];

    public IReadOnlyList<SceneObject> Milestones => milestones;

    /// <param name="start">How much there is.</param>
    /// <param name="end">How much there could be, more than 0.</param>
    /// <param name="showText">Whether the numbers are told, too.</param>
    /// <param name="animate">Whether the bar grows there.</param>
    public void SetFill(int start, int end, bool showText = true, bool animate = true)
    {
        var current = Math.Min(Math.Max(start, 0), end);
        var image = fill!.Get<Image>()!;
        if (fillRtl && I18n.IsCurrentLangRTL())
            image.FillFrom = Side.Right;
        Tweens.Kill(image);
        if (animate)
            image.FillTo((float)current / end, Duration);
        else
            image.FillAmount = (float)current / end;
        if (!showText)
            return;
        text!.SetActive(true);
        text.Get<TextLabel>()!.Text = string.Create(CultureInfo.InvariantCulture, $"{current}/{end}");
    }

    /// <summary>Replaces the marks.</summary>
    /// <param name="fractions">Where each stands, from 0 to 1.</param>
    public void SetMilestones(List<float> fractions)
    {
        foreach (var milestone in milestones)
            milestone.Destroy();
        milestones.Clear();
        foreach (var fraction in fractions)
        {
            var milestone = milestoneTemplate!.Copy(Object);
            milestone.SetActive(true);
            milestones.Add(milestone);
            // Tied to its share, it stays right when the bar gets another width.
            milestone.Transform.AnchorMin = milestone.Transform.AnchorMin with { X = fraction };
            milestone.Transform.AnchorMax = milestone.Transform.AnchorMax with { X = fraction };
            milestone.Transform.AnchoredPosition = milestone.Transform.AnchoredPosition with { X = 0 };
        }
    }
}
