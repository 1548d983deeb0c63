using Quorzel.Interface;

namespace Quorzel.SocialGifting;

/// <summary>The button that opens the player's own gifts in the deck.</summary>
sealed class GiftsBag : Component
{
    const int countLimit = 50;

    bool isMyBagActive;

    public required GenericButton bagBtn { get; init; }
    public required SceneObject badgeIcon { get; init; }

    /// <summary>Says that there is nothing in it.</summary>
    public required SceneObject bagMsg { get; init; }

    public required GiftsSendDeck giftsSendDeck { get; init; }

    /// <summary>The deck shows the bag.</summary>
    public bool GetBagState() => isMyBagActive;

    public void SetBagState(bool state)
    {
        isMyBagActive = state;
        bagBtn.Surface = state ? new(Theme.Brass, Theme.Ink) : Theme.Panel;
    }

    public void SetBagMsgState(bool state) => bagMsg.SetActive(state);

    public void OnBagButtonClicked()
    {
        SetBagState(true);
        GetBagGifts();
        SocialGiftingAnalytics.LogMyBagGiftsBtnPressed();
        GiftsHelper.UpdateGiftBagBadge(false);
        UpdateBagBadgeState();
    }

    public void GetBagGifts() => GiftsActions.GetBagGifts(countLimit, gifts =>
        {
            // The player may have gone on to a category meanwhile.
            if (this != null && isMyBagActive)
                giftsSendDeck.RenderBagGifts(gifts);
        });

    protected override void WhenStarted()
    {
        bagBtn.Object.SetActive(SignedIn.Settings is { social_gifting_bag: true });
        bagBtn.Component.OnClick(OnBagButtonClicked);
        UpdateBagBadgeState();
    }

    void UpdateBagBadgeState() => badgeIcon.SetActive(GiftsHelper.GetGiftBagBadgeState());
}
