/*
 * Answers questions about the popup list and the queue with constants: both count as empty and no
 * popup is found or closable, whatever went to Show or Enqueue before.
 */
namespace Quorzel.Shared.UI.Popups.Core;

public static partial class PopupsScheduler
{
    public static bool IsListEmpty() => true;

    public static bool IsQueueEmpty() => true;

    public static bool IsLastPopupClosable(bool fromBackButton) => false;

    public static bool IsLastPopupInQueueClosable(bool fromBackButton) => false;

    public static bool IsPopupFromQueueOnScreen() => false;

    public static bool ContainsPopup(string id) => false;

    public static bool QueueContainsPopup(string id) => false;

    /// <summary>
    /// Null for every ID.
    /// </summary>
    public static BasePopup? GetPopupFromList(string popupId) => null;

    public static bool IsLastPopup(string popupId) => false;
}
