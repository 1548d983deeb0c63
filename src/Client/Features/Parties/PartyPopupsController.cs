using Quorzel.Parties.Scripts.Actions;
using Quorzel.Parties.Scripts.Helpers;
using Quorzel.Parties.Scripts.Models;
using Quorzel.Parties.Scripts.State;
using Quorzel.Parties.Scripts.Views;
using Quorzel.Shared.UI.Popups.Core;
using static Quorzel.Shared.UI.Popups.Core.PopupAnimation.PopupAnimationTween;

namespace Quorzel.Parties.Scripts.Controllers;

/// <summary>Opens what parties ask and explain.</summary>
public static class PartyPopupsController
{
    internal const string PaidFeatures = "parties_paid_features",
        Leaving = "party_leave_confirmation",
        Deleting = "party_delete_confirmation",
        Week = "party_stats",
        Activities = "party_activities_popup";

    const string NeededPopup = "parties.paid_features_required";

    static Party? Current => UniduxWrapper.State.GetState<PartyState>().currentParty;

    /// <summary>Whoever is out of a party has nothing more to do on its pages.</summary>
    internal static void CloseAll()
    {
        foreach (
            var id in (string[])
                [
                    PartyHelper.GetPartyPopupName(),
                    PartyEditDrawer.Id,
                    PartyMemberDrawer.Id,
                    CreatePartyCompByPreset.Id,
                    PartyHelper.GamePicker,
                    PaidFeatures,
                    Leaving,
                    Deleting,
                    Week,
                    Activities,
                ]
        )
            PopupsScheduler.Dismiss(id);
        SocialViewManager.CloseConversationPopup(true);
    }

    public static void ShowPartiesPaidFeaturesRequiredPopup() =>
        Ask(
            NeededPopup,
            "parties.purchase_paid_features",
            "parties.paid_features_required_popup.message",
            ("parties.purchase_paid_features", () =>
            {
                PopupsScheduler.Dismiss(NeededPopup);
                ShowPaidFeaturesPopup();
            })
        );

    /// <summary>Tables that lie wide have no room for it.</summary>
    public static void ShowPaidFeaturesPopup()
    {
        if (OurSceneManager.InLandScapeScene())
            ToastMessage.ShowText(I18n.T("parties.purchase_feature_available_in_portrait_only"));
        else
            PopupsScheduler.Show(new BasePopup(PaidFeatures) { TemplatePath = "PaidBundlesPopup", CloseBackground = false });
    }

    public static void ShowInfoPopup() =>
        PopupsScheduler.Show(new BasePopup("parties_info_popup") { TemplatePath = "PaidFeaturesInfoPopup" });

    public static void ShowConfirmActivateFreeBundlePopup(double durationDays, Action submitCallback) =>
        ShowConfirmation(
            new()
            {
                PopupId = "parties_activate_free_features_confirmation",
                Title = "parties.activate_free_features",
                Message = "parties.activate_free_features_popup.message",
                DurationDays = (int)durationDays,
                ConfirmCallback = submitCallback,
            }
        );

    public static void ShowConfirmPaidFeaturesPurchasePopup(int durationDays, int price, Action submitCallback) =>
        ShowConfirmation(
            new()
            {
                PopupId = "parties_purchase_paid_features_confirmation",
                Title = "parties.purchase_paid_features",
                Message = "parties.paid_features_purchase_popup.message",
                DurationDays = durationDays,
                Price = price,
                ConfirmCallback = submitCallback,
            }
        );

    public static void ShowPartyStatsDetails(List<GameStat> gameStats) =>
        PopupsScheduler.Show(
            new BasePopup<PartyStatsPopupParameters>("party_stats_details")
            {
                TemplatePath = "StatsDetailsPopup",
                Parameters = { GameStats = gameStats },
            }
        );

    public static void ShowUserStatsDetails(List<GameStat> gameStats, long opponentId) =>
        PopupsScheduler.Show(
            new BasePopup<PartyStatsPopupParameters>("party_user_stats_details")
            {
                TemplatePath = "UserStatsDetailsPopup",
                Parameters = { GameStats = gameStats, OpponentId = opponentId },
            }
        );

    public static void ShowStatsPopup() =>
        PopupsScheduler.Show(
            new BasePopup(Week)
            {
                TemplatePath = "PartyStats",
                OpenAnimation = new(BottomUp),
                DismissAnimation = new(TopDown),
            }
        );

    /// <summary>What they are in is chosen first, once for each party.</summary>
    public static void ShowActivities()
    {
        if (Current is not { } party)
            return;
        if (PartyHelper.PartySelectedGame(party.id) == "")
            PartyHelper.OpenChangeGamePopup(Open);
        else
            Open();

        void Open()
        {
            UniduxWrapper.Dispatch(PartyReducer.ActionType.UpdateCurrentPartyGame, PartyHelper.PartySelectedGame(party.id));
            PopupsScheduler.Show(
                new BasePopup(Activities)
                {
                    TemplatePath = "PartyActivitiesPopup",
                    OpenAnimation = new(BottomUp),
                    DismissAnimation = new(TopDown),
                }
            );
        }
    }

    public static void StatsComingSoonPopup() => Ask("parties_stats_coming_soon", "coming_soon", "parties.stats_coming_soon_popup.message");

    /// <param name="onPartyLeft">Closes the question too.</param>
    public static void LeavePartyConfirmationPopup(Action? onPartyLeft)
    {
        if (Current is not { } party || SignedIn.User is not { } player || party.GetPartyUser(player.id) is not { } membership)
            return;
        Ask(
            Leaving,
            "parties.leave_party",
            "parties.leave_party.confirmation",
            ("confirm", () => PartyUserActions.DeletePartyUser(party.id, membership.id, onPartyLeft)),
            ("cancel", () => PopupsScheduler.Dismiss(Leaving))
        );
    }

    /// <summary>Stays until the server says that the party is gone.</summary>
    public static void DeletePartyConfirmationPopup() =>
        Ask(Deleting, "parties.delete_party", "parties.delete_party.confirmation", ("confirm", () =>
            {
                if (Current is { } party)
                    PartyActions.DeleteParty(party.id);
            }), ("cancel", () => PopupsScheduler.Dismiss(Deleting)));

    public static void ShowPartyDismissChangesPopup(Action successCallback, Action dismissCallback)
    {
        const string Id = "parties_dismiss_changes";
        Ask(
            Id,
            "parties.save_changes",
            "parties.dismiss_confirmation",
            ("yes", () => Answer(successCallback)),
            ("no", () => Answer(dismissCallback))
        );

        static void Answer(Action callback)
        {
            PopupsScheduler.Dismiss(Id);
            callback();
        }
    }

    public static void InviteSentPopup() => Ask("party_invite_sent", null, "clubs.succ_invite");

    /// <summary>A page about what parties are for.</summary>
    public static void ShowPartyBlog() =>
        WebView.LoadUrl(QuorzelHandlers.GetDeepLink() + I18n.T("parties.blog.deeplink", applyRTL: false), "");

    static void ShowConfirmation(ConfirmPaidFeaturesActivationPopupParameters parameters) =>
        PopupsScheduler.Show(
            new BasePopup<ConfirmPaidFeaturesActivationPopupParameters>(parameters.PopupId)
            {
                TemplatePath = "ConfirmPaidFeaturesActivationPopup",
                Parameters = parameters,
            }
        );

    static void Ask(string id, string? header, string message, params ReadOnlySpan<(string Term, Action Pressed)> buttons) =>
        PopupsScheduler.Show(
            new BasePopup(id)
            {
                Header = header is null ? null : I18n.T(header),
                Message = I18n.T(message),
                Buttons = buttons.IsEmpty
                    ? null
                    : [.. buttons.ToArray().Select(button => new PopupButton { Title = I18n.T(button.Term), Callback = button.Pressed })],
                Destroys = id is Leaving or Deleting,
            }
        );
}

public sealed class PartyStatsPopupParameters
{
    public List<GameStat> GameStats { get; set; } = [];

    /// <summary>0 where the whole party is meant.</summary>
    public long OpponentId { get; set; }
}
