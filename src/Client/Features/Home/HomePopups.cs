using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Home;

/// <summary>
/// Queues the request to accept the terms, which offers no close button and no closing by the
/// background, and passes the player's consent on to the caller.
/// </summary>
public static class HomePopups
{
    /// <summary>Asks the player to agree to the terms, once whatever else waits has been seen.</summary>
    /// <param name="callBack">Called when the player agrees.</param>
    public static void ShowTermAndConditionsPopup(Action? callBack)
    {
        // Without settings, or with the flag off or unset, nothing is queued and callBack is not
        // called, so a caller must not wait for it.
        if (SignedIn.Settings is not { terms_popup_level: true })
            return;
        PopupsScheduler.Enqueue(
            new BasePopup("show_terms_popup")
            {
                Header = I18n.T("home.popups.terms.title"),
                Message = I18n.T("home.popups.terms.message"),
                CloseBackground = false,
                CloseButton = false,
                Buttons =
                [
                    new() { Title = I18n.T("home.popups.terms.agree"), Callback = Agree },
                    new()
                    {
                        Title = I18n.T("home.popups.terms.read_terms"),
                        Callback = () => WebView.LoadUrl(QuorzelHandlers.GetDeepLink() + "terms", ""),
                    },
                ],
            }
        );

        void Agree()
        {
            // Dequeued before the callback, so whatever callBack does next, such as queueing
            // another popup, comes after the terms have left the queue.
            PopupsScheduler.Dequeue();
            callBack?.Invoke();
        }
    }
}
