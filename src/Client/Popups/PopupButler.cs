/*
 * Offers calls for serving popups in turn, but keeps no queue: both ServePopup overloads only
 * report through NotYet.Say. They invoke neither methodToShow nor onShow, so no follow-up work may
 * depend on those.
 */
namespace Quorzel;

/// <summary>Serves short presentations one at a time, each until it is un-served by its key.</summary>
public static class PopupButler
{
    public const float DefaultPopupServeDelay = 0.3f;

    public static bool IsQueueEmpty => true;

    public static void ServePopup(Action? methodToShow, string key, bool autoUnServeFromLB = false, Action? onShow = null, int priority = 0, float delay = DefaultPopupServeDelay) =>
        NotYet.Say("Serving popups one by one");

    /// <summary>
    /// A string as third argument picks this overload, a bool the other.
    /// </summary>
    public static void ServePopup(Action? methodToShow, string key, string shouldShowAfterKey, bool autoUnServeFromLB = false, Action? onShow = null, float delay = DefaultPopupServeDelay) =>
        NotYet.Say("Serving popups one by one");

    public static void UnServePopup(string key) { }

    public static void OnLBPopupDismiss(string key) { }

    public static void ClearQueue() { }
}
