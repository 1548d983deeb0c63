using System.Globalization;
using Quorzel.Interface;
using Quorzel.Parties.Scripts.Controllers;
using Quorzel.Shared.UI.DesignSystem.Buttons;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.Parties.Scripts.Views.ConfirmPaidFeaturesActivationPopup>("ConfirmPaidFeaturesActivationPopup")]

namespace Quorzel.Parties.Scripts.Views;

public sealed class ConfirmPaidFeaturesActivationPopupParameters
{
    public int DurationDays { get; set; }

    /// <summary>In tokens; 0 for what the player owns.</summary>
    public int Price { get; set; }

    /// <summary>A term, as the message.</summary>
    public string Title { get; set; } = "";
    public string Message { get; set; } = "";
    public string PopupId { get; set; } = "";
    public Action? ConfirmCallback { get; set; }
}

/// <summary>Asks before a party's features are bought or activated, and says how long it will have them then.</summary>
sealed class ConfirmPaidFeaturesActivationPopup : PopupRenderer<ConfirmPaidFeaturesActivationPopupParameters>, ITemplate
{
    const float SecondsADay = 86400;

    public required Label popupTitle { get; init; }
    public required Label popupMessage { get; init; }
    public required Label popupDisclaimer { get; init; }
    public required DesignButton confirmButton { get; init; }
    public required DesignButton cancelButton { get; init; }

    public static SceneObject Build()
    {
        var popup = new ConfirmPaidFeaturesActivationPopup
        {
            popupTitle = Theme.Headline1.Label(Theme.BrassLight),
            popupMessage = Theme.Body1.Label(Theme.Ivory),
            popupDisclaimer = Theme.Body2.Label(Theme.Mist),
            confirmButton = new("Confirm") { Term = "confirm" },
            cancelButton = new("Cancel") { Term = "cancel", Style = ButtonStyle.SolidGrey },
        };
        return new PopupPanel("ConfirmPartyFeatures", "party")
        {
            Components = { popup },
            Children =
            {
                new SceneObject("Title") { Components = { popup.popupTitle } },
                PopupPanel.Field(
                    "Body",
                    new SceneObject("Message") { Components = { popup.popupMessage } },
                    new SceneObject("Disclaimer") { Components = { popup.popupDisclaimer } }
                ),
                PopupPanel.Buttons(popup.cancelButton, popup.confirmButton),
            },
        };
    }

    public override void OnPopupLoaded(ConfirmPaidFeaturesActivationPopupParameters parameters)
    {
        popupTitle.Text = I18n.T(parameters.Title);
        popupMessage.Text = I18n.T(
            parameters.Message,
            new Dictionary<string, string>
            {
                ["NUM_DAYS"] = parameters.DurationDays.ToString(CultureInfo.InvariantCulture),
                ["TOKENS"] = parameters.Price.Grouped(),
            },
            count: parameters.DurationDays
        );
        var party = UniduxWrapper.State.GetState<PartyState>().currentParty;
        var total =
            (party?.HasPaidFeatures() == true ? (int)(party.features_valid_until!.Value / SecondsADay) : 0) + parameters.DurationDays;
        popupDisclaimer.Text = I18n.T(
            "parties.paid_features_popup.disclaimer",
            "VALUE",
            total.ToString(CultureInfo.InvariantCulture),
            count: total
        );
        EventsManager.Throttle(
            confirmButton.Button,
            () =>
            {
                PopupsScheduler.Dismiss(parameters.PopupId);
                PopupsScheduler.Dismiss(PartyPopupsController.PaidFeatures);
                parameters.ConfirmCallback?.Invoke();
            },
            500
        );
        EventsManager.Throttle(cancelButton.Button, () => PopupsScheduler.Dismiss(parameters.PopupId), 500);
    }
}
