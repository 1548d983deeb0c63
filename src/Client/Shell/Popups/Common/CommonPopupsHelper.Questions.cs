using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Shared.UI.Popups;

public static partial class CommonPopupsHelper
{
    /// <summary>For what cannot be undone.</summary>
    /// <param name="then">After a yes.</param>
    public static void AskIfSure(string id, string message, Action then) => PopupsScheduler.Show(new BasePopup(id)
    {
        Header = I18n.T("are_you_sure"),
        Message = message,
        Buttons =
        [
            new()
            {
                Title = I18n.T("yes"),
                Callback = () =>
                {
                    PopupsScheduler.Dismiss(id);
                    then();
                },
            },
            new() { Title = I18n.T("no"), Callback = () => PopupsScheduler.Dismiss(id) },
        ],
    });
}
