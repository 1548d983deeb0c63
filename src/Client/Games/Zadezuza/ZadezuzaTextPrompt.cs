using Quorzel.Interface;
using Utilities.Patterns;

namespace Quorzel.Games.Zadezuza;

/// <summary>A line above the hand that says what to do now.</summary>
sealed class ZadezuzaTextPrompt : Singleton<ZadezuzaTextPrompt>
{
    const double FadeIn = 0.3,
        FadeOut = 0.3,
        ReadFor = 2.7;
    const float Place = -592,
        Below = 60;

    public required TransparencyGroup canvasGroup { get; init; }

    public required Label text { get; init; }

    public bool isVisible { get; private set; }

    public static SceneObject Build()
    {
        var group = new TransparencyGroup { Alpha = 0 };
        var label = Theme.Body2_Bold.Label(Theme.BrassLight);
        label.Wraps = false;
        return new SceneObject("Prompt")
        {
            Transform = { AnchoredPosition = new(0, Place), Size = new(0, 60) },
            Components =
            {
                group,
                new RoundedImage
                {
                    Color = Theme.Dusk,
                    Radius = Corners.Pill,
                    OutlineColor = Theme.Brass,
                    OutlineWidth = 2,
                    TakesRays = false,
                },
                new HorizontalGroup { Padding = new(32, 6), Alignment = Alignment.MiddleCenter },
                new ContentFitter { Width = Fit.Preferred },
                new ZadezuzaTextPrompt { canvasGroup = group, text = label },
            },
            Children = { new Words("Text", label) },
        };
    }

    /// <param name="shouldStay">Until it is hidden; otherwise for as long as it takes to read.</param>
    public static void Show(string term, bool shouldStay)
    {
        if (Instance is not { isVisible: false } prompt)
            return;
        prompt.ShowPrompt(I18n.T(term, 0));
        if (!shouldStay)
            prompt.HidePrompt(ReadFor);
        ZadezuzaHelper.PlaySound("FeedbackTick");
    }

    public static void Hide() => Instance?.HidePrompt(0);

    void ShowPrompt(string message)
    {
        isVisible = true;
        text.Text = message;
        Tweens.Kill(canvasGroup);
        Tweens.Kill(Transform);
        canvasGroup.FadeTo(1, FadeIn);
        Transform.AnchoredPosition = new(0, Place - Below);
        Transform.LocalMoveYTo(Place, FadeIn).Ease(Ease.OutCubic);
    }

    void HidePrompt(double delay)
    {
        if (!isVisible)
            return;
        isVisible = false;
        if (delay == 0)
            Tweens.Kill(canvasGroup);
        canvasGroup.FadeTo(0, FadeOut).After(delay);
    }
}
