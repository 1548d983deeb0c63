using Quorzel.Look;

[assembly: Samples<ToastSamples>]

namespace Quorzel.Look;

sealed class ToastSamples : ISamples
{
    public static Dictionary<string, Action> All => new()
    {
        ["toast"] = () => ToastMessage.ShowText(I18n.T("feedback_thanks"), null, Resources.Load<Sprite>("Icons/gifts")!),
        ["toast_rising"] = () => ToastMessage.ToastAMessage(I18n.T("feedback_thanks")),
        ["toast_with_button"] = () => ToastMessage.Show(I18n.T("feedback_thanks"), Scenes.Find("LightBoxCanvas")!.Transform),
        ["toast_banner"] = () => IOSNotificationManager.ToastIOSNotification(I18n.T("feedback_thanks")),
        ["toast_in_world"] = () => ToastMessage.ShowDynamicToast("+ 250"),
    };
}
