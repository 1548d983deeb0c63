using Quorzel.Interface;

[assembly: Template<Quorzel.Shared.UI.Popups.ConfirmItemPurchasePopup>("Store/ConfirmItemPurchasePopup")]
[assembly: Template<Quorzel.Shared.UI.Popups.ConfirmItemPurchasePopup>("Store/ConfirmSpecialMomentPurchasePopup")]

namespace Quorzel.Shared.UI.Popups;

public sealed partial class ConfirmItemPurchasePopup : ITemplate
{
    public static SceneObject Build()
    {
        var (title, message) = (Theme.Headline1.Label(Theme.BrassLight), Theme.Body1.Label(Theme.Ivory));
        var submit = new GenericButton("Submit")
        {
            Surface = Theme.Buttons.Green,
            Icon = "coin",
            IconColor = Theme.BrassLight,
            Text = "0",
        };
        return new PopupPanel("ConfirmItemPurchasePopup", "store")
        {
            Components =
            {
                new ConfirmItemPurchasePopup
                {
                    title = title,
                    message = message,
                    submitBtn = submit.Component,
                    submitBtnImage = submit.Object.Get<RoundedImage>()!,
                    submitBtnText = submit.Object.GetInChildren<Label>()!,
                    tokensIcon = submit.Picture.Image,
                },
            },
            Children = { new Words("Header", title), PopupPanel.Field("Body", new Words("Message", message)), PopupPanel.Buttons(submit) },
        };
    }
}
