namespace Quorzel.Shared.UI.Popups;

public static partial class CommonPopupsHelper
{
    /// <param name="title">The category under which the server files it.</param>
    public static void ShowFeedbackPopup(string title) => FeedbackHelper.ShowFeedBackPopUp(title);
}
