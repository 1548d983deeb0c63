namespace Quorzel.Shared.UI.Popups.Core;

public static partial class PopupsScheduler
{
    public static bool IsListEmpty() => popupsList.Value.Count == 0;

    public static bool IsQueueEmpty() => popupQueue.Value.Count == 0;

    public static bool IsLastPopupClosable(bool fromBackButton) => popupsList.Value.LastOrDefault()?.IsClosable(fromBackButton) ?? false;

    public static bool IsLastPopupInQueueClosable(bool fromBackButton) =>
        popupQueue.Value.FirstOrDefault()?.IsClosable(fromBackButton) ?? false;

    public static bool IsPopupFromQueueOnScreen() => popupQueue.Value.FirstOrDefault()?.SceneObject is not null;

    public static bool ContainsPopup(string id) => GetPopupFromList(id) is not null;

    public static bool QueueContainsPopup(string id) => popupQueue.Value.Exists(popup => popup.ID == id);

    /// <summary>Behind the one on screen another is queued whose ID begins so.</summary>
    public static bool IsFollowedBy(string idStart) =>
        popupQueue.Value.Skip(1).Any(popup => popup.ID.StartsWith(idStart, StringComparison.Ordinal));

    public static BasePopup? GetPopupFromList(string popupId) => popupsList.Value.Find(popup => popup.ID == popupId);

    /// <summary>The shown popup that an object belongs to.</summary>
    public static BasePopup? GetPopupAround(SceneObject part) =>
        popupsList.Value.Find(popup => popup.SceneObject is { } root && part.IsChildOf(root));

    public static string? TopPopupId => popupsList.Value.LastOrDefault()?.ID;

    public static bool IsLastPopup(string popupId) => TopPopupId == popupId;
}
