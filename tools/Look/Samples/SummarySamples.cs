/*
 * Offers samples of how a game ends, each a named action that opens a table with a made-up result
 * and brings up the summary over it. The state is written as JSON text, and WithLootBox,
 * InCompetition and InSeason add members to that text. Show opens the table and then triggers the
 * pop-ups, so whatever belongs to the state has to be added before it. GainPoints and OfferAdvert
 * work on the signed-in user and the store instead, and run after it. The resign samples need no
 * summary and stop at the button or its pop-up.
 */
using Quorzel.Look;

[assembly: Samples<SummarySamples>]

namespace Quorzel.Look;

/// <summary>Every way in which a game ends.</summary>
sealed class SummarySamples : ISamples
{
    /// <summary>
    /// Each entry is a seat and its score as text. Seats 0 and 2 win together as partners, and the
    /// player sits in seat 0, so this is a win.
    /// </summary>
    const string Sides = """{"winners":[[0,"31"],[2,"31"]],"losers":[[1,"24"],[3,"24"]],"draw":false}""";
    /// <summary>
    /// Seat 1 wins alone, so the player in seat 0 has lost.
    /// </summary>
    const string Singles = """{"winners":[[1,"41"]],"losers":[[0,"24"],[2,"-1250"],[3,"12"]],"draw":false}""";
    /// <summary>
    /// A draw has no winners: all four seats stand among the losers, and the flag tells it from a
    /// loss.
    /// </summary>
    const string Drawn = """{"winners":[],"losers":[[0,"12"],[1,"12"],[2,"12"],[3,"12"]],"draw":true}""";
    /// <summary>
    /// Lists just seats 0 and 1, although it is shown at tables of six.
    /// </summary>
    const string ForSix = """{"winners":[[1,"101"]],"losers":[[0,"-1250"]],"draw":false}""";

    /// <summary>
    /// Six names, because a table of six looks one up for each seat. The longest are in seats 2 and
    /// 5, so a table of four shows just the first of them.
    /// </summary>
    static readonly string[] longNames = ["يوسف", "هدى", "عبد الرحمن القحطاني", "عمر", "سمير", "فيصل بن عبد العزيز"];
    static readonly string[] longLatinNames = ["Yusuf", "Huda", "Maximilian_the_Great", "Omar", "Samir", "Bartholomew_Montgomery"];

    /// <summary>
    /// Each action makes its own table when it runs, so the helpers may change a table's State
    /// without touching another sample. The wide samples all use Brazilian, which StandIns
    /// registers with a landscape scene.
    /// </summary>
    public static Dictionary<string, Action> All =>
        new()
        {
            ["summary_win"] = () => Show(Table(Sides)),
            ["summary_points"] = () =>
            {
                Show(Table(Sides));
                GainPoints();
            },
            ["summary_offer"] = () =>
            {
                Show(Table(Sides));
                OfferAdvert();
            },
            ["summary_full"] = () => ShowAll(Table(Sides)),
            ["summary_full_loss"] = () => ShowAll(Table(ForSix, module: "KoutBo6", players: 6)),
            ["summary_next_round"] = () => Show(InCompetition(Table(Sides))),
            ["summary_loss"] = () => Show(Table(Singles, partners: false)),
            ["summary_draw"] = () => Show(Table(Drawn, partners: false)),
            ["summary_six"] = () => Show(Table(ForSix, module: "KoutBo6", players: 6)),
            ["summary_watched"] = () => Show(Table(Sides, watching: true)),
            ["summary_wide"] = () => Show(Table(Sides, module: "Brazilian", wide: true)),
            ["summary_wide_loss"] = () => Show(Table(Singles, partners: false, module: "Brazilian", wide: true)),
            ["summary_loot_box"] = () => Show(WithLootBox(Table(Sides), isFull: false)),
            ["summary_loot_box_full"] = () => Show(WithLootBox(Table(Sides, module: "Brazilian", wide: true), isFull: true)),
            ["summary_panels"] = () => ShowPanels(Table(Sides)),
            ["summary_panels_loss"] = () => ShowPanels(Table(Singles, partners: false)),
            ["summary_panels_wide"] = () => ShowPanels(Table(Sides, module: "Brazilian", wide: true)),
            ["summary_board"] = () => Show(Board()),
            ["summary_alone"] = () => ShowAlone("[[0,\"1\"]]", "[]", timeLeft: 156),
            ["summary_alone_loss"] = () => ShowAlone("[]", "[[0,\"0\"]]", timeLeft: 0),
            ["older_summary_win"] = () => Show(Table(Sides), isNewer: false),
            ["older_summary_loss"] = () => Show(Table(Singles, partners: false), isNewer: false),
            ["older_summary_season"] = () => Show(InSeason(Table(Sides)), isNewer: false),
            ["older_summary_watched"] = () => Show(Table(Drawn, partners: false, watching: true), isNewer: false),
            ["older_summary_wide"] = () => Show(Table(Sides, module: "Brazilian", wide: true), isNewer: false),
            ["older_summary_wide_loss"] = () => Show(Table(Singles, partners: false, module: "Brazilian", wide: true), isNewer: false),
            ["summary_arena"] = () => ShowArena(score: 1250),
            ["summary_arena_loss"] = () => ShowArena(score: 640),
            ["resign_button"] = () => Resigning(true).Open(),
            ["resign_popup"] = () =>
            {
                Resigning(true).Open();
                ResignButton.ShowResignPopup();
            },
            ["resign_warning"] = () =>
            {
                // With can_resign false, the same call as above meets a state that does not let
                // the player resign.
                Resigning(false).Open();
                ResignButton.ShowResignPopup();
            },
        };

    /// <summary>With everything that features tell after a usual game.</summary>
    static void ShowAll(TableSample table)
    {
        // The loot box must be in the state before the table opens, while the next two calls need
        // the user whom opening it signs in.
        Show(WithLootBox(table, isFull: false));
        GainPoints();
        OfferAdvert();
    }

    static void GainPoints()
    {
        // Opening a table dispatches a new User, so these values are set afterwards; set earlier,
        // they would stay on the user it replaces.
        var user = SignedIn.User!;
        (user.level, user.total_exp_points, user.zorva_left) = (7, 3000, 5);
        // The steps start at 0, 120, 360 and 720. The 3000 points lie between entry 6 (60 * 6 * 7
        // = 2520) and entry 7 (60 * 7 * 8 = 3360), so 120 more, or even twice that, stays within
        // the same step.
        UniduxWrapper.State.GetState<SettingsState>().consts = new()
        {
            app_consts = new()
            {
                zorva_multiplier = 2,
                exp_levels = [.. Enumerable.Range(0, 20).Select(i => new Models.ExpLevel { min_exp = 60 * i * (i + 1) })],
            },
        };
        ExperienceGain.Add(120);
    }

    static void OfferAdvert() =>
        UniduxWrapper.Dispatch(
            AdsReducer.ActionCreator.UpdateGameSummaryRewardedAdsDetails(
                new()
                {
                    id = 1,
                    reward_bundle = new() { tokens = 400 },
                    progressive_ads_details = new() { max_views = 3, current_views = 1 },
                }
            )
        );

    static void ShowPanels(TableSample table)
    {
        // Registering the panels and turning them on both come before Show, which brings up the
        // summary they belong to.
        Entries.Register(typeof(SamplePanel).Assembly);
        SamplePanel.AreShown = true;
        Show(table);
    }

    /// <summary>
    /// Parses the state, adds the box and writes the text back. The table passed in is itself
    /// changed and returned, so the call can be nested inside Show.
    /// </summary>
    static TableSample WithLootBox(TableSample table, bool isFull)
    {
        SamplePictures.Serve();
        var state = (Newtonsoft.Json.Linq.JObject)Json.Parse(table.State);
        var slot = CollectableSamples.Slot(1, "caravan", 3 * 3600);
        // One parameter drives both flags, so they agree: with full slots the box is not usable
        // and is_full_slots is true.
        slot["usable"] = !isFull;
        state["loot_box"] = new Newtonsoft.Json.Linq.JObject
        {
            ["loot_box_details"] = new Newtonsoft.Json.Linq.JObject { ["slot_to_add"] = slot },
            ["is_full_slots"] = isFull,
        };
        table.State = Json.Write(state);
        return table;
    }

    static TableSample InCompetition(TableSample table)
    {
        // Cuts off the closing brace and writes it again after the new member. This needs a state
        // that ends in that brace and already has a member before the comma.
        table.State = table.State[..^1] + ""","competition_id":81000}""";
        return table;
    }

    static TableSample InSeason(TableSample table)
    {
        // Needs Names to be set, and takes as many as there are seats. The ids are seat + 1 as in
        // the table's own players_info, which this list replaces whole. Points fall by 310 a seat:
        // 1250, 940, 630, 320.
        var players = table
            .Names!.Take(table.Players)
            .Select(
                (name, seat) =>
                    new
                    {
                        id = seat + 1,
                        login = name,
                        avatar = "",
                        points = 1250 - 310 * seat,
                    }
            );
        // The last brace is joined on separately, because a raw string with one dollar sign cannot
        // hold a brace as plain text. The four new_points suit a table of four.
        table.State =
            table.State[..^1] + $""","game_type":"zozura","new_points":[30,-20,30,-20],"players_info":{Json.Write(players)}""" + "}";
        return table;
    }

    /// <summary>
    /// Mine and Trick are emptied because a table otherwise comes with the usual cards.
    /// </summary>
    static TableSample Board() =>
        new()
        {
            Module = "Chess",
            Players = 2,
            State =
                """{"state":"after_hands","partnering":false,"game_end_reason":"resign","final_result":{"winners":[[0,"1"]],"losers":[[1,"0"]],"draw":false},"next_game_players":[2]}""",
            Mine = [],
            Trick = [],
        };

    /// <summary>
    /// Winners and losers are JSON arrays, put in as they are. The space between the last two
    /// braces matters: with two dollar signs, two closing braces in a row would be read as the end
    /// of an expression.
    /// </summary>
    static void ShowAlone(string winners, string losers, int timeLeft) =>
        Show(
            new()
            {
                Module = "Solitaire",
                Players = 1,
                State =
                    $$"""{"state":"after_hands","match_type":"time","match_length":480,"remaining_time_to_lose":{{timeLeft}},"final_result":{"winners":{{winners}},"losers":{{losers}},"draw":false} }""",
                Mine = [],
                Trick = [],
            }
        );

    static void ShowArena(float score)
    {
        // Key 1 equals the id that Open gives the player in seat 0. The final result names that
        // seat the winner in both samples, so they differ by this score alone: 1250 is above the
        // 900 of key 2, and 640 is below it.
        ZirovavArena.ArenaGame = new() { previous_round_scores = { [1] = score, [2] = 900 } };
        Show(
            new()
            {
                Module = "Solitaire",
                Players = 1,
                State = """{"state":"after_hands","game_type":"arena","final_result":{"winners":[[0,"1"]],"losers":[],"draw":false}}""",
                Mine = [],
                Trick = [],
            }
        );
    }

    /// <summary>
    /// Sets no "state" member, so the table stays in the running hand it starts with.
    /// </summary>
    static TableSample Resigning(bool isAllowed) =>
        new() { State = $$"""{"show_resign_button":true,"can_resign":{{Json.Write(isAllowed)}} }""" };

    /// <summary>
    /// The result is put in as JSON, not as a quoted string. A turn of -1 matches no seat, and the
    /// hands and the trick are empty because play is over.
    /// </summary>
    static TableSample Table(
        string result,
        bool partners = true,
        string module = "Vavader",
        int players = 4,
        bool wide = false,
        bool watching = false
    ) =>
        new()
        {
            Module = module,
            Players = players,
            IsWide = wide,
            IsWatching = watching,
            Names = I18n.IsCurrentLangRTL() ? longNames : longLatinNames,
            State =
                $$"""{"state":"after_hands","partnering":{{Json.Write(partners)}},"final_result":{{result}},"next_game_players":[2,3]}""",
            Hand = """{"player_turn":-1}""",
            Mine = [],
            Closed = 0,
            Trick = [],
        };

    /// <summary>What explains the end has been seen.</summary>
    static void Show(TableSample table, bool isNewer = true)
    {
        // Open signs in with new_game_summary on, so the choice of summary has to follow it, and
        // has to precede the event that brings the summary up.
        table.Open();
        SignedIn.Settings!.new_game_summary = isNewer;
        GameStore.gameModule!.preSummaryDisplayed = true;
        GameEventManager.TriggerEvent("change:popups");
        // Open handed out pictures before the summary was up, so the avatars among the pop-ups get
        // theirs here.
        TableSample.ShowPictures(Scenes.FindFirst<PopUpsManager>()!.Object);
    }
}
