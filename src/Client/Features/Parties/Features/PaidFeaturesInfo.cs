/*
 * Builds a popup that lists the kinds of feature a party can be paid for, taken from the keys in
 * the app constants. Each key becomes a bundle card, and the Ok button closes the popup by its id,
 * which must match the one it was shown under.
 */
using Quorzel.Interface;
using Quorzel.Parties.Scripts.Models;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.Parties.Scripts.Views.PaidFeaturesInfo>("PaidFeaturesInfoPopup")]

namespace Quorzel.Parties.Scripts.Views;

/// <summary>What a party can be paid for at all.</summary>
abstract class PaidFeaturesInfo : ITemplate
{
    public static SceneObject Build()
    {
        var features = PopupPanel.Field("Features");
        // The values are ignored. Without constants the loop runs over an empty list, and the
        // popup opens with no cards.
        foreach (var (key, _) in UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts?.party_paid_features_consts ?? [])
            features.Children.Add(BundleCardItemUI.Build(new PartyPaidBundleFeature { const_key = key }));
        return new PopupPanel("PaidFeaturesInfo", "info")
        {
            Children =
            {
                PopupPanel.Header("parties.paid_features"),
                PopupPanel.Line("About", "parties.paid_features.info", Theme.Body1, Theme.Ivory),
                features,
                new DesignButton("Ok") { Term = "clubs.ok", Clicked = { () => PopupsScheduler.Dismiss("parties_info_popup") } },
            },
        };
    }
}
