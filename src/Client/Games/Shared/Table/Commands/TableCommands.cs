using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.Games.Common.Scripts;

[assembly: AtLoad<Quorzel.TableCommands>]

namespace Quorzel;

/// <summary>What the server tells the open table, besides batches.</summary>
abstract class TableCommands : IAtLoad
{
    const float PhraseDuration = 3;
    const int BeforeEmotes = 500;

    public static void AtLoad()
    {
        MuxReceiver.Handle("updateEngine", frame => TakeState((JObject)frame[2]));
        MuxReceiver.Handle("quickChat", frame => Speak(frame[1]));
        MuxReceiver.Handle("playEmote", frame => PlayEmote(frame[1]));
        MuxReceiver.Handle("gameSummaryTimedLootBoxFullSlots", frame => AddLootBox(frame[1], isFull: true));
        MuxReceiver.Handle("gameSummaryTimedLootBoxRewarded", frame => AddLootBox(frame[1], isFull: false));
    }

    static void TakeState(JObject state)
    {
        // The newer router fetches the state first and opens the table's screen then. Otherwise the player has left for home or another table.
        var id = (long?)state["id"];
        if (!GameStore.IsRequested(id) && (GameStore.recording || !GameStore.IsTableOnScreen() || id != GameStore.GameID))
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

    static void Speak(JToken message)
    {
        var phrase = SignedIn.Settings?.quick_chat_phrases?.Find(phrase => phrase.id == (int)message["phrase_id"]!);
        if (phrase is null || !QuickChatHelper.ShouldRenderQuickMessage(GameOf(message)))
            return;
        SharedEvents.OnActionBubbleEmit.Raise(new()
        {
            content = phrase.content ?? "",
            player = GameStore.GetPlayerIndex((long)message["user_id"]!),
            duration = PhraseDuration,
        });
    }

    static void PlayEmote(JToken message)
    {
        // Those sent while the application slept arrive all at once.
        if (AppInit.Now - AppInit.lastFocusTime < BeforeEmotes)
            return;
        var emote = (string)message["emote_name"]!;
        if (QuickChatHelper.ShouldRenderEmote(GameOf(message), emote))
            SharedEvents.OnEmoteEmit.Raise(new(emote, (long)message["user_id"]!));
    }

    /// <summary>A channel is named by its kind and the game's id.</summary>
    static long GameOf(JToken message) => long.Parse(message["channel_id"].ToText().Split('_')[1], CultureInfo.InvariantCulture);

    /// <summary>Summaries that are open draw it, too.</summary>
    internal static void AddLootBox(JToken details, bool isFull)
    {
        GameStore.AddToGS("loot_box", new JObject { ["loot_box_details"] = details, ["is_full_slots"] = isFull });
        GameEventManager.TriggerEvent("change:gs:loot_box");
    }
}
