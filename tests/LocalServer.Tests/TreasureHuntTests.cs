/*
 * Follows one player through the levels of a treasure hunt: joining, losing, winning, and claiming
 * the prize. The server uses OverAtOnce in place of the real table game, so each competition is
 * settled by the variable "wins" as soon as its hand begins. Play goes through one competition
 * over the socket, and Look then reads over HTTP what it did to the player's progress.
 */
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables;
using Quorzel.LocalServer.Tables.Vavader;

namespace Quorzel.LocalServer.Tests;

public sealed class TreasureHuntTests : KeptServerTests
{
    const string Hunt = "en/api/v4/competition_roads/1";

    /// <summary>As soon as it begins, the player has won it or lost it.</summary>
    sealed class OverAtOnce(GameSetup setup, Func<bool> wins) : VavaderGame(setup)
    {
        /// <summary>
        /// The places take sides in turn, even ones first, and the first place not held by a
        /// resident is the player's. At place 1 with wins() true, the two sides of the comparison
        /// differ and the score is 0 to 31, in favour of the player's side.
        /// </summary>
        protected override void BeginHand() =>
            EndWith(Setup.Places!.ToList().FindIndex(player => !player.IsResident) % 2 == 0 == wins() ? [31, 0] : [0, 31]);
    }

    [Fact]
    public async Task Whoever_wins_a_levels_competition_goes_on_and_takes_its_prize_once()
    {
        // The lambda below reads this variable when a hand begins, so changing it between two
        // calls of Play decides the next competition.
        var wins = true;
        await using var server = await LocalServerHost.StartAsync(
            Options with
            {
                Time = new SteppedTime { Speed = 100 },
                Seed = 3,
                StandIn = setup => new OverAtOnce(setup, () => wins),
            }
        );
        using var client = await Enter(server, "one");
        Assert.Null((await client.Post(Hunt, method: "GET")).Body["competition_road_user"]!.Value<JObject>());
        Assert.Equal(
            0,
            (int)
                (await client.Post(Hunt + "/competition_road_users", new() { ["game_module"] = null })).Body["competition_road_user"]![
                    "level"
                ]!
        );

        wins = false;
        await Play(level: 0);
        // Losing keeps the player at level 0 and leaves no competition behind, so the level can be
        // tried again.
        Assert.Equal((0, null), (Level(await Look()), (long?)(await Look())["competition_id"]));
        wins = true;
        await Play(level: 0);
        Assert.Equal((1, false), (Level(await Look()), (bool)(await Look())["should_claim_prize"]!));
        await Play(level: 1);
        // Winning level 1 does not raise the level at once. The prize has to be claimed first, and
        // the claim moves the player on to 2.
        Assert.Equal((1, true), (Level(await Look()), (bool)(await Look())["should_claim_prize"]!));
        Assert.Equal(2, Level((await client.Post(Hunt + "/competition_road_users/claim_prize")).Body["competition_road_user"]!));
        // With the prize gone, a second claim is refused.
        Assert.Equal(
            System.Net.HttpStatusCode.UnprocessableEntity,
            (await client.Post(Hunt + "/competition_road_users/claim_prize")).Status
        );

        async Task<JToken> Look() => (await client.Post(Hunt, method: "GET")).Body["competition_road_user"]!;

        static int Level(JToken user) => (int)user["level"]!;

        // Joins the competition of a level, sits down at its table and returns when the
        // competition is over. Look is only right after that.
        async Task Play(int level)
        {
            var competition = (await client.Post(Hunt, method: "GET")).Body["competition_road"]!["competition_road_levels"]![level]![
                "system_competition_options"
            ]!;
            await client.Call(
                "matchmaking",
                "join",
                "rapid_competitions",
                "Vavader",
                new JObject
                {
                    ["rapid_competition_id"] = competition["rapid_competition_id"],
                    ["payment_method"] = "tokens",
                    ["source"] = "competition_road",
                    ["source_id"] = 1,
                }
            );
            var id = (await client.Receive("go_to_competition"))[1]["id"]!;
            // Zero until the table was joined.
            var table = 0L;
            while (true)
            {
                var frame = await client.Receive();
                // The socket carries other frames too, and only updates of this very competition
                // count.
                if ((string?)frame[0] != "updateCompetition" || !JToken.DeepEquals(frame[1]["id"], id))
                    continue;
                // Either state ends the wait; "on_hold" is taken as an end just like "finished".
                if ((string?)frame[1]["state"] is "on_hold" or "finished")
                    return;
                // The table's number is stored while the call is made, so further updates of the
                // running game do not join it again.
                if (table == 0 && (string?)frame[1]["competition_games"]![0]!["state"] == "running")
                    await client.Call("engine", "join_game", table = (long)frame[1]["competition_games"]![0]!["game_id"]!, null, 0);
            }
        }
    }
}
