using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Accounts;

/// <summary>What players do with popups that come when a server has answered.</summary>
static class PopupInput
{
    /// <summary>As soon as the button can be pressed.</summary>
    public static void Press(this TestHost host, string popup, string button)
    {
        host.Until(
            () => PopupsScheduler.GetPopupFromList(popup)?.SceneObject?.FindDeepChild(button)?.Get<Button>()!.IsInteractable == true,
            $"{button} of {popup}"
        );
        host.Click(Of(popup).FindDeepChild(button)!);
    }

    /// <summary>Types into the popup's first field, and submits it.</summary>
    public static void Submit(this TestHost host, string popup, string text, string button = "Submit")
    {
        host.Until(() => PopupsScheduler.ContainsPopup(popup), popup);
        host.Frames(2);
        Of(popup).GetInChildren<TextField>()!.Text = text;
        host.Press(popup, button);
    }

    /// <summary>Answers a question that the generic popup asks.</summary>
    public static void Answer(this TestHost host, string popup, int button)
    {
        host.Until(() => PopupsScheduler.ContainsPopup(popup), popup);
        PopupsScheduler.GetPopupFromList(popup)!.Buttons![button].Callback!();
    }

    /// <summary>A code comes a moment after the popup that asks for it, in a message above it.</summary>
    public static void CloseMessage(this TestHost host)
    {
        host.Until(() => PopupsScheduler.ContainsPopup("generic_message_lb"), "the message");
        PopupsScheduler.Dismiss("generic_message_lb");
    }

    public static SceneObject Of(string popup) => PopupsScheduler.GetPopupFromList(popup)!.SceneObject!;
}
