namespace Quorzel.Shared.UI.Popups.Core;

/// <summary>Shows popups: at once, one above the other, or one at a time from a queue.</summary>
public static partial class PopupsScheduler
{
    static readonly PerRun<Signal> shown = new(() => new()), dismissed = new(() => new()), allDismissed = new(() => new());

    public static Signal OnPopupShown => shown.Value;
    public static Signal OnPopupDismissed => dismissed.Value;
    public static Signal OnAllPopupsDismissed => allDismissed.Value;

    /// <summary>The object on which popups are built.</summary>
    public static Transform? LBCanvas => null;

    /// <summary>False when one with this ID is up already, or there is no template.</summary>
    public static bool Show(BasePopup popup) => Show<BasePopup>(popup) is not null;

    /// <summary>Gives the popup itself, its <see cref="SceneObject"/>, or the first component of that class on it.</summary>
    public static T? Show<T>(BasePopup popup) where T : class
    {
        NotYet.Say($"Showing the popup {popup.ID}");
        return null;
    }

    public static void Enqueue(BasePopup popup) => NotYet.Say($"Queueing the popup {popup.ID}");

    public static void Dequeue(bool fromBackButton = false) { }

    public static void DismissInQueue(string popupId) { }

    /// <summary>Closes the popup on top.</summary>
    public static void Dismiss(bool fromBackButton = false) { }

    public static void Dismiss(string id, bool fromBackButton = false) { }

    public static void DismissAll() { }

    public static void ClearQueue() { }

    public static void ClearCachedQueue() { }

    /// <summary>An empty name means the usual canvas.</summary>
    public static void SetupLightBoxCanvas(string? lightBoxCanvasName) { }
}
