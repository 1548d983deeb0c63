using Newtonsoft.Json.Linq;

namespace Quorzel.LocalServer.Control;

/// <summary>Lets a test, or a developer, bring about what a real server would do on a bad day.</summary>
public sealed class ServerControl
{
    readonly ServerState state;
    readonly List<(PlannedAnswer Plan, int Left)> plans = [];

    internal ServerControl(ServerState state) => this.state = state;

    /// <summary>Sends a frame to a player, or to everybody.</summary>
    public void Push(JArray frame, long? playerId = null) =>
        state.Run(() =>
        {
            foreach (var connection in state.Players.Of(playerId))
                connection.Push(frame);
        });

    /// <summary>Cuts a player's sockets, or everybody's, without a farewell.</summary>
    public void Drop(long? playerId = null) =>
        state.Run(() =>
        {
            foreach (var connection in state.Players.Of(playerId))
                connection.Drop();
        });

    /// <summary>While on, sockets stay open but nothing passes through them, not even the answer to a ping.</summary>
    public bool Silent
    {
        get => state.Players.Silence.IsOn;
        set => state.Players.Silence.Set(value);
    }

    /// <summary>While on, opponents play the players' seats too.</summary>
    public bool PlaysForPlayers
    {
        get => state.PlaysForPlayers;
        set =>
            state.Run(() =>
            {
                state.PlaysForPlayers = value;
                state.Tables.PlanAnew();
            });
    }

    /// <summary>What was last sent to each mail address and telephone number.</summary>
    public IReadOnlyDictionary<string, string> Codes => state.Run(() => new Dictionary<string, string>(state.SentCodes));

    public void Plan(PlannedAnswer plan) => state.Run(() => plans.Add((plan, plan.Times)));

    public void Fail(string path, int status, string body = "") => Plan(new(path) { Status = status, Body = body });

    public void Delay(string path, TimeSpan late) => Plan(new(path) { Late = late });

    public void NeverAnswer(string path) => Plan(new(path) { Never = true });

    /// <summary>Back to an ordinary day.</summary>
    public void Reset()
    {
        state.Run(plans.Clear);
        Silent = false;
        PlaysForPlayers = false;
    }

    internal PlannedAnswer? Take(string path)
    {
        var index = plans.FindIndex(entry => path == entry.Plan.Path || path.StartsWith(entry.Plan.Path + "/", StringComparison.Ordinal));
        if (index < 0)
            return null;
        var (plan, left) = plans[index];
        if (left > 1)
            plans[index] = (plan, left - 1);
        else
            plans.RemoveAt(index);
        return plan;
    }
}
