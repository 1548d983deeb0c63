using Newtonsoft.Json.Linq;
using Quorzel.Games.Core;
using Quorzel.Look;
using Quorzel.Models;

[assembly: Samples<TableSamples>]

namespace Quorzel.Look;

/// <summary>Parts of a table, with a game under way.</summary>
sealed class TableSamples : ISamples
{
    public static Dictionary<string, Action> All => new()
    {
        ["seats"] = ShowSeats,
        ["seats_last_seconds"] = ShowLastSeconds,
        ["seats_free"] = ShowFreeSeats,
        ["winner_stars"] = ShowWinnerStars,
        ["summary_win"] = ShowWin,
        ["summary_loss"] = ShowLoss,
        ["action_bubbles"] = ShowBubbles,
    };

    static readonly string[] people = ["yousef", "huda", "salma", "omar"];

    static void ShowSeats() => Open(playing: true, """{"state":"in_hand","timeouts":[21,false,false,false]}""");

    static void ShowLastSeconds() => Open(playing: true, """{"state":"in_hand","timeouts":[false,4,false,false],"players_away":[false,false,true,false]}""", turn: 1);

    static void ShowFreeSeats() => Open(playing: false, """{"state":"new_game","timeouts":[false,false,false,false]}""", turn: -1);

    static void ShowBubbles()
    {
        ShowSeats();
        Say(0, I18n.T("chat.disabled_quick_chat", applyRTL: false));
        Say(1, "8");
        Say(2, "1", "image");
        Say(3, I18n.T("ingame.share.play_again_error", applyRTL: false)[..40]);
    }

    static void ShowWin() => ShowSummary("""{"state":"after_hands","final_result":{"winners":[[0,"31"],[2,"31"]],"losers":[[1,"24"],[3,"24"]],"draw":false},"next_game_players":[2,3]}""");

    static void ShowLoss() => ShowSummary("""{"state":"after_hands","partnering":null,"final_result":{"winners":[[1,"41"]],"losers":[[0,"24"],[2,"-5"],[3,"12"]],"draw":false}}""");

    static void ShowWinnerStars()
    {
        Open(playing: true, """{"state":"after_hands"}""", turn: -1);
        foreach (var winner in new[] { "Player0Playing", "Player2" })
            Resources.Load<Template>("Games/WinnerStars")!.Create(Scenes.FindWithTag(winner));
    }

    static void ShowSummary(string members)
    {
        Open(playing: true, members, turn: -1);
        Scenes.Place(new SceneObject("Popups")
        {
            Components = { new Canvas { SortingLayer = SortingLayer.InGameLightbox }, new CanvasScaler() },
            Children = { Resources.Load<Template>("Prefabs/Popups/Games/All/GameSummaryNew")!.Build() },
        });
        ShowPictures(Scenes.Find("Popups")!);
    }

    static void Say(int seat, string content, string type = "text") =>
        SharedEvents.OnActionBubbleEmit.Raise(new() { player = seat, content = content, type = type, duration = 60 });

    static void Open(bool playing, string members, int turn = 0)
    {
        var arabic = I18n.IsCurrentLangRTL();
        string[] names = arabic ? ["يوسف", "هدى", "سلمى", "عبد الرحمن القحطاني"] : ["Yusuf", "Huda", "Salma", "Maximilian_the_Great"];
        var me = new User { id = playing ? 1 : 99, login = names[0] };
        UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateUser(new MeApi { user = me, user_settings = new UserSettings { new_player_turn = true, new_game_summary = true } }));
        Scenes.Place(new SceneObject("Bus") { Components = { new GameEventManager() } });

        var state = (JObject)Json.Parse($$"""
            {"id":4711,"num_players":4,"partnering":true,"game_options":{"play_timeout":30},"state_tm_factor":1,"state_tm_constant":0,
             "team_scores":[14,9],"hs":{"player_turn":{{turn}},"bid":8,"bidder":2,"tarneeb":0,"num_eaten":[1,1,2,0]} }
            """);
        state.Merge(Json.Parse(members), new() { MergeNullValueHandling = MergeNullValueHandling.Merge });
        state["module"] ??= "Games::Vavader";
        state["players_info"] = new JArray(names.Select((name, i) => playing || i < 2
            ? new JObject { ["id"] = i + 1, ["login"] = name, ["avatar"] = people[i] }
            : new JObject()));
        GameStore.SetGS(state, silent: true);

        var table = new SceneObject("Table")
        {
            Components = { new Canvas(), new CanvasScaler(), new ActionBubblesManager() },
            Children =
            {
                new SceneObject("Floor") { Transform = { Size = new(1080, 2340) }, Components = { new Image { Sprite = Resources.Load<Sprite>("Sprites/Backgrounds/GameBackground") } } },
                new SceneObject("Cloth") { Transform = { AnchoredPosition = new(0, 175), Size = new(912, 1190) }, Components = { new Image { Sprite = Resources.Load<Sprite>("Tables/green"), KeepsProportions = true } } },
            },
        };
        var scores = GameRoundsScore.Build();
        (scores.Transform.AnchoredPosition, scores.Transform.Size) = (new(-256, 929), new(488, 114));
        table.Children.Add(scores);
        for (var seat = 0; seat < 4; seat++)
            table.Children.Add(PlayerUI.Seat(seat, playing && seat == 0));
        Scenes.Place(table);
        ShowPictures(table);
    }

    /// <summary>Without a server to load them from.</summary>
    static void ShowPictures(SceneObject below)
    {
        foreach (var picture in below.GetAllInChildren<AvatarNewUI>(includeInactive: true))
        {
            var seat = picture.Object.Parent!.Tag is ['S', .., var last] ? last - '0' : picture.Object.GetInParents<PlayerUI>()?.Index ?? 0;
            picture.SetAvatar(Resources.Load<Sprite>("Avatars/" + people[seat]));
        }
    }
}
