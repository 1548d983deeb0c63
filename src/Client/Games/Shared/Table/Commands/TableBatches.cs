using System.Globalization;
using Newtonsoft.Json.Linq;

[assembly: AtLoad<Quorzel.TableBatches>]

namespace Quorzel;

/// <summary>Takes the changes of tables that the server sends in batches.</summary>
abstract class TableBatches : IAtLoad
{
    /// <summary>When the last batch was, or is due to be, handed to the table.</summary>
    static readonly PerRun<DateTime> lastUpdate = new(() => DateTime.UnixEpoch);

    public static void AtLoad() => MuxReceiver.Handle("runEngineCommands", frame =>
        {
            if (!TakeForTable(frame))
                RunCurrentGameEngineCommands(frame);
            ForgetIfOver(frame);
        });

    /// <summary>Queues a batch for the table on screen, at some distance from the one before. False when no table is open.</summary>
    static bool TakeForTable(JArray frame)
    {
        if (GameStore.IsEmpty() || GameEventManager.instance is null)
            return false;
        if (IdOf(frame) != GameStore.GameID || GameStore.recording)
            return true;
        var (now, delay) = (Time.UtcNow, GetSocketEnqueueDelay());
        if ((long)(now - lastUpdate.Value).TotalMilliseconds > delay)
        {
            lastUpdate.Value = now;
            GameQueue.Enqueue(RunEngineCommands(frame));
        }
        else
        {
            lastUpdate.Value = now.AddMilliseconds(delay);
            GameQueue.EnqueueAfterDelay(RunEngineCommands(frame), delay / 1000f);
        }
        return true;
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

    /// <summary>Nothing leads back to a game that is over, whether its table is open or not.</summary>
    static void ForgetIfOver(JArray frame)
    {
        if (
            (long?)UniduxWrapper.State.GetState<GameListState>().currentGame?["id"] == IdOf(frame)
            && frame[2]["cmds"]!.Any(command =>
                command is JArray { Count: > 2 }
                && command[0].ToText() == "change"
                && command[1] is JArray { Count: 1 } path
                && path[0].ToText() == "state"
                && command[2].ToText() is "after_hands" or "dead"
            )
        )
            UniduxWrapper.Dispatch(GameListReducer.ActionType.ClearGame, new JObject());
    }

    /// <summary>Applies a batch: what is heard and seen, then cards that fly, then the changes. Each step is tried, whatever became of the others.</summary>
    static IEnumerator<Wait> RunEngineCommands(JArray jmsg)
    {
        if (IdOf(jmsg) != GameStore.GameID)
            yield break;
        var commands = (JArray)jmsg[2]["cmds"]!;
        Try(jmsg, () =>
        {
            var animations = new JArray(Named(commands, "playAnimation"));
            GameStore.HandleCmdAnimations(animations);
            GameStore.HandleCmdSounds(commands);
            if (animations.Count == 0)
                GameStore.HandleMoveSounds(new JArray(Named(commands, "move")));
        });
        var cardsFly = false;
        Try(jmsg, () =>
        {
            if (Named(commands, "flushCertainCards") is not [var flush, ..])
                return;
            cardsFly = true;
            GameStore.gameModule?.FlushCertainCards((int)flush[1]!, flush[3], silent: false);
            GameStore.gs["hs"]!["player_turn"] = -1;
        });
        if (cardsFly)
            yield return Wait.Seconds(1);
        Try(jmsg, () =>
        {
            var changes = Named(commands, "change");
            GameStore.UpdateKeys(changes, silent: false, fromRecording: false);
            GameStore.HandlePlayersInfoChanges(changes);
        });
    }

    /// <summary>The milliseconds between two batches of the present game.</summary>
    static int GetSocketEnqueueDelay()
    {
        var delays = UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts?.ws_enqueue_delay ?? [];
        return delays.TryGetValue(GameStore.GetGameModuleName(), out var delay) ? delay : delays.GetValueOrDefault("default");
    }

    static void Try(JArray frame, Action step)
    {
        try
        {
            step();
        }
        catch (Exception exception)
        {
            ReportGameCrash(frame, exception);
        }
    }

    /// <summary>Notes what led to a failure at the table, and asks for the whole state again.</summary>
    static void ReportGameCrash(JArray jmsg, Exception e)
    {
        Analytics.Log(TableLog.Text(jmsg));
        Analytics.Log(e.StackTrace ?? "");
        GameStore.LogGS("GS: ");
        Analytics.LogException(e);
        GameStore.ReloadAfterFailure();
    }

    static List<JToken> Named(JArray commands, string name) => commands.Where(command => command[0].ToText() == name).ToList();

    static long IdOf(JArray frame) => long.Parse(frame[1].ToText(), CultureInfo.InvariantCulture);
}
