/*
 * Registers at load what the client does on each arena command from the server. Queue commands are
 * passed on to CompetitionCommands, while arena data goes through Take or straight into
 * ZirovavArena's state.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Models;

[assembly: AtLoad<Quorzel.ArenaCommands>]

namespace Quorzel;

abstract class ArenaCommands : IAtLoad
{
    public static void AtLoad()
    {
        MuxReceiver.Handle("arenas_enqueued", frame =>
        {
            ZirovavArena.Instance?.StopWaiting();
            CompetitionsMatchmakingPopUp.competition = null;
            CompetitionCommands.ShowQueue(frame);
        });
        MuxReceiver.Handle("arenas_dequeued", frame =>
        {
            ZirovavArena.Instance?.StopWaiting();
            CompetitionCommands.EndQueue(frame);
        });
        // The arena is stored before the queue closes, so that GoToJoinedArena finds the new data.
        MuxReceiver.Handle("go_to_arena", frame =>
        {
            Take(frame);
            CompetitionCommands.CloseQueue(ZirovavArena.GoToJoinedArena);
        });
        MuxReceiver.Handle("update_arena", Take);
        MuxReceiver.Handle("update_arena_scores", frame =>
            ZirovavArena.UpdateActiveArenaGameScore(Json.Read<Dictionary<long, float>>(frame[1])!, (int)frame[2])
        );
        MuxReceiver.Handle("leave_arena", _ => ZirovavArena.OnArenaLeft());
        OurSceneManager.Resetting.Add(ZirovavArena.Forget);
    }

    static void Take(JArray frame)
    {
        // The payload sits at index 1 of the frame. It is stamped with the time of receipt, just
        // as RetrieveArenaDetails does with its answer.
        var game = Json.Read<ArenaGame>(frame[1])!;
        game.timeResponseReceived = Time.UtcNow;
        ZirovavArena.UpdateActiveArenaGame(game);
    }
}
