using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Shared.UI.Popups;

public static partial class CommonPopupsHelper
{
    /// <summary>Asks "Are you sure?" before something that others would notice.</summary>
    /// <param name="message">Ready to be shown.</param>
    public static void AskIfSure(string id, string message, Action confirmed) => Ask(id, I18n.T("are_you_sure"), message, confirmed);

    /// <summary>A question that either answer closes.</summary>
    /// <param name="header">Ready to be shown, like the message.</param>
    public static void Ask(string id, string header, string message, Action confirmed) =>
        PopupsScheduler.Show(
            new BasePopup(id)
            {
                Header = header,
                Message = message,
                Buttons = [Button("yes", () =>
                    {
                        PopupsScheduler.Dismiss(id);
                        confirmed();
                    }), Button("no", () => PopupsScheduler.Dismiss(id))],
            }
        );
}
