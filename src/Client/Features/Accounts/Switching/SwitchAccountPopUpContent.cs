/*
 * Puts a message above the shared account buttons and adapts both to the reason for which the
 * popup was opened. Build only lays them out; OnPopupLoaded then applies the parameters.
 */
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Shared.UI.Popups.Core.Helpers;

[assembly: Template<Quorzel.Shared.UI.Auth.Accounts.SwitchAccountPopUpContent>("Settings/SwitchAccountPopUpContent")]

namespace Quorzel.Shared.UI.Auth.Accounts;

/// <summary>The ways into another account, or to keep this one when the telephone number goes.</summary>
sealed class SwitchAccountPopUpContent : PopupRenderer<SwitchAccountPopUpContentParameters>, ITemplate
{
    public required SceneObject message { get; init; }
    public required AccountAccessButtons buttons { get; init; }

    public static SceneObject Build()
    {
        var message = PopupPanel.Line("Message", "settings.switch_account.message", Theme.Body1, Theme.Ivory);
        // Build returns the object, while the renderer needs the component on it, hence the lookup
        // below; the object itself becomes the child.
        var buttons = AccountAccessButtons.Build(isAmongSettings: false);
        return new Column("SwitchAccount", Theme.Space.Inside)
        {
            ExpandsWidth = true,
            Components =
            {
                new SwitchAccountPopUpContent { message = message, buttons = buttons.Get<AccountAccessButtons>()! },
            },
            Children = { message, buttons },
        };
    }

    public override void OnPopupLoaded(SwitchAccountPopUpContentParameters parameters)
    {
        // One flag drives both, so the message is seen only while the buttons are in their
        // disconnect state.
        message.SetActive(parameters.IsDisconnectProcess);
        buttons.SetIsDisconnectProcess(parameters.IsDisconnectProcess);
    }
}
