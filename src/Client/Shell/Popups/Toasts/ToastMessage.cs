using SkiaSharp;

namespace Quorzel;

/// <summary>Short messages that go by themselves.</summary>
public static partial class ToastMessage
{
    const string UsualCanvas = "LightBoxCanvas";
    const float Rise = 45,
        Drift = 10,
        NarrowAtFirst = 0.85f;
    const int LettersInLine = 45;
    const double FadeOut = 0.25,
        ShrinkOut = 0.75;

    static readonly PerRun<SceneObject?> toastMessage = new(() => null);

    /// <summary>Takes the place of the last one. How long it stays is the template's matter.</summary>
    /// <param name="content">Ready to be shown, as from <see cref="I18n.T(string, int, bool)"/>.</param>
    public static SceneObject? ShowText(string content, Transform? parent = null, float duration = 2) =>
        ShowText("ToastTextOnly", content, parent);

    public static SceneObject? ShowText(string content, Transform? parent, Sprite image, float duration = 4)
    {
        var toast = ShowText(content, parent, duration);
        if (toast?.FindDeepChild("Image") is { } place)
        {
            place.SetActive(true);
            place.Get<Image>()!.Sprite = image;
        }
        return toast;
    }

    public static SceneObject? ShowTextWithLogin(string content, Transform? parent = null, float duration = 2) =>
        ShowText("ToastTextOnlyWithLogin", content, parent);

    /// <summary>Rises from a height, drifts on for a while and shrinks away.</summary>
    /// <param name="color">White if it is not given.</param>
    public static SceneObject? ToastAMessage(
        string content,
        Transform? parent = null,
        float durationOfAnimation = 0.5f,
        float secondsToWaitBeforeFadeOut = 1.5f,
        float yStartPosition = 0,
        SKColor color = default
    )
    {
        Current?.Destroy();
        if (Create("NewToastTextOnly", parent) is not { } toast)
            return null;
        var label = Write(toast, content);
        label.Color = color == default ? SKColors.White : color;
        var (place, group) = (toast.Transform, toast.Get<TransparencyGroup>()!);
        place.LocalPosition = new(0, yStartPosition, 0);
        place.LocalScale = new(NarrowAtFirst, 1, 1);
        group.Alpha = 0;

        var motion = Tweens.Sequence();
        motion.Append(place.LocalMoveYTo(yStartPosition + Rise, durationOfAnimation).Ease(Ease.Linear));
        motion.Join(group.FadeTo(1, durationOfAnimation / 2).Ease(Ease.Linear));
        motion.Join(place.ScaleXTo(1, durationOfAnimation / 2).Ease(Ease.Linear));
        motion.Append(place.LocalMoveYTo(yStartPosition + Rise + Drift, secondsToWaitBeforeFadeOut).Ease(Ease.Linear));
        motion.Append(group.FadeTo(0, FadeOut).Ease(Ease.Linear));
        motion.Join(place.ScaleTo(0, ShrinkOut).Ease(Ease.Linear));
        motion.OnComplete(() => toast.Destroy());
        return toast;
    }

    /// <summary>With a button that closes it. Those that are shown stay.</summary>
    public static void Show(string content, Transform parent, float duration = 4) =>
        Create("ToastMessage", parent)?.Get<Toast>()!.SetToast(content, duration: duration);

    /// <summary>Takes the place of the last one.</summary>
    public static void Show(string content, Sprite sprite, Transform parent, float duration = 4)
    {
        Current?.DestroyNow();
        Create("ToastMessage", parent)?.Get<Toast>()!.SetToast(content, sprite, duration);
    }

    /// <summary>The name of the canvas that the active screen shows toasts on.</summary>
    public static string GetToastTargetCanvas() =>
        OurSceneManager.GetActiveScene() switch
        {
            "InGameLandscape" => "LightBoxesCanvas",
            "InGameArabDeal" => "LightboxesCanvas",
            _ => UsualCanvas,
        };

    [ReturnsAlive]
    static SceneObject? Current => toastMessage.Value.OrNull();

    static SceneObject? ShowText(string template, string content, Transform? parent)
    {
        Current?.DestroyNow();
        var toast = Create(template, parent);
        if (toast is not null)
            Write(toast, content);
        return toast;
    }

    static SceneObject? Create(string template, Transform? parent)
    {
        if ((parent?.Object.OrNull() ?? Scenes.Find(UsualCanvas)) is { } place)
            return toastMessage.Value = Resources.Load<Template>(template)!.Create(place);
        Log.Warning("There is no canvas for a toast");
        return null;
    }

    static TextLabel Write(SceneObject toast, string content)
    {
        var label = toast.GetInChildren<TextLabel>(includeInactive: true)!;
        label.Text = I18n.BreakReady(content, LettersInLine);
        return label;
    }
}
