/*
 * Checks what a seat and its surroundings do with the state: the ring of time, bubbles, scores,
 * the password of a table, popups that run out and invitations. Most tests open a state, build a
 * seat with Sit or a component by hand, then change the state with Apply or let time pass through
 * Host. GameStore, the Unidux store and the popup scheduler are reached statically, so a test sets
 * up there whatever its component will read.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Games;

public sealed class SeatsTests : TableStage
{
    /// <summary>
    /// Begins the state of the tests of the ring. These numbers fit a full time of 2 + 1 × 20 = 22
    /// seconds.
    /// </summary>
    const string Turns = """ "state_tm_constant":2,"state_tm_factor":1,"game_options":{"play_timeout":20} """;

    /// <summary>
    /// Builds one seat on a canvas that also carries the manager of the bubbles, and returns the
    /// seat, not the table. The setting for the new ring is made before the seat exists.
    /// </summary>
    SceneObject Sit(int screenSeat = 0)
    {
        Resources.Register(typeof(State).Assembly);
        SignedIn.Settings!.new_player_turn = true;
        return Scenes
            .Place(
                new SceneObject("Table")
                {
                    Components = { new Canvas(), new CanvasScaler(), new ActionBubblesManager() },
                    Children = { PlayerUI.Seat(screenSeat, isPlaying: screenSeat == 0) },
                }
            )
            .Children[0];
    }

    /// <summary>
    /// With 11 of 22 seconds left the ring is half full. The same 11 fills it for a player who is
    /// away and for a computer, and 60 is capped at 1. Entries that are no numbers count as no time
    /// and must not throw.
    /// </summary>
    [Theory]
    [InlineData("[11,0,0,0]", 0, 0.5f)]
    [InlineData("[false,\"x\",0,0]", 0, 0)]
    [InlineData("[0,11,0,0]", 1, 1)] // away
    [InlineData("[0,0,11,0]", 2, 1)] // a computer
    [InlineData("[0,0,0,60]", 3, 1)]
    public void The_ring_shows_the_time_left(string timeouts, int seat, float fill)
    {
        Open(
            Turns
                + """, "state":"in_hand","players_away":[false,true,false,false],"players_info":[{"id":7},{"id":8},{"login":"c"},{"id":9}] """
        );
        var ring = Sit(seat).FindDeepChild("TurnRing")!;
        Apply("timeouts = " + timeouts);
        Assert.Equal(fill, ring.Get<TurnRing>()!.FillAmount, 3);
        Assert.Equal(fill > 0, ring.IsActive);
    }

    [Fact]
    public void The_ring_is_empty_when_the_time_is_over_and_away_between_games()
    {
        Open(Turns + """, "state":"in_hand","timeouts":[11,0,0,0] """);
        var ring = Sit().FindDeepChild("TurnRing")!;
        // The two waits lie on either side of the 11 seconds: 10.9, then 11.1.
        Host.Seconds(10.9);
        Assert.True(ring.IsActive);
        Host.Seconds(0.2);
        Assert.False(ring.IsActive);
        Apply("timeouts = [22,0,0,0]");
        Assert.True(ring.IsActive);
        // The 22 seconds have hardly begun, so it is the state that hides the ring here and not
        // the time.
        Apply("state = \"after_hands\"");
        Assert.False(ring.IsActive);
    }

    [Fact]
    public void Seats_bear_a_state_that_has_hardly_anything()
    {
        Open("");
        var seat = Sit();
        // Replaces the whole state by one without players, hand or settings of time, and with one
        // timeout instead of four. The frames that follow must pass without an exception, and the
        // 5 must not light the ring.
        GameStore.SetGS(
            new JObject
            {
                ["id"] = 1,
                ["module"] = "Games::Vavader",
                ["timeouts"] = new JArray(5),
            },
            silent: true
        );
        Host.Frames(3);
        Assert.False(seat.FindDeepChild("TurnRing")!.IsActive);
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    [InlineData(-1, false)]
    public void A_bubble_stands_at_its_speaker_for_its_time(int speaker, bool isSeen)
    {
        Open("");
        var seat = Sit();
        SharedEvents.OnActionBubbleEmit.Raise(
            new()
            {
                content = "8",
                player = speaker,
                duration = 1,
            }
        );
        // With a duration of 1 the bubble still stands after 1.9 seconds and is gone after 2.1.
        // Speakers 1 and -1 must not appear at seat 0.
        Host.Seconds(1.9);
        Assert.Equal(isSeen, seat.FindDeepChild("ActionBubble(Clone)") != null);
        Host.Seconds(0.2);
        Assert.Null(seat.FindDeepChild("ActionBubble(Clone)"));
    }

    /// <summary>
    /// As partners, seats 0 and 2 show 14 and seats 1 and 3 show 9, whatever the overall scores
    /// become. Without partnering each seat shows its own overall score, and the team scores are
    /// ignored.
    /// </summary>
    [Theory]
    [InlineData("[14,9]", "overall_scores = [1,2,3,4]", "14", "9", "14", "9")]
    [InlineData("[5,5]", "partnering = false", "0", "40", "12", "12")]
    public void Scores_are_those_of_the_team_or_the_player(string teams, string change, params string[] shown)
    {
        Open(
            """
            "state":"in_hand","partnering":true,"overall_scores":[0,40,12,12],"team_scores":
            """ + teams
        );
        Apply(change);
        // ToArray builds the four seats once; left lazy, each assertion below would place them
        // again.
        var texts = Enumerable
            .Range(0, 4)
            .Select(seat =>
            {
                var (text, image) = (new Label(), new Image());
                Scenes.Place(
                    new SceneObject
                    {
                        Components =
                        {
                            image,
                            new PlayerScoreUI
                            {
                                index = seat,
                                scoreText = text,
                                seatImage = image,
                            },
                        },
                        Children = { new SceneObject { Components = { text } } },
                    }
                );
                return (text.Text, image.Color);
            })
            .ToArray();
        Assert.Equal(shown, texts.Select(text => text.Text));
        var best = shown.Select(int.Parse).Max().ToString();
        // Everyone who shares the best score is green, so 14 marks two seats.
        Assert.All(texts, text => Assert.Equal(text.Text == best, text.Color == DesignConsts.GREEN));
    }

    [Fact]
    public void A_password_opens_only_the_table_it_came_with_until_it_is_refused()
    {
        Open("");
        UniduxWrapper.Dispatch(GameListReducer.ActionType.UpdateGoToGame, new JObject { ["gameID"] = 4711 });
        UniduxWrapper.Dispatch(GameListReducer.ActionType.SetGamePassword, "secret");
        Assert.Equal("secret", SitHereUI.GetPassword());
        // Going to another table drops the password, and coming back to the first does not restore
        // it.
        UniduxWrapper.Dispatch(GameListReducer.ActionType.UpdateGoToGame, new JObject { ["gameID"] = 4712 });
        UniduxWrapper.Dispatch(GameListReducer.ActionType.UpdateGoToGame, new JObject { ["gameID"] = 4711 });
        Assert.True(string.IsNullOrEmpty(SitHereUI.GetPassword()));

        UniduxWrapper.Dispatch(GameListReducer.ActionType.SetGamePassword, "changed meanwhile");
        // The refusal names the table that the password was set for, here 4711.
        MuxReceiver.HandleError(["error", 4711, "UserError", "Incorrect password"]);
        Assert.True(string.IsNullOrEmpty(SitHereUI.GetPassword()));
    }

    [Fact]
    public void The_time_that_is_over_closes_its_own_popup_and_no_other()
    {
        Open(""" "timeouts":[2,0,0,0] """);
        Scenes.Place(new SceneObject("LightBoxCanvas") { Components = { new Canvas() } });
        var bar = new Image();
        Show(
            "bid",
            new SceneObject
            {
                Components =
                {
                    bar,
                    new TimerPopupUI { timeImg = bar },
                },
            }
        );
        Show("other", new SceneObject());
        // Longer than the 2 seconds in the state, so the popup that holds the timer must have
        // closed itself by now.
        Host.Seconds(3);
        Assert.False(PopupsScheduler.ContainsPopup("bid"));
        Assert.True(PopupsScheduler.ContainsPopup("other"));

        static void Show(string id, SceneObject content) =>
            PopupsScheduler.Show(new BasePopup(id) { Template = new Template(id, () => content) });
    }

    /// <summary>
    /// The invitation fails only when both conditions meet; either one alone leads to the sharing
    /// popup.
    /// </summary>
    [Theory]
    [InlineData("play_again", "new_game", "invite_failed")]
    [InlineData("play_again", "in_hand", "sharing")]
    [InlineData("", "new_game", "sharing")]
    public void Nobody_is_invited_to_a_table_that_waits_for_the_players_of_the_last(string source, string state, string popup)
    {
        Sit();
        Resources.Register(new Template("SharingPopUp", () => new SceneObject()));
        Scenes.Place(new SceneObject("LightBoxCanvas") { Components = { new Canvas() } });
        Open($""" "join-source":"{source}","state":"{state}" """);
        InviteGameButton.Invite();
        Assert.True(PopupsScheduler.ContainsPopup(popup));
    }
}
