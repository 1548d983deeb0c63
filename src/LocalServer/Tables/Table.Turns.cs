using Newtonsoft.Json.Linq;

namespace Quorzel.LocalServer.Tables;

sealed partial class Table
{
    // Others may be waiting for the end of a game that nobody looks at.
    const int UnseenPlayFaster = 5;

    // An opponent whose move is not allowed chooses anew, but not for ever.
    const int MostRefusals = 3;

    // What was planned for a seat, or at last for the game itself, holds only while its number is the latest.
    readonly int[] plans;
    readonly HashSet<int> resting = [];
    string askedIn = "";
    int moves,
        refusals;
    bool hasEnded;

    bool AsksPlayers => started && !IsOver && game.Pause is null;

    /// <summary>Something has happened in the game.</summary>
    /// <param name="acted">The seat that did it, or -1.</param>
    void GoOn(int acted = -1)
    {
        moves++;
        var seating = StartsTurned && moves == 1 ? [.. Enumerable.Range(0, seats.Length).Reverse()] : game.TakeSeating();
        if (seating is not null)
            Reseat(seating);

        // Who is still to answer the same question keeps the time that is left.
        var isNewQuestion = askedIn != game.State;
        askedIn = game.State;
        for (var seat = 0; seat < seats.Length; seat++)
        {
            var isAsked = AsksPlayers && game.ToAct.Contains(seat);
            if (isAsked && seats[seat].Turn is not null && seat != acted && !isNewQuestion)
                continue;
            if (seats[seat].Turn is { } turn)
                game.Spend(seat, turn.Used);
            seats[seat].Turn = isAsked ? new Turn(server.Time, game.Clock(seat) ?? TimeSpan.FromSeconds(setup.PlayTimeout)) : null;
            Plan(seat);
            Rest(seat);
        }
        PlanGame();
        if (seating is not null)
            TellWhole();
        else
            Tell();
        if (IsOver)
            End();
    }

    void End()
    {
        if (hasEnded || !started)
            return;
        hasEnded = true;
        if (!IsForOne)
        {
            recording.End(server);
            server.Tables.Keep(this, recording);
        }
        if (State == TableState.Over)
            server.Features.TellOfEnd(this, Result);
        else
            server.Features.TellOfClosing(this);
    }

    void Reseat(IReadOnlyList<int> seating)
    {
        Seat[] before = [.. seats];
        for (var seat = 0; seat < seats.Length; seat++)
        {
            seats[seat] = before[seating[seat]];
            seats[seat].Turn = null;
        }
    }

    void Plan(int seat)
    {
        plans[seat]++;
        if (IsPaused)
            return;
        var pause = Longer(server.Options.OpponentPause * game.Hesitation(seat), game.WatchesFor(seat));
        // A clock is the same for all who race against each other.
        var hasClock = game.Clock(seat) is not null;
        if (IsAppointed && !hasClock && !seats.Any(other => other.Player is not null) && watchers.Count == 0)
            pause /= UnseenPlayFaster;
        if (seats[seat].Turn is not { } turn)
        {
            if (game.Asked == seat && PlaysItself(seat))
                After(seat, pause, () => LetPlay(seat));
            return;
        }
        if (PlaysItself(seat) && (!hasClock || turn.Left > pause))
            After(seat, pause, () => LetPlay(seat));
        else
            After(seat, PlaysItself(seat) ? turn.Left : turn.Left + server.Options.Patience, () => EndTurn(seat));
    }

    static TimeSpan Longer(TimeSpan one, TimeSpan other) => one > other ? one : other;

    public void PlanAll()
    {
        for (var seat = 0; seat < seats.Length; seat++)
            Plan(seat);
        PlanGame();
    }

    void PlanGame()
    {
        plans[^1]++;
        if (IsPaused || !started || IsOver || game.Pause is not { } pause)
            return;
        After(seats.Length, pause, () =>
        {
            game.Continue();
            GoOn();
        });
    }

    void Rest(int seat)
    {
        if (game.OwnPause(seat) is not { } pause || !resting.Add(seat))
            return;
        server.After(pause, () =>
        {
            resting.Remove(seat);
            if (IsOver)
                return;
            game.Continue(seat);
            GoOn();
        });
    }

    void After(int planner, TimeSpan wait, Action next)
    {
        var plan = plans[planner];
        server.After(wait, () =>
        {
            if (plan == plans[planner] && !IsOver)
                next();
        });
    }

    bool PlaysItself(int seat) =>
        seats[seat] is { Player: null }
        || server.PlaysForPlayers
        || (seats[seat] is { IsAway: true } or { IsLost: true } or { IsIdle: true } && game.Clock(seat) is null);

    void EndTurn(int seat)
    {
        if (game.Clock(seat) is null)
        {
            seats[seat].Miss();
            LetPlay(seat);
            return;
        }
        game.RunOut(seat);
        GoOn(seat);
    }

    void LetPlay(int seat)
    {
        if (game.Ponder(seat) is not { } ponder)
        {
            LeadUp(seat, game.Choose(seat));
            return;
        }
        var (plan, position) = (plans[seat], moves);
        server.Elsewhere(ponder, action =>
        {
            if (plan != plans[seat] || IsOver)
                return;
            if (position == moves)
                LeadUp(seat, action);
            else
                LetPlay(seat);
        });
    }

    void Apply(int seat, JObject action)
    {
        if (game.Act(seat, action) == Outcome.Done)
        {
            refusals = 0;
            // A player whose time has run out did nothing himself.
            seats[seat].HasPlayed |= (seats[seat].Player is null || server.PlaysForPlayers) && game.IsMove(action);
            GoOn(seat);
            return;
        }
        server.Log.AddFailure(new InvalidOperationException($"{setup.Module}: seat {seat} chose {action.Text()}, which is not allowed"));
        if (++refusals < MostRefusals)
            Plan(seat);
        else
            Close();
    }

    /// <summary>Nobody can play on here.</summary>
    void Close()
    {
        closed = true;
        Tell();
        End();
    }
}
