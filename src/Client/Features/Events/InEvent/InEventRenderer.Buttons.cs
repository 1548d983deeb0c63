using System.Globalization;

namespace Quorzel;

// What the player can do next.
public sealed partial class InEventRenderer
{
    const double BeforePlaying = 1;

    /// <param name="newEventStatus">Empty to work it out. In the very second of a change it stays as it was.</param>
    void EventStatus(string newEventStatus)
    {
        if (newEventStatus != "" || gameEvent is not { } open)
        {
            eventStatus = newEventStatus == "" ? eventStatus : newEventStatus;
            return;
        }
        var (now, start, end) = (
            TimeAgo.ConvertToUnixTimestamp(Time.UtcNow),
            TimeAgo.ConvertToUnixTimestamp(open.starts_at),
            TimeAgo.ConvertToUnixTimestamp(open.ends_at)
        );
        if (now < start)
            eventStatus = "upcoming";
        else if (now > end)
            eventStatus = "finished";
        else if (now > start && now < end)
            eventStatus = gameEventUser is { } user && !open.retake_event && user.wins >= open.num_levels ? "finished" : "running";
    }

    void RenderButtons()
    {
        var next = FindNext();
        foreach (var (step, button) in buttons)
            button.Object.SetActive(step == next);
        if (next == NextStep.Play)
            buttons[NextStep.Play]
                .Object.GetInChildren<LocalizedText>(includeInactive: true)!
                .SetParameter("LEVEL", ((gameEventUser?.wins ?? 0) + 1).ToString(CultureInfo.InvariantCulture));
        // Some adverts for new hearts were watched already.
        buttons[NextStep.RenewLives].Picture.Object.SetActive(gameEventUser?.progressive_ads_details?.current_views > 0);
        Note.SetParameter("PRICE", (next == NextStep.RenewLives ? gameEvent?.revival_cost : gameEvent?.entry_fee)?.Grouped() ?? "");
        if (next is null && gameEventUser is null && eventStatus == "running")
        {
            // The code is asked for, or the player is just joining.
            Note.Written = "";
            return;
        }
        Note.Term = next switch
        {
            NextStep.Play => "game_event.note.heart",
            NextStep.Join or NextStep.Retake when gameEvent is { entry_fee: > 0, zorva_only: true } => "game_event.join.zorva_requirements",
            NextStep.Join or NextStep.Retake when gameEvent is { entry_fee: > 0, clubs_only: true } => "game_event.join.club_requirements",
            NextStep.Join or NextStep.Retake or NextStep.RenewLives when gameEvent is { entry_fee: > 0 } || next == NextStep.RenewLives =>
                "game_event.note.price",
            NextStep.Join or NextStep.Retake => gameEvent!.zorva_only ? "game_event.note.members"
            : gameEvent.clubs_only ? "game_event.note.clubs"
            : "game_event.note.free",
            NextStep.ChooseGame => "game_event.note.choose",
            NextStep.NotReady => "game_event.note.soon",
            _ when eventStatus != "finished" => "game_event.note.no_hearts",
            // Who has won every level is done before the event is.
            _ => GameEventsHelper.TimeToBeOver() > 0 ? "game_event.wins_to_go.zero" : "game_event.lable.event_ended",
        };
    }

    NextStep? FindNext()
    {
        if (gameEvent is not { } open)
            return null;
        if (eventStatus != "running")
            return eventStatus == "upcoming" ? NextStep.NotReady : null;
        if (GameEventsHelper.ShouldSelectGameModule())
            return NextStep.ChooseGame;
        if (gameEventUser is not { } user)
            return open.entry_fee > 0 || open.clubs_only || open.zorva_only ? NextStep.Join : null;
        if (user.wins < open.num_levels && user.lives > 0)
            return NextStep.Play;
        if (user.lives == 0 && user.revivals < open.max_revivals)
            return NextStep.RenewLives;
        return open.retake_event ? NextStep.Retake : null;
    }

    /// <summary>What is free and open to the player needs no button. Each event is asked once.</summary>
    void TryAutoJoining()
    {
        if (
            eventStatus != "running"
            || gameEventUser is not null
            || gameEvent is not { } open
            || GameEventsHelper.ShouldSelectGameModule()
            || joining == open.id
        )
            return;
        if (open.has_entry_code)
        {
            joining = open.id;
            EventsCodePopup.Open();
            return;
        }
        var mayJoin =
            !open.zorva_only && !open.clubs_only || open.zorva_only && UserHelper.AmIZorva() || open.clubs_only && UserHelper.IsInGroup();
        if (open.entry_fee > 0 || !mayJoin)
            return;
        joining = open.id;
        GameEventActions.JoinEvent(open.id, "tokens", "", open.game_modules?.FirstOrDefault());
    }

    void PlayLevelButton()
    {
        if (isBeginning || Prizes.CanClaimPrize || gameEvent is not { } open || gameEventUser is not { } user)
            return;
        if (!CanClickButton)
        {
            isPlayWanted = true;
            return;
        }
        if (!GameEventsLBHelper.MayGoOn(open))
            return;
        (CanClickButton, isBeginning) = (false, true);
        Levels.MoveToCurrent(() =>
        {
            SoundManager.PlaySound("GameEvent/play_level");
            CallLater(
                () =>
                {
                    (CanClickButton, isBeginning) = (true, false);
                    RegularGamesActions.PlayEventGame(user.selected_game_module ?? open.game_module ?? "", user.id, open.id);
                },
                BeforePlaying
            );
        });
    }
}
