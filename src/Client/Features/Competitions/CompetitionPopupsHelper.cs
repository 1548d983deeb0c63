using Quorzel.Models;
using SkiaSharp;

namespace Quorzel.Shared.UI.Popups.Core.Helpers;

/// <summary>The popups on the way into a competition.</summary>
public static class CompetitionPopupsHelper
{
    const string JoinPopup = "new_join_competition_popup",
        JoinTemplate = "Competitions/CompetitionJoinPopUpNew";

    /// <summary>The search for players is shown by moving suits of cards.</summary>
    public static bool IsSuitsAnimationLayoutEnabled => SignedIn.Settings is { use_comp_matchmaking_animated_suits_layout: true };

    public static bool IsSuitsAnimationWithSounds => SignedIn.Settings is { comps_matchmaking_sfx: true };

    /// <param name="compTicket">One for all games; <paramref name="gameTicket"/> is for one game. Either may be missing.</param>
    /// <param name="from">Where the player decided to join, and its id.</param>
    public static void ShowSelectAIPaymentPopup(
        Competition cur,
        Item? compTicket,
        Item? gameTicket,
        bool hideTokens,
        string? from,
        long? fromId
    ) =>
        PopupsScheduler.Show(
            new BasePopup<CompetitionAiJoinPopupParameters>("comp_ai_select_popup")
            {
                TemplatePath = "Competitions/CompetitionAIJoinPopUp",
                BackgroundColor = SKColors.Black.WithAlpha(0xC0),
                Parameters =
                {
                    Model = cur,
                    CompTicket = compTicket,
                    GameTicket = gameTicket,
                    HideTokens = hideTokens,
                    From = from,
                    FromId = fromId,
                },
            }
        );

    /// <param name="onConfirm">Takes the way to pay.</param>
    public static void ShowSelectTicketOrTokenPopup(GameEvent cur, Item? compTicket, Action<string>? onConfirm) =>
        ShowJoinPopup()?.Render(cur, compTicket, onConfirm);

    public static void ShowSelectTicketOrTokenPopup(
        Competition cur,
        Item? compTicket,
        Item? gameTicket,
        bool HideTokens,
        string? from,
        long? fromId,
        Action? callback
    ) => ShowJoinPopup()?.Render(cur, compTicket, gameTicket, HideTokens, from, fromId, callback);

    public static void ShowCompetitionTicketInfoPopup(string? gameModule) =>
        PopupsScheduler
            .Show<CompetitionTicketsInfoPopup>(
                new BasePopup("competition_ticket_info_pop_up") { TemplatePath = "Competitions/CompetetionsTicketInfoPopup" }
            )
            .OrNull()
            ?.Initialize(gameModule);

    public static void ShowCompetitionUnlockPopUp() =>
        PopupsScheduler.Show(new BasePopup("competitions_unlock_popup") { TemplatePath = "Prefabs/Popups/CompetitionsUnlockPopUp" });

    public static void ShowCompetitionBanUserPopUp() =>
        PopupsScheduler.Show(new BasePopup("comp_ban_popup") { TemplatePath = "Competitions/BanPopUp" });

    public static void ShowUserNotInCompetitionGroupPopup(Competition competition) =>
        PopupsScheduler.Show(
            new BasePopup("comp_not_in_group")
            {
                Message = I18n.T("competitions_msgs.not_in_group", "NAME", RichText.Escape(competition.group?.name ?? "")),
            }
        );

    public static void ShowBannedPopup(User user) =>
        PopupsScheduler.Show(
            new BasePopup("comp_banned_comps_popup")
            {
                Message = I18n.T(
                    "comps_ban_messaging",
                    "DURATION",
                    TimeAgo.TimeLeftUntil(TimeAgo.ConvertToUnixTimestamp(TimeAgo.ToUtcDateTime(user.comps_ban_till ?? "")))
                ),
            }
        );

    /// <summary>Asks whether to enter for the fee.</summary>
    /// <param name="callback">The player does.</param>
    public static void CompetitionEntrancePopUp(Competition competition, string? from, Action? callback, bool newPopUp = true) =>
        PopupsScheduler.Show(
            new BasePopup<CompetitionSuggestedPopupParameters>("comp_entrance_popup")
            {
                TemplatePath = "Competitions/CompetitionSuggested",
                Parameters = { Competition = competition, Action = callback },
            }
        );

    /// <summary>The player sees that competitors are being searched for.</summary>
    public static bool CompetitionsMatchmakingPopUpExists() =>
        CompetitionsMatchmakingPopUp.Instance is not null && PopupsScheduler.ContainsPopup(CompetitionsMatchmakingPopUp.PopupName);

    static TicketOrTokenJoinPopup? ShowJoinPopup() =>
        PopupsScheduler.Show<TicketOrTokenJoinPopup>(new BasePopup(JoinPopup) { TemplatePath = JoinTemplate }).OrNull();
}
