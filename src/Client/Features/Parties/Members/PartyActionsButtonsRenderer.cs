/*
 * Offers the button that ends the player's part in the open party. Build makes both buttons and
 * the component that holds them, and WhenStarted shows the one that fits the player's role. Both
 * lead to a confirmation popup, and after leaving, OnPartyLeft closes what was open for the party.
 */
using Quorzel.Interface;
using Quorzel.Parties.Scripts.Controllers;
using Quorzel.Parties.Scripts.Helpers;
using Quorzel.Shared.UI.DesignSystem.Buttons;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Parties.Scripts.Views;

/// <summary>The creator can end the party, everybody else leave it.</summary>
sealed class PartyActionsButtonsRenderer : Component
{
    public required SceneObject leavePartyButton { get; init; }
    public required SceneObject deletePartyButton { get; init; }

    public static SceneObject Build()
    {
        var (leave, delete) = (
            Button("Leave", "parties.leave_party", () => PartyPopupsController.LeavePartyConfirmationPopup(OnPartyLeft)),
            Button("Delete", "parties.delete_party", PartyPopupsController.DeletePartyConfirmationPopup)
        );
        return new Column("Ending")
        {
            ExpandsWidth = true,
            Components =
            {
                new PartyActionsButtonsRenderer { leavePartyButton = leave, deletePartyButton = delete },
            },
            Children = { leave, delete },
        };

        static SceneObject Button(string name, string term, Action pressed) =>
            new DesignButton(name)
            {
                Term = term,
                Style = ButtonStyle.Outline,
                Clicked = { pressed },
            };
    }

    protected override void WhenStarted()
    {
        // Read once and not followed, so a change of role while the page is open does not swap the
        // buttons.
        var party = UniduxWrapper.State.GetState<PartyState>().currentParty;
        // Comparing with true turns a missing party into false, which hides the button.
        deletePartyButton.SetActive(party?.IamCreator() == true);
        // The creator gets Delete, another member gets Leave, and someone outside the party gets
        // neither.
        leavePartyButton.SetActive(party is not null && party.IamMember() && !party.IamCreator());
    }

    static void OnPartyLeft()
    {
        // Closes from the top down: the confirmation, the party page and then the conversation.
        PopupsScheduler.Dismiss(PartyPopupsController.Leaving);
        PopupsScheduler.Dismiss(PartyHelper.GetPartyPopupName());
        SocialViewManager.CloseConversationPopup(true);
    }
}
