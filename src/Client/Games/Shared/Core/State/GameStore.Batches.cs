using Newtonsoft.Json.Linq;

namespace Quorzel.Games.Core;

// Batches of changes, from the server or from the client's own moves.
public static partial class GameStore
{
    /// <summary>
    /// Applies ["change", path, value] commands, then fires the events of all that changed in one go. If anything
    /// fails, a listener included, the state is asked for again.
    /// </summary>
    /// <param name="silent">The game plays no sounds and shows no bubbles; events fire in any case.</param>
    public static void UpdateKeys(IReadOnlyList<JToken> changes, bool silent, bool fromRecording)
    {
        try
        {
            Apply(changes, silent);
            // Not while another state is on its way, which may fail as the last one did.
            if (table.Value.Recovery is { AskedOn: null } recovery)
                recovery.IsLost = recovery.IsRedrawn = false;
        }
        catch (Exception exception)
        {
            Analytics.Log("Something wrong in updating keys");
            Analytics.Log("GS: " + TableLog.Text(gs));
            Analytics.Log("Keys: " + TableLog.Text(new JArray(changes)));
            Analytics.Log(exception.ToString());
            Analytics.LogException(exception);
            ReloadAfterFailure(fromRecording);
        }
    }

    static void Apply(IReadOnlyList<JToken> changes, bool silent)
    {
        oldGs = (JObject)gs.DeepClone();
        bool stacks = false,
            buying = false,
            players = false;
        foreach (var change in changes)
        {
            var path = PathOf(change);
            stacks |= path.Contains(stackElementStr, StringComparison.Ordinal);
            buying |= path.Contains("buying_hash", StringComparison.Ordinal);
            players |= path.Contains("players_info", StringComparison.Ordinal);
            Write(path, change[2]!, silent);
        }
        if (stacks && !clientExec)
            NoteChange("hs.stacks");
        else if (IsTrickTaken())
            NoteChange("hs.stacks.sane_table");
        clientExec = false;
        if (buying)
            NoteChange("buying_hash");
        if (players)
            SetLoginsIfTranslatable();
        NoteChange("all");
        OnGsChanged(stacks);

        FireChanges();
        if (stacks && gameModule is { DrawsStacksAgain: true })
            GameEventManager.TriggerEvent("change:gs:hs:stacks");
        if (IAmPlaying() && InState("after_hands"))
            Analytics.SendFirstEvent(StorageHelper.FirstGameFinish, gameModuleName);
        gameModule?.OnChange(silent);
        SendVarduneLogs(changes);
    }

    /// <summary>What listeners write meanwhile is for the next batch; what could not be fired is too.</summary>
    static void FireChanges()
    {
        var changed = table.Value.Changed;
        string[] names = [.. changed];
        changed.Clear();
        try
        {
            GameEventManager.instance?.TriggerEvents(names, false);
        }
        catch
        {
            changed.InsertRange(0, names);
            throw;
        }
    }

    /// <summary>Notices that the player has lost the seat, or taken one.</summary>
    public static void HandlePlayersInfoChanges(IReadOnlyList<JToken> changes)
    {
        if (!changes.Any(change => change[1]!.First.ToText() == "players_info"))
            return;
        var (wasSeated, isSeated) = (FindMe(oldGs) >= 0, FindMe(gs) >= 0);
        if ((wasSeated && !isSeated) || InState("dead"))
        {
            if (!IsTableOnScreen())
                return;
            if (GameID is { } id)
                OnKicked.Raise(id);
            OurSceneManager.GetBack();
            // Who only watched had no seat to lose.
            ShowNotice("idle_kickout", wasSeated ? "kicked" : "table_closed", "choose_game");
        }
        else if (!wasSeated && isSeated && !IsArena())
        {
            ReloadGame(false);
        }
    }

    /// <summary>Measures how long a move takes to come back as a new hand.</summary>
    public static void SendVarduneLogs(IReadOnlyList<JToken> changes)
    {
        if (randomMoveTime <= 0)
            return;
        var hand = $"hs.stacks.stack_p_{GetMyIndex()}";
        if (!changes.Any(change => PathOf(change) == hand))
            return;
        var elapsed = Time.SinceStart - randomMoveTime;
        randomMoveTime = 0;
        QuorzelHandlers.VarduneLog(
            "zentrik_card_move_rtt",
            new JObject
            {
                ["type"] = GameHost.Current.Platform.Device.Reachability.ToString(),
                ["mux_url"] = OurWebSocket.Instance?.GetMuxURL(),
                ["latency"] = (int)(OurWebSocket.Instance?.socket?.Latency.TotalMilliseconds ?? 0),
                ["rtt"] = (int)(elapsed * 1000),
            }
        );
    }

    static string PathOf(JToken change) => string.Join('.', change[1]!.Select(part => part.ToText()));

    static bool IsTrickTaken() =>
        Exists(["hs.stacks", "hs.stacks.sane_table.contains_new"])
        && gameModule?.GetSaneTable() is { } trick
        && trick.ContainsKey("cards")
        && !IsMissing(trick["flush_to"]);
}
