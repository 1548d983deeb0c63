using Quorzel.Models;

[assembly: AtLoad<Quorzel.MissionCommands>]

namespace Quorzel;

abstract class MissionCommands : IAtLoad
{
    public static void AtLoad()
    {
        Routes.Answer("mission_progression", static (_, _) => MissionsHelper.ShowMissionsPopup());
        MuxReceiver.Handle("userMissions", frame =>
            UniduxWrapper.Dispatch(MissionsReducer.ActionType.UpdateMissions, Json.Read<MissionsResponse>(frame[1]))
        );
        MuxReceiver.Handle("missionsSyncRequired", _ => AskAgain());
        OurWebSocket.OnSocketOpen.Add(AskAgain);
    }

    static void AskAgain() => UniduxWrapper.Dispatch(MissionsReducer.ActionType.SetSyncMissions, true);
}
