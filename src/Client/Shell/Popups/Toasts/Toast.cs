namespace Quorzel;

/// <summary>A toast that the player can close, and that may be tapped.</summary>
public sealed partial class Toast : Component
{
    const string Out = "ToastOut";

    static readonly PerRun<float> duration = new(() => 4);

    /// <summary>How long toasts stay, in seconds: the last one shown decides for all.</summary>
    public static float toastDuration
    {
        get => duration.Value;
        set => duration.Value = value;
    }

    public TextLabel? toastText;
    public Image? toastImage;
    public Button? closeButton;

    /// <summary>All of the toast, where a tap on it does something.</summary>
    public Button? notificationButton;
    public Animator? animator;

    public void SetToast(string content, Sprite? sprite = null, float duration = 4)
    {
        toastDuration = duration;
        toastImage!.Object.SetActive(sprite != null);
        toastImage.Sprite = sprite;
        toastText!.Text = content;
        closeButton!.Clicked.AddListener(CloseToast);
    }

    /// <param name="callback">What a tap does before the toast goes.</param>
    public SceneObject SetIOSToast(string content, Sprite? sprite = null, Action? callback = null, float duration = 4)
    {
        SetToast(content, sprite, duration);
        if (callback is not null)
        {
            notificationButton!.Enabled = true;
            notificationButton.Clicked.AddListener(callback);
            notificationButton.Clicked.AddListener(CloseToast);
        }
        return Object;
    }

    public void CloseToast() => animator!.SetBool(Out, true);
}
