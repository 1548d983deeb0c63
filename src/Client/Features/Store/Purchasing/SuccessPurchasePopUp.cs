using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.Store.SuccessPurchasePopUp>("Store/SuccessPurchasePopUp")]

namespace Quorzel.Store;

/// <summary>Says that what was paid for has arrived.</summary>
abstract class SuccessPurchasePopUp : ITemplate
{
    public static SceneObject Build() =>
        new PopupPanel("SuccessPurchasePopUp", "store")
        {
            Children =
            {
                PopupPanel.Header("success"),
                PopupPanel.Field("Body", PopupPanel.Line("Message", "store.purchase_arrived", Theme.Body1, Theme.Ivory)),
                PopupPanel.Buttons(
                    new DesignButton("Done")
                    {
                        Term = "done",
                        Clicked = { static () => PopupsScheduler.Dismiss("inapp_success_purchase_popup") },
                    }
                ),
            },
        };
}
