using Quorzel.Models;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Shared.UI.Popups.Core.Helpers;

namespace Quorzel.MyItems;

/// <summary>What screens ask about the player's own items, and the ways to them.</summary>
static partial class MyItemsHelper
{
    /// <summary>The popup in which the player chooses who gets an item.</summary>
    public const string PlayerSelector = "sharing";

    /// <summary>The popup in which several pieces are shared among players.</summary>
    public const string SendingPopup = "send_items";

    const string PartyFeatures = "parties_paid_features_purchase_redirect";

    public static bool ShowMyItemsInsideProfile() => SignedIn.Settings is { show_my_items_inside_profile: true };

    /// <summary>Whether emotes and phrases are chosen there, and no longer in the store.</summary>
    public static bool ShowQuickChatInMyItems() =>
        SignedIn.Settings is { show_my_items_inside_profile: true, show_quick_chat_inside_my_items: true };

    public static bool ShowNewItemsNotification() => SignedIn.Settings is { new_items_indicator_on_my_items: true };

    public static bool UserHasNewItems() => SignedIn.Settings is { has_new_items: true };

    public static bool ShowUpgradeAction() => SignedIn.Settings is { my_items_show_upgrade_action: true };

    /// <summary>Shows the player where they are. The newer page opens, and says no more.</summary>
    public static void RedirectToMyItemsInProfile() => OpenOwnProfile(static profile => profile.ShowMyItemsClickEffect());

    public static void RedirectToMyItemsPopup() => OpenOwnProfile(static profile => MyItemsLBHelper.OpenMyItemsPopup(profile.Object));

    public static void RedirectToMyItemsPopupWithButtonAnimation() => OpenOwnProfile(static profile => profile.OpenMyItemsPopupDeepLink());

    /// <param name="appliesOn">The kind of item to open the store at.</param>
    public static void RedirectToStore(string appliesOn) => OurSceneManager.GoToStore(appliesOn);

    /// <param name="itemAmount">May be shorter than the names: the rest are single.</param>
    /// <param name="onConfirmed">Told the player's answer.</param>
    public static void ShowActionConfirmationPopup(
        string[] itemsNames,
        int[] itemAmount,
        ItemActionConfirmationPopup.ItemAction itemAction,
        Action<bool>? onConfirmed
    ) => MyItemsLBHelper.OpenActionConfirmationPopup(itemsNames, itemAmount, itemAction, onConfirmed);

    /// <summary>Features of parties are used inside a party.</summary>
    public static void ShowPartyPaidFeaturePopup() =>
        PopupsScheduler.Show(
            new BasePopup(PartyFeatures)
            {
                Header = I18n.T("parties.party_features"),
                Message = I18n.T("parties.paid_features_purchase_redirect_popup.message"),
                Buttons =
                [
                    new()
                    {
                        Title = I18n.T("store.my_items.activate"),
                        Callback = static () =>
                        {
                            PopupsScheduler.DismissAll();
                            SocialViewManager.ToggleSocialView(true, false);
                        },
                    },
                    new() { Title = I18n.T("cancel"), Callback = static () => PopupsScheduler.Dismiss(PartyFeatures) },
                ],
            }
        );

    /// <param name="onComplete">Takes the one player chosen.</param>
    public static void ShowPlayerSelector(Action<List<long>> onComplete) =>
        CommonPopupsHelper.ShowSharePopup(
            I18n.T("store.popups.send_item"),
            onComplete,
            onSharePress: null,
            onlyOne: true,
            autoDismiss: false
        );

    public static void ShowBulkSendPopup(MyItemsModels.CategoryItem itemToSend, Item loadedItem) =>
        PopupsScheduler.Show(
            new BasePopup<SendItemsPopupParameters>(SendingPopup)
            {
                TemplatePath = "Prefabs/Popups/SendItemsPopup",
                Parameters = { Item = itemToSend, LoadItem = loadedItem },
            }
        );

    public static void ShowTicketInfoPopup(string? gameModule) => CompetitionPopupsHelper.ShowCompetitionTicketInfoPopup(gameModule);

    static void OpenOwnProfile(Action<LoadProfile> then)
    {
        if (SignedIn.User is { } me)
            CoplayersHelper.GetUser(me.id, callback: then);
    }
}

public sealed class SendItemsPopupParameters
{
    public MyItemsModels.CategoryItem? Item { get; set; }
    public Item? LoadItem { get; set; }
}
