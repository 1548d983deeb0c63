using Quorzel.Models;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

// The player sees at once what he says; the server passes it on to the others alone.
public static partial class QuickChatHelper
{
    internal const string PanelId = "quick_chat";

    /// <summary>Seconds for which nothing more can be said at the table.</summary>
    const int Rest = 4;

    internal static void SendPhrase(QuickChatPhraseModel phrase)
    {
        if (!Begin())
            return;
        if (GameStore.HasQuickChat())
            Tell($"{phrase.id}", ChatMessageType.QUICK_CHAT);
        SharedEvents.OnActionBubbleEmit.Raise(new() { content = phrase.content ?? "", player = GameStore.GetMyIndex() });
        EmotesHelper.DisableEmotesForSeconds(Rest);
    }

    /// <param name="isRemembered">It is at hand from now on.</param>
    internal static void SendEmote(string name, bool isRemembered = true)
    {
        if (!Begin())
            return;
        SharedEvents.OnEmoteEmit.Raise(new(name, SignedIn.User?.id ?? 0));
        Tell(name, ChatMessageType.GAME_EMOTE);
        if (isRemembered)
            EmotesHelper.AddToQuickReactEmotes(name);
        EmotesHelper.DisableEmotesForSeconds(Rest);
    }

    /// <summary>False for who may not say anything now.</summary>
    static bool Begin()
    {
        if (EmotesHelper.AreEmotesDisabled)
            return false;
        PopupsScheduler.Dismiss(PanelId);
        if (!ChatHelper.IsChatBanned())
            return true;
        CommonPopupsHelper.ShowQuickChatBannedPopup();
        return false;
    }

    static void Tell(string message, ChatMessageType type)
    {
        if (GameStore.GameID is { } table)
            ChatActions.SendMessage(message, ChatHelper.chatKeys[ChatHelper.GAME_CHAT], table, type);
    }
}
