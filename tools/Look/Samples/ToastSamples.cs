/*
 * Shows each kind of toast with fixed texts and amounts. The plain ones call their toast directly,
 * while those in the top notch go through Notch, which first puts a user into the store. The safe
 * toasts go through FillSafe, which opens a table and fills the safe before showing it.
 */
using Quorzel.Look;

[assembly: Samples<ToastSamples>]

namespace Quorzel.Look;

sealed class ToastSamples : ISamples
{
    public static Dictionary<string, Action> All =>
        new()
        {
            ["toast"] = () => ToastMessage.ShowText(I18n.T("feedback_thanks"), null, Resources.Load<Sprite>("Icons/gifts")!),
            ["toast_rising"] = () => ToastMessage.ToastAMessage(I18n.T("feedback_thanks")),
            ["toast_with_button"] = () => ToastMessage.Show(I18n.T("feedback_thanks"), Scenes.Find("LightBoxCanvas")!.Transform),
            ["toast_banner"] = () => IOSNotificationManager.ToastIOSNotification(I18n.T("feedback_thanks")),
            ["toast_in_world"] = () => ToastMessage.ShowDynamicToast("+ 250"),
            ["toast_tokens"] = () => Notch(panel => panel.RenderTokens(250, UpdateType.After, autoDismiss: false, showBarTitle: true)),
            ["toast_experience"] = () => Notch(panel => panel.RenderXPs(40, UpdateType.After)),
            ["toast_item"] = () =>
                Notch(panel =>
                    panel.RenderItem(
                        new()
                        {
                            avatar = "https://pictures.example/item.png",
                            data = new()
                            {
                                trans = new() { en = "Pomegranate table", ar = "طاولة الرمان" },
                            },
                        }
                    )
                ),
            ["toast_safe"] = () => FillSafe(isWide: false),
            ["toast_safe_wide"] = () => FillSafe(isWide: true),
        };

    /// <summary>
    /// The safe is set after the table is open and before the toast is shown, so the toast finds
    /// these amounts. It goes from 700 before to 820 now, a gain of 120 tokens. The wide form also
    /// changes the module to Brazilian.
    /// </summary>
    static void FillSafe(bool isWide)
    {
        var table = isWide ? new TableSample { Module = "Brazilian", IsWide = true } : new TableSample();
        table.Open();
        SignedIn.Settings!.safe = new()
        {
            tokens = 820,
            minimum_amount_to_purchase = 2000,
            maximum_amount = 5000,
        };
        Store.TokensSafeToast.Show(before: 700);
    }

    /// <summary>
    /// Dispatches the user's tokens, level and experience before asking for the panel, so that the
    /// store holds them when the panel renders. The amounts that a sample passes, such as 250
    /// tokens, are separate from the 12500 set here.
    /// </summary>
    static void Notch(Action<TopNotchToastPanel> show)
    {
        UniduxWrapper.Dispatch(
            SettingsReducer.ActionCreator.UpdateUser(
                new()
                {
                    user = new()
                    {
                        game_tokens = 12500,
                        level = 3,
                        total_exp_points = 320,
                    },
                }
            )
        );
        show(TopNotchToast.GetTopNotch());
    }
}
