using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Shared.UI.Popups;

public static partial class CommonPopupsHelper
{
    /// <summary>Asks "Are you sure?" before something that others would notice.</summary>
    /// <param name="message">Ready to be shown.</param>
    public static void AskIfSure(string id, string message, Action confirmed) => PopupsScheduler.Show(new BasePopup(id)
    {
        Header = I18n.T("are_you_sure"),
        Message = message,
        Buttons =
        [
            Button("yes", () =>
            {
                PopupsScheduler.Dismiss(id);
                confirmed();
            }),
            Button("no", () => PopupsScheduler.Dismiss(id)),
        ],
    });
}
