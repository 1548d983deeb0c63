using Newtonsoft.Json.Linq;

[assembly: AtLoad<Quorzel.EventCommands>]

namespace Quorzel;

abstract class EventCommands : IAtLoad
{
    public static void AtLoad()
    {
        MuxReceiver.Handle("updateEventUser", frame =>
        {
            GameEventActions.TakeUser(frame[1]);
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
