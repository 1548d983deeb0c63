using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Shared.UI.Popups.Core.Helpers;

[assembly: Quorzel.StillToCome("Prefabs/Popups/SendItemsPopup")]

namespace Quorzel.MyItems;

/// <summary>What screens ask about the player's own items, and the ways to them.</summary>
public static partial class MyItemsHelper
{
    public static bool ShowMyItemsInsideProfile() => SignedIn.Settings is { show_my_items_inside_profile: true };

    /// <summary>Whether emotes and phrases are chosen there, and no longer in the store.</summary>
    public static bool ShowQuickChatInMyItems() => SignedIn.Settings is { show_my_items_inside_profile: true, show_quick_chat_inside_my_items: true };

    public static bool ShowNewItemsNotification() => SignedIn.Settings is { new_items_indicator_on_my_items: true };

    public static bool UserHasNewItems() => SignedIn.Settings is { has_new_items: true };

    public static bool ShowUpgradeAction() => SignedIn.Settings is { my_items_show_upgrade_action: true };

    public static void RedirectToMyItemsInProfile() => NotYet.Tell("The way to the player's items in the profile");

    public static void RedirectToMyItemsPopup() => NotYet.Tell("The way to the player's items");

    public static void RedirectToMyItemsPopupWithButtonAnimation() => NotYet.Tell("The way to the player's items through their button");

    /// <param name="appliesOn">The kind of item to open the store at.</param>
    public static void RedirectToStore(string appliesOn) => OurSceneManager.GoToStore(appliesOn);

    /// <param name="itemAmount">May be shorter than the names: the rest are single.</param>
    /// <param name="onConfirmed">Told the player's answer.</param>
    public static void ShowActionConfirmationPopup(string[] itemsNames, int[] itemAmount, ItemActionConfirmationPopup.ItemAction itemAction, Action<bool>? onConfirmed) =>
        MyItemsLBHelper.OpenActionConfirmationPopup(itemsNames, itemAmount, itemAction, onConfirmed);

    /// <summary>Features of parties are used inside a party.</summary>
    public static void ShowPartyPaidFeaturePopup() => NotYet.Tell("Using a party's features");

    /// <param name="onComplete">Takes the one player chosen.</param>
    public static void ShowPlayerSelector(Action<List<long>> onComplete) => NotYet.Tell("Choosing who gets an item");

    public static void ShowBulkSendPopup(MyItemsModels.CategoryItem itemToSend, Item loadedItem) => PopupsScheduler.Enqueue(new BasePopup<SendItemsPopupParameters>("send_items")
    {
        TemplatePath = "Prefabs/Popups/SendItemsPopup",
        Parameters = { Item = itemToSend, LoadItem = loadedItem },
    });

    public static void ShowTicketInfoPopup(string? gameModule) => CompetitionPopupsHelper.ShowCompetitionTicketInfoPopup(gameModule);
}

public sealed class SendItemsPopupParameters
{
    public MyItemsModels.CategoryItem? Item { get; set; }
    public Item? LoadItem { get; set; }
}
