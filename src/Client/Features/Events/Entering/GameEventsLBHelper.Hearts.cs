using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.GameEventRenewalCheck>("GameEvents/GameEventRenewalCheck")]

namespace Quorzel;

// What is offered to whoever has lost the last heart.
static partial class GameEventsLBHelper
{
    const string ChoicePopup = "game_event.select_method",
        BuyingPopup = "game_event.cut_tokens",
        NoRefillPopup = "game_event.can_not_refill_hearts",
        NoRetakePopup = "game_event.can_not_retake_event";

    /// <summary>The button for new hearts.</summary>
    public static void RefillHearts()
    {
        if (InEventRenderer.Instance is not { CanClickButton: true })
            return;
        if (GameEventsHelper.IsEventOver())
            OverTime();
        else
            HandlingRequests();
    }

    public static void HandlingRequests()
    {
        if (Open is not { } open || User is not { } user)
            return;
        var ads = user.progressive_ads_details;
        if (!open.tokens_revival_allowed && user.can_revive_using_ad_views && ads?.max_views is not null)
            ShowRenewLivesWithAdsPopup();
        else if (open.allow_gifting_hearts && open.heart_request_threshold >= SignedIn.User?.game_tokens)
            ShowChoice(open.revival_cost);
        else if (user.can_revive_using_ad_views && (open.allow_gifting_hearts || ads?.current_views >= 1))
            ShowRenewLivesWithAdsPopup();
        else
            RefillHeartsPopup();
    }

    public static void RefillHeartsPopup()
    {
        PopupsScheduler.DismissAll();
        if (Open is not { } open)
            return;
        var left = open.ends_at.ToUniversalTime() - Time.UtcNow;
        var isNearlyOver = left is { Days: 0, Hours: 0, Minutes: < 30 };
        PopupsScheduler.Show(
            new BasePopup<GameEventRenewalCheckParameters>(BuyingPopup)
            {
                Message = Price(
                    isNearlyOver ? "game_event.popup.not_enough_lives_30min" : "game_event.popup.not_enough_lives",
                    open.revival_cost
                ),
                ContentTemplatePath = "GameEvents/GameEventRenewalCheck",
                EnableContentTemplateBackground = false,
                Spends = true,
                Parameters = new() { State = UniduxWrapper.State.GetState<GameEventState>(), CheckMaxViews = true },
                Buttons =
                [
                    new() { Title = I18n.T("confirm"), Callback = Buy },
                    new() { Title = I18n.T("cancel"), Callback = () => PopupsScheduler.Dismiss(BuyingPopup) },
                ],
            }
        );
    }

    /// <summary>Only at the event itself.</summary>
    public static void ShowRenewLivesWithAdsPopup()
    {
        if (OurSceneManager.GetActiveScene() == "InEvent")
            PopupsScheduler.Show(new BasePopup("renew_lives_with_ads_popup") { TemplatePath = "GameEvents/WatchAdsToRenewLivesPopup" });
    }

    public static void CanNotRefillHearts() => Ask(NoRefillPopup, I18n.T("game_event.popup.can_not_renew_lives"), RetakeChallenge);

    public static void CanNotRetakeEvetAndLeave()
    {
        PopupsScheduler.Show(
            new BasePopup(NoRetakePopup)
            {
                Message = I18n.T("game_event.popup.can_not_retake_event_and_leave"),
                CloseBackground = false,
                CloseButton = false,
                Buttons =
                [
                    new()
                    {
                        Title = I18n.T("confirm"),
                        Callback = () =>
                        {
                            PopupsScheduler.DismissAll();
                            OurSceneManager.GetBack();
                        },
                    },
                ],
            }
        );
    }

    static void Buy()
    {
        PopupsScheduler.DismissAll();
        if (Open is not { } open || User is not { } user || !MayGoOn(open))
            return;
        if (SignedIn.User?.game_tokens < open.revival_cost)
            CommonPopupsHelper.ShowNotEnoughTokensPopup("ReviveGameEvent", open.revival_cost);
        else
            GameEventActions.RefillHearts(open.id, user.id);
    }

    /// <summary>Pay, or ask the club.</summary>
    static void ShowChoice(int price) =>
        PopupsScheduler.Show(
            new BasePopup<GameEventRenewalCheckParameters>(ChoicePopup)
            {
                Header = I18n.T("game_event.button.renew_lives"),
                Message = Price("game_event.popup.request_lives", price),
                ContentTemplatePath = "GameEvents/GameEventRenewalCheck",
                EnableContentTemplateBackground = false,
                Parameters = new() { State = UniduxWrapper.State.GetState<GameEventState>() },
                Buttons =
                [
                    new() { Title = I18n.T("game_event.popup.pay"), Callback = RefillHeartsPopup },
                    UserHelper.IsInGroup()
                        ? new() { Title = I18n.T("game_event.popup.request"), Callback = GameEventActions.RequestHearts }
                        : new() { Title = I18n.T("clubs.join_club"), Callback = () => OurSceneManager.GoToScene("Clubs") },
                ],
            }
        );
}

public sealed class GameEventRenewalCheckParameters
{
    public GameEventState? State { get; set; }

    /// <summary>Only whoever has been told how many adverts it takes.</summary>
    public bool CheckMaxViews { get; set; }
}

/// <summary>Shows nothing. Whoever closes the popup around it is offered hearts for watching adverts, if he may have them.</summary>
sealed class GameEventRenewalCheck : PopupRenderer<GameEventRenewalCheckParameters>, ITemplate
{
    GameEventRenewalCheckParameters? parameters;

    public static SceneObject Build() =>
        new("Check")
        {
            Components =
            {
                new GameEventRenewalCheck(),
                new LayoutElement { PreferredHeight = 0 },
            },
        };

    public override void OnPopupLoaded(GameEventRenewalCheckParameters parameters) => this.parameters = parameters;

    public override void OnPopupDismissed()
    {
        if (
            parameters?.State?.currentUser is { can_revive_using_ad_views: true } user
            && (!parameters.CheckMaxViews || user.progressive_ads_details?.max_views is not null)
        )
            GameEventsLBHelper.ShowRenewLivesWithAdsPopup();
    }
}
