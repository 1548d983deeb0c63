using Quorzel.Interface;
using Quorzel.Parties.Scripts.Actions;
using Quorzel.Parties.Scripts.Controllers;
using Quorzel.Parties.Scripts.Helpers;
using Quorzel.Parties.Scripts.Models;
using Quorzel.Parties.Scripts.State;
using Quorzel.Shared.UI.Popups;

namespace Quorzel.Parties.Scripts.Views;

/// <summary>A month, a week or a day, and one button that buys what is chosen.</summary>
sealed class PaidBundlesContainer : Component
{
    /// <summary>What the popup holds besides what is offered.</summary>
    const float BesideOffers = 920;

    static readonly string[] tiers = ["monthly", "weekly", "daily"];

    public required SceneObject cards { get; init; }
    public required LoadingStar loading { get; init; }
    public required LocalizedText balance { get; init; }
    public required GenericButton buy { get; init; }

    readonly List<PaidBundleCardUI> shown = [];
    PartyPaidBundle? chosen;

    static PartyState Parties => UniduxWrapper.State.GetState<PartyState>();

    /// <param name="free">What the player may give to the party without paying.</param>
    public static SceneObject Build(SceneObject free)
    {
        var container = new PaidBundlesContainer
        {
            cards = new Column("Bundles", Theme.Space.BetweenTargets) { ExpandsWidth = true },
            loading = new(),
            balance = new(),
            buy = new("Buy")
            {
                Surface = Theme.Buttons.Play,
                Type = Theme.ButtonL,
                Interactable = false,
            },
        };
        var info = new DesignButton("Info")
        {
            Term = "parties.paid_features.more",
            Style = Quorzel.Shared.UI.DesignSystem.Buttons.ButtonStyle.Outline,
            Size = Quorzel.Shared.UI.DesignSystem.Buttons.ButtonSize.Medium,
        };
        info.Clicked.Add(PartyPopupsController.ShowInfoPopup);
        return new Column("PaidBundles", Theme.Space.BetweenTargets)
        {
            ExpandsWidth = true,
            Components = { container },
            Children =
            {
                new ScrollingPart("Offers", BesideOffers) { Content = { free, container.loading, container.cards } },
                new SceneObject("Balance") { Components = { Theme.Body2.Label(Theme.Mist), container.balance } },
                container.buy,
                info,
            },
        };
    }

    protected override void WhenStarted()
    {
        buy.Component.OnClick(Buy);
        UniduxWrapper.Follow(
            this,
            _ => SignedIn.User?.game_tokens,
            tokens =>
            {
                balance.SetParameter("AMOUNT", (tokens ?? 0).Grouped());
                balance.Term = "parties.balance";
            }
        );
        if (Parties.partyPaidBundles is { } known)
            RenderPaidBundles(known);
        else
            PartyActions.FetchPaidBundles(bundles =>
            {
                UniduxWrapper.Dispatch(PartyReducer.ActionType.SetPartyPaidBundles, bundles);
                if (this != null)
                    RenderPaidBundles(bundles);
            });
    }

    void RenderPaidBundles(List<PartyPaidBundle> paidBundles)
    {
        loading.Object.SetActive(false);
        foreach (var tier in tiers)
        {
            if (paidBundles.Find(bundle => bundle.tier == tier) is not { } bundle)
                continue;
            var card = PaidBundleCardUI.Build(bundle, () => Choose(bundle));
            cards.Children.Add(card.Object);
            shown.Add(card);
        }
        if (shown is [var first, ..])
            Choose(first.Bundle);
    }

    void Choose(PartyPaidBundle bundle)
    {
        chosen = bundle;
        foreach (var card in shown)
            card.SetChosen(card.Bundle == bundle);
        buy.Component.SetText(I18n.T("parties.buy." + bundle.tier));
        buy.Interactable = true;
    }

    void Buy()
    {
        if (chosen is not { } bundle)
            return;
        if (SignedIn.User?.game_tokens < bundle.price)
            CommonPopupsHelper.ShowNotEnoughTokensPopup("PartyFeatures", bundle.price);
        else
            PartyPopupsController.ShowConfirmPaidFeaturesPurchasePopup(
                bundle.bundle_details?.feature_duration_days ?? 0,
                bundle.price,
                () => Purchase(bundle.id)
            );
    }

    static void Purchase(long bundle)
    {
        if (Parties.currentParty is { } party)
            PartyActions.PurchasePaidFeaturesBundle(party.id, bundle, PartyHelper.ShowWhatWasPaidFor);
    }
}
