using Quorzel.Models;

[assembly: AtLoad<Quorzel.MissionsReducer>]

namespace Quorzel;

/// <summary>Takes typed actions only.</summary>
public abstract class MissionsReducer : IAtLoad
{
    public const string name = "Missions";

    public enum ActionType
    {
        SetSyncMissions,
        UpdateMissions,
        UpdateUserMissions,
        UpdateMissionsProgression,
        ClearReducer,
    }

    public static void RegisterReducer() => UniduxWrapper.RegisterReducer(new Reducer());

    static void IAtLoad.AtLoad() => RegisterReducer();

    public sealed class Reducer : TypedReducer<ActionType>
    {
        protected override void Apply(State state, ActionType type, object? payload)
        {
            var slice = state.GetState<MissionsState>();
            switch (type)
            {
                case ActionType.SetSyncMissions when payload is bool isStale:
                    slice.sync_state = isStale;
                    break;
                case ActionType.UpdateMissions when payload is MissionsResponse { user_missions: { } missions } answer:
                    slice.userMissions = [.. missions.OrderBy(mission => mission.id)];
                    slice.missions_remaining_seconds = answer.missions_remaining_seconds;
                    Take(slice, answer.mission_progression);
                    slice.time_response_received = Time.UtcNow;
                    break;
                case ActionType.UpdateUserMissions
                    when payload is UserMission changed && slice.userMissions.Exists(mission => mission.id == changed.id):
                    slice.userMissions = slice.userMissions.ConvertAll(mission => mission.id == changed.id ? changed : mission);
                    break;
                case ActionType.UpdateMissionsProgression:
                    Take(slice, payload as MissionsProgressionDetails);
                    break;
                case ActionType.ClearReducer:
                    (slice.userMissions, slice.sync_state, slice.missions_remaining_seconds, slice.missionsProgressionDetails) = (
                        [],
                        false,
                        0,
                        null
                    );
                    slice.time_response_received = Time.UtcNow;
                    break;
            }
        }

        static void Take(MissionsState slice, MissionsProgressionDetails? road)
        {
            slice.missionsProgressionDetails = road;
            if (road is not null)
                road.ReceivedAt = Time.UtcNow;
        }
    }
}
