using System.Net;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Features;
using Quorzel.LocalServer.Log;
using Quorzel.LocalServer.Tests.Tables;

namespace Quorzel.LocalServer.Tests;

public sealed class CompetitionTests : KeptServerTests
{
    const int Fee = 100,
        Prize = 1000,
        Price = Prize + 4 * 300;

    // A new level, which would bring tokens, is far.
    LocalServerOptions Fast =>
        Options with
        {
            Level = 40,
            Time = new SteppedTime { Speed = 100 },
            OpponentPause = TimeSpan.Zero,
            Seed = 3,
        };

    /// <summary>About anything, once the last game is over.</summary>
    LocalServerOptions EverybodyMayComplain => Fast with { Settings = new() { ["new_complain_system_enabled"] = false } };

    static JObject Form(bool isOpen, string? code = null) =>
        new()
        {
            ["competition"] = new JObject
            {
                ["game_module"] = "Basra",
                ["num_rounds"] = 2,
                ["entry_fee"] = $"{Fee}",
                ["prize"] = $"{Prize}",
                ["auto_start_and_accept"] = isOpen,
                ["final_score"] = "31",
                ["start_within_minutes"] = "60",
                ["play_timeout"] = 20,
                ["seats_per_comp_game"] = 2,
                ["allow_comp_chat"] = "on",
            },
            ["count"] = 1,
            ["has_join_code"] = code is not null,
        };

    static async Task<JObject> Ask(
        TestClient client,
        string method,
        string path,
        JObject? body = null,
        HttpStatusCode status = HttpStatusCode.OK
    )
    {
        var answer = await client.Send(method, "/en/" + path, body);
        Assert.True(answer.Status == status, $"{method} {path}: {answer.Status} {answer.Text}");
        return answer.Text == "" ? [] : JObject.Parse(answer.Text);
    }

    static async Task<int> Tokens(TestClient client) => (int)(await Ask(client, "GET", "main/reload_user_data"))["game_tokens"]!;

    static Task Join(
        TestClient client,
        JToken competition,
        string method = "tokens",
        string? code = null,
        HttpStatusCode status = HttpStatusCode.OK
    ) =>
        Ask(
            client,
            "POST",
            $"competitions/{competition["id"]}/competition_users",
            new() { ["payment_method"] = method, ["join_code"] = code },
            status
        );

    /// <summary>The competition as it was when this first held.</summary>
    static async Task<JToken> Until(TestClient client, Func<JToken, bool> holds)
    {
        while (true)
            if ((await client.Receive("updateCompetition"))[1] is var competition && holds(competition))
                return competition;
    }

    static async Task Hears(TestClient player, string part)
    {
        while (!$"{await player.Receive("push_message")}".Contains(part, StringComparison.Ordinal)) { }
    }

    static JToken PlayerIn(JToken competition, long player, string list = "players") =>
        competition[list]!.Single(entry => (long)entry["user"]!["id"]! == player);

    [Theory]
    [InlineData("no_complaints")]
    [InlineData("no_objections")]
    [InlineData("object")]
    public async Task An_organizer_chooses_his_players_hears_complaints_and_gives_the_winner_of_the_last_table_the_prize(string answer)
    {
        await using var server = await LocalServerHost.StartAsync(EverybodyMayComplain);
        server.Control.PlaysForPlayers = true;
        using var organizer = await Enter(server, "one");
        using var player = await Enter(server, "two");
        var (before, playersBefore) = (await Tokens(organizer), await Tokens(player));
        var made = await Ask(organizer, "POST", "competitions", Form(isOpen: false), HttpStatusCode.Created);
        var path = $"competitions/{made["id"]}/";
        Assert.Equal(before - Price, await Tokens(organizer));

        await Join(player, made);
        await Join(player, made, status: HttpStatusCode.UnprocessableEntity);
        Assert.Equal("competition_admin_new_request", (string?)(await organizer.Receive("addNotifications"))[1][0]!["sub_category"]);
        var handle =
            $"{path}competition_users/{PlayerIn(await Until(organizer, now => now["join_requests"]!.Any()), 1002, "join_requests")["id"]}/handle.json";
        await Ask(player, "POST", handle, new() { ["trigger"] = "accept" }, HttpStatusCode.Forbidden);
        await Ask(organizer, "POST", handle, new() { ["trigger"] = "accept" }, HttpStatusCode.Created);
        await Hears(player, "قبلك Guest1001");
        while (
            await Until(organizer, now => now["join_requests"]!.Any() || (int)now["filled_seats"]! == 4) is var now
            && (int)now["filled_seats"]! < 4
        )
            await organizer.Send(
                "POST",
                $"/en/{path}competition_users/{now["join_requests"]![0]!["id"]}/handle.json",
                new() { ["trigger"] = "accept" }
            );

        await Ask(player, "POST", path + "start", null, HttpStatusCode.Forbidden);
        await Ask(organizer, "POST", path + "start", null, HttpStatusCode.NoContent);
        var seats = (await Until(organizer, now => (string?)now["state"] == "change_seats"))["competition_games"]!
            .Take(2)
            .SelectMany(game => game["competition_game_seats"]!)
            .ToList();
        await Ask(
            organizer,
            "POST",
            path + "change_seats",
            new() { ["seat1_id"] = seats[0]["id"], ["seat2_id"] = seats[2]["id"] },
            HttpStatusCode.NoContent
        );
        await Ask(organizer, "POST", path + "start", null, HttpStatusCode.NoContent);

        // He sits down at each table that opens for him.
        var (table, end) = (0L, made);
        while ((string?)end["state"] is not ("on_hold" or "failed"))
        {
            end = (JObject)(await player.Receive("updateCompetition"))[1];
            var game = end["competition_games"]!.FirstOrDefault(game =>
                (string?)game["state"] == "running"
                && game["competition_game_seats"]!.Any(seat => (long)seat["competition_user"]!["user"]!["id"]! == 1002)
            );
            if (game is not null && (long)game["game_id"]! != table)
                await player.Call("engine", "join_game", table = (long)game["game_id"]!, null, 0);
        }
        Assert.Equal("on_hold", (string?)end["state"]);
        Assert.True(end["competition_games"]!.Take(2).All(game => game["history"]!.Any() && game["result"]!.Count() == 1));
        if (answer != "no_complaints")
        {
            var other = end["players"]!.First(entry => (long)entry["user"]!["id"]! != 1002)["user"]!["id"];
            await Ask(
                player,
                "POST",
                path + "competition_users/complain",
                new()
                {
                    ["complaint"] = new JObject { ["type"] = "cheating", ["target_id"] = other },
                },
                HttpStatusCode.Created
            );
            await Hears(organizer, "تنتظر قرارك");
            // He finds that the complaint is the fault.
            var verdict = new JObject
            {
                ["action"] = "ban",
                ["user_id"] = 1002,
                ["duration"] = 2,
                ["reason"] = "bad_complaint",
            };
            await Ask(organizer, "POST", path + "competition_organizer_actions", new() { ["moderator_action"] = verdict });
            await Ask(organizer, "PUT", path + "competition_organizer_actions/resolve", new() { ["reason"] = "" });
            await Hears(player, "يومين. السبب: شكوى كاذبة");
            await Join(player, made, status: HttpStatusCode.UnprocessableEntity);
        }
        await Ask(player, "POST", path + "competition_users/" + answer, null, HttpStatusCode.Created);
        var over = await Until(player, now => (int)now["round"]! == -1);
        Assert.Equal(playersBefore - Fee + ((long)over["result"]!.Single()! == 1002 ? Prize : 0), await Tokens(player));
        var recording = ((JObject)over["competition_games"]![0]!["history"]!).Properties().First().Name;
        Assert.StartsWith("recording,", (await player.Send("GET", $"/en/recordings/{recording}.js")).Text);
        Assert.DoesNotContain(server.Log.Entries, entry => entry.Kind == TrafficKind.Failure);
    }

    [Fact]
    public async Task Whoever_does_not_come_to_his_table_is_called_twice_and_after_a_break_hears_that_none_waits()
    {
        await using var server = await LocalServerHost.StartAsync(Fast);
        using var player = await Enter(server, "one");
        await Join(player, await Ask(player, "POST", "competitions", Form(isOpen: true), HttpStatusCode.Created));
        await Hears(player, "طاولتك في المسابقة جاهزة");
        await Hears(player, "على وشك");
        await Hears(player, "من دونك");
        server.Control.Drop(1001);
        await player.Connect();
        while ((await player.Receive("mergeUser"))[1]["comps_with_active_games"] is not JArray { Count: 0 }) { }
    }

    [Fact]
    public async Task What_was_paid_comes_back_to_whoever_leaves_is_rejected_or_loses_the_server()
    {
        int before,
            organizersBefore;
        await using (var server = await LocalServerHost.StartAsync(Options))
        {
            using var organizer = await Enter(server, "one");
            using var player = await Enter(server, "two");
            (organizersBefore, before) = (await Tokens(organizer), await Tokens(player));
            var closed = await Ask(organizer, "POST", "competitions", Form(isOpen: false), HttpStatusCode.Created);
            await Join(player, closed);
            Assert.Equal(before - Fee, await Tokens(player));
            var mine = PlayerIn(await Until(player, now => now["join_requests"]!.Any()), 1002, "join_requests")["id"];
            await Ask(organizer, "DELETE", $"competitions/{closed["id"]}/competition_users/{mine}", null, HttpStatusCode.Forbidden);
            await Ask(
                organizer,
                "POST",
                $"competitions/{closed["id"]}/competition_users/{mine}/handle.json",
                new() { ["trigger"] = "reject" },
                HttpStatusCode.Created
            );
            Assert.Equal(before, await Tokens(player));
            await Hears(player, "لا مكان لك");

            var coded = await Ask(organizer, "POST", "competitions", Form(isOpen: true, code: ""), HttpStatusCode.Created);
            var code = (string?)coded["join_code"];
            Assert.Null((string?)(await Ask(player, "GET", $"competitions/{coded["id"]}"))["join_code"]);
            await Join(player, coded, code: "wrong1", status: HttpStatusCode.UnprocessableEntity);
            Assert.Equal(
                coded["id"],
                (await Ask(player, "GET", "competitions/find_competition_by_join_code", new() { ["join_code"] = code }))["competition"]![
                    "id"
                ]
            );
            await Join(player, coded, code: code);
            var record = PlayerIn(await Until(player, now => now["players"]!.Any()), 1002)["id"];
            await Ask(player, "DELETE", $"competitions/{coded["id"]}/competition_users/{record}", null, HttpStatusCode.NoContent);
            Assert.Equal(before, await Tokens(player));

            // The ticket for all games pays 500.
            await Join(player, coded, "generic_ticket", code);
            await Join(
                player,
                (await Ask(player, "GET", "competitions/competitions?g=Vavader"))["competitions"]!.First(found =>
                    (int)found["entry_fee"]! > Fee && (bool?)found["rapid_competition"] != true
                ),
                "generic_ticket",
                status: HttpStatusCode.UnprocessableEntity
            );
            Assert.Equal(before, await Tokens(player));
        }
        await using (var server = await LocalServerHost.StartAsync(Options))
        {
            using var organizer = await Enter(server, "one");
            using var player = await Enter(server, "two");
            Assert.Equal(organizersBefore, await Tokens(organizer));
            Assert.Single((await player.SignIn("two"))["user"]!["competition_tickets"]!, ticket => (int)ticket["id"]! == 5301);
        }
    }

    [Fact]
    public async Task Whoever_has_asked_for_a_seat_is_told_when_too_few_have_come_and_has_his_fee_back()
    {
        await using var server = await LocalServerHost.StartAsync(Fast);
        using var organizer = await Enter(server, "one");
        using var player = await Enter(server, "two");
        var before = await Tokens(player);
        var form = Form(isOpen: false);
        form["competition"]!["start_within_minutes"] = "1";
        await Join(player, await Ask(organizer, "POST", "competitions", form, HttpStatusCode.Created));
        Assert.Empty((await Until(player, now => (string?)now["state"] == "failed"))["join_requests"]!);
        Assert.Equal(before, await Tokens(player));
    }

    [Fact]
    public async Task A_competition_planned_for_another_day_outlives_the_server_and_is_paid_back_if_its_hour_has_passed()
    {
        LocalServerOptions After(int days) =>
            Options with
            {
                Time = new SteppedTime { Begins = new DateTimeOffset(2026, 1, 15, 9, 0, 0, TimeSpan.Zero).AddDays(days) },
            };
        JObject made,
            closed;
        int before,
            organizersBefore;
        await using (var server = await LocalServerHost.StartAsync(After(days: 0)))
        {
            using var organizer = await Enter(server, "one");
            using var player = await Enter(server, "two");
            (organizersBefore, before) = (await Tokens(organizer), await Tokens(player));
            var form = Form(isOpen: true);
            (form["competition"]!["start_date"], form["competition"]!["round_hour"]) = ("2026-01-17", "20");
            made = await Ask(organizer, "POST", "competitions", form, HttpStatusCode.Created);
            await Join(player, made);
            form["competition"]!["auto_start_and_accept"] = false;
            closed = await Ask(organizer, "POST", "competitions", form, HttpStatusCode.Created);
            await Join(player, closed);
        }
        await using (var server = await LocalServerHost.StartAsync(After(days: 1)))
        {
            using var player = await Enter(server, "two");
            Assert.Equal(before - 2 * Fee, await Tokens(player));
            var kept = await Ask(player, "GET", $"competitions/{made["id"]}");
            Assert.Equal(("organizing", made["start_time"]), ((string?)kept["state"], kept["start_time"]));
            await Ask(
                player,
                "DELETE",
                $"competitions/{made["id"]}/competition_users/{PlayerIn(kept, 1002)["id"]}",
                status: HttpStatusCode.NoContent
            );
            Assert.Equal(before - Fee, await Tokens(player));
        }
        await using (var server = await LocalServerHost.StartAsync(After(days: 3)))
        {
            using var organizer = await Enter(server, "one");
            await Hears(organizer, "أُلغيت مسابقتك");
            Assert.Equal(organizersBefore, await Tokens(organizer));
            using var player = await Enter(server, "two");
            await Hears(player, "أُلغيت مسابقتك");
            Assert.Equal(before, await Tokens(player));
            var over = await Ask(player, "GET", $"competitions/{closed["id"]}");
            Assert.Equal(("cancelled", 0), ((string?)over["state"], over["join_requests"]!.Count()));
        }
    }

    [Fact]
    public async Task The_queue_leads_into_a_quick_competition_where_nobody_judges_complaints()
    {
        await using var server = await LocalServerHost.StartAsync(EverybodyMayComplain);
        server.Control.PlaysForPlayers = true;
        using var player = await Enter(server, "one");
        var before = await Tokens(player);
        await player.Call(
            "matchmaking",
            "join",
            "rapid_competitions",
            "Vavader",
            new JObject { ["rapid_competition_id"] = 1, ["payment_method"] = "tokens" }
        );
        Assert.True((double)(await player.Receive("competition_enqueued"))[1]["queue_timeout"]! > 0);
        var competition = (await player.Receive("go_to_competition"))[1];
        Assert.Equal((before - 200, 4), (await Tokens(player), competition["players"]!.Count()));

        // Nobody sits in his seat at the appointed time, so a resident plays on in his place, and he is told.
        while (!$"{await player.Receive("push_message")}".Contains($"quorzel://competitions/{competition["id"]}", StringComparison.Ordinal))
        { }
        var missed = await Until(player, now => (string?)PlayerIn(now, 1001)["status"] == "missed");
        Assert.DoesNotContain(missed["competition_games"]![0]!["competition_game_seats"]!, seat =>
            (long)seat["competition_user"]!["user"]!["id"]! == 1001
        );
        var end = await Until(player, now => (string?)now["state"] == "on_hold");
        Assert.DoesNotContain(1001, end["result"]!.Select(id => (long)id));
        var path = $"competitions/{competition["id"]}/competition_users/";
        var other = end["players"]!.First(entry => (long)entry["user"]!["id"]! != 1001)["user"]!["id"];
        await Ask(
            player,
            "POST",
            path + "complain",
            new()
            {
                ["complaint"] = new JObject
                {
                    ["type"] = "cheating",
                    ["target_id"] = other,
                    ["description"] = "He saw my cards",
                },
            },
            HttpStatusCode.Created
        );
        var over = await Until(player, now => (string?)now["state"] != "on_hold");
        Assert.Equal("finished", (string?)over["state"]);
        Assert.Contains(over["competition_logs"]!, line => (string?)line["content"] == "CompetitionComplaint");
    }

    [Fact]
    public async Task A_winner_is_shown_his_share_of_the_prize()
    {
        await using var server = await LocalServerHost.StartAsync(Fast with { StandIn = setup => new DecidedGame(setup, () => true) });
        using var player = await Enter(server, "one");
        await player.Call(
            "matchmaking",
            "join",
            "rapid_competitions",
            "Vavader",
            new JObject { ["rapid_competition_id"] = 1, ["payment_method"] = "tokens" }
        );
        var running = await Until(player, now => (string?)now["state"] == "running");
        var table = (long)running["competition_games"]![0]!["game_id"]!;
        await player.Call("engine", "join_game", table, null, 0);
        await player.Call("engine", "get_gs_json", table);
        while (!$"{await player.Receive()}".Contains("in_hand", StringComparison.Ordinal)) { }
        await player.Call("engine", "update_game_state", table, new JObject { ["action"] = "resign" });
        Assert.Equal((int)running["prize"]! / 2, (int)(await player.Receive("show_reward_bundle"))[1]!["rewards"]!["tokens"]!);
    }

    [Theory]
    [InlineData(1, true)]
    // Whoever is out is asked while the others play on.
    [InlineData(2, false)]
    public async Task Whoever_has_marked_a_move_may_complain_and_only_then_does_the_prize_wait(int option, bool complains)
    {
        await using var server = await LocalServerHost.StartAsync(Fast);
        using var player = await Enter(server, "one");
        using var stranger = await Enter(server, "two");
        await player.Call(
            "matchmaking",
            "join",
            "rapid_competitions",
            "Vavader",
            new JObject { ["rapid_competition_id"] = option, ["payment_method"] = "tokens" }
        );
        await player.Receive("go_to_competition");
        var begun = await Until(player, now => (string?)now["state"] == "running");
        var table = (long)MyGame(begun)["game_id"]!;
        await player.Call("engine", "join_game", table, null, 0);
        await player.Call("engine", "get_gs_json", table);
        while (!(await player.Receive()).ToString().Contains("in_hand", StringComparison.Ordinal)) { }
        await Mark("report_cheating", mayMarkAfterwards: false);
        await Mark("remove_cheating_pin", mayMarkAfterwards: true);
        await Mark("report_cheating", mayMarkAfterwards: false);
        server.Control.PlaysForPlayers = true;
        if (!complains)
            await Ask(
                player,
                "DELETE",
                $"competitions/{begun["id"]}/competition_users/{PlayerIn(begun, 1001)["id"]}",
                status: HttpStatusCode.NoContent
            );

        var held = await Until(player, now => now["user_competition_complaint"] is JObject);
        Assert.Equal(complains ? "on_hold" : "running", (string?)held["state"]);
        var complaint = held["user_competition_complaint"]!;
        Assert.Equal(
            (1001, table, true, false),
            (
                (long)complaint["user_id"]!,
                (long)complaint["game_id"]!,
                (bool)complaint["partnering"]!,
                (bool)complaint["enable_select_one_user"]!
            )
        );
        Assert.True((int)complaint["pin_range"]![0]! < (int)complaint["pin_range"]![1]!);
        Assert.Null((await Ask(stranger, "GET", $"competitions/{held["id"]}"))["user_competition_complaint"]);

        long[] seats = [.. MyGame(held)["competition_game_seats"]!.Select(seat => (long)seat["competition_user"]!["user"]!["id"]!)];
        var mine = Array.IndexOf(seats, 1001);
        long PlayerAfter(int steps) => seats[(mine + steps) % 4];
        JObject Sent(string category, params long[] players) =>
            new()
            {
                ["new_competition_complaint"] = new JObject
                {
                    ["id"] = complaint["id"],
                    ["description"] = new string('x', 30),
                    ["pins"] = new JArray(5),
                    ["category"] = category,
                    ["players"] = new JArray(players),
                },
            };
        const string Submit = "new_competition_complaint/submit",
            Withdraw = "new_competition_complaint/withdraw";
        await Ask(stranger, "POST", Submit, Sent("bad_partner", PlayerAfter(2)), HttpStatusCode.Forbidden);
        await Ask(stranger, "POST", Withdraw, Sent(""), HttpStatusCode.Forbidden);
        foreach (
            var unfounded in new[]
            {
                Sent("cheating", PlayerAfter(1)),
                Sent("cheating", PlayerAfter(1), 1001),
                Sent("cheating", PlayerAfter(1), 1002),
                Sent("bad_partner", PlayerAfter(1)),
                Sent("other", PlayerAfter(2)),
            }
        )
            await Ask(player, "POST", Submit, unfounded, HttpStatusCode.Forbidden);

        if (complains)
        {
            await Ask(player, "POST", Submit, Sent("cheating", PlayerAfter(1), PlayerAfter(3)));
            // Nobody organizes it who could decide anything.
            var judged = await Until(player, now => (string?)now["state"] == "finished");
            Assert.Equal(
                2,
                judged["competition_logs"]!.Count(line =>
                    (string?)line["content"] == "CompetitionComplaint" && (long?)line["info"]!["game_id"] == table
                )
            );
            Assert.DoesNotContain("xxx", $"{await Ask(stranger, "GET", $"competitions/{held["id"]}")}", StringComparison.Ordinal);
        }
        else
        {
            await Ask(player, "POST", Withdraw, Sent(""));
            Assert.Null((await Until(player, now => (string?)now["state"] == "finished"))["user_competition_complaint"]);
        }
        await Ask(player, "POST", Submit, Sent("bad_partner", PlayerAfter(2)), HttpStatusCode.Forbidden);

        static JToken MyGame(JToken competition) =>
            competition["competition_games"]!.First(game =>
                game["competition_game_seats"]!.Any(seat => (long?)seat["competition_user"]?.SelectToken("user.id") == 1001)
            );

        async Task Mark(string action, bool mayMarkAfterwards)
        {
            await player.Call("engine", "update_game_state", table, new JObject { ["action"] = action });
            while (
                !(await player.Receive("runEngineCommands"))[2]!["cmds"]!.Any(command =>
                    $"{command[1]}".Contains("show_report_button", StringComparison.Ordinal) && (bool)command[2]! == mayMarkAfterwards
                )
            ) { }
        }
    }

    [Theory]
    [InlineData(6, "23", HttpStatusCode.Created)]
    [InlineData(50, "12", HttpStatusCode.NotAcceptable)]
    [InlineData(1, "99999999", HttpStatusCode.NotAcceptable)]
    public async Task Competitions_begin_at_hours_that_the_form_offers(int daysAhead, string hour, HttpStatusCode expected)
    {
        await using var server = await LocalServerHost.StartAsync(Options);
        using var organizer = await Enter(server, "one");
        var form = Form(isOpen: false);
        form["competition"]!["start_date"] = $"{TimeProvider.System.GetUtcNow().AddHours(3).AddDays(daysAhead):yyyy-MM-dd}";
        form["competition"]!["round_hour"] = hour;
        await Ask(organizer, "POST", "competitions", form, expected);
    }

    [Fact]
    public void Partners_stay_partners_all_the_way_through_the_bracket()
    {
        var bracket = new Bracket(0, rounds: 3, seatsPerGame: 4);
        for (var id = 1; bracket.FreeSeat is { } seat; id++)
            seat.Entrant = new(id, new Account { Id = id }, default);
        foreach (var game in bracket.Games)
        {
            Assert.DoesNotContain(game.Seats, seat => seat.Entrant is null);
            bracket.Advance(game, [game.Seats[1].Entrant!, game.Seats[3].Entrant!]);
        }
        Assert.Equal([14, 16], bracket.Final.Winners!.Select(winner => (int)winner.Id));
    }
}
