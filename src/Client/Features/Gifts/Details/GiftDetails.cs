using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.DesignSystem.Popups;
using Quorzel.Shared.UI.Popups;
using static Quorzel.Models.SocialGiftingModels;

namespace Quorzel.SocialGifting;

/// <summary>One gift that a player has been given: how often, by whom and when.</summary>
sealed partial class GiftDetails : Component
{
    const float HeaderScale = 1.1f;

    User user = null!;
    GiftReceived giftReceived = null!;
    Action<int>? onSendGiftAction;
    AnimatedGift? animatedGift;
    bool isOwner;

    public required GiftItemDetails Counts { get; init; }
    public required ItemList<GiftOfPlayer, GifterDetailsItemNew> Rows { get; init; }
    public required ListView List { get; init; }
    public required GenericButton sendGiftButton { get; init; }
    public required SceneObject ownerPrivacyNotice { get; init; }
    public required SceneObject visitorPrivacyNotice { get; init; }
    public required SceneObject giftToggleSection { get; init; }
    public required SettingSwitch hideGiftToggle { get; init; }

    Gift Gift => giftReceived.gift!;

    /// <param name="hideSendGiftsButton">The player looks at a gift of his own.</param>
    /// <param name="onSendGiftClick">Is given the price.</param>
    public void Show(User user, GiftReceived giftReceived, bool hideSendGiftsButton, Action<int>? onSendGiftClick)
    {
        (this.user, this.giftReceived, isOwner, onSendGiftAction) = (user, giftReceived, hideSendGiftsButton, onSendGiftClick);
        var frame = Object.GetInParents<UIItemDetailsPopup>();
        frame?.SetHeaderText(RunTimeTextFixer.Fix(Gift.name ?? ""));
        if (frame is not null)
            RenderSprite(frame);
        Counts.RenderGiftDetails(giftReceived, isOwner);
        sendGiftButton.Object.SetActive(!isOwner && onSendGiftClick is not null);
        sendGiftButton.Component.SetText(I18n.Ours($"{I18n.TFixer("Send")} {Gift.name}"));
        giftToggleSection.SetActive(isOwner && GiftsHelper.IsHidingGiftFromWallEnabled());
        hideGiftToggle.Component.isOn = !giftReceived.hidden;
        RenderRecentGifters();
    }

    protected override void WhenStarted()
    {
        ownerPrivacyNotice.Get<Button>()!.Clicked.AddListener(() => GiftsLBHelper.OpenGiftsPrivacySettings(user));
        sendGiftButton.Component.OnClick(() => onSendGiftAction?.Invoke(Gift.price));
        hideGiftToggle.Component.AddListener(isShown => GiftsActions.UpdateHiddenGift(Gift.id, hidden: !isShown, isDone =>
            {
                if (isDone)
                    GiftsHelper.OnGiftsChanged.Raise();
                else if (this != null)
                    hideGiftToggle.Component.isOn = !isShown;
            }));
    }

    protected override void WhenEnabled()
    {
        UniduxWrapper.SubscribeToField(
            this,
            state => state.GetState<SocialGiftingState>().receivedGiftDetails,
            details =>
            {
                if (details is not null && details.gift?.id == Gift.id)
                    Render(details);
            },
            skipInitialTrigger: true
        );
        UniduxWrapper.SubscribeToField(
            this,
            state => state.GetState<SocialGiftingState>().receivedGifts,
            gifts =>
            {
                if (gifts?.Find(gift => gift.gift?.id == Gift.id) is { } changed)
                    Counts.RenderGiftDetails(changed, isOwner);
            },
            skipInitialTrigger: true
        );
    }

    protected override void WhenDestroyed()
    {
        if (!isOwner)
            return;
        UniduxWrapper.Dispatch<SocialGiftingReducer.ActionType, ReceivedGiftDetails?>(
            SocialGiftingReducer.ActionType.UpdateReceivedGiftDetails,
            null
        );
        GiftsHelper.OnGiftsChanged.Raise();
    }

    /// <summary>What moves takes the place of the picture, and moves again at each press.</summary>
    void RenderSprite(UIItemDetailsPopup frame) => ImageLoader.LoadSprite(Gift.image, sprite =>
        {
            if (this == null)
                return;
            frame.SetHeaderImage(sprite);
            if (!GiftsHelper.IsAnimatedGift(Gift))
                return;
            GiftsHelper
                .LoadAnimatedGift(frame.headerImage!, Gift.asset_name, made =>
                {
                    if (made == null)
                        return;
                    made.Transform.LocalScale = new(HeaderScale);
                    (made.Get<Image>()!.TakesRays, animatedGift) = (true, made.Get<AnimatedGift>());
                    made.Add(new Button { Tints = Tints.None, Clicked = { () => animatedGift!.PlayAnim(playAudio: true) } });
                    animatedGift!.Init(Gift, autoPlay: true, playSound: true);
                })
                .Forget();
        });

    void RenderRecentGifters()
    {
        var isHidden = GiftsHelper.HideRecentGifters(user);
        ownerPrivacyNotice.SetActive(isHidden && isOwner);
        visitorPrivacyNotice.SetActive(isHidden && !isOwner);
        List.Object.SetActive(!isHidden || isOwner);
        if (isHidden && !isOwner)
            return;
        List.Component.IsLoading = true;
        GiftsActions.GetReceivedGiftDetails(user.id, Gift.id, (isThere, _) =>
        {
            if (this == null)
                return;
            List.Component.IsLoading = false;
            if (!isThere)
                CommonPopupsHelper.ShowSomethingWentWrongPopup();
        });
    }

    void Render(ReceivedGiftDetails details)
    {
        Counts.RenderGiftDetails(details);
        Rows.Data.Update([.. (details.recent_gifters ?? []).Select(gifter => new GiftOfPlayer(gifter, Gift, isOwner))], row =>
            row.Gifter.user?.id ?? 0
        );
    }
}
