using Quorzel.Interface;

[assembly: Template<Quorzel.Shared.UI.Popups.Core.AdvanceConfirmationPopup>("Prefabs/Popups/Collectables/AdvanceConfirmationPopup")]

namespace Quorzel.Shared.UI.Popups.Core;

public sealed partial class AdvanceConfirmationPopup : ITemplate
{
    public static SceneObject Build()
    {
        var confirm = new GenericButton("Confirm") { Surface = Theme.Buttons.Green, Term = "confirm" };
        var (tokens, cards) = (
            Amount("SilverTokens", "Items/silverTokens", SkiaSharp.SKColors.White, out var tokensText),
            Amount("Cards", "Icons/packs", Theme.Brass, out var cardsText)
        );
        var plus = new Icon("plus", Theme.Mist, name: "Plus");
        return new PopupPanel("AdvanceConfirmationPopup", "packs")
        {
            Components =
            {
                new AdvanceConfirmationPopup
                {
                    silverTokensText = tokensText,
                    collectableText = cardsText,
                    confirmButton = confirm.Component,
                    silverTokensObj = tokens,
                    cardsObj = cards,
                    plusObj = plus,
                },
            },
            Children =
            {
                PopupPanel.Header("advance_confirmation.title"),
                PopupPanel.Field(
                    "Price",
                    new Row("Amounts", Theme.Space.InsideWide, Alignment.MiddleCenter) { Children = { tokens, plus, cards } }
                ),
                PopupPanel.Buttons(confirm),
            },
        };
    }

    static SceneObject Amount(string name, string picture, SkiaSharp.SKColor tint, out Label text)
    {
        text = Theme.Display3.Label(Theme.Ivory);
        return new Row(name, Theme.Space.BetweenTargets, Alignment.MiddleCenter)
        {
            Children =
            {
                new Icon(null, tint, Theme.IconSize.Large) { Image = { Sprite = Resources.Load<Sprite>(picture) } },
                new SceneObject("Text") { Components = { text } },
            },
        };
    }
}
