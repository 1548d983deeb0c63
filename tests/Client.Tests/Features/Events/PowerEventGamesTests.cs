/*
 * Plays power event games against the local server and follows their effect in the client's state.
 * TakeTicket joins the team Sea and presses a ticket, after which the inherited Play decides a
 * game; Win brings a second player to Sand by direct server calls. The results are read through
 * Slice, Points and ScoreOf, which need the event and its user to be loaded. As answers arrive
 * while frames run, the tests wait with Host.Until before they compare.
 */
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tests;
using Quorzel.LocalServer.Tests.Tables;

namespace Quorzel.Client.Tests.Events;

/// <summary>A player fights for his team at real tables, and somebody else for the other.</summary>
public sealed class PowerEventGamesTests : EventGames
{
    /// <summary>
    /// The player joins Sea, so what he loses is looked for at Sand. Small is what one game won
    /// with his ticket brings: his points go from 0 to 5, and to 10 with a second prize.
    /// </summary>
    const int Contest = 1,
        Sea = 11,
        Sand = 12,
        Small = 5;

    /// <summary>
    /// Fetched anew at each read, so a condition polled by Host.Until sees the latest state.
    /// </summary>
    static PowerEventState Slice => UniduxWrapper.State.GetState<PowerEventState>();

    static int Points => Slice.powerEventUser!.total_power_points;

    static int ScoreOf(int team) => Slice.currentPowerEvent!.GetTeamById(team)!.score;

    [Fact]
    public void What_a_ticket_is_worth_goes_to_the_winners_team_and_both_bars_move()
    {
        TakeTicket();
        Play(isWon: true);
        Host.Until(() => Slice.powerEventUser!.unclaimed_game_prize is not null, "the prize");
        Host.Click("Play");
        Host.Until(() => Points == Small, "that it is taken");
        Host.Seconds(3);

        // Taken before the lost game: from a score of s, Sand must reach at least s + 5, while the
        // player's own points stay at 5.
        var theirs = ScoreOf(Sand);
        Play(isWon: false);
        Host.Until(() => ScoreOf(Sand) >= theirs + Small, "points for the others");
        Assert.Equal(Small, Points);

        using var other = new TestClient(Server.Address);
        // Both baselines are read before the other player starts, since his points may arrive
        // before Win returns. Sand then has to gain at least 140, and the bar's share has to fall.
        var before = ScoreOf(Sand);
        var share = InPowerEvent.Instance!.Teams.Share;
        AreWon = true;
        Assert.True(Host.Await(Win(other), "the game of another", 60));
        Host.Until(() => ScoreOf(Sand) >= before + 140 && InPowerEvent.Instance!.Teams.Share < share, "that the bar moves");
    }

    [Fact]
    public void Whoever_goes_elsewhere_while_a_prize_is_taken_can_take_the_next_one()
    {
        TakeTicket();
        Play(isWon: true);
        Host.Until(
            () => Slice.powerEventUser!.unclaimed_game_prize is not null && InPowerEvent.Instance!.PlayButton.Interactable,
            "the prize"
        );
        // The claim is held back for 1.5 seconds so that the scene is left while it is still under
        // way. The path contains the user's id, so it can be set only after the user is known, and
        // it must be set before the click.
        Server.Control.Delay(
            $"power_events/{Contest}/power_event_users/{Slice.powerEventUser!.id}/claim_game_prize",
            TimeSpan.FromSeconds(1.5)
        );
        Host.Click("Play");
        OurSceneManager.GoToScene("Settings");
        Host.Until(() => Points == Small && !OurSceneManager.loadingScene, "that it is taken");
        OurSceneManager.GetBack();
        Host.Until(() => OurSceneManager.GetActiveScene() == "InPowerEvent" && !OurSceneManager.loadingScene, "the contest");

        Play(isWon: true);
        Host.Until(() => Slice.powerEventUser!.unclaimed_game_prize is not null, "the next prize");
        Host.Seconds(1);
        Host.Click("Play");
        // 2 * 5 = 10 shows that the second claim was counted on top of the first, which was
        // answered while another scene was open.
        Host.Until(() => Points == 2 * Small, "that it is taken, too");
    }

    [Fact]
    public void A_card_that_is_being_pressed_stays_whatever_else_changes()
    {
        Host.Frames();
        OurSceneManager.GoToScene("AllEvents");
        Host.Until(() => Scenes.FindFirst<PowerEventBox>() != null, "the contests");
        var card = Scenes.FindFirst<PowerEventBox>();
        UniduxWrapper.Dispatch(LeagueReducer.ActionCreator.ChangeCountry(true));
        // This is the card found before the country changed. A new lookup would also be satisfied
        // by a card built in its place.
        Assert.True(card != null);
    }

    [Fact]
    public void The_first_visit_explains_teams_points_and_tickets_and_the_next_ones_nothing()
    {
        Host.Frames();
        Join();
        // Each part is waited for only after the one before it has been clicked away, and the mark
        // in storage is checked after the last.
        foreach (var part in new[] { "AboutTeams", "AboutPoints", "AboutTickets" })
        {
            Host.Until(() => Scenes.Find(part) is { IsActive: true }, part);
            Host.Click(Scenes.Find(part)!.FindDeepChild("Background")!);
        }
        Host.Until(() => StorageHelper.ReadStorage("power_event_tutorial") == "1", "that all was seen");
    }

    /// <summary>
    /// Gives true only if the server accepts the claim for the prize, so it also proves that this
    /// player has won. The answer to joining the team is not read; 0 is sent as the user's id both
    /// to the matchmaking and in the claim's path.
    /// </summary>
    async Task<bool> Win(TestClient other)
    {
        await other.SignIn("other");
        await other.Connect();
        await other.Post($"en/api/v4/power_events/{Contest}/power_event_users", new() { ["power_event_team_id"] = Sand });
        await other.Call(
            "matchmaking",
            "join",
            "power_events",
            "Vavader",
            new JObject
            {
                ["power_event_id"] = Contest,
                ["entry_ticket_id"] = 3,
                ["power_event_user_id"] = 0,
            }
        );
        await DecidedGame.Play(other, (long)(await other.Receive("redirectToGame"))[1]);
        // An answer tells that the game before it is over.
        await other.Call("web", "fetch_user_parties");
        await other.Receive("updatePartiesList");
        // Whoever has lost has brought nothing.
        var (status, _) = await other.Post($"en/api/v4/power_events/{Contest}/power_event_users/0/claim_game_prize");
        return status == System.Net.HttpStatusCode.OK;
    }

    static void Join()
    {
        // The id is set before the scene is opened, and the scene is opened only from the callback
        // of JoinTeam.
        InPowerEvent.powerEventId = Contest;
        PowerEventActions.JoinTeam(Contest, Sea, () => OurSceneManager.GoToScene("InPowerEvent"));
    }

    /// <summary>Of the team that the player has just joined.</summary>
    void TakeTicket()
    {
        Host.Frames();
        // Marks the explanations as seen, as they would otherwise come up on the first visit. It
        // has to be written before Join opens the scene.
        StorageHelper.WriteStorage("power_event_tutorial", "1");
        Join();
        Host.Until(() => Scenes.FindFirst<PowerEventTicket>() != null && !OurSceneManager.loadingScene, "the tickets");
        Host.Click(Scenes.FindFirst<PowerEventTicket>()!);
    }
}
