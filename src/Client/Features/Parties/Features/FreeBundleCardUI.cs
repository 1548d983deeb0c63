using System.Globalization;
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Parties.Scripts.Actions;
using Quorzel.Parties.Scripts.Controllers;
using Quorzel.Parties.Scripts.Helpers;
using Quorzel.Parties.Scripts.Models;
using Quorzel.Shared.UI.DesignSystem.Buttons;

namespace Quorzel.Parties.Scripts.Views;

/// <summary>Days that the creator has to give to his party.</summary>
abstract class FreeBundleCardUI
{
    const int LineLength = 25;

    static readonly Surface face = new(Theme.Buttons.Green.Top, Theme.Buttons.Green.Bottom, Theme.Ivory)
    {
        Rim = Theme.Mint,
        RimWidth = Theme.Hairline,
    };

    public static SceneObject Build(PartyFreeBundle bundle, Item item)
    {
        var days = item.party_paid_feature_details?.feature_duration_days ?? 0;
        var activate = new DesignButton("Activate")
        {
            Term = "parties.activate",
            Style = ButtonStyle.SolidGrey,
            Size = ButtonSize.Medium,
        };
        var card = new ListRow("FreeBundle")
        {
            Surface = face,
            Height = ListRow.TwoLines,
            Icon = "gifts",
            End = { activate },
        };
        card.Title.Text = I18n.T(
            bundle.free_item ? "parties.free_trial_bundle.title" : "parties.item_bundle.title",
            "NUM_DAYS",
            days.ToString(CultureInfo.InvariantCulture),
            LineLength,
            count: days
        );
        if (bundle.user_item?.expiry is { } expiry)
            card.Details.Text = I18n.T(
                "parties.free_bundle.use_before",
                "DATE",
                expiry.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture)
            );
        card.Clicked.Add(Ask);
        activate.Clicked.Add(Ask);
        return card;

        void Ask() => PartyPopupsController.ShowConfirmActivateFreeBundlePopup(days, () => Activate(bundle.user_item!.id));
    }

    static void Activate(long usersItem)
    {
        if (UniduxWrapper.State.GetState<PartyState>().currentParty is { } party)
            PartyActions.ActivateFreeBundleItem(party.id, usersItem, PartyHelper.ShowWhatWasPaidFor);
    }
}
