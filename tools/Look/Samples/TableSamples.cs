/*
 * Offers samples of what changes around the seats of a table: timers, free seats, speech bubbles,
 * stars and the end of a hand. Each action opens a TableSample whose State and Hand replace parts
 * of a running game. Some then act on the open table, by raising events, updating keys or adding
 * objects to the scene, so opening always comes first in them.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Look;

[assembly: Samples<TableSamples>]

namespace Quorzel.Look;

/// <summary>What comes and goes at a table.</summary>
sealed class TableSamples : ISamples
{
    public static Dictionary<string, Action> All =>
        new()
        {
            ["seats"] = ShowSeats,
            ["seats_last_seconds"] = ShowLastSeconds,
            ["seats_free"] = ShowFreeSeats,
            ["seats_of_computers"] = () => ShowComputers(isWatching: false),
            ["seats_of_computers_watched"] = () => ShowComputers(isWatching: true),
            ["winner_stars"] = ShowWinnerStars,
            ["action_bubbles"] = ShowBubbles,
            ["hand_won"] = () => EndHand(taken: 9, "[23,9]"),
            ["hand_lost"] = () => EndHand(taken: 6, "[14,16]"),
            ["hand_failed"] = () => EndHand(taken: 6, "[6,9]"),
        };

    /// <summary>
    /// One name for each of the four seats that a table has by default; a table with more seats
    /// would need more names here.
    /// </summary>
    static readonly string[] longNames = ["يوسف", "هدى", "سلمى", "عبد الرحمن القحطاني"],
        longLatinNames = ["Yusuf", "Huda", "Salma", "Maximilian_the_Great"];

    static void ShowSeats() => Open("{}");

    /// <summary>
    /// Seat 1 has the turn and 4 left on its timer, while seat 2 is away. Arrays in the state
    /// replace the usual ones whole, so every seat is listed.
    /// </summary>
    static void ShowLastSeconds() =>
        Open("""{"timeouts":[false,4,false,false],"players_away":[false,false,true,false]}""", """{"player_turn":1}""");

    /// <summary>
    /// With two of four seats taken, seats 2 and 3 become empty objects. The null for stacks counts
    /// as a value when the states are merged, so it removes the cards dealt by default.
    /// </summary>
    static void ShowFreeSeats() =>
        new TableSample
        {
            IsWatching = true,
            Seated = 2,
            State = """{"state":"new_game","timeouts":[false,false,false,false]}""",
            Hand = """{"player_turn":-1,"bid":0,"stacks":null}""",
        }.Open();

    /// <summary>Two seats are free while the game is on.</summary>
    static void ShowComputers(bool isWatching) =>
        new TableSample
        {
            IsWatching = isWatching,
            State = """
                {"players_info":[{"id":1,"login":"Yusuf","avatar":""},{"login":"Karim","avatar":""},{"id":3,"login":"Salma","avatar":""},{"login":"Lina","avatar":""}],
                "players_away":[true,false,false,false]}
                """,
        }.Open();

    /// <summary>
    /// The last text is cut to its first 40 characters, so the translation must have at least that
    /// many.
    /// </summary>
    static void ShowBubbles()
    {
        ShowSeats();
        Say(0, I18n.T("chat.disabled_quick_chat", applyRTL: false));
        Say(1, "8");
        Say(2, "1", "image");
        Say(3, I18n.T("ingame.share.play_again_error", applyRTL: false)[..40]);
    }

    /// <summary>The player's side has bid 8.</summary>
    static void EndHand(int taken, string scores)
    {
        // Opens the table as it is before the hand ends, with no tricks counted, so that the
        // update below arrives as a change.
        new TableSample
        {
            State = """{"overall_scores":[7,4,7,5]}""",
            Hand = """{"player_turn":-1,"num_eaten":[0,0,0,0]}""",
            Mine = [],
            Closed = 0,
            Trick = [],
        }.Open();
        // Splits the path at its dots: "hs.num_eaten" becomes ["hs","num_eaten"], and "state" a
        // list of one.
        JArray Change(string path, JToken value) => new("change", new JArray(path.Split('.')), value);
        // The two sides share 13 tricks: 9 taken leaves 4. Scores are passed in, not worked out,
        // and follow from the usual 14 and 9: 14 + 9 = 23 when won, 14 - 8 = 6 when failed.
        GameStore.UpdateKeys(
            [
                Change("hs.num_eaten", new JArray(taken, 13 - taken, 0, 0)),
                Change("team_scores", Json.Parse(scores)),
                Change("overall_scores", new JArray(8, 4, 7, 5)),
                Change("state", "between_hands"),
            ],
            silent: false,
            fromRecording: false
        );
    }

    /// <summary>
    /// The stars are hung on objects found by tag, so the table must be open. The state asks for no
    /// summary.
    /// </summary>
    static void ShowWinnerStars()
    {
        Open("""{"state":"after_hands","no_summary":true}""", """{"player_turn":-1}""");
        foreach (var winner in new[] { "Player0Playing", "Player2" })
            Resources.Load<Template>("Games/WinnerStars")!.Create(Scenes.FindWithTag(winner));
    }

    static void Say(int seat, string content, string type = "text") =>
        SharedEvents.OnActionBubbleEmit.Raise(
            new()
            {
                player = seat,
                content = content,
                type = type,
                duration = 60,
            }
        );

    static void Open(string state, string hand = "{}") =>
        new TableSample
        {
            Names = I18n.IsCurrentLangRTL() ? longNames : longLatinNames,
            State = state,
            Hand = hand,
        }.Open();
}
