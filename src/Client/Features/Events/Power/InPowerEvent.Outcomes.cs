using Quorzel.Models;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

// What the player does with tickets and prizes, and what comes of it.
public sealed partial class InPowerEvent
{
    bool isClaiming;

    [ReturnsAlive]
    PowerEventTicket? Selected => ticketSwiper == null ? null : tickets.ElementAtOrDefault(ticketSwiper.CurrentIndex).OrNull();

    void RendererButtons()
    {
        if (currentPowerEvent is not { } open || powerEventUser is not { } user)
            return;
        if (
            GetClaimTicket is { } won
            && tickets.FindIndex(ticket => ticket.ticket.id == won) is var place and >= 0
            && ticketSwiper!.CurrentIndex != place
        )
        {
            // It calls back here.
            ticketSwiper.ChangeContent(place);
            return;
        }
        if (ticketSwiper != null)
            ticketSwiper.scrollRect!.Horizontal = GetClaimTicket is null;
        var isOver = IsEnded && GetClaimTicket is null;
        TicketPlace.SetActive(!isOver);
        Winner.SetActive(isOver);
        if (isOver)
            RendererSummary(open);
        var (price, opponents) = (Selected?.ticket.price ?? 0, open.teams?.Find(team => team.id != user.power_event_team_id)?.name);
        PlayText.SetParameter("PRICE", price.Grouped());
        PlayText.Term =
            GetClaimTicket is not null || isOver ? "power_event.claim"
            : IsUpComingEvent ? "game_event.button.not_ready"
            : price > 0 ? "power_event.play_for"
            : "power_event.play_free";
        PlayButton.Object.SetActive(!isOver || (!user.claimed_prizes && EligibleToClaim));
        PlayButton.Interactable = !isClaiming && !isTelling;
        Note.SetParameter("TEAM", opponents ?? "");
        Note.Term =
            GetClaimTicket is not null ? "power_event.note.won"
            : isOver ? "game_event.lable.event_ended"
            : IsUpComingEvent ? "game_event.note.soon"
            : "power_event.note.loss";
    }

    void RendererSummary(PowerEvent open)
    {
        if ((open.GetTeamById(open.winning_team) ?? open.teams?.MaxBy(team => team.score)) is not { } winner)
            return;
        ImageLoader.LoadSpriteToTarget(winner.logo, winnerLogo);
        winnerName.Written = winner.name ?? "";
    }

    void PressPlay()
    {
        if (currentPowerEvent is null || isTelling)
            return;
        if (GetClaimTicket is not null)
            RequestClaim();
        else if (IsEnded)
            RequestClaimFinalPrizes();
        else if (IsUpComingEvent)
            PopupsScheduler.Show(new BasePopup("ShowEventNotReadyPopUp") { Message = I18n.T("game_event.popup.event_not_ready") });
        else if (Selected is { } chosen)
            PlayNow(chosen.ticket);
    }

    void PlayNow(PowerEventTickets ticket)
    {
        if (UniduxWrapper.State.GetState<GameListState>().currentGame?["id"] is { } game && (int)game > 0)
            CommonPopupsHelper.ShowAlreadyInGamePopup((int)game);
        else if (ticket.price < 1)
            RequestToPlay(ticket);
        else if (SignedIn.User?.game_tokens < ticket.price)
            CommonPopupsHelper.ShowNotEnoughTokensPopup("JoinPowerEvent", ticket.price);
        else
            Confirmation.AskToSpend(
                "PowerEventConfirmBuy",
                I18n.T("competitions.popups.warning"),
                I18n.T(
                    ticket.pay_to_win ? "power_event.pay_to_win_message" : "power_event.pay_to_play_message",
                    "cost",
                    ticket.price.Grouped()
                ),
                ("yes", () => RequestToPlay(ticket)),
                ("no", null)
            );
    }

    void RequestToPlay(PowerEventTickets ticket)
    {
        SoundManager.PlaySound("GameEvent/play_level");
        lastBoughtTicket = tickets.FindIndex(shown => shown.ticket == ticket);
        RegularGamesActions.PlayPowerEventGame(currentPowerEvent!.id, ticket.id, powerEventUser!.id, currentPowerEvent.game_module ?? "");
    }

    /// <summary>How the game has ended, from which the player returns. It is told once.</summary>
    void TellOutcome()
    {
        if (!backFromGame)
            return;
        var ticket = tickets.ElementAtOrDefault(lastBoughtTicket);
        (backFromGame, lastBoughtTicket) = (false, -1);
        if (GetClaimTicket is null && ticket != null && !IsEnded && !isDrawn)
        {
            StartRoutine(TellLoss(ticket));
            return;
        }
        if (GetClaimTicket is not null)
            SoundManager.PlaySound("PowerEvent/event_room_win");
        Settle();
    }

    IEnumerator<Wait> TellLoss(PowerEventTicket ticket)
    {
        ticket.PlayLoseAnimation();
        yield return Wait.Seconds(1.2);
        SoundManager.PlaySound("PowerEvent/opponent_team_increment");
        Teams.Gain(isMine: false);
        yield return Wait.Seconds(0.6);
        Settle();
    }

    /// <summary>Takes what the ticket has won.</summary>
    void RequestClaim()
    {
        if (isClaiming)
            return;
        isClaiming = isTelling = true;
        PowerEventActions.ClaimGamePrize(
            currentPowerEvent!.id,
            powerEventUser!.id,
            powerEventUser.power_event_team_id,
            () =>
            {
                isClaiming = false;
                // Who has gone elsewhere finds it told.
                if (this != null && Object.IsActive)
                    StartRoutine(TellPrize());
            },
            Failed
        );
        RendererButtons();
    }

    IEnumerator<Wait> TellPrize()
    {
        SoundManager.PlaySound("PowerEvent/claim_room");
        confettiParticle.Play();
        yield return Wait.Seconds(0.8);
        SoundManager.PlaySound("PowerEvent/points_progress");
        RendererStatus(moves: true);
        // The rest after the click has just given it back.
        RendererButtons();
        yield return Wait.Seconds(1);
        SoundManager.PlaySound("GameEvent/unlock_level");
        Teams.Gain(isMine: true);
        yield return Wait.Seconds(0.6);
        Settle();
    }

    void RequestClaimFinalPrizes()
    {
        if (isClaiming)
            return;
        SoundManager.PlaySound("GameEvent/claim_last_level");
        isClaiming = true;
        var isWinner = currentPowerEvent!.IamWinner(powerEventUser!.power_event_team_id);
        PowerEventActions.ClaimFinalPrize(
            currentPowerEvent.id,
            powerEventUser.id,
            powerEventUser.power_event_team_id,
            () =>
            {
                isClaiming = false;
                Settle();
                PopupsScheduler
                    .Show<PowerEventCongratulationPopUp>(
                        new BasePopup("PowerEventCongratulationPopUp") { TemplatePath = "PowerEvents/PowerEventCongratulationPopUp" }
                    )
                    ?.RendererFinalPrizes(isWinner);
            },
            Failed
        );
        RendererButtons();
    }

    void Failed()
    {
        isClaiming = false;
        Settle();
    }

    /// <summary>Scores and points are told as they are now.</summary>
    void Settle()
    {
        isTelling = false;
        if (currentPowerEvent is not { } open)
            return;
        Teams.ShowScores(open, moves: true);
        RendererStatus(moves: true);
        RendererButtons();
    }

    void NudgeClaim()
    {
        if (GetClaimTicket is not null && !isTelling)
            Pulse.Start(PlayButton);
    }
}
