using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;
using SkiaSharp;

namespace Quorzel.Collectables;

/// <summary>Comes from below with the player's slots when he has won a box, which flies into one of them or finds no room.</summary>
abstract class LootBoxDrawerPopup : PopupRenderer<LootBoxesDrawerParameters>
{
    const float Height = 640,
        ClaimedWidth = 230,
        ClaimedHeight = 322,
        AboveDrawer = 40,
        Shake = 16,
        InSlot = 0.62f;
    const double SlidesAfter = 0.3,
        Slides = 0.6,
        ShakeTakes = 0.2;

    static readonly SKColor full = new(230, 80, 88);

    SceneObject body = null!,
        claimed = null!,
        footer = null!;
    Image claimedLootBoxImage = null!;
    Label slotsText = null!;
    Button background = null!;

    protected TimedLootBoxes Strip { get; } = new();

    protected abstract string PopupId { get; }

    protected static SceneObject Build(LootBoxDrawerPopup drawer)
    {
        drawer.slotsText = Theme.Headline2.Label(Theme.Ivory);
        drawer.claimedLootBoxImage = new()
        {
            KeepsProportions = true,
            TakesRays = false,
            Color = SKColors.Transparent,
        };
        drawer.background = new() { Tints = ButtonFace.Tints };
        drawer.footer = PopupPanel.Line("Footer", "collectables.loot_box.tap_to_continue", Theme.Body1, Theme.Mist);
        drawer.footer.SetActive(false);
        drawer.footer.Components.Add(new ClosedByBackKey { Close = drawer.Leave });
        drawer.body = new Column("Drawer", Theme.Space.BetweenTargets)
        {
            Transform =
            {
                AnchorMin = new(0.5f, 0),
                AnchorMax = new(0.5f, 0),
                Pivot = new(0.5f, 0),
                Size = new(Theme.CanvasWidth, Height),
                AnchoredPosition = new(0, -Height),
            },
            Padding = new(Theme.Space.ScreenMargin, 28),
            ExpandsWidth = true,
            Components =
            {
                new RoundedImage
                {
                    Gradient = new(Theme.Dusk, Theme.Night),
                    Radius = new(Theme.Radius.Popup, Theme.Radius.Popup, 0, 0),
                    OutlineColor = Theme.Line,
                    OutlineWidth = Theme.Hairline,
                },
            },
            Children =
            {
                new SceneObject("Title")
                {
                    Components =
                    {
                        drawer.slotsText,
                        new LayoutElement { MinHeight = 64 },
                    },
                },
                drawer.Strip,
                drawer.footer,
            },
        };
        drawer.claimed = new("Claimed")
        {
            ActiveSelf = false,
            Transform =
            {
                AnchorMin = new(0.5f, 0),
                AnchorMax = new(0.5f, 0),
                Size = new(ClaimedWidth, ClaimedHeight),
                AnchoredPosition = new(0, Height + ClaimedHeight / 2 + AboveDrawer),
                LocalScale = default,
            },
            Components = { drawer.claimedLootBoxImage },
        };
        var screen = new SceneObject("LootBoxDrawer")
        {
            Components =
            {
                new Image { Color = SKColors.Transparent },
                drawer.background,
                drawer,
            },
            Children = { drawer.body, drawer.claimed },
        };
        screen.Transform.Fill();
        return screen;
    }

    /// <param name="picture">Seen in place of the box.</param>
    protected void LoadIncomingLootboxSkin(Item? box, Sprite? picture, Action onComplete)
    {
        if (picture != null)
            Show(picture);
        else if (box is not null)
            ImageLoader.LoadSprite(ItemsHelpers.GetItemImageUrl(box), Show);
        claimed.SetActive(box is not null || picture != null);
        onComplete();
    }

    void Show(Sprite? picture) => (claimedLootBoxImage.Sprite, claimedLootBoxImage.Color) = (picture, SKColors.White);

    protected void AnimateDrawer()
    {
        claimed.Transform.ScaleTo(1, Slides).Ease(Ease.OutBack);
        body.Transform.AnchoredMoveYTo(0, Slides).Ease(Ease.InOutBack).After(SlidesAfter);
    }

    protected void ShowAtOnce()
    {
        slotsText.Text = I18n.T("collectables.timed_lootbox.title");
        body.Transform.AnchoredPosition = default;
        claimed.Transform.LocalScale = new(1);
    }

    protected void AnimateLootBox(double delay, TimedLootBoxSlot? slotToAdd, bool isFull) =>
        StartRoutine(isFull || slotToAdd is null ? FindNoRoom(delay) : FlyInto(delay, slotToAdd));

    /// <summary>It can be left from now on.</summary>
    protected void ShowFooterSection()
    {
        footer.SetActive(true);
        background.Clicked = new();
        background.Clicked.AddListener(Leave);
    }

    void Leave() => PopupsScheduler.DismissInQueue(PopupId);

    IEnumerator<Wait> FindNoRoom(double delay)
    {
        yield return Wait.Seconds(delay);
        slotsText.Text = I18n.T("collectables.timed_lootbox.loot_box_drawer.slots_full_label");
        slotsText.Color = full;
        foreach (var place in (float[])[Shake, -Shake, Shake, -Shake, 0])
        {
            claimed.Transform.AnchoredMoveXTo(place, ShakeTakes).Ease(place == 0 ? Ease.Linear : Ease.OutBack);
            yield return Wait.Seconds(ShakeTakes);
        }
        yield return Wait.Seconds(0.2);
        ToastMessage.ShowDynamicToast(I18n.T("collectables.timed_lootbox.loot_box_drawer.full_slots_toast_message"));
        yield return Wait.Seconds(0.7);
        ShowFooterSection();
    }

    IEnumerator<Wait> FlyInto(double delay, TimedLootBoxSlot slot)
    {
        yield return Wait.Seconds(delay);
        slotsText.Text = I18n.T("collectables.timed_lootbox.loot_box_drawer.slots_available_label");
        slotsText.Color = Theme.Ivory;
        var target = Strip.ViewAt(slot.SlotIndex);
        claimed.Transform.MoveTo(target.Transform.Position, 1).Ease(Ease.InOutBack);
        claimed.Transform.ScaleTo(InSlot, 1);
        yield return Wait.Seconds(1);
        claimed.SetActive(false);
        target.UpdateSlotData(slot);
        Strip.LockOthers();
        ToastMessage.ShowDynamicToast(I18n.T("collectables.timed_lootbox.loot_box_drawer.available_slot_toast_message"));
        yield return Wait.Seconds(0.5);
        ShowFooterSection();
    }
}
