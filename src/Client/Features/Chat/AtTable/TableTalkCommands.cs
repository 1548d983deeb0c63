using System.Globalization;
using Newtonsoft.Json.Linq;

[assembly: AtLoad<Quorzel.TableTalkCommands>]

namespace Quorzel;

/// <summary>What players say to each other at the table.</summary>
abstract class TableTalkCommands : IAtLoad
{
    const float PhraseDuration = 3;
    const int BeforeEmotes = 500;

    public static void AtLoad()
    {
        MuxReceiver.Handle("quickChat", frame => Speak(frame[1]));
        MuxReceiver.Handle("playEmote", frame => PlayEmote(frame[1]));
    }

    static void Speak(JToken message)
    {
        var phrase = SignedIn.Settings?.quick_chat_phrases?.Find(phrase => phrase.id == (int)message["phrase_id"]!);
        if (phrase is null || !QuickChatHelper.ShouldRenderQuickMessage(GameOf(message)))
            return;
        SharedEvents.OnActionBubbleEmit.Raise(
            new()
            {
                content = phrase.content ?? "",
                player = GameStore.GetPlayerIndex((long)message["user_id"]!),
                duration = PhraseDuration,
            }
        );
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
}
