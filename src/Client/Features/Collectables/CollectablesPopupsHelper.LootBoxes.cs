/*
 * Builds and queues the popups for loot boxes: the box itself, its details, the drawers with the
 * slots and the confirmation for unlocking. LootBox and Drawer hold the settings that their popups
 * share, and the public methods add an id and parameters. Boxes and drawers are enqueued, whereas
 * details and confirmation are shown at once. ShowSleevesDrawer is the entry that picks between
 * the two drawers.
 */
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;
using static Quorzel.Shared.UI.Popups.Core.PopupAnimation.PopupAnimationTween;

namespace Quorzel.Collectables.Helpers;

public static partial class CollectablesPopupsHelper
{
    /// <summary>
    /// These ids are how a popup is found again: ShowLootBoxPopup dismisses the interactive drawer
    /// by its id, and ResumeInteractiveLootBoxDrawer enqueues a new one under the same id.
    /// </summary>
    public const string InteractiveDrawer = "lootbox_interactive_drawer_popup",
        StaticDrawer = "lootbox_drawer_popup";

    /// <summary>
    /// Shared by the methods that show and dismiss the confirmation, which must agree on it.
    /// </summary>
    const string UnlockConfirmation = "lootbox_unlock_confirm_popup";

    /// <summary>Has the server open a box, and shows what is in it. The drawer waits behind it.</summary>
    public static void ShowLootBoxPopup(LootBoxInfo lootBoxInfo, Action? dismissAction, string popupId)
    {
        // Done before the box is enqueued, so that the request to dismiss the drawer is made while
        // the box is not yet in the queue.
        PopupsScheduler.DismissInQueue(InteractiveDrawer);
        PopupsScheduler.Enqueue(
            LootBox(
                popupId,
                new()
                {
                    LootBoxInfo = lootBoxInfo,
                    DismissAction = dismissAction,
                    PopupId = popupId,
                }
            )
        );
    }

    /// <summary>For a box whose content is known. At a table it waits for the game's end, unless the table itself has given it.</summary>
    public static void ShowLootBoxPopup(LootBoxInfo lootBoxInfo, QuorzelBundle bundle, Action? dismissAction, string popupId)
    {
        // Kept in a variable because the snooze options, if needed, have to be set before the
        // popup is enqueued.
        var popup = LootBox(
            popupId,
            new()
            {
                LootBoxInfo = lootBoxInfo,
                QuorzelBundle = bundle,
                DismissAction = dismissAction,
                PopupId = popupId,
            }
        );
        // An empty loot_box entry in GameStore means that the table has not given this box, so the
        // popup gets options that name both in-game scenes. With any text there it is enqueued
        // without them.
        if (GameStore.Read("loot_box").ToText() == "")
            popup.SnoozeOptions = new() { IsAskedFor = true, ScenesToSnooze = ["InGame", "InGameLandscape"] };
        PopupsScheduler.Enqueue(popup);
    }

    /// <param name="onComplete">The player unlocks or buys the box.</param>
    public static void ShowLootboxDetailsPopup(
        TimedLootBoxSlot timedLootBoxSlot,
        Action<TimedLootBoxSlot>? onComplete = null,
        bool collectablesScene = false,
        string? price = null,
        bool tokens = false,
        bool previewOnly = false
    ) =>
        PopupsScheduler.Show(
            new BasePopup<LootboxDetailsPopupParameters>($"lootbox_details_popup_{timedLootBoxSlot.Id}")
            {
                TemplatePath = OurSceneManager.InLandScapeScene()
                    ? "LootboxPopups/LootboxDetailsPopupLandscape"
                    : "LootboxPopups/LootboxDetailsPopup",
                BlurBackground = true,
                CloseButton = false,
                OpenAnimation = new(None),
                DismissAnimation = new(None),
                Parameters =
                {
                    TimedLootBoxSlot = timedLootBoxSlot,
                    CompleteAction = onComplete,
                    Price = price,
                    Tokens = tokens,
                    CollectablesScene = collectablesScene,
                    PreviewOnly = previewOnly,
                },
            }
        );

    /// <summary>Shows the slots, and a new box on its way into one of them.</summary>
    public static void ShowSleevesDrawer(LootBoxDrawer lootBoxDrawer, bool slotsAreFull)
    {
        // With a list of slots, the incoming box is the first one not usable: for usable, usable,
        // not usable it is the third. Without a list, Slot is taken. If the list has only usable
        // slots, Slot is not consulted and the result is null, which leads to the static drawer.
        var incoming = lootBoxDrawer.SlotsWithExtra is { } slots ? slots.Find(slot => !slot.Usable) : lootBoxDrawer.Slot;
        Analytics.Log(incoming is null ? "show static drawer" : "show interactive drawer");
        // The static drawer is told that the slots are full whatever the caller passed; the
        // argument counts only for the interactive one.
        if (incoming is null)
            ShowLootBoxDrawerPopup(lootBoxDrawer, slotsAreFull: true);
        else
            ShowInteractiveLootBoxDrawer(lootBoxDrawer, slotsAreFull, fullSprite: null);
    }

    public static void ShowLootBoxDrawerPopup(LootBoxDrawer lootBoxDrawer, bool slotsAreFull) =>
        PopupsScheduler.Enqueue(
            Drawer(StaticDrawer, "LootBoxDrawerPopup", new() { LootBoxDrawer = lootBoxDrawer, SlotsAreFull = slotsAreFull })
        );

    /// <summary>
    /// The flag slotsWithExtra arrives in the popup as SlotsAreFull. ShowSleevesDrawer passes no
    /// sprite, so a full sprite comes only from callers that use this method directly or resume the
    /// drawer.
    /// </summary>
    public static void ShowInteractiveLootBoxDrawer(LootBoxDrawer lootBoxDrawer, bool slotsWithExtra, Sprite? fullSprite) =>
        PopupsScheduler.Enqueue(
            Drawer(
                InteractiveDrawer,
                "LootBoxInteractiveDrawer",
                new()
                {
                    LootBoxDrawer = lootBoxDrawer,
                    SlotsAreFull = slotsWithExtra,
                    FullSprite = fullSprite,
                }
            )
        );

    /// <summary>Opens the drawer again as it was.</summary>
    public static void ResumeInteractiveLootBoxDrawer(Sprite? fullSprite) =>
        PopupsScheduler.Enqueue(Drawer(InteractiveDrawer, "LootBoxInteractiveDrawer", new() { FullSprite = fullSprite }));

    /// <param name="title">A term, like the message.</param>
    public static void ShowUnlockLootboxConfirmationPopup(string title, string message, string tokensAmount, Action? onComplete) =>
        PopupsScheduler
            .Show<ItemPurchaseConfirmationPopup>(
                new BasePopup(UnlockConfirmation) { TemplatePath = Folder + "ConfirmItemPurchasePopup", BlurBackground = true }
            )
            .OrNull()
            ?.Render(title, message, tokensAmount, onComplete);

    internal static void DismissUnlockLootboxConfirmationPopup() => PopupsScheduler.Dismiss(UnlockConfirmation);

    /// <summary>
    /// Turns off the close button and closing by the background, so dismissal is left to code. The
    /// popup is returned without being enqueued, which lets the caller still change it.
    /// </summary>
    static BasePopup LootBox(string id, CollectablesLootBoxPopupParameters parameters) =>
        new BasePopup<CollectablesLootBoxPopupParameters>(id)
        {
            TemplatePath = Folder + "LootBoxPopup",
            CloseBackground = false,
            CloseButton = false,
            OpenAnimation = new(None),
            DismissAnimation = new(None),
            Parameters = parameters,
        };

    /// <summary>
    /// Differs from LootBox in the blurred background and in taking the template name, since two
    /// templates share these settings. When a drawer is resumed, its parameters hold no
    /// LootBoxDrawer.
    /// </summary>
    static BasePopup Drawer(string id, string template, LootBoxesDrawerParameters parameters) =>
        new BasePopup<LootBoxesDrawerParameters>(id)
        {
            TemplatePath = Folder + template,
            BlurBackground = true,
            CloseBackground = false,
            CloseButton = false,
            OpenAnimation = new(None),
            DismissAnimation = new(None),
            Parameters = parameters,
        };
}
