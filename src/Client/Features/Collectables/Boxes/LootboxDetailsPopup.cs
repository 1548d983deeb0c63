using Quorzel.Collectables.Helpers;
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;
using SkiaSharp;

namespace Quorzel.Collectables;

/// <summary>What may be in a box, and how to get at it: from a slot, from an offer, or to be looked at only.</summary>
sealed partial class LootboxDetailsPopup : PopupRenderer<LootboxDetailsPopupParameters>
{
    TimedLootBoxSlot slot = null!;
    Action<TimedLootBoxSlot>? onComplete;

    int Price => LootboxHelper.IsInProgress(slot) ? slot.TokensToUnlockNow : slot.TokensToUnlock;

    public override void OnPopupLoaded(LootboxDetailsPopupParameters parameters)
    {
        (slot, onComplete) = (parameters.TimedLootBoxSlot!, parameters.CompleteAction);
        RenderBox();
        RenderContent(slot.LootBox?.loot_box_details);
        if (parameters.CollectablesScene)
        {
            unlockButton.Component.OnClick(StartUnlocking);
            purchaseButton.Component.OnClick(UnlockByTokens);
            RenderDetails();
            FollowPrice();
        }
        else
            RenderOffer(parameters);
    }

    void Close() => PopupsScheduler.Dismiss($"lootbox_details_popup_{slot.Id}");

    void RenderBox()
    {
        nameText.Text = string.IsNullOrEmpty(slot.LootBox?.name) ? "" : I18n.T(slot.LootBox.name);
        if (slot.LootBox is { } box)
            ImageLoader.LoadSprite(ItemsHelpers.GetItemImageUrl(box), sprite =>
                (boxPicture.Sprite, boxPicture.Color) = (sprite, SKColors.White)
            );
        if (LootboxHelper.HasGradientBackground(slot))
            glow.SetRarityGradient(CollectablesHelper.ToColor(slot.LootBox?.rarity));
    }

    void RenderDetails()
    {
        var isRunning = LootboxHelper.IsInProgress(slot);
        var canBuy = isRunning || LootboxHelper.IsLocked(slot);
        purchaseButton.Object.SetActive(canBuy);
        unlockButton.Object.SetActive(!canBuy);
        purchaseButton.Component.SetText(Price.Grouped());
        hint.Get<LocalizedText>()!.Term = "collectables.lootbox_details_popup." + (isRunning ? "pay_to_open" : "one_at_a_time");
        timerIcon.SetActive(isRunning);
        durationText.Color = isRunning ? new(0xFF9E98FF) : Theme.Ivory;
        if (isRunning)
            countDown.StartServerTimer(LootboxHelper.GetEnd(slot), ServerClock.Now, slot.SecondsToUnlock, Close);
        else
            durationText.Text = LootboxHelper.GetDurationText(slot.SecondsToUnlock);
    }

    /// <summary>It falls while the box unlocks. The server alone knows how.</summary>
    void FollowPrice()
    {
        if (LootboxHelper.IsInProgress(slot) && slot.SecondsForTokensDrop > 0 && !IsCallPending(LoadPriceAndTime))
            CallLater(LoadPriceAndTime, 0, every: slot.SecondsForTokensDrop);
    }

    void LoadPriceAndTime()
    {
        if (!LootboxHelper.IsInProgress(slot))
            return;
        CollectablesActions.GetLootboxSlotInfo(slot.Id, (isKnown, info) =>
        {
            if (!isKnown || this == null)
                return;
            slot.TokensToUnlockNow = info!.Slot!.TokensToUnlockNow;
            RenderDetails();
            onComplete?.Invoke(slot);
        });
    }

    void StartUnlocking() => CollectablesActions.LootboxStartTimer(slot.Id, (hasStarted, started) =>
        {
            if (!hasStarted)
                return;
            onComplete?.Invoke(started!);
            if (this == null)
                return;
            slot = started!;
            RenderDetails();
            FollowPrice();
        });

    void UnlockByTokens()
    {
        var price = Price;
        if (price > (SignedIn.User?.game_tokens ?? 0))
        {
            CommonPopupsHelper.ShowNotEnoughTokensPopup("collectables_timed_lootBoxes", price);
            return;
        }
        CollectablesPopupsHelper.ShowUnlockLootboxConfirmationPopup(
            "collectables.timed_lootbox.unlock_now",
            "collectables.timed_lootbox.unlock_by_tokens.confirmation_message",
            price.Grouped(),
            () => CollectablesActions.LootboxUnlockByTokens(slot.Id, (isBought, bought) =>
                {
                    CollectablesPopupsHelper.DismissUnlockLootboxConfirmationPopup();
                    if (!isBought)
                        return;
                    bought!.Purchased = true;
                    TimedLootBoxes.LastEmptySlotIndex = bought.SlotIndex;
                    onComplete?.Invoke(bought);
                    Close();
                })
        );
    }

    void RenderOffer(LootboxDetailsPopupParameters parameters)
    {
        timerIcon.SetActive(slot.SecondsToUnlock > 0);
        durationText.Text =
            slot.SecondsToUnlock > 0
                ? LootboxHelper.GetDurationText(slot.SecondsToUnlock)
                : I18n.T("collectables.timed_lootbox.instant_unlock");
        infoBar.OverrideInfoButton(static () => CollectablePages.Open("collectables.lootbox.blog"));
        unlockButton.Object.SetActive(false);
        purchaseButton.Object.SetActive(false);
        hint.SetActive(false);
        offerPurchaseBtn.Object.SetActive(!parameters.PreviewOnly && !string.IsNullOrEmpty(parameters.Price));
        offerPurchaseBtn.Component.SetText(parameters.Price ?? "");
        offerPurchaseBtn.Picture.Object.SetActive(parameters.Tokens);
        offerPurchaseBtn.Component.OnClick(() => onComplete?.Invoke(slot));
    }

    void RenderContent(LootBoxDetails? details)
    {
        if (details is null)
            return;
        RenderRaritySlots(details.LootboxContent?.will_include, willInclude);
        if (details.MinSilverTokens is not null)
        {
            var silver = new LootboxRewardItem();
            willInclude.Items.Add(silver);
            silver.RenderSilverTokens(details);
        }
        RenderRaritySlots(details.LootboxContent?.might_include, mightInclude);
        willSection.SetActive(willInclude.Items.Count > 0);
        mightSection.SetActive(mightInclude.Items.Count > 0);
    }

    static void RenderRaritySlots(LootboxBenefits? benefits, Shelf section)
    {
        foreach (var (key, rarity) in benefits?.GetAllSlots() ?? [])
        {
            if (!rarity.IsValid())
                continue;
            var row = new LootboxRewardItem();
            section.Items.Add(row);
            row.Render(LootboxBenefits.GetDisplayName(key), rarity!);
        }
    }
}
