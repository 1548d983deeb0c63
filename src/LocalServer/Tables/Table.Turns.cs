namespace Quorzel.LocalServer.Tables;

sealed partial class Table
{
    long turnBegan;
    int plan;

    TimeSpan TimeLeft => TimeSpan.FromSeconds(setup.PlayTimeout) - server.Time.GetElapsedTime(turnBegan);

    void GoOn()
    {
        turnBegan = server.Time.GetTimestamp();
        Tell();
        Plan();
    }

    // Only the latest plan counts.
    void Plan()
    {
        plan++;
        if (!started || IsOver) return;
        if (game.Pause is { } pause)
        {
            After(pause, game.Continue);
            return;
        }
        var itself = game.ToAct.Where(PlaysItself).ToArray();
        if (itself.Length > 0) After(server.Options.OpponentPause, () => ActFor(itself[0]));
        else After(TimeLeft, () =>
        {
            var late = game.ToAct[0];
            seats[late].IsIdle = true;
            ActFor(late);
        });
    }

    void After(TimeSpan wait, Action next)
    {
        var planned = plan;
        server.After(wait, () =>
        {
            if (planned != plan) return;
            next();
            GoOn();
        });
    }

    bool PlaysItself(int seat) =>
        seats[seat] is { Player: null } or { IsAway: true } or { IsIdle: true } || server.PlaysForPlayers;

    void ActFor(int seat)
    {
        var action = game.Choose(seat);
        if (game.Act(seat, action) != Outcome.Done)
            throw new InvalidOperationException($"{setup.Module}: seat {seat} chose {action.Text()}, which is not allowed");
    }
}
