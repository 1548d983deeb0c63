/*
 * Builds two popups that explain experience points: an animated onboarding screen and a plain
 * panel for reading it again. Both take their text blocks from XpsExplanation, and both send the
 * learn-more button to XpsPopupsHelper.LearnMore. Build makes the object tree and hands the
 * component the groups and buttons it will need; WhenStarted then wires the button and, in the
 * onboarding, starts the entrance. When the onboarding is dismissed, it stores a flag and passes
 * control to XpsPopupsHelper.ShowNewPopup.
 */
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Shared.UI.Popups.Onboarding;

[assembly: Template<Quorzel.Shared.UI.Popups.XpsPopupOnboarding>("XpsPopupOnboarding")]
[assembly: Template<Quorzel.Shared.UI.Popups.XpsInfoPopup>("XpsInfoPopup")]

namespace Quorzel.Shared.UI.Popups;

/// <summary>Tells once what experience is for.</summary>
sealed class XpsPopupOnboarding : GenericPopupRenderer, ITemplate
{
    /// <summary>
    /// How far to the side a text block starts before it slides to X 0.
    /// </summary>
    const float Beside = 1100;

    public required TransparencyGroup title { get; init; }
    public required TransparencyGroup block1Cg { get; init; }
    public required TransparencyGroup block2Cg { get; init; }
    public required TransparencyGroup learnMore { get; init; }
    public required TransparencyGroup close { get; init; }
    public required QuorzelGenericButton learnMoreButton { get; init; }

    public static SceneObject Build()
    {
        var more = new GenericButton("LearnMore") { Surface = Theme.Buttons.SolidGrey, Term = "xps.learn_more" };
        var go = new GenericButton("CloseButton")
        {
            Surface = Theme.Buttons.Play,
            Type = Theme.Headline2,
            Term = "xps.understood",
        };
        SceneObject[] parts =
        [
            OnboardingParts.Part("Title", 480, XpsExplanation.Title()),
            OnboardingParts.Part("Block1", 150, XpsExplanation.Block("star", "xps.explain.points")),
            OnboardingParts.Part("Block2", -60, XpsExplanation.Block("fire", "xps.explain.boosters")),
            OnboardingParts.Part("More", -270, more),
            OnboardingParts.Part("Close", -430, go),
        ];
        // Keeps the order of parts, so index 0 is the title and index 4 the close button. Whoever
        // moves or inserts a part must move the indexes below as well.
        var groups = parts.Select(part => part.Get<TransparencyGroup>()!).ToArray();
        // The backdrop starts fully transparent, because WhenStarted fades it up to 0.94.
        var popup = new SceneObject("XpsPopupOnboarding")
        {
            Components =
            {
                new Image { Color = Theme.Night.WithAlpha(0) },
                new XpsPopupOnboarding
                {
                    title = groups[0],
                    block1Cg = groups[1],
                    block2Cg = groups[2],
                    learnMore = groups[3],
                    close = groups[4],
                    learnMoreButton = more.Component,
                },
            },
        };
        popup.Transform.Fill();
        foreach (var part in parts)
            popup.Children.Add(part);
        return popup;
    }

    /// <summary>
    /// The flag is written on dismissal and not on opening, so a session that ends with the popup
    /// still open leaves the stored value as it was. It is saved before ShowNewPopup, so that call
    /// already finds the new value in storage.
    /// </summary>
    public override void OnPopupDismissed()
    {
        StorageHelper.ES3_Save(StorageHelper.XpsPopupOnboarding, false);
        XpsPopupsHelper.ShowNewPopup();
    }

    /// <summary>
    /// The steps overlap: the backdrop takes 0 to 0.2, the title 0.2 to 0.5, the blocks slide from
    /// 0.35 to 0.85 and from 0.45 to 0.95, and both buttons appear from 0.65 to 0.85.
    /// </summary>
    protected override void WhenStarted()
    {
        learnMoreButton.OnClick(XpsPopupsHelper.LearnMore);
        Object.Get<Image>()!.FadeTo(0.94f, 0.2).Ease(Ease.InOutSine);
        FadeIn(title, 0.3, 0.2);
        foreach (var (block, after) in new[] { (block1Cg, 0.35), (block2Cg, 0.45) })
        {
            // Each comes from where reading begins.
            block.Transform.AnchoredPosition = block.Transform.AnchoredPosition with { X = I18n.IsCurrentLangRTL() ? Beside : -Beside };
            // Ends at X 0 from either side: -1100 to 0 for left-to-right languages, 1100 to 0 for
            // right-to-left ones. Y is left alone, so a block stays in its row.
            block.Transform.AnchoredMoveXTo(0, 0.5).Ease(Ease.OutExpo).After(after);
            FadeIn(block, 0.2, after);
        }
        FadeIn(learnMore, 0.2, 0.65);
        FadeIn(close, 0.2, 0.65);
    }

    /// <summary>
    /// Alpha drops to 0 at once, outside the delayed fade. Otherwise a button with a delay of 0.65
    /// would stand there in full, vanish and then fade in.
    /// </summary>
    static void FadeIn(TransparencyGroup group, double seconds, double after)
    {
        group.Alpha = 0;
        group.FadeTo(1, seconds).Ease(Ease.InOutSine).After(after);
    }
}

/// <summary>The same, for whoever wants to read it again.</summary>
sealed class XpsInfoPopup : Component, ITemplate
{
    public required QuorzelGenericButton learnMoreButton { get; init; }

    /// <summary>
    /// Has a third block, about the week, which the onboarding lacks. It neither animates nor
    /// touches the stored flag.
    /// </summary>
    public static SceneObject Build()
    {
        var more = new GenericButton("LearnMore") { Surface = Theme.Buttons.Green, Term = "xps.learn_more" };
        return new PopupPanel("XpsInfoPopup", "info")
        {
            Components = { new XpsInfoPopup { learnMoreButton = more.Component } },
            Children =
            {
                PopupPanel.Header("xps.title"),
                XpsExplanation.Block("star", "xps.explain.points"),
                XpsExplanation.Block("fire", "xps.explain.boosters"),
                XpsExplanation.Block("timer", "xps.explain.week"),
                more,
            },
        };
    }

    protected override void WhenStarted() => learnMoreButton.OnClick(XpsPopupsHelper.LearnMore);
}

/// <summary>
/// Holds what the two popups share, so a change to the look of a block shows in both.
/// </summary>
static class XpsExplanation
{
    public static SceneObject Title() => PopupPanel.Line("Title", "xps.explain.title", Theme.Display2, Theme.BrassLight);

    public static SceneObject Block(string icon, string term) =>
        OnboardingParts.Block(new Icon(icon, Theme.Brass, Theme.IconSize.Large), term);
}
