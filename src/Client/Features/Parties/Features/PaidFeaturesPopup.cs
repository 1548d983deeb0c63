/*
 * Shows the bundles on sale for a party and, to its creator, the free ones he can give. Build
 * makes one hidden column and hands it both to PaidBundlesContainer and to the component that
 * fills it. When enabled, the component clears the stored offers, follows them in the state and
 * then fetches new ones, so the answer reaches SetBundlesList through the state.
 */
using Quorzel.Interface;
using Quorzel.Parties.Scripts.Actions;
using Quorzel.Parties.Scripts.Models;
using Quorzel.Parties.Scripts.State;

[assembly: Template<Quorzel.Parties.Scripts.Views.PaidFeaturesPopup>("PaidBundlesPopup")]

namespace Quorzel.Parties.Scripts.Views;

/// <summary>Sells a party's features for some time. Its creator may have some of his own to give.</summary>
sealed class PaidFeaturesPopup : Component, ITemplate
{
    public required SceneObject freeBundlesSection { get; init; }

    static PartyState Parties => UniduxWrapper.State.GetState<PartyState>();

    public static SceneObject Build()
    {
        // Starts hidden, so that players with nothing to give see no empty block.
        var free = new Column("FreeBundles", Theme.Space.BetweenTargets) { Object = { ActiveSelf = false }, ExpandsWidth = true };
        return new PopupPanel("PaidBundles", "party")
        {
            Components = { new PaidFeaturesPopup { freeBundlesSection = free } },
            Group = { Spacing = Theme.Space.BetweenTargets },
            Children =
            {
                PopupPanel.Header("parties.paid_features"),
                PopupPanel.Line("About", "parties.paid_features.about", Theme.Body1, Theme.Mist),
                PaidBundlesContainer.Build(free),
            },
        };
    }

    protected override void WhenEnabled()
    {
        // Anyone but the creator stops here, and the column stays hidden.
        if (Parties.currentParty is not { } party || !party.IamCreator())
            return;
        // What an earlier party was offered is no use to this one.
        UniduxWrapper.Dispatch(PartyReducer.ActionType.SetPartyFreeBundles, (List<PartyFreeBundle>?)null);
        UniduxWrapper.Follow(this, state => state.GetState<PartyState>().partyFreeBundles, SetBundlesList);
        PartyActions.FetchFreeBundles(party.id, bundles => UniduxWrapper.Dispatch(PartyReducer.ActionType.SetPartyFreeBundles, bundles));
    }

    void SetBundlesList(List<PartyFreeBundle>? bundles) =>
        ItemsHelpers.Resolve(
            bundles,
            bundle => bundle.user_item?.mini_item,
            found =>
            {
                // Items may be resolved after the popup has been destroyed.
                if (this == null)
                    return;
                // The list can arrive more than once. Without this the old cards would stay beside
                // the new.
                freeBundlesSection.DestroyChildrenNow();
                foreach (var (bundle, item) in found)
                    freeBundlesSection.Children.Add(FreeBundleCardUI.Build(bundle, item));
                // Counts the resolved bundles, not the ones received.
                freeBundlesSection.SetActive(found.Count > 0);
            }
        );
}
