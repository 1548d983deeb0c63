/*
 * Asks a guest to verify the account, by email or Apple, from three popups that differ in name,
 * icon and reason. Each subclass passes a new instance of itself to the shared Build, which places
 * it in the panel and ties the buttons to it. A press goes through GoOn, which closes the popup
 * and then starts the chosen way.
 */
using Quorzel.Interface;
using Quorzel.Shared.UI.DesignSystem.Buttons;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.Shared.UI.Auth.Accounts.GuestVerifyToChangeNamePopUp>("Settings/GuestVerifyToChangeNamePopUp")]
[assembly: Template<Quorzel.Shared.UI.Auth.Accounts.GuestVerifyToChangeAvatarPopUp>("Settings/GuestVerifyToChangeAvatarPopUp")]
[assembly: Template<Quorzel.Shared.UI.Auth.Accounts.MuxGuestAccountPopUp>("Settings/MuxGuestAccountPopUp")]

namespace Quorzel.Shared.UI.Auth.Accounts;

/// <summary>Tells a guest why he should say who he is, and offers the ways to do so.</summary>
abstract class VerifyAccountPopUp : Component
{
    /// <summary>
    /// The instance in the panel must be the one the buttons call, because Close finds the popup
    /// from the object that the instance sits on. The handlers touch it only when pressed, after it
    /// has been placed.
    /// </summary>
    protected static SceneObject Build(string name, string icon, string reason, VerifyAccountPopUp popup)
    {
        var apple = new DesignButton("Apple")
        {
            Term = "settings.popups.apple_login",
            Style = ButtonStyle.Outline,
            Clicked = { () => popup.GoOn(() => AccountAuth.BeginLogin(AccountAuth.Provider.Apple)) },
        };
        // The button is made in any case and merely starts out inactive where the device check
        // fails, so the list of children stays the same.
        apple.Object.ActiveSelf = DeviceHelper.IsAboveiOS13();
        return new PopupPanel(name, icon)
        {
            Components = { popup },
            Children =
            {
                PopupPanel.Header("account_access.verify"),
                PopupPanel.Line("Reason", reason, Theme.Body1, Theme.Ivory),
                new DesignButton("Email") { Term = "settings.popups.email_login", Clicked = { () => popup.GoOn(AskForAddress) } },
                apple,
            },
        };
    }

    /// <summary>
    /// Looks for the popup that surrounds this object, so a subclass works under whatever ID it was
    /// shown. Override it where the popup is to be dismissed in another way.
    /// </summary>
    protected virtual void Close() => PopupsScheduler.Dismiss(PopupsScheduler.GetPopupAround(Object)?.ID ?? "");

    static void AskForAddress() =>
        PopupsScheduler.Show(new BasePopup("email_verification_popup") { TemplatePath = "Settings/EnterEmailPopup" });

    void GoOn(Action next)
    {
        // The order matters: the next step may show a popup of its own, and this one is to be
        // dismissed before that. Close is virtual, so a subclass's way of closing is used here
        // too.
        Close();
        next();
    }
}

sealed class GuestVerifyToChangeNamePopUp : VerifyAccountPopUp, ITemplate
{
    public static SceneObject Build() =>
        Build("GuestVerifyToChangeName", "edit", "account_access.verify_to_change_name", new GuestVerifyToChangeNamePopUp());
}

sealed class GuestVerifyToChangeAvatarPopUp : VerifyAccountPopUp, ITemplate
{
    public static SceneObject Build() =>
        Build("GuestVerifyToChangeAvatar", "camera", "account_access.verify_to_change_avatar", new GuestVerifyToChangeAvatarPopUp());
}

sealed class MuxGuestAccountPopUp : VerifyAccountPopUp, ITemplate
{
    public static SceneObject Build() => Build("MuxGuestAccount", "lock", "account_access.verify_to_keep", new MuxGuestAccountPopUp());

    /// <summary>
    /// Dismisses by a fixed ID instead of searching around the object, so this popup has to be
    /// queued as "verify_account_popup".
    /// </summary>
    protected override void Close() => PopupsScheduler.DismissInQueue("verify_account_popup");
}
