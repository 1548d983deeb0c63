using Quorzel.Interface;

[assembly: Template<Quorzel.DealPaymentPopUp>("Prefabs/Popups/Games/ZevizOvev/PaymentPopUp")]
[assembly: Template<Quorzel.DealPaymentPopUp>("Prefabs/Popups/Games/VororeroVizo/PaymentPopUp")]
[assembly: Template<Quorzel.DealPaymentPopUp>("Prefabs/Popups/Games/ZodadaDeal/PaymentPopUp")]

namespace Quorzel;

sealed partial class DealPaymentPopUp : ITemplate
{
    const float CardSize = 112;

    /// <summary>All the rest, with what protects the player.</summary>
    const float BesideCards = 1060;

    public required SceneObject bankContent { get; init; }
    public required SceneObject propertiesContent { get; init; }
    public required SceneObject lineProperty { get; init; }
    public required SceneObject justSayNoContainer { get; init; }
    public required SceneObject justsaynoContent { get; init; }
    public required LocalizedText justSayNoTitle { get; init; }
    public required LocalizedText totalChosenText { get; init; }
    public required LocalizedText yourMoneyText { get; init; }
    public required LocalizedText hint { get; init; }
    public required DealPlayerLine player { get; init; }
    public required Image actionCard { get; init; }
    public required GenericButton payButton { get; init; }

    public static SceneObject Build()
    {
        var stops = DealPopup.Grid("Stops", columns: 5);
        var stopTitle = new Words("Title", Theme.Body2, Theme.Mist, wraps: true);
        var popup = new DealPaymentPopUp
        {
            bankContent = DealPopup.Grid("Money"),
            propertiesContent = DealPopup.Grid("Properties"),
            lineProperty = new SceneObject("Line")
            {
                Components =
                {
                    new Image { Color = Theme.Line, TakesRays = false },
                    new LayoutElement { MinHeight = Theme.Hairline },
                },
            },
            justsaynoContent = stops,
            justSayNoTitle = stopTitle.Component,
            justSayNoContainer = PopupPanel.Field("Protect", stopTitle, stops),
            totalChosenText = new Words("Chosen", Theme.Headline2, Theme.BrassLight)
            {
                Term = DealGame.Current.Terms + "total_chosen",
                Components = { new LayoutElement { MinWidth = 180 } },
            }.Component,
            hint = new Words("Hint", Theme.Body2, Theme.Ivory, wraps: true).Component,
            yourMoneyText = new Words("Money", Theme.Body2, Theme.Mist, wraps: true) { Term = "deal.you_have" }.Component,
            player = new(),
            actionCard = new Artwork(null, CardSize).Image,
            payButton = DealPopup.Button("Pay", "zodadadeal.popup.payment.pay_title", Theme.Buttons.Green),
        };
        popup.payButton.Clicked.AddListener(popup.SendPay);
        var top = new Row("Top", Theme.Space.BetweenBlocks, Alignment.MiddleCenter)
        {
            Children = { popup.actionCard.Object, popup.player, popup.totalChosenText.Object },
        };
        var panel = DealPopup.Build(
            "PaymentPopUp",
            popup,
            DealPopup.SixCards,
            top,
            popup.hint.Object,
            popup.yourMoneyText.Object,
            new ScrollingPart("Offered", BesideCards) { Content = { popup.bankContent, popup.lineProperty, popup.propertiesContent } },
            popup.justSayNoContainer,
            popup.payButton
        );
        panel.Children.Add(DealPeek.Build(panel));
        return panel;
    }
}
