using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;

namespace Quorzel.LocalServer.Tables;

/// <summary>What players are seen to do before they move: they aim, or put a ball somewhere. No game depends on it.</summary>
sealed partial class Table
{
    /// <summary>What an opponent has shown of the move that he is about to make.</summary>
    readonly List<JArray> shown = [];

    /// <summary>Shows the others what the player in turn does. Anybody may ask him to show it again.</summary>
    public void Show(Account player, JObject gesture)
    {
        var isRequest = (string?)gesture["type"] == "request";
        if (isRequest || (AsksPlayers && game.ToAct.Contains(SeatOf(player))))
            Show(player.Id, gesture);
        if (!isRequest)
            return;
        foreach (var connection in server.Players.Of(player.Id))
        {
            foreach (var frame in shown)
                connection.Push(frame);
        }
    }

    JArray Show(long? from, JObject gesture)
    {
        var frame = new JArray("visual_sync", new JArray(new JObject { ["uid"] = from, ["params"] = gesture }));
        var others = seats.Select(seat => seat.Player?.Id).OfType<long>().Concat(watchers.Keys).Where(other => other != from);
        foreach (var connection in others.SelectMany(other => server.Players.Of(other)))
            connection.Push(frame);
        return frame;
    }

    /// <summary>Lets an opponent show what he is about to do, and then do it.</summary>
    void LeadUp(int seat, JObject action)
    {
        var gestures = new Queue<(JObject Gesture, TimeSpan Lasts)>(game.LeadUpTo(seat, action));
        shown.Clear();
        GoOnLeadingUp();

        void GoOnLeadingUp()
        {
            if (!gestures.TryDequeue(out var next))
            {
                shown.Clear();
                Apply(seat, action);
                return;
            }
            shown.Add(Show(seats[seat].HasStandIn ? null : seats[seat].Resident?.Id, next.Gesture));
            After(seat, next.Lasts, GoOnLeadingUp);
        }
    }
}
