/*
 * Draws the arena screens with made-up arenas, players and scores. Open answers the web requests
 * of the Zirovav scene with JSON built by Offer and Played, which share Fill for the fields that
 * every arena has. ShowTable puts an arena's players beside a game of patience, while ShowRound
 * builds the row of players by hand on the light box canvas. Names, portraits and scores are all
 * derived from a player's index, and index 2 stands for the local player.
 */
using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Quorzel.Look;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Samples<ArenaSamples>]

namespace Quorzel.Look;

/// <summary>Arenas from their list to their results, and the row of players above a round.</summary>
sealed class ArenaSamples : ISamples
{
    /// <summary>
    /// The index of a person is also the index of the portrait below, so both lists must keep the
    /// same order and length.
    /// </summary>
    static readonly (string Arabic, string English)[] people =
    [
        ("نور", "Nour"),
        ("عمر", "Omar"),
        ("يوسف", "Yousef"),
        ("ليلى", "Layla"),
        ("سمير", "Samir"),
        ("أمينة", "Amina"),
        ("فيصل", "Faisal"),
        ("هدى", "Huda"),
    ];

    static readonly string[] portraits = ["nour", "omar", "yousef", "layla", "samir", "amina", "faisal", "huda"];

    /// <summary>
    /// Each read builds the dictionary anew, but the arenas and players are made only when an
    /// action runs, so their names follow the language of that drawing.
    /// </summary>
    public static Dictionary<string, Action> All =>
        new()
        {
            ["arena_list"] = () => Open(ZirovavArena.Page.ArenaListPage, null),
            ["arena_details"] = () => Open(ZirovavArena.Page.ArenaDetailsPage, Played("new", 0, me: false)),
            ["arena_joined"] = () => Open(ZirovavArena.Page.JoinedArenaPage, Played("new", 5)),
            ["arena_running"] = () => Open(ZirovavArena.Page.JoinedArenaPage, Played("running", 8)),
            ["arena_results"] = () => Open(ZirovavArena.Page.JoinedArenaPage, Played("finished", 8)),
            ["arena_join"] = () =>
                PopupsScheduler.Show(
                    new BasePopup<ArenaJoinConfirmationPopupParameters>("look")
                    {
                        TemplatePath = "Zirovav/Prefabs/ArenaJoinConfirmationPopup",
                        Parameters = new()
                        {
                            EntryFeeAmount = 400,
                            SeatCount = 8,
                            Rounds = 3,
                        },
                    }
                ),
            ["arena_onboarding"] = ZirovavArena.ShowOnboardingPopup,
            ["arena_info"] = () => PopupsScheduler.Show(new BasePopup("look") { TemplatePath = "Zirovav/Prefabs/ZirovavInfoPopup" }),
            ["arena_players"] = ShowRound,
            ["arena_table"] = () => ShowTable(8),
            ["arena_table_large"] = () => ShowTable(16),
        };

    /// <summary>
    /// The list page passes null, as it shows only the offers; the other pages pass the arena to be
    /// shown. Requests whose path contains "arena" get the JSON, and all others get a picture drawn
    /// from their path, so covers and avatars need no files.
    /// </summary>
    static void Open(ZirovavArena.Page page, ArenaGame? shown)
    {
        // Matches the id that Played gives to the player at index 2, which makes that player the
        // local one.
        SignedIn.User!.id = 1;
        // Marks the introduction as already seen, so the scene opens on the wanted page.
        StorageHelper.ES3_Save(StorageHelper.Zirovav_Onboarding_Shown, true);
        ((ScriptedWeb)GameHost.Current.Platform.Web).Answer = request =>
            request.Address.AbsolutePath.Contains("arena", StringComparison.Ordinal)
                ? new(
                    200,
                    Encoding.UTF8.GetBytes(
                        JsonConvert.SerializeObject(
                            new
                            {
                                arena = shown,
                                arenas = new[]
                                {
                                    Offer(1, 4, 100, "mosaic"),
                                    Offer(2, 8, 400, "lanterns", isJoined: true),
                                    Offer(3, 16, 1000, "caravan"),
                                },
                            }
                        )
                    ),
                    []
                )
                : new(200, SamplePictures.Draw(request.Address.AbsolutePath.Trim('/')), []);
        // Has to be set before the scene is shown, as the scene opens on the page given here.
        ZirovavArena.InitialPageDetails = (page, 2);
        SampleScreen.Show("Scenes/Zirovav");
    }

    /// <summary>
    /// An arena that hasn't started, as it appears in the list; only its seats, fee, cover and
    /// membership vary.
    /// </summary>
    static Arena Offer(int id, int seats, int fee, string cover, bool isJoined = false) =>
        Fill(new Arena { id = id, state = "new" }, seats, fee, cover, isJoined);

    /// <summary>
    /// Fills in the object it is given and returns that same object. It is generic so that an
    /// ArenaGame comes back as one, without a cast. The rounds are the base-2 logarithm of the
    /// seats, as each round halves the field: 4 seats give 2 rounds, 8 give 3 and 16 give 4. Only a
    /// joined arena gets a countdown, of 95 seconds.
    /// </summary>
    static T Fill<T>(T arena, int seats, int fee, string cover, bool isJoined)
        where T : Arena
    {
        (arena.num_players, arena.num_rounds, arena.entry_fee, arena.joined, arena.banner_image) = (
            seats,
            (int)Math.Log2(seats),
            fee,
            isJoined,
            SamplePictures.Address("Covers/" + cover)
        );
        (arena.name, arena.fails_in_seconds) = ("zirovav.title", isJoined ? 95 : null);
        // Each gradient has as many timings as keys, running from 0 to 1. The second one fades in
        // from transparent to half opaque, so the first still shows through it.
        arena.display_data = new()
        {
            title_outline_color = "#1D0710",
            primary_background = new()
            {
                color_keys = ["#1D0710", "#7E1830"],
                color_timings = [0, 1],
                alpha_keys = [1, 1],
                alpha_timings = [0, 1],
                rotation = 90,
            },
            secondary_background = new()
            {
                color_keys = ["#7E1830", "#D2733E"],
                color_timings = [0, 1],
                alpha_keys = [0, 0.5f],
                alpha_timings = [0, 1],
            },
        };
        // Prizes grow with the fee: at 400 the winner gets 1600 tokens, the second 800, and the
        // third and fourth 400 each. From rank 5 down to the last seat there are only experience
        // points.
        arena.arena_reward_bundles_categories =
        [
            new()
            {
                name = "zirovav.grand_prize",
                show_badge = true,
                reward_bundle_ranges =
                [
                    Range(
                        1,
                        1,
                        new()
                        {
                            tokens = 4 * fee,
                            zorva_days = 7,
                            xps = 20,
                        }
                    ),
                ],
            },
            new()
            {
                name = "zirovav.players",
                show_badge = true,
                reward_bundle_ranges = [Range(2, 2, new() { tokens = 2 * fee }), Range(3, 4, new() { tokens = fee })],
            },
            new() { name = "zirovav.eliminated_players", reward_bundle_ranges = [Range(5, seats, new() { xps = 20 })] },
        ];
        return arena;
    }

    /// <summary>
    /// Both ends belong to the range, so a single rank is written with the same number twice.
    /// </summary>
    static Arena.RewardBundleRange Range(int first, int last, RewardBundle bundle) =>
        new()
        {
            min_rank = first,
            max_rank = last,
            reward_bundle = bundle,
        };

    /// <summary>
    /// An arena of 8 seats for 400, with as many players as asked for. At most 8 are possible,
    /// because names and portraits are taken by index; with 0 the list stays empty. Only a running
    /// arena has a game id.
    /// </summary>
    static ArenaGame Played(string state, int players, bool me = true)
    {
        var game = Fill(
            new ArenaGame
            {
                id = 600,
                state = state,
                round = 1,
                game_id = state == "running" ? 7 : null,
            },
            8,
            400,
            "lanterns",
            me
        );
        for (var i = 0; i < players; i++)
        {
            // While the arena is running, the first five players are still playing and the other
            // three are done. In a new arena nobody has begun, and in a finished one everybody is
            // done.
            game.players.Add(
                new()
                {
                    id = i == 2 ? 1 : 100 + i,
                    login = NameOf(i),
                    avatar = "custom:" + SamplePictures.Address("Avatars/" + portraits[i]),
                    state =
                        state == "running" && i < 5 ? PlayerState.playing
                        : state == "new" ? PlayerState.@new
                        : PlayerState.finished,
                }
            );
            // Scores fall by 25 from 265, so player 0 has 265, player 2 has 215 and player 7 has
            // 90. They are stored under the player's id, not the index.
            game.previous_round_scores[game.players[i].id] = 265 - 25 * i;
        }
        return game;
    }

    /// <summary>
    /// The index must be from 0 to 7; callers with more players wrap it first.
    /// </summary>
    static string NameOf(int player) => I18n.IsCurrentLangRTL() ? people[player].Arabic : people[player].English;

    /// <summary>A column as long as any can be.</summary>
    static void ShowTable(int seats)
    {
        // Called before any avatar address is handed out, as the players' pictures are fetched
        // from those addresses.
        SamplePictures.Serve();
        // With 16 seats the names and portraits repeat after the eighth, while the ids stay
        // distinct. Only the player at index 7 is out.
        var users = Enumerable
            .Range(0, seats)
            .Select(i => new ArenaMinUser
            {
                id = i == 2 ? 1 : 100 + i,
                login = NameOf(i % 8),
                avatar = "custom:" + SamplePictures.Address("Avatars/" + portraits[i % 8]),
                state = i == 7 ? PlayerState.finished : PlayerState.playing,
            })
            .ToList();
        // The arena object has to exist before the scores are added to it, and both before the
        // table opens. Its id is the same 600 that the table receives as arena_id.
        ZirovavArena.ArenaGame = new() { id = 600, target_score = 210 };
        // With a target of 210, the first three (265, 240 and 215) are above it and the fourth, at
        // 190, is below. With 16 seats the scores run on below zero, down to -110, so negative
        // numbers are drawn as well.
        foreach (var (i, user) in users.Index())
            ZirovavArena.ArenaGame.scores[user.id] = 265 - 25 * i;
        // The score of 215 given to the table equals the one stored above for id 1, so the game
        // and the column of players agree. The users are written to JSON and parsed again, to hand
        // them over as JSON data and not as objects.
        PatienceSamples.Show(
            "Solitaire",
            [
                ("foundation_0", [12, 0, 1]),
                ("foundation_2", [38]),
                ("tableau_2", [-1, -1, -1, -1, -1, -1, .. PatienceSamples.Run(11, 12)]),
                ("tableau_1", PatienceSamples.Run(11, 7)),
                ("tableau_5", [-1, 30]),
                ("waste", [5, 18, 33, 48]),
            ],
            players: 1,
            more: new()
            {
                ["game_type"] = "arena",
                ["arena_id"] = 600,
                ["arena_round"] = 1,
                ["arena_num_rounds"] = (int)Math.Log2(seats),
                ["score"] = new JArray("215"),
                ["spare_time"] = 10,
                ["remaining_match_time"] = 138,
                ["arena_users_hashes"] = Json.Parse(Json.Write(users)),
            }
        );
    }

    /// <summary>Four above the score, three below it, and one who is out.</summary>
    static void ShowRound()
    {
        // Called before the players are built, whose avatars are fetched from sample addresses.
        SamplePictures.Serve();
        var (row, rounds) = (
            new SceneObject("Row")
            {
                Transform = { Size = new(1080, ArenaPlayer.RectHeight) },
                Components =
                {
                    new HorizontalGroup
                    {
                        // The group only places its children and leaves their sizes alone, so each
                        // seat keeps its width of 100. Eight seats and seven gaps of 4 take 828 of
                        // the row's 1080.
                        Spacing = 4,
                        Alignment = Alignment.MiddleCenter,
                        ControlsWidth = false,
                        ControlsHeight = false,
                    },
                },
            },
            ArenaRoundRenderer.Build()
        );
        // The canvas is found by name without a null check, so it has to be in the scene before
        // this runs.
        Scenes.Find("LightBoxCanvas")!.Children.Add(row);
        rounds.Transform.AnchoredPosition = new(0, -200);
        Scenes.Find("LightBoxCanvas")!.Children.Add(rounds);
        // Filled only after the renderer has been added to the canvas.
        rounds.Get<ArenaRoundRenderer>()!.PopulateRounds(4, 1);
        for (var i = 0; i < people.Length; i++)
        {
            // Each player is wrapped in a seat of fixed width, and it is the seat that the row
            // lays out.
            var player = ArenaPlayer.Build();
            row.Children.Add(new($"Seat_{i}") { Transform = { Size = new(100, ArenaPlayer.RectHeight) }, Children = { player } });
            // Called once the player is in the row. Ranks run from 1 to 8 and scores from 265 down
            // to 90; indexes 0 to 3 are in the green zone, 4 to 6 in the red one, and 7 is
            // eliminated.
            player
                .Get<ArenaPlayer>()!
                .UpdateStatus(
                    new()
                    {
                        id = 100 + i,
                        login = NameOf(i),
                        avatar = "custom:" + SamplePictures.Address("Avatars/" + portraits[i]),
                    },
                    i + 1,
                    265 - 25 * i,
                    i < 4 ? PlayerStatus.WithinGreenZone
                        : i < 7 ? PlayerStatus.WithinRedZone
                        : PlayerStatus.Eliminated,
                    isLocalPlayer: i == 2
                );
        }
    }
}
