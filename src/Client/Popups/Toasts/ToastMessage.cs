using SkiaSharp;

namespace Quorzel;

/// <summary>Short messages that go by themselves.</summary>
public static partial class ToastMessage
{
    /// <summary>Takes the place of the last one.</summary>
    public static SceneObject? ShowText(string content, Transform? parent = null, float duration = 2)
    {
        NotYet.Say("The text toast");
        return null;
    }

    public static SceneObject? ShowText(string content, Transform? parent, Sprite image, float duration = 4) => ShowText(content, parent, duration);

    public static SceneObject? ShowTextWithLogin(string content, Transform? parent = null, float duration = 2) => ShowText(content, parent, duration);

    public static SceneObject? ToastAMessage(string content, Transform? parent = null, float durationOfAnimation = 0.5f,
        float secondsToWaitBeforeFadeOut = 1.5f, float yStartPosition = 0, SKColor color = default) => ShowText(content, parent);

    /// <summary>With a button that closes it.</summary>
    public static void Show(string content, Transform parent, float duration = 4) => NotYet.Say("The toast with a close button");

    public static void Show(string content, Sprite sprite, Transform parent, float duration = 4) => NotYet.Say("The toast with a close button");

    /// <summary>The name of the canvas that the active screen shows toasts on.</summary>
    public static string GetToastTargetCanvas() => OurSceneManager.GetActiveScene() switch
    {
        "InGameLandscape" => "LightBoxesCanvas",
        "InGameArabDeal" => "LightboxesCanvas",
        _ => "LightBoxCanvas",
    };
}
