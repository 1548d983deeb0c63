/*
 * Plays whole tables by mouse through DealPlayer and checks that play goes on where it could
 * stall: from the summary to another table, after a reload or a lost line in the middle of a
 * payment, and at the key for burning cards. Start seats the player and confirms the game and the
 * number of players. The tests then steer by GameStore and by Question, the name of the popup that
 * is open.
 */
using Newtonsoft.Json.Linq;

namespace Quorzel.Client.Tests.Games;

/// <summary>The games that trade property by mouse, from home to the summary.</summary>
public sealed class DealTableTests : PlayedTable
{
    [Theory]
    [InlineData("ZevizOvev", "Arabic", 4)]
    [InlineData("VororeroVizo", "English", 2)]
    [InlineData("ZodadaDeal", "English", 4)]
    public void A_game_is_played_by_mouse_to_its_summary_and_another_one_after_it(string game, string language, int players)
    {
        using var host = Start(game, language, players);
        // The ID is kept to tell the next table from this one.
        var (first, player) = (GameStore.GameID, new DealPlayer(host));
        player.Play(() => GameStore.InState("after_hands") || player.Actions >= 12);
        // The rest of the game is played for the player.
        Server.Control.PlaysForPlayers = true;
        // A turn of the player that is still open is finished here, so that the long wait for the
        // summary needs no mouse.
        player.Play(() => GameStore.InState("after_hands") || !GameStore.IsMyTurn());
        host.Until(() => Scenes.Find("GameSummaryNew") is not null, "the summary", 600);
        // Switched off before the next table, where the player's moves must again come from the
        // mouse.
        Server.Control.PlaysForPlayers = false;
        host.Seconds(2);

        host.Click("PlayAgain");
        host.Until(() => GameStore.GameID != first && GameStore.InState("new_game"), "the next table", 30);
        host.Click("Start");
        player.Play(() => GameStore.InState("in_hand") && GameStore.IsMyTurn() && DealHand.Moves > 0);
    }

    [Fact]
    public void What_the_server_asks_is_asked_again_when_the_table_comes_back()
    {
        using var host = Start("ZevizOvev", "English", 2);
        var player = new DealPlayer(host);
        foreach (var isCut in new[] { false, true })
        {
            player.Play(() => HasToPay);
            var isBack = false;
            // isBack is declared inside the loop, so the handler of the first round sets only its
            // own variable and cannot disturb the second.
            GameStore.OnSetGS.Add(_ => isBack = true);
            if (isCut)
                Server.Control.Drop();
            else
                GameStore.ReloadGame(false);
            // Both parts are needed: the old popup alone could satisfy HasToPay, and the state may
            // arrive before its question is shown.
            host.Until(() => isBack && HasToPay, "the question", 30);
            // The table can be looked at meanwhile.
            var popup = Scenes.Find("PaymentPopUp")!.Get<TransparencyGroup>()!;
            host.Press("Peek");
            host.Frames(2);
            Assert.Equal(0, popup.Alpha);
            host.Release();
            host.Frames(2);
            Assert.Equal(1, popup.Alpha);

            // A refused answer brings the whole state.
            isBack = false;
            // Answers just the payment, so that the next wait sees this one question go.
            player.Act();
            host.Until(() => Question == "", "the answer to be sent");
            player.Play(() => GameStore.InState("after_hands") || (GameStore.IsMyTurn() && !GameStore.InActionState()));
            host.Seconds(1);
            Assert.False(isBack);
            player.SeeHand();
        }
    }

    [Fact]
    public void A_key_opens_the_choice_of_what_to_burn_once_the_hand_is_too_large()
    {
        using var host = Start("ZevizOvev", "English", 2);
        new DealPlayer(host).Play(() => DealGameUI.Instance is { IsMyTurn: true } && Question == "");
        host.PressKey(Key.B);
        Assert.Equal("", Question);

        // Copied, so that the cards added below do not enter the stored state before UpdateKeys
        // reports them.
        var hand = (JArray)GameStore.GetStack($"stack_p_{GameStore.GetMyIndex()}").DeepClone();
        // Fills the hand to eight with ids it does not hold yet: seven cards get one more, five
        // get three. ToArray settles the ids before the hand grows.
        foreach (var id in Enumerable.Range(0, 110).Except(hand.Select(card => (int)card["id"]!)).Take(8 - hand.Count).ToArray())
            hand.Add(new JObject { ["id"] = id, ["val"] = 0 });
        GameStore.UpdateKeys(
            [
                new JArray(
                    "change",
                    new JArray("hs", "stacks", $"stack_p_{GameStore.GetMyIndex()}"),
                    new JObject { ["contains_new"] = hand }
                ),
            ],
            silent: true,
            fromRecording: false
        );
        host.Frames(2);
        host.PressKey(Key.B);
        Assert.Equal("BurnPopUp", Question);
    }

    /// <summary>Not for what the player buys himself: that he is asked by the client alone.</summary>
    static bool HasToPay => Question == "PaymentPopUp" && GameStore.Read("in_action.action").ToText() == "pay";

    /// <summary>
    /// Empty both when nothing is asked and when there is no table.
    /// </summary>
    static string Question => DealGameUI.Instance?.CurrentActivePopUp ?? "";

    PlayingHost Start(string game, string language, int players)
    {
        var host = SitDown(game, language, new() { ["num_players"] = players });
        Assert.Equal((game, players), (GameStore.GetGameModuleName(), GameStore.GetNumPlayers()));
        return host;
    }
}
