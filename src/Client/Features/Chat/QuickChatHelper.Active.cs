using Quorzel.Models;

namespace Quorzel;

// The phrases and emotes that the player has at hand at every table. The device keeps them, and the store while the client runs.
public static partial class QuickChatHelper
{
    const int PhrasesAtFirst = 8;

    /// <summary>There is room for so many.</summary>
    public const int EmotePlaces = 8,
        PhrasePlaces = 9;

    /// <summary>Those that the server does not offer any more are left out, but stay kept.</summary>
    public static List<int> FetchChatPhrases()
    {
        if (Chat.currentActivePhrases.Count > 0)
            return Chat.currentActivePhrases;
        if (Read<int>(StorageHelper.QuickChatPhrases) is not { } kept)
        {
            List<int> first = [.. (SignedIn.Settings?.default_chat_phrases ?? []).Take(PhrasesAtFirst)];
            StoreChatPhrases(first);
            return first;
        }
        var offered = Offered.Select(phrase => phrase.id).ToHashSet();
        kept.RemoveAll(phrase => !offered.Contains(phrase));
        if (kept.Count > 0)
            UniduxWrapper.Dispatch(ChatReducer.ActionCreator.UpdateCurrentActivePhrases(kept));
        return kept;
    }

    public static void StoreChatPhrases(List<int> phrases)
    {
        StorageHelper.WriteStorage(StorageHelper.QuickChatPhrases, Json.Write(phrases));
        UniduxWrapper.Dispatch(ChatReducer.ActionCreator.UpdateCurrentActivePhrases(phrases));
    }

    public static List<QuickChatPhraseModel> FetchActiveChatPhrasesModel() =>
        [.. FetchChatPhrases().Select(id => Offered.Find(phrase => phrase.id == id)).OfType<QuickChatPhraseModel>()];

    /// <summary>Those that the player does not own any more are left out.</summary>
    public static List<string> FetchActiveChatEmotes()
    {
        if (Chat.currentActiveEmotesNames.Count > 0)
            return Chat.currentActiveEmotesNames.FindAll(EmotesHelper.MyEmotesNames.Contains);
        if (Read<string>(StorageHelper.QuickChatEmotesNames) is not { } kept)
        {
            List<string> first = [.. SignedIn.Settings?.default_emotes_names ?? []];
            StoreChatEmotes(first);
            return first;
        }
        kept = kept.FindAll(EmotesHelper.MyEmotesNames.Contains);
        if (kept.Count > EmotePlaces)
            StoreChatEmotes(kept = kept[..EmotePlaces]);
        else if (kept.Count > 0)
            UniduxWrapper.Dispatch(ChatReducer.ActionCreator.UpdateCurrentActiveEmotes(kept));
        return kept;
    }

    public static void StoreChatEmotes(List<string> emotes)
    {
        Analytics.Log($"Storing emotes in storage:{emotes.Count}");
        StorageHelper.WriteStorage(StorageHelper.QuickChatEmotesNames, Json.Write(emotes));
        UniduxWrapper.Dispatch(ChatReducer.ActionCreator.UpdateCurrentActiveEmotes(emotes));
    }

    /// <summary>Those that the player may have at hand besides.</summary>
    public static IEnumerable<string> OtherEmotes() => EmotesHelper.MyEmotesNames.Except(FetchActiveChatEmotes());

    public static IEnumerable<QuickChatPhraseModel> OtherPhrases() => Offered.ExceptBy(FetchChatPhrases(), static phrase => phrase.id);

    /// <param name="former">Makes room for it. Without one it comes last.</param>
    public static void PutEmote(string emote, string? former) => StoreChatEmotes(Put(FetchActiveChatEmotes(), emote, former, EmotePlaces));

    /// <inheritdoc cref="PutEmote"/>
    public static void PutPhrase(int phrase, int? former) => StoreChatPhrases(Put(FetchChatPhrases(), phrase, former ?? -1, PhrasePlaces));

    /// <summary>The next player begins with what the server gives him.</summary>
    public static void RemoveChatPhrasesAndEmotes()
    {
        Analytics.Log("Removing all Emotes and phrases");
        foreach (var key in new[] { StorageHelper.QuickChatPhrases, StorageHelper.QuickChatEmotes, StorageHelper.QuickChatEmotesNames })
            StorageHelper.WriteStorage(key, "");
        UniduxWrapper.Dispatch(ChatReducer.ActionCreator.UpdateCurrentActivePhrases([]));
        UniduxWrapper.Dispatch(ChatReducer.ActionCreator.UpdateCurrentActiveEmotes([]));
    }

    /// <summary>All phrases of the server.</summary>
    internal static List<QuickChatPhraseModel> Offered => SignedIn.Settings?.quick_chat_phrases ?? [];

    static List<T> Put<T>(List<T> atHand, T one, T? former, int places)
    {
        List<T> changed = [.. atHand];
        var place = former is null ? -1 : changed.IndexOf(former);
        if (place < 0 && changed.Count < places)
            changed.Add(one);
        else
            changed[place < 0 ? ^1 : place] = one;
        return changed;
    }

    /// <summary>None where nothing was ever kept, or it is damaged.</summary>
    static List<T>? Read<T>(string key) =>
        StorageHelper.ReadStorage(key) is { Length: > 0 } text && Json.TryParse(text, out var tree) && tree is Newtonsoft.Json.Linq.JArray
            ? Json.Read<List<T>>(tree)
            : null;
}
