using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.SocialGifting;

public class GiftsSendDeckParameters
{
    /// <summary>Where it is opened from, which says who can be given something.</summary>
    public string TriggerContext { get; set; } = "";

    /// <summary>Whose profile it is opened from. Elsewhere receivers are picked in the deck.</summary>
    public User? Receiver { get; set; }

    /// <summary>A category and a gift to begin with, joined by a colon.</summary>
    public string? Deeplink { get; set; }

    /// <summary>It is a part of another screen.</summary>
    public bool CompactView { get; set; }
    public Action<SceneObject>? ShowAction { get; set; }
    public Action? DismissAction { get; set; }
}

/// <summary>From here gifts are sent: one gift, one or several receivers, and how many of it each gets.</summary>
sealed partial class GiftsSendDeck : PopupRenderer<GiftsSendDeckParameters>
{
    const float UsualHeight = 1000,
        WideHeight = 1000,
        ProfileHeight = 1226,
        OwnProfileHeight = 1156;

    string triggerContext = GiftsHelper.ProfileContext;
    string deeplink = "";
    User? receiver;
    Action? dismissAction;
    long? activeGameId;
    long activeClubId;
    bool bulkSendingEnabled,
        sentGifts;
    float timeSpent;

    public required GiftsCategories giftsCategories { get; init; }
    public required GiftsBag giftsBag { get; set; }
    public required PlayerSelector playerSelector { get; set; }
    public required SceneObject onlyReceiver { get; init; }
    public required GiftPrivateSend privateSend { get; init; }

    static UserSettings Settings => SignedIn.Settings ?? new();

    public override void OnPopupLoaded(GiftsSendDeckParameters parameters)
    {
        receiver = parameters.Receiver;
        SetContext(
            parameters.TriggerContext == GiftsHelper.InGameContext && TooltipOnboarding.HasGiftsFlag()
                ? GiftsHelper.InGameFtueContext
                : parameters.TriggerContext,
            parameters.Deeplink
        );
        if (parameters.CompactView)
            ConfigureAsCompactView();
        dismissAction = parameters.DismissAction;
        privateSend.Init(triggerContext == GiftsHelper.ClubContext && Settings.social_gifting_private_send, isPrivate =>
            SetContext(isPrivate ? GiftsHelper.ClubPrivateContext : GiftsHelper.ClubContext)
        );
        giftsCategories.Object.SetActive(Settings.social_gifting_categories);
        if (Settings.social_gifting_categories)
            giftsCategories.RenderGiftCategories(triggerContext, LoadCategory);
        playerSelector.Object.SetActive(IsPlayerSelectorNeeded());
        if (IsPlayerSelectorNeeded())
            playerSelector.Init(triggerContext);
        onlyReceiver.SetActive(recipients.Count > 0 && !IsPlayerSelectorNeeded());
        if (onlyReceiver.ActiveSelf)
            onlyReceiver.GetInChildren<AvatarSocialGifting>()!.Show(new(recipients[0], IsTicked: true, (_, _) => { }));
        tokensAmountHolder.SetActive(!Settings.social_gifting_hide_total_tokens_section);
        UpdateMessageFooter();
        parameters.ShowAction?.Invoke(Object);
    }

    public override void OnPopupDismissed() => dismissAction?.Invoke();

    public string GetContext() => triggerContext;

    public bool IsBulkSendingEnabled() => bulkSendingEnabled;

    void SetContext(string context, string? link = null)
    {
        (triggerContext, deeplink) = (context, link ?? "");
        recipients =
            context is GiftsHelper.ProfileContext or GiftsHelper.ProfileNewGiftsBtnContext && receiver is not null
                ? [receiver.ToCoPlayer()]
                : [];
        activeGameId = GiftsHelper.IsInGame(context) ? GameStore.GameID ?? 0 : null;
        activeClubId = context switch
        {
            GiftsHelper.ClubContext or GiftsHelper.ClubPrivateContext => UniduxWrapper.State.GetState<ClubsState>().currentGroup?.id ?? 0,
            GiftsHelper.PartyContext => UniduxWrapper.State.GetState<PartyState>().currentParty?.id ?? 0,
            _ => 0,
        };
        bulkSendingEnabled =
            Settings.social_gifting_bulk_sending
            && context switch
            {
                GiftsHelper.InGameContext or GiftsHelper.InGameFtueContext => Settings.social_gifting_ingame_bulk_sending,
                GiftsHelper.ClubContext or GiftsHelper.ClubPrivateContext or GiftsHelper.PartyContext =>
                    Settings.social_gifting_clubs_bulk_sending && !privateSend.GetCheckBoxState(),
                _ => true,
            };
        if (context == GiftsHelper.InGameFtueContext)
            giftsBag.OnBagButtonClicked();
        SocialGiftingAnalytics.LogGiftsDeckOpen(context);
        UpdateGiftsContainerHeight();
        quantityButtons.SetActive(bulkSendingEnabled);
        allowedQuantityIndex = 0;
        ShowRecipients();
    }

    bool IsPlayerSelectorNeeded() =>
        triggerContext
            is GiftsHelper.ClubPrivateContext
                or GiftsHelper.MyProfileNewGiftsBtnContext
                or GiftsHelper.CompetitionContext
                or GiftsHelper.MyProfileContext
                or GiftsHelper.PartyContext
                or GiftsHelper.ClubContext
                or GiftsHelper.InGameContext
                or GiftsHelper.InGameFtueContext
                or GiftsHelper.GameSummaryContext;

    void UpdateGiftsContainerHeight() =>
        Transform.Size = Transform.Size with
        {
            Y = GiftsHelper.IsInLandscapeMode()
                ? WideHeight
                : triggerContext switch
                {
                    GiftsHelper.ProfileContext
                    or GiftsHelper.ProfileNewGiftsBtnContext
                    or GiftsHelper.ClubContext
                    or GiftsHelper.ClubPrivateContext => ProfileHeight,
                    GiftsHelper.MyProfileContext or GiftsHelper.MyProfileNewGiftsBtnContext => OwnProfileHeight,
                    _ => UsualHeight,
                },
        };

    void ConfigureAsCompactView()
    {
        Transform.Fill();
        closeBtn.Object.SetActive(false);
    }

    protected override void WhenEnabled() =>
        UniduxWrapper.Subscribe(
            this,
            ["Friends", "Clubs"],
            _ =>
            {
                if (
                    triggerContext
                    is GiftsHelper.MyProfileContext
                        or GiftsHelper.MyProfileNewGiftsBtnContext
                        or GiftsHelper.ClubContext
                        or GiftsHelper.ClubPrivateContext
                )
                    playerSelector.Refill();
            },
            useTakeUntilDisable: true
        );

    protected override void Step() => timeSpent += Time.Delta;

    protected override void WhenDestroyed() =>
        QuorzelHandlers.VarduneLog(
            new ProfileSendGiftEvent(
                "send_gifts_from_profile",
                triggerContext.Contains("my_profile", StringComparison.Ordinal),
                triggerContext.Contains("new", StringComparison.Ordinal),
                sentGifts,
                timeSpent
            )
        );
}
