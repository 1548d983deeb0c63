namespace Quorzel;

// The emotes at hand: those that the player has sent last.
public static partial class EmotesHelper
{
    const int QuickReactEmoteCount = 5;

    /// <summary>The latest first. At the beginning they are those that everybody has; what the player has no more is gone.</summary>
    public static List<string> QuickReactEmotes
    {
        get
        {
            var kept = StorageHelper.ES3_Load(QuickReactKey, DefaultEmotes);
            var mine = MyEmotesNames;
            var usable = kept.FindAll(mine.Contains);
            if (usable.Count < kept.Count)
                StorageHelper.ES3_Save(QuickReactKey, usable);
            return usable;
        }
    }

    static string QuickReactKey => $"{StorageHelper.QuickReactPanelEmoteList}_{SignedIn.User?.id}";

    /// <summary>One that is there already stays where it is.</summary>
    public static void AddToQuickReactEmotes(string name)
    {
        var emotes = QuickReactEmotes;
        if (emotes.Contains(name))
            return;
        if (emotes.Count == QuickReactEmoteCount)
            emotes.RemoveAt(emotes.Count - 1);
        StorageHelper.ES3_Save<List<string>>(QuickReactKey, [name, .. emotes]);
    }
}
