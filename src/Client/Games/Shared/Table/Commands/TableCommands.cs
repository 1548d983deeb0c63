using Newtonsoft.Json.Linq;
using Quorzel.Games.Common.Scripts;

[assembly: AtLoad<Quorzel.TableCommands>]

namespace Quorzel;

/// <summary>What the server tells the open table, besides batches.</summary>
abstract class TableCommands : IAtLoad
{
    public static void AtLoad()
    {
        MuxReceiver.Handle("updateEngine", frame => TakeState((JObject)frame[2]));
        MuxReceiver.Handle("gameSummaryTimedLootBoxFullSlots", frame => AddLootBox(frame[1], isFull: true));
        MuxReceiver.Handle("gameSummaryTimedLootBoxRewarded", frame => AddLootBox(frame[1], isFull: false));
    }

    static void TakeState(JObject state)
    {
        // The newer router fetches the state first and opens the table's screen then. Otherwise the player has left for home or another table.
        var id = (long?)state["id"];
        if (
            GameStore.AwaitsOther(id)
            || !GameStore.IsRequested(id) && (GameStore.recording || !GameStore.IsTableOnScreen() || id != GameStore.GameID)
        )
            return;
        // All have left it, so there is nothing to see.
        if (state["state"].ToText() == "dead")
        {
            MuxReceiver.TellGameNotFound((long)id!);
            return;
        }
        GameStore.SetGS(state, silent: false);
        if (GameStore.gameModule is not null)
            Events.LoadGame.Raise();
    }

    /// <summary>Summaries that are open draw it, too.</summary>
    internal static void AddLootBox(JToken details, bool isFull)
    {
        GameStore.AddToGS("loot_box", new JObject { ["loot_box_details"] = details, ["is_full_slots"] = isFull });
        GameEventManager.TriggerEvent("change:gs:loot_box");
    }
}
