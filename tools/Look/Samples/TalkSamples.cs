/*
 * Offers samples of the quick chat and the quick reactions at a table. Each action starts an async
 * method that opens the table, fills in the settings a server would send, and in most cases opens
 * a panel and sets its emotes playing. The actions return at once, since the tasks are not
 * awaited.
 */
using Quorzel.Look;

[assembly: Samples<TalkSamples>]

namespace Quorzel.Look;

/// <summary>What players say at tables, and with what.</summary>
sealed class TalkSamples : ISamples
{
    /// <summary>
    /// Keeps the same order as the English list, because a phrase gets its id from its place: the
    /// first is 1 in both.
    /// </summary>
    static readonly string[] arabic =
    [
        "عذرًا",
        "أسرع من فضلك",
        "شكرًا",
        "لعبة جميلة!",
        "مبروك!",
        "لماذا؟",
        "ههههه",
        "لا بأس",
        "حظ أوفر",
        "مساء الخير",
    ];
    static readonly string[] english =
    [
        "Sorry",
        "A bit faster, please",
        "Thank you",
        "Nice move!",
        "Congrats!",
        "Why?",
        "Hahaha",
        "It's OK",
        "Hard luck",
        "Good evening",
    ];

    public static Dictionary<string, Action> All =>
        new()
        {
            ["quick_chat"] = () => OpenPanel(new TableSample { State = Talking }, isNewer: true).Forget(),
            ["quick_chat_older"] = () => OpenPanel(new TableSample { State = Talking }, isNewer: false).Forget(),
            ["quick_chat_wide"] = () =>
                OpenPanel(
                        new TableSample
                        {
                            Module = "Brazilian",
                            IsWide = true,
                            State = Talking,
                        },
                        isNewer: true
                    )
                    .Forget(),
            ["quick_chat_at_summary"] = () =>
                OpenPanel(new TableSample { State = """{"simple_chat":true,"state":"after_hands"}""" }, isNewer: true).Forget(),
            ["quick_react"] = () => React().Forget(),
            ["table_talk"] = () => Open(new TableSample { State = Talking }, isNewer: true).Forget(),
        };

    /// <summary>
    /// Allows both kinds of chat; the sample at the summary writes its own state, with simple_chat
    /// alone.
    /// </summary>
    const string Talking = """{"simple_chat":true,"free_chat":true}""";

    static async Task Open(TableSample table, bool isNewer)
    {
        // Awaited before the table opens, so that addressable assets are ready by then.
        await AddressableHelper.InitializeAsync();
        table.Open();
        // Read after the table is open, because opening it signs in with new settings, and changes
        // made earlier would be lost.
        var settings = SignedIn.Settings!;
        settings.new_quick_chat = isNewer;
        settings.quick_react_emote = true;
        settings.default_emotes_names =
        [
            "Happy",
            "Sad",
            "SmileWithTeeth",
            "Angry",
            "Confused",
            "Joy",
            "Camel",
            "Tortoise",
            "Cat",
            "Coffee",
            "Bead",
            "Drum",
        ];
        settings.quick_chat_phrases =
        [
            .. (I18n.IsCurrentLangRTL() ? arabic : english).Select(
                (phrase, i) => new Models.QuickChatPhraseModel { id = i + 1, content = phrase }
            ),
        ];
        // These are ids, not indexes. With ten phrases, the last two, 9 and 10, are left out of
        // the defaults; each list above needs at least eight.
        settings.default_chat_phrases = [1, 2, 3, 4, 5, 6, 7, 8];
        // Tells the table's buttons of the change, as they were set up before these settings were
        // filled in.
        GameEventManager.TriggerEvent("change:buttons");
    }

    static async Task OpenPanel(TableSample table, bool isNewer)
    {
        await Open(table, isNewer);
        // Stands for a press of the chat button, on a controller made here and not the one in the
        // scene.
        new QuickGameChatController().ButtonClicked();
        Play();
    }

    static async Task React()
    {
        await Open(new TableSample { State = Talking }, isNewer: true);
        // Unlike the chat panel, this one is added to the controller's object in the scene, so the
        // table has to be open.
        var panel = QuickReactPanel.AddTo(Scenes.FindFirst<QuickGameChatController>()!.Object);
        panel.Open();
        panel.Hold(1);
        // Comes last, because Play reaches just the faces that are in the scene when it is called.
        Play();
    }

    /// <summary>Without a server there are no still pictures.</summary>
    static void Play() => Scenes.FindAll<EmoteFace>().ForEach(emote => emote.Play());
}
