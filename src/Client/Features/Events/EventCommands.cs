using Newtonsoft.Json.Linq;
using Quorzel.Models;

[assembly: AtLoad<Quorzel.EventCommands>]

namespace Quorzel;

abstract class EventCommands : IAtLoad
{
    public static void AtLoad()
    {
        MuxReceiver.Handle("updateEventUser", frame =>
        {
            var user = Json.Read<GameEventUser>(frame[1]);
            // A game that was left may end while another event is open.
            if (UniduxWrapper.State.GetState<GameEventState>().currentEvent is { } open && open.id != user?.game_event_id)
                return;
            UniduxWrapper.Dispatch(GameEventReducer.ActionCreator.UpdateCurrentEventUser(user));
            InEventRenderer.Instance?.RefillHearts();
        });
        MuxReceiver.Handle("updatePowerEventPoints", frame => TakeScores((JArray)frame[1]));
    }

    static void TakeScores(JArray changes)
    {
        if (UniduxWrapper.State.GetState<PowerEventState>().currentPowerEvent is not { } open)
            return;
        foreach (var change in changes.Where(change => (int)change["power_event_id"]! == open.id))
            open.GetTeamById((int)change["power_event_team_id"]!)?.score = (int)change["new_points"]!;
        open.is_scores_update = true;
        UniduxWrapper.Dispatch(PowerEventReducer.ActionCreator.MergeCurrentPowerEvent(open));
    }
}
