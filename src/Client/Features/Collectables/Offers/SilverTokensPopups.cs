/*
 * Holds two popups about silver tokens: one shows the balance with an explanation and a way to the
 * tutorial, the other tells how many tokens are missing and can show a super offer. Each static
 * Build makes the scene tree and hands the component the same label or holder that it puts into
 * the tree, so what is written to it later is what the player sees. The first then follows the
 * signed-in user's balance, while the second is filled once from its parameters when it loads.
 */
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Store;

[assembly: Template<Quorzel.Collectables.SilverTokensInfoPopup>("Prefabs/Popups/Collectables/SilverTokensInfoPopup")]
[assembly: Template<Quorzel.Collectables.InstantSilverTokensBuyPopup>("Prefabs/Popups/Collectables/SilverTokensInstantBuyPopUp")]

namespace Quorzel.Collectables;

/// <summary>How many silver tokens the player has, and what they are good for.</summary>
sealed class SilverTokensInfoPopup : Component, ITemplate
{
    const float PictureSize = 220;

    public required Label silverTokensText { get; init; }

    public static SceneObject Build()
    {
        // Made ahead of the tree because it is needed twice: as the field WhenEnabled writes to,
        // and as the component of "Amount".
        var amount = Theme.Display2.Label(Theme.BrassLight);
        return new PopupPanel("SilverTokensInfo", icon: null)
        {
            Components = { new SilverTokensInfoPopup { silverTokensText = amount } },
            Children =
            {
                new SceneObject("Picture")
                {
                    Components =
                    {
                        new Image
                        {
                            Sprite = Resources.Load<Sprite>("Items/silverTokens"),
                            KeepsProportions = true,
                            TakesRays = false,
                        },
                        new LayoutElement { Height = PictureSize },
                    },
                },
                new SceneObject("Amount") { Components = { amount } },
                new SceneObject("Text")
                {
                    Components =
                    {
                        Theme.Body1.Label(Theme.Ivory),
                        new LocalizedText { Term = "collectables.silver_tokens.about" },
                    },
                },
                new GenericButton("LearnMore")
                {
                    Term = "collectables.tutorial.learn_more",
                    Clicked = { static () => CollectablePages.Open("collectables.tutorial.deeplink") },
                },
            },
        };
    }

    /// <summary>
    /// The balance is read as 0 while nobody is signed in, so the label shows a number in that case
    /// too.
    /// </summary>
    protected override void WhenEnabled() =>
        UniduxWrapper.Follow(this, static _ => SignedIn.User?.silver_tokens ?? 0, amount => silverTokensText.Text = amount.Grouped());
}

/// <summary>Sells silver tokens to a player who lacks nothing else.</summary>
sealed class InstantSilverTokensBuyPopup : PopupRenderer<InstantSilverTokensBuyPopupParameters>, ITemplate
{
    /// <summary>
    /// Kept from loading, since OnPopupDismissed gets no parameters.
    /// </summary>
    Action? dismissAction;

    public required Label title { get; init; }
    public required SceneObject bundlesHolder { get; init; }

    public static SceneObject Build()
    {
        // The holder starts without children; OnPopupLoaded adds the offer to it.
        var (title, holder) = (Theme.Headline1.Label(Theme.BrassLight), new Column("Bundles") { ExpandsWidth = true });
        return new PopupPanel("SilverTokensInstantBuy", "store")
        {
            Components =
            {
                new InstantSilverTokensBuyPopup { title = title, bundlesHolder = holder },
            },
            Children =
            {
                new SceneObject("Title") { Components = { title } },
                holder,
            },
        };
    }

    public override void OnPopupLoaded(InstantSilverTokensBuyPopupParameters parameters)
    {
        dismissAction = parameters.DismissAction;
        // Without a number of missing tokens the VALUE in the title is replaced by nothing.
        title.Text = I18n.T("collectables.instant_silver_tokens_buy_popup.title", "VALUE", parameters.MissingTokens ?? "");
        // With no super offer the holder stays empty and the popup shows its title alone.
        if (parameters.SuperOffer is { } superOffer)
            bundlesHolder.Children.Add(new SuperOfferUI(superOffer));
    }

    public override void OnPopupDismissed() => dismissAction?.Invoke();
}
