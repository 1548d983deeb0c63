using Newtonsoft.Json.Linq;

namespace Quorzel.LocalServer.Tables;

sealed partial class Table
{
    // What was planned for a seat, or at last for the game itself, holds only while its number is the latest.
    readonly int[] plans;
    string askedIn = "";
    int moves;

    bool AsksPlayers => started && !IsOver && game.Pause is null;

    /// <summary>Something has happened in the game.</summary>
    /// <param name="acted">The seat that did it, or -1.</param>
    void GoOn(int acted = -1)
    {
        moves++;
        if (acted >= 0 && seats[acted].Turn is { } turn) game.Spend(acted, turn.Used);

        var seating = game.TakeSeating();
        if (seating is not null) Reseat(seating);

        // Who is still to answer the same question keeps the time that is left.
        var isNewQuestion = askedIn != game.State;
        askedIn = game.State;
        for (var seat = 0; seat < seats.Length; seat++)
        {
            var isAsked = AsksPlayers && game.ToAct.Contains(seat);
            if (isAsked && seats[seat].Turn is not null && seat != acted && !isNewQuestion) continue;
            seats[seat].Turn = isAsked ? new Turn(server.Time, game.Clock(seat) ?? TimeSpan.FromSeconds(setup.PlayTimeout)) : null;
            Plan(seat);
        }
        PlanGame();
        if (seating is not null) TellWhole();
        else Tell();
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
        if (IsPaused || seats[seat].Turn is not { } turn) return;
        if (PlaysItself(seat)) After(seat, server.Options.OpponentPause, () => LetPlay(seat));
        else After(seat, turn.Left + server.Options.Patience, () => EndTurn(seat));
    }

    void PlanAll()
    {
        for (var seat = 0; seat < seats.Length; seat++) Plan(seat);
        PlanGame();
    }

    void PlanGame()
    {
        plans[^1]++;
        if (IsPaused || !started || IsOver || game.Pause is not { } pause) return;
        After(seats.Length, pause, () =>
        {
            game.Continue();
            GoOn();
        });
    }

    void After(int planner, TimeSpan wait, Action next)
    {
        var plan = plans[planner];
        server.After(wait, () =>
        {
            if (plan == plans[planner] && !IsOver) next();
        });
    }

    bool PlaysItself(int seat) =>
        seats[seat] is { Player: null } || server.PlaysForPlayers ||
        (seats[seat] is { IsAway: true } or { IsIdle: true } && game.Clock(seat) is null);

    void EndTurn(int seat)
    {
        if (game.Clock(seat) is null)
        {
            seats[seat].IsIdle = true;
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
            Apply(seat, game.Choose(seat));
            return;
        }
        var (plan, position) = (plans[seat], moves);
        server.Elsewhere(ponder, action =>
        {
            if (plan != plans[seat] || IsOver) return;
            if (position == moves) Apply(seat, action);
            else LetPlay(seat);
        });
    }

    void Apply(int seat, JObject action)
    {
        if (game.Act(seat, action) != Outcome.Done)
            throw new InvalidOperationException($"{setup.Module}: seat {seat} chose {action.Text()}, which is not allowed");
        GoOn(seat);
    }
}
