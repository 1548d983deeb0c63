using Newtonsoft.Json.Linq;
using Quorzel.Games.Core;
using Quorzel.Look;
using Quorzel.Models;

[assembly: Samples<VavaderSamples>]

namespace Quorzel.Look;

/// <summary>The whole table of Vavader, in the moments that matter.</summary>
sealed class VavaderSamples : ISamples
{
    public static Dictionary<string, Action> All => new()
    {
        ["vavader_bidding"] = ShowBidding,
        ["vavader_trump"] = ShowTrump,
        ["vavader_trick"] = ShowTrick,
    };

    static readonly string[] people = ["yousef", "huda", "salma", "omar"];

    static void ShowBidding() => Open(
        """{"state":"hand_more"}""",
        """{"player_turn":0,"next_bidder":0,"finished_bidding":[false,false,false,false],"bid":7,"bidder":3,"num_eaten":[0,0,0,0]}""",
        [12, 11, 10, 8, 6, 25, 22, 16, 37, 33, 51, 47, 44],
        tricks: 0);

    static void ShowTrump() => Open(
        """{"state":"hand_more"}""",
        """{"player_turn":0,"next_bidder":0,"finished_bidding":[true,true,true,true],"bid":9,"bidder":0,"num_eaten":[0,0,0,0]}""",
        [12, 11, 10, 8, 6, 25, 22, 16, 37, 33, 51, 47, 44],
        tricks: 0);

    public static void ShowTrick() => Open(
        """{"state":"in_hand"}""",
        """{"player_turn":0,"next_bidder":2,"finished_bidding":[true,true,true,true],"bid":8,"bidder":2,"tarneeb":0,"num_eaten":[1,1,2,0],"round_index":1}""",
        [11, 6, 23, 20, 16, 38, 35, 47, 44],
        tricks: 4);

    static void Open(string members, string hand, int[] mine, int tricks)
    {
        string[] names = I18n.IsCurrentLangRTL() ? ["يوسف", "هدى", "سلمى", "عمر"] : ["Yusuf", "Huda", "Salma", "Omar"];
        UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateUser(new MeApi
        {
            user = new User { id = 1, login = names[0], default_card_back = new() { asset_name = "card_back_night" } },
            user_settings = new UserSettings { new_player_turn = true, new_game_summary = true, new_ingame_cards_stacker = true },
        }));
        var state = (JObject)Json.Parse(members);
        state.Merge(Json.Parse("""
            {"id":4711,"module":"Games::Vavader","num_players":4,"partnering":true,"game_options":{"play_timeout":30,"final_score":31},
             "state_tm_factor":1,"state_tm_constant":0,"team_scores":[14,9],"timeouts":[21,false,false,false]}
            """));
        state["players_info"] = new JArray(names.Select((name, i) => new JObject { ["id"] = i + 1, ["login"] = name, ["avatar"] = people[i] }));
        state["hs"] = Json.Parse(hand);
        state["hs"]!["stacks"] = Stacks(mine, tricks);
        // The real screen, which takes over the state as it does when a table is turned.
        Scenes.Find("LightBoxCanvas").OrNull()?.DestroyNow();
        Scenes.Place(StartScene.Build());
        OurSceneManager.GoToScene("InGame");
        GameStore.changingOrientation = true;
        GameStore.SetGS(state, silent: true);
        GameHost.Current.Frame();
        foreach (var (seat, person) in new[] { "Player0Playing", "Player1", "Player2", "Player3" }.Zip(people))
            Scenes.Find("InGame(Clone)")!.FindDeepChild(seat)!.FindDeepChild("AvatarImage")!.Get<Image>()!.Sprite = Resources.Load<Sprite>("Avatars/" + person);
    }

    /// <summary>Cards have an id of their own, and a value that only their owner sees. In a running trick the others have played spades.</summary>
    static JObject Stacks(int[] mine, int tricks)
    {
        var ids = 0;
        JObject Card(int value) => new() { ["id"] = ids++, ["val"] = value };
        JObject Stack(IEnumerable<int> values) => new() { ["contains_new"] = new JArray(values.Select(Card)) };
        JToken Played(int value) => tricks > 0 ? Card(value) : JValue.CreateNull();
        var stacks = new JObject { ["stack_p_0"] = Stack(mine) };
        for (var seat = 1; seat < 4; seat++)
            stacks["stack_p_" + seat] = Stack(Enumerable.Repeat(-1, tricks > 0 ? 12 - tricks : 13));
        var trick = new JArray(JValue.CreateNull(), Played(24), Played(25), Played(15));
        stacks["sane_table"] = new JObject { ["contains_new"] = new JArray { new JObject { ["cards"] = trick, ["flush_to"] = null } } };
        return stacks;
    }
}
