using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.Models;
using Quorzel.Rules.Dominoes;

namespace Quorzel.Look;

/// <summary>Opens the table of any game in any state, without a server: `new TableSample { Module = "KoutBo6", Players = 6 }.Open()`.</summary>
sealed record TableSample
{
    static readonly string[] people = ["yousef", "huda", "salma", "omar", "samir", "faisal"];
    static readonly string[] arabic = ["يوسف", "هدى", "سلمى", "عمر", "سمير", "فيصل"],
        latin = ["Yusuf", "Huda", "Salma", "Omar", "Samir", "Faisal"];

    public string Module { get; init; } = "Vavader";

    public int Players { get; init; } = 4;

    /// <summary>How many seats are taken, from the first on.</summary>
    public int Seated { get; init; } = 6;

    /// <summary>The player's own.</summary>
    public int Seat { get; init; }

    public bool IsWatching { get; init; }

    /// <summary>The table lies wide, if the game can.</summary>
    public bool IsWide { get; init; }

    /// <summary>The game is over, and shown again.</summary>
    public bool IsRecorded { get; init; }

    /// <summary>The older table of games that have two.</summary>
    public bool IsOlder { get; init; }

    /// <summary>Instead of the usual ones, by seat.</summary>
    public string[]? Names { get; init; }

    /// <summary>Members of the state, which replace those that a running game has.</summary>
    public string State { get; set; } = "{}";

    /// <summary>Members of its "hs".</summary>
    public string Hand { get; init; } = "{}";

    /// <summary>The player's own cards, by value.</summary>
    public int[] Mine { get; init; } = [11, 6, 23, 20, 16, 38, 35, 47, 44];

    /// <summary>What the others have played, by seat; none for who has not.</summary>
    public int?[] Trick { get; init; } = [null, 24, 25, 15, 22, 21];

    /// <summary>The closed cards of each other player.</summary>
    public int Closed { get; init; } = 8;

    /// <summary>The game that has its table at the path of this template, if there is one.</summary>
    public static TableSample? At(string path)
    {
        const string wide = "Landscape";
        if (!path.StartsWith("Scenes/Games/", StringComparison.Ordinal))
            return null;
        var name = path[(path.LastIndexOf('/') + 1)..];
        var module = name.Replace(wide, "", StringComparison.Ordinal);
        if (module == "Hand")
            module = "Handgame";
        return GameStore.GetGame(module) is not { } game
            ? null
            : new()
            {
                Module = module,
                Players = game.CompetitionSeats,
                // Its pack has no more.
                Closed = module == "Omani61" ? 6 : 8,
                IsWide = name.EndsWith(wide, StringComparison.Ordinal),
                IsOlder = path.Contains("/Deprecated/", StringComparison.Ordinal),
            };
    }

    public SceneObject Open()
    {
        var names = Names ?? (I18n.IsCurrentLangRTL() ? arabic : latin);
        UniduxWrapper.Dispatch(
            SettingsReducer.ActionCreator.UpdateUser(
                new MeApi
                {
                    user = new User
                    {
                        id = IsWatching ? 99 : Seat + 1,
                        login = names[Seat],
                        default_card_back = new() { asset_name = "card_back_night" },
                    },
                    user_settings = new UserSettings
                    {
                        new_player_turn = true,
                        new_game_summary = true,
                        new_ingame_cards_stacker = true,
                        new_start_invite_popup = true,
                        games_with_new_start_invite_popup = [Module],
                        use_new_dominoes_game = !IsOlder,
                        hand_changes_forming_melds = !IsOlder,
                        use_deprecated_hand_scene = IsOlder,
                        use_deprecated_banakil_scene = IsOlder,
                        hand_divide_melds_over_five = true,
                    },
                }
            )
        );
        // The real screen, which takes over the state as it does when a table is turned.
        Scenes.Find("LightBoxCanvas").OrNull()?.DestroyNow();
        Scenes.Place(StartScene.Build());
        StorageHelper.ES3_Save(Module + "PortraitMode", IsWide ? 0 : 1);
        OurSceneManager.GoToScene(IsWide ? "InGameLandscape" : "InGame");
        GameStore.changingOrientation = true;
        if (IsRecorded)
            GameStore.ShowRecording([
                .. Enumerable.Range(0, 240).Select(time => new RecordingLine(time, "setRecordingGS", MakeState(names))),
            ]);
        else
            GameStore.SetGS(MakeState(names), silent: true);
        GameHost.Current.Frame();
        var screen = Scenes.FindFirst<GameEventManager>()!.Object;
        ShowPictures(screen);
        return screen;
    }

    /// <summary>Without a server to load them from.</summary>
    public static void ShowPictures(SceneObject below)
    {
        foreach (var picture in below.GetAllInChildren<AvatarNewUI>(includeInactive: true))
            if (picture.user is { id: > 0 and var player } && player <= people.Length)
                picture.SetAvatar(Resources.Load<Sprite>("Avatars/" + people[player - 1]));
    }

    JObject MakeState(string[] names)
    {
        var state = (JObject)
            Json.Parse(
                """
                {"id":4711,"state":"in_hand","partnering":true,"game_options":{"play_timeout":30,"final_score":31},"state_tm_factor":1,"state_tm_constant":0,
                 "team_scores":[14,9],"timeouts":[21,false,false,false,false,false],
                 "hs":{"player_turn":0,"round_index":1,"bid":8,"bidder":2,"tarneeb":0,"num_eaten":[1,1,2,0,0,0],"finished_bidding":[true,true,true,true]}}
                """
            );
        state["module"] = "Games::" + Module;
        state["num_players"] = Players;
        state["players_info"] = new JArray(
            Enumerable
                .Range(0, Players)
                .Select(seat =>
                    seat < Seated
                        ? new JObject
                        {
                            ["id"] = seat + 1,
                            ["login"] = names[seat],
                            ["avatar"] = people[seat],
                        }
                        : new JObject()
                )
        );
        state["hs"]!["stacks"] = MakeStacks();
        var replacing = new JsonMergeSettings
        {
            MergeArrayHandling = MergeArrayHandling.Replace,
            MergeNullValueHandling = MergeNullValueHandling.Merge,
        };
        state.Merge(Json.Parse(State), replacing);
        ((JObject)state["hs"]!).Merge(Json.Parse(Hand), replacing);
        return state;
    }

    /// <summary>Cards have an id of their own, and a value that only their owner sees.</summary>
    JObject MakeStacks()
    {
        var ids = 0;
        JObject Card(int value) => new() { ["id"] = ids++, ["val"] = value };
        JObject Stack(IEnumerable<int> values) => new() { ["contains_new"] = new JArray(values.Select(Card)) };
        var game = GameStore.GetGame(Module);
        var stacks = new JObject { ["stack_p_0"] = Stack(game is Dominoes ? Mine.Where(static value => value < Tile.All.Count) : Mine) };
        for (var seat = 1; seat < Players; seat++)
            stacks["stack_p_" + seat.ToString(CultureInfo.InvariantCulture)] = Stack(
                IsRecorded ? Enumerable.Range(seat * 13 % 52, Closed) : Enumerable.Repeat(-1, Closed)
            );
        var trick = new JArray(Trick.Take(Players).Select(value => value is { } played ? (JToken)Card(played) : JValue.CreateNull()));
        if (game is not DealGame)
            stacks["sane_table"] = new JObject
            {
                ["contains_new"] = new JArray
                {
                    new JObject { ["cards"] = trick, ["flush_to"] = null },
                },
            };
        if (game is MeldGame)
            (stacks[MeldGame.Deck], stacks[MeldGame.Fire]) = (Stack(Enumerable.Repeat(-1, 41)), Stack([30]));
        return stacks;
    }
}
