using Newtonsoft.Json.Linq;

namespace Quorzel;

// What the server pushes: changes of tables, and commands for everything else.
public sealed partial class OurWebSocket
{
    const string TableBatch = "runEngineCommands";

    readonly Queue<string> arrived = new();

    /// <summary>Frames are taken in their order, and wait while a change of screen is under way.</summary>
    protected override void Step()
    {
        while (arrived.Count > 0 && !UniduxWrapper.State.GetState<SharedState>().IsSceneManagerLoading)
            Guard.Run(Take, arrived.Dequeue());
    }

    void Take(string text)
    {
        var frame = (JArray)Json.Parse(text);
        if (frame.First?.ToString() != TableBatch)
            MuxReceiver.ExecCommand(frame);
        else if (!TakeForTable(frame))
            RunCurrentGameEngineCommands(frame);
    }

    /// <summary>Keeps the entry of the player's game up to date while its table is not open.</summary>
    static void RunCurrentGameEngineCommands(JArray frame)
    {
        var known = UniduxWrapper.State.GetState<GameListState>().currentGame;
        if (known is null || (long?)known["id"] != (long)frame[1])
            return;
        var game = (JObject)known.DeepClone();
        foreach (var command in frame[2]["cmds"]!)
        {
            if (command[0]!.ToString() == "change")
                GameStore.Write(string.Join('.', command[1]!), command[2]!, silent: true, currentGame: true, game);
        }
        UniduxWrapper.Dispatch(GameListReducer.ActionType.UpdateCurrentGame, game);
    }
}
