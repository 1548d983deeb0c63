/*
 * Checks the effects that a card gets when it is held over the table before it is let go. Both
 * tests sit down with VavaderPlayer, deal a chosen hand through Start and play until the wanted
 * card may be used. The mouse then presses the card, drags it up and holds it. The first test
 * compares a long hold with a short one, the second does without special moments and expects the
 * king of hearts to have his own.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Games.SpecialMoments;
using Quorzel.LocalServer;
using Quorzel.LocalServer.Log;

namespace Quorzel.Client.Tests.Games;

/// <summary>Cards that the server lets the player play with an effect, dragged onto the table.</summary>
public sealed class MomentTests : PlayedTable
{
    /// <summary>
    /// The place of the ace among the 13 cards of a suit, which gives the values 12, 25, 38 and 51
    /// for the four suits.
    /// </summary>
    const int Ace = 12;

    private protected override LocalServerOptions ServerOptions => ForTesters;

    [Theory]
    [InlineData(1.7, true)]
    [InlineData(0.6, false)]
    public void A_card_takes_its_effect_along_if_it_was_held_long_enough(double seconds, bool hasMoment)
    {
        using var host = new PlayingHost(Server, new(), small: true, language: "English");
        host.ComeHome();
        var player = new VavaderPlayer(host);
        player.SitDown();
        // One of the four is the ace of trumps, and sooner or later it may be played.
        Start([.. Enumerable.Range(0, 4).Select(static suit => 13 * suit + Ace), .. Enumerable.Range(0, 9)]);
        // Collects the commands of this name from here on. The third element of a command is its
        // name and the fourth holds its arguments, which are checked at the end.
        List<JToken> announced = [];
        GameStore.OnHandleAnimationCmds.Add(commands =>
            announced.AddRange(commands.Where(static command => (string?)command[2] == "play_special_moment"))
        );
        player.Play(static () => Triggers.Count > 0 && GameStore.IsMyTurn() && !GameStore.IsFakeTurn());
        // Noted at once, since the list of triggers belongs to the state and may change with the
        // next message.
        var id = (int)Triggers[0]["card"]!["id"]!;
        var card = CardsController.ins!.allCards[id];
        // The effects are loaded in the background. A card picked up before that would have none
        // to show.
        host.Until(
            () => Scenes.FindFirst<SpecialMomentsCachingController>()!.Object.GetAllInChildren<SpecialMomentEffect>().Count > 3,
            "the effects"
        );
        host.Until(() => VavaderPlayer.IsDealt(card), "the card to lie");

        host.Press(VavaderPlayer.EdgeOf(card));
        host.DragBy(0, 400);
        // The time of holding is counted from the first particles, not from the press, so that a
        // slow start does not shorten it.
        host.Until(() => card.Object.GetAllInChildren<ParticleEmitter>().Exists(static effect => effect.Count > 0), "the charge");
        host.Seconds(seconds);
        host.Release();
        host.Until(() => GameStore.GetMyStack().All(held => (int)held["id"]! != id), "the card to be played");
        // The effect of a card that hits the table is the one that sounds.
        bool Sounds() => card.Object.GetInChildren<SoundSource>() is not null;
        // The long hold waits for the sound. The short one has nothing to wait for, so a second
        // passes in which a wrong effect would be heard.
        if (hasMoment)
            host.Until(Sounds, "the effect to sound");
        else
            host.Seconds(1);
        Assert.Equal(hasMoment, Sounds());
        // A short hold must leave no announcement at all, and a long one exactly one, not one per
        // frame of holding.
        Assert.Equal(hasMoment ? 1 : 0, announced.Count);
        if (hasMoment)
            Assert.Equal((id, GameStore.GetMyIndex()), ((int)announced[0][3]!["card_id"]!, (int)announced[0][3]!["player_index"]!));
    }

    [Fact]
    public async Task Without_moments_the_king_of_hearts_has_an_effect_of_his_own()
    {
        var options = ServerOptions;
        // Needs a server of its own, as the setting is fixed at the start. The settings are copied
        // before one of them is replaced, so the other values stay as in the shared options.
        await using var server = await LocalServerHost.StartAsync(
            options with
            {
                Settings = new(options.Settings) { ["can_play_special_moment"] = false },
            }
        );
        using var host = new PlayingHost(server, new(), small: true);
        host.ComeHome();
        Quorzel.Home.HomeHub.SetCurrentGame("Trix");
        var player = new VavaderPlayer(host);
        player.SitDown();
        // With all hearts, the seven among them, the player opens the first kingdom.
        Start(Enumerable.Range(0, 13));
        host.Until(() => Scenes.Find("HandOptions") is { IsActive: true }, "the choice", 30);
        host.Click(Scenes.Find("HandOptions")!.FindDeepChild("KingButton")!);
        player.Play(static () => GameStore.InState("in_hand") && GameStore.IsMyTurn() && !GameStore.IsFakeTurn());

        host.Seconds(1);
        // The whole suit was dealt, so the king is in the hand. Single throws if the scene has no
        // such card or more than one.
        host.Press(VavaderPlayer.EdgeOf(CardsController.ins!.allCards.Single(static card => card.Value == Trix.KingOfHeartsCardValue)));
        host.DragBy(0, 400);
        host.Seconds(1.8);
        // The message has to reach the server while the card is still held, as the button is let
        // go only afterwards. It is looked for among the incoming frames of the server's log.
        host.Until(
            () =>
                server.Log.Entries.Any(static entry =>
                    entry.Kind == TrafficKind.FrameIn && entry.ToString().Contains("play_king_moment", StringComparison.Ordinal)
                ),
            "the king to be played"
        );
        host.Release();
    }

    /// <summary>
    /// Gives the client a start message with a hand of the test's choice, in a single deal under
    /// the key "0". No cards are named for the other seats.
    /// </summary>
    static void Start(IEnumerable<int> hand) =>
        GameStore.UpdateGameState(
            new JObject { ["action"] = "start", ["cards_to_deal"] = new JArray(new JObject { ["0"] = new JArray(hand) }) }
        );

    /// <summary>
    /// A missing or null entry gives an empty list, so that the callers can count without a check.
    /// </summary>
    static JArray Triggers => GameStore.Read("moment_triggers") as JArray ?? [];
}
