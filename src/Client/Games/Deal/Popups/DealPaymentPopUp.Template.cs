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
        var stopTitle = new LocalizedText();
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
            justSayNoTitle = stopTitle,
            justSayNoContainer = PopupPanel.Field(
                "Protect",
                new SceneObject("Title") { Components = { Theme.Body2.Label(Theme.Mist), stopTitle } },
                stops
            ),
            totalChosenText = new LocalizedText { Term = DealGame.Current.Terms + "total_chosen" },
            hint = new LocalizedText(),
            yourMoneyText = new LocalizedText { Term = "deal.you_have" },
            player = new(),
            actionCard = new Image { KeepsProportions = true, TakesRays = false },
            payButton = DealPopup.Button("Pay", "zodadadeal.popup.payment.pay_title", Theme.Buttons.Green),
        };
        popup.payButton.Clicked.AddListener(popup.SendPay);
        var top = new Row("Top", Theme.Space.BetweenBlocks, Alignment.MiddleCenter)
        {
            Children =
            {
                new SceneObject("Action")
                {
                    Components =
                    {
                        popup.actionCard,
                        new LayoutElement { MinWidth = CardSize, MinHeight = CardSize },
                    },
                },
                popup.player,
                new Words("Chosen", Theme.Headline2, Theme.BrassLight)
                {
                    Components =
                    {
                        popup.totalChosenText,
                        new LayoutElement { MinWidth = 180 },
                    },
                },
            },
        };
        var money = new SceneObject("Money") { Components = { Theme.Body2.Label(Theme.Mist), popup.yourMoneyText } };
        var panel = DealPopup.Build(
            "PaymentPopUp",
            popup,
            DealPopup.SixCards,
            top,
            new SceneObject("Hint") { Components = { Theme.Body2.Label(Theme.Ivory), popup.hint } },
            money,
            new ScrollingPart("Offered", BesideCards) { Content = { popup.bankContent, popup.lineProperty, popup.propertiesContent } },
            popup.justSayNoContainer,
            popup.payButton
        );
        panel.Children.Add(DealPeek.Build(panel));
        return panel;
    }
}
