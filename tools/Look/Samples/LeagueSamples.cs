/*
 * Shows the ranked season with made-up standings, opening hours and a player profile. Enter is the
 * common base: it dispatches the leaderboard and the league to the Unidux store, and Open, Profile
 * and the hours sample build on it. Open shows the league screen before filling the store, while
 * the other two fill the store and then show their own view. The promo code sample stands apart
 * and just schedules a popup.
 */
using Quorzel.Look;
using Quorzel.Models;
using Quorzel.QuorzelLeague;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Samples<LeagueSamples>]

namespace Quorzel.Look;

/// <summary>The ranked season: its screen, its hours, and what a player has made of it.</summary>
sealed class LeagueSamples : ISamples
{
    /// <summary>
    /// Ordered from highest to lowest, which Enter relies on when it turns a place into a badge.
    /// </summary>
    static readonly string[] tiers = ["grand_master", "master", "expert", "diamond", "platinum", "gold", "silver", "bronze"];

    public static Dictionary<string, Action> All =>
        new()
        {
            ["season"] = () => Open(),
            ["season_searching"] = () =>
            {
                Open();
                // The countdown is dispatched after Open, so it reaches a store that already holds
                // the league and a screen that is already up.
                UniduxWrapper.Dispatch(LeagueReducer.ActionCreator.UpdateZozuraCountdown(["zozura_countdown", 1, 45, false]));
            },
            ["season_hours"] = () =>
            {
                Enter();
                PlayRankedPopUp.ShowSchedule();
            },
            ["season_code"] = () => PopupsScheduler.Show(new BasePopup("code") { TemplatePath = "Leagues/PromoCodePopUp" }),
            ["season_player"] = () => Profile(isMember: true),
            ["season_player_no_member"] = () => Profile(isMember: false),
        };

    static void Enter()
    {
        // Sixteen places share eight tiers, two to a tier: place 0 is grand_master with 2914
        // points, place 15 is bronze with 664. A seventeenth user would index past the end of
        // tiers.
        var users = Enumerable
            .Range(0, 16)
            .Select(place => new LeaderboardUser
            {
                user_id = place + 1,
                zozura_user_id = place + 1,
                login = $"Player{place + 1}",
                rank = $"{place + 1}",
                points = 2914 - 150 * place,
                badge = tiers[place / 2],
            })
            .ToArray();
        // Both boards share one array. The player's own entry is users[6]: rank 7, 2014 points,
        // diamond.
        UniduxWrapper.Dispatch(
            LeagueReducer.ActionCreator.UpdateLeagueLeaderboard(
                new()
                {
                    leaderboard = users,
                    countryLeaderboard = users,
                    my_rank = users[6],
                }
            )
        );
        // The end is reckoned from the present, so the season has eleven and a half days left
        // whenever the sample is opened.
        UniduxWrapper.Dispatch(
            LeagueReducer.ActionCreator.UpdateLeague(
                new()
                {
                    id = 1,
                    active = true,
                    time_to_active = "7200",
                    intervals = ["18", "19", "20", "21", "22"],
                    banner_en = "http://a/b.png",
                    banner_ar = "http://a/b.png",
                    web_url = "http://a/b",
                    ends_at = (int)TimeAgo.ConvertToUnixTimestamp(Time.UtcNow.AddDays(11.5)),
                    prize = 500,
                }
            )
        );
    }

    /// <summary>
    /// The frame between showing and filling lets the screen start before the data arrives, so it
    /// meets the season as a change in the store.
    /// </summary>
    static void Open()
    {
        SampleScreen.Show("Scenes/League");
        GameHost.Current.Frame();
        Enter();
    }

    static void Profile(bool isMember)
    {
        Enter();
        // The signed-in user is shared, so both cases write the value: 12 for a member, 0
        // otherwise.
        SignedIn.User!.zorva_left = isMember ? 12 : 0;
        // The 64 games are the sum of 41 wins, 21 losses and 2 left. The graph climbs 20 a game
        // with a swing that repeats every five: game 0 gives 940, game 4 gives 1140, game 5 falls
        // back to 1040.
        UniduxWrapper.Dispatch(
            GlobalReducer.ActionCreator.UpdateLeagueProfile(
                new()
                {
                    id = (int)SignedIn.User.id,
                    login = SignedIn.User.login,
                    points = 1482,
                    rank = "46",
                    badge = "diamond",
                    games_played = 64,
                    wins = 3,
                    user_stats = new()
                    {
                        wins = 41,
                        losses = 21,
                        left = 2,
                    },
                    graph_data =
                    [
                        .. Enumerable.Range(0, 24).Select(game => new GraphData { x = game, y = 1000 + 20 * game + (game % 5 - 2) * 30 }),
                    ],
                    tabs =
                    [
                        new()
                        {
                            text = new() { ar = "أعلى رصيد", en = "Most points" },
                            value = 1520,
                        },
                    ],
                }
            )
        );
        LeagueProfileRenderer.Show();
    }
}
