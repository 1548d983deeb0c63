using Quorzel.Collectables.Helpers;

namespace Quorzel;

// Links lead to a part of the profile, which then draws the eye.
public sealed partial class LoadProfile
{
    const string Pointing = "profile_highlight";
    const float Darkness = 0.85f,
        Pressed = 0.9f;
    const double BeforeDark = 1,
        Darkens = 0.7,
        Lightens = 1,
        PressTime = 0.25;

    public void HighlightCollectables() => StartRoutine(PointAt("CollectablesSection", seconds: 1.7f, presses: false), Pointing);

    /// <param name="autoClick">Presses the button, too.</param>
    public void HighlightCollectablesBtn(bool autoClick) => StartRoutine(PointAt("CollectablesWall", seconds: 1, autoClick), Pointing);

    /// <summary>The button to the player's own items swells for a moment.</summary>
    public void ShowMyItemsClickEffect() => CallLater(() => Press("MyItemsButton", 1.1f, 0.4, null), 0.5);

    /// <summary>Presses that button.</summary>
    public void OpenMyItemsPopupDeepLink() =>
        CallLater(() => Press("MyItemsButton", Pressed, PressTime, static button => button.Clicked.Raise()), PressTime);

    IEnumerator<Wait> PointAt(string part, float seconds, bool presses)
    {
        yield return Wait.Seconds((float)BeforeDark);
        if (Object.FindDeepChild(part) is not { IsActive: true } lit)
            yield break;
        var veil = dark.Get<Image>()!;
        dark.SetActive(true);
        CollectablesHelper.HighlightOnBoarding(lit, withGraphicRaycast: false);
        veil.FadeTo(Darkness, Darkens);
        if (presses)
        {
            yield return Wait.Seconds((float)Darkens);
            Press(part, Pressed, PressTime, static button => button.Clicked.Raise());
            yield return Wait.Seconds((float)Darkens);
        }
        else
        {
            yield return Wait.Seconds(seconds);
            veil.FadeTo(0, Lightens);
            yield return Wait.Seconds((float)Lightens);
        }
        dark.SetActive(false);
        CollectablesHelper.DisableOnBoardingHighlight(lit);
    }

    void Press(string name, float scale, double seconds, Action<Button>? then)
    {
        if (Object.FindDeepChild(name) is not { IsActive: true } part || part.Get<Button>() is not { } button)
            return;
        var rest = part.Transform.LocalScale;
        Tweens
            .Sequence()
            .Append(part.Transform.ScaleTo(rest * scale, seconds).Ease(Ease.InBack))
            .Append(part.Transform.ScaleTo(rest, seconds).Ease(Ease.InBack))
            .OnComplete(() => then?.Invoke(button));
    }
}
