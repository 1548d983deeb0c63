using Quorzel.Models;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Shared.UI.Popups.Core.Helpers;

namespace Quorzel;

/// <summary>What stands between a player and an event: who may join, and what it costs.</summary>
static partial class GameEventsLBHelper
{
    const string ChooseGame = "select_game_module_popup",
        ConfirmGame = "game_event_choose_game_confirmation";

    static GameEvent? Open => UniduxWrapper.State.GetState<GameEventState>().currentEvent;

    static GameEventUser? User => UniduxWrapper.State.GetState<GameEventState>().currentUser;

    /// <param name="code">None where the event asks for none.</param>
    /// <param name="gameModule">A game with its number of seats, where there is a choice.</param>
    public static void JoinEvent(string? code, IReadOnlyList<string>? gameModule)
    {
        if (InEventRenderer.Instance is not { CanClickButton: true } || Open is not { } open || !MayGoOn(open))
            return;
        if (open.entry_fee < 1)
            GameEventActions.JoinEvent(open.id, "tokens", code, gameModule);
        else if (
            open.is_duva_event
            && SignedIn.User is { } player
            && GameItemsHelper.HasCompetitionTickets(player, UniduxWrapper.State.GetState<GameListState>().gameName)
        )
            GameEventUseTicket(
                open,
                method => GameEventActions.JoinEvent(open.id, method, "", gameModule),
                () => GameEventCutTokens(open, code, gameModule)
            );
        else
            GameEventCutTokens(open, code, gameModule);
    }

    /// <param name="byTokens">For tickets that don't cover the fee.</param>
    static void GameEventUseTicket(GameEvent gameEvent, Action<string> onConfirm, Action byTokens)
    {
        if (GameItemsHelper.GetCompetitionTicket(gameEvent.entry_fee, SignedIn.User?.competition_tickets) is not { } ticket)
            byTokens();
        else if (SignedIn.User!.game_tokens < gameEvent.entry_fee)
            Ask("game_event_cut_ticket_popup", I18n.T("game_event.popup.join_tickets"), () => onConfirm("ticket"));
        else
            CompetitionPopupsHelper.ShowSelectTicketOrTokenPopup(gameEvent, ticket, onConfirm);
    }

    static void GameEventCutTokens(GameEvent gameEvent, string? code, IReadOnlyList<string>? gameModule) =>
        Ask("gameevent.cut_tokens", Price("game_event.popup.join_tokens", gameEvent.entry_fee), () =>
        {
            if (SignedIn.User?.game_tokens < gameEvent.entry_fee)
                CommonPopupsHelper.ShowNotEnoughTokensPopup("JoinGameEvent", gameEvent.entry_fee);
            else
                GameEventActions.JoinEvent(gameEvent.id, "tokens", code, gameModule);
        });

    public static void RetakeChallenge()
    {
        if (InEventRenderer.Instance is not { CanClickButton: true } || Open is not { } open || User is not { } user || !MayGoOn(open))
            return;
        if (
            open is { entry_fee: > 0, is_duva_event: true }
            && SignedIn.User is { } player
            && GameItemsHelper.HasCompetitionTickets(player, null)
        )
            GameEventUseTicket(open, Retake, ByTokens);
        else
            ByTokens();

        void Retake(string method) => GameEventActions.RetakeChallenge(open.id, user.id, method);
        void ByTokens() => Ask("gameevent.retake_event", Price("game_event.popup.retake_tokens", open.entry_fee), () => Retake("tokens"));
    }

    /// <summary>Tells whoever may not why.</summary>
    public static bool MayGoOn(GameEvent open)
    {
        if (GameEventsHelper.IsEventOver())
            OverTime();
        else if (open.zorva_only && !UserHelper.AmIZorva())
            CommonPopupsHelper.ShowJoinQuorzelZorvaPopup();
        else if (open.clubs_only && !UserHelper.IsInGroup())
            JoinClubPopup();
        else
            return true;
        return false;
    }

    public static void OverTime() => Tell("game_event.popup.event_over_time");

    public static void EventNotReady() => Tell("game_event.popup.event_not_ready");

    public static void JoinClubPopup() => Tell("game_event.popup.join_clubs");

    public static void ShowSelectGameModulePopup() =>
        PopupsScheduler.Show(
            new BasePopup(ChooseGame)
            {
                TemplatePath = "GameEvents/ChooseEventGM",
                OpenAnimation = new(PopupAnimation.PopupAnimationTween.BottomUp),
                DismissAnimation = new(PopupAnimation.PopupAnimationTween.TopDown),
            }
        );

    public static void ShowSelectGameModuleConfirmationPopup(IReadOnlyList<string> gameModule)
    {
        PopupsScheduler.Dismiss(ChooseGame);
        PopupsScheduler
            .Show<ConfirmGameModulePopup>(new BasePopup(ConfirmGame) { TemplatePath = "GameEvents/ChooseGMEventConfirmationPopup" })
            ?.Render(
                gameModule[0],
                () =>
                {
                    PopupsScheduler.Dismiss(ConfirmGame);
                    JoinEvent(null, gameModule);
                },
                () => PopupsScheduler.Dismiss(ConfirmGame)
            );
    }

    static void Tell(string term) => PopupsScheduler.Show(new BasePopup(term) { Message = I18n.T(term) });

    static void Ask(string id, string message, Action confirm) =>
        Confirmation.AskToSpend(id, I18n.T("are_you_sure"), message, ("confirm", confirm), ("cancel", null));

    static string Price(string term, int price) => I18n.T(term, "PRICE", price.Grouped(), count: price);
}
