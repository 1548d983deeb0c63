/*
 * Shows a ranking of sixty players with a prize for the first three places. Show puts the list and
 * the player's own panel on the light box canvas and fills them from the made-up Event; ShowPrize
 * does the same and then presses the prize button. Prize first stores the details of two items in
 * the cache, then returns a bundle that refers to them by id. A signed-in user must exist
 * beforehand, since the rows and the panel read it.
 */
using Quorzel.Interface;
using Quorzel.Look;
using Quorzel.Models;

[assembly: Samples<LeaderboardSamples>]

namespace Quorzel.Look;

/// <summary>A ranking with prizes, and what one of them is told to be.</summary>
sealed class LeaderboardSamples : ISamples
{
    static readonly string[] names = ["Huda", "سلمى", "Maximilian_the_Great", "عبد الرحمن القحطاني", "Omar"];

    public static Dictionary<string, Action> All => new() { ["ranking"] = () => Show(), ["ranking_prize"] = () => ShowPrize().Forget() };

    /// <summary>
    /// Returns the canvas so that ShowPrize can look for the prize button beneath it.
    /// </summary>
    static SceneObject Show()
    {
        var screen = Scenes.Find("LightBoxCanvas")!;
        var rows = new ItemList<RankedPlayer, LeaderboardItem>();
        var mine = MyLeaderboardPanel.Build();
        screen.Children.Add(new ScreenFrame("Panel") { Content = { new ListView("Players", rows) } });
        screen.Children.Add(mine);
        var tooltip = Resources.Load<Template>("Rewards/LeaderboardRewardTooltip")!.Create(screen).Get<LeaderboardRewardTooltip>()!;
        tooltip.renderDurationsOnPrizes = true;
        rows.Data.Reset(GameEventRanking.RowsOf(Event(), tooltip));
        var panel = mine.Get<MyLeaderboardPanel>()!;
        // Rank 48 agrees with Event, where the row of that rank carries the signed-in user's id.
        panel.SetPanelData("48", 3, SignedIn.User!);
        panel.Accompany(rows, static row => row.IsMyUser);
        return screen;
    }

    /// <summary>
    /// The caller forgets the task, so the action returns before the button is pressed. The two
    /// frames let the rows come into being; without them the search for "Prize" could find nothing.
    /// </summary>
    static async Task ShowPrize()
    {
        await AddressableHelper.InitializeAsync();
        var screen = Show();
        await Wait.NextFrame;
        await Wait.NextFrame;
        screen.FindDeepChild("Prize")!.Get<Button>()!.Clicked.Raise();
    }

    /// <summary>
    /// Wins fall from 79 at rank 1 to 20 at rank 60, and names repeat every five rows: rank 1 takes
    /// names[1], rank 5 takes names[0].
    /// </summary>
    static GameEvent Event() =>
        new()
        {
            leaderboard =
            [
                .. Enumerable
                    .Range(1, 60)
                    .Select(rank => new GameEventLeaderboardItem
                    {
                        rank = rank,
                        wins = 80 - rank,
                        win_ratio = 0.75f,
                        min_user = new() { id = rank == 48 ? SignedIn.User!.id : 1000 + rank, login = names[rank % names.Length] },
                    }),
            ],
            leaderboard_prizes =
            [
                new()
                {
                    minimum_rank = 1,
                    maximum_rank = 3,
                    reward_bundle = Prize(),
                },
            ],
        };

    /// <summary>
    /// Items 1 and 2 are cached before the bundle names them. Item 3 is not cached here, and item 2
    /// alone has a duration, 7 days.
    /// </summary>
    static RewardBundle Prize()
    {
        Keep(1, "emote", "Camel", null);
        Keep(2, "pool_cue", null, "legendary");
        return new()
        {
            tokens = 12500,
            zorva_days = 7,
            xps = 250,
            mini_items = [new() { id = 1 }, new() { id = 2 }, new() { id = 3 }],
            items_details = [new() { id = 2, duration_days = 7 }],
        };
    }

    static void Keep(int id, string kind, string? asset, string? rarity) =>
        StorageHelper.UpdateCachedItemValue(
            new()
            {
                id = id,
                applies_on = kind,
                asset_name = asset,
                rarity = rarity,
                avatar = "https://pictures.example/item.png",
                data = new()
                {
                    trans = new() { en = "Pearl cue", ar = "عصا اللؤلؤ" },
                },
            },
            "{}",
            useIdAsKey: true
        );
}
