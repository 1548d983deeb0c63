/*
 * Plays the action cards of one list, one for each picture, on a running two-player table and
 * checks that none of the answers is refused. For each picture the loop passes on to a turn in
 * which the player is free, has Lay deal a fresh position, drops the card, disturbs two rounds of
 * three and lets DealPlayer answer what follows. A counter of whole states, fed by
 * GameStore.OnSetGS, joins the steps: Disturb waits for it to rise, and the end of a round demands
 * that it has stood still. PassOn has to come before Lay, because the position is meant for a
 * player who may move.
 */
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer;
using Quorzel.Rules.Deal;

namespace Quorzel.Client.Tests.Games;

/// <summary>Every action card of every list, played by mouse and then by the opponent, on a slow line that also breaks.</summary>
public sealed class DealActionsTests : PlayedTable
{
    /// <summary>
    /// The delay leaves a gap between a drop and its answer, in which Disturb can strike.
    /// </summary>
    private protected override LocalServerOptions ServerOptions => ForTesters with { AnswerDelay = TimeSpan.FromMilliseconds(300) };

    [Theory]
    [InlineData("ZevizOvev")]
    [InlineData("VororeroVizo")]
    [InlineData("ZodadaDeal")]
    public void No_action_leaves_the_table_waiting(string game)
    {
        using var host = new PlayingHost(Server, new MemoryDisk(), small: true, language: "English");
        host.ComeHome();
        OurWebSocket.Instance!.Send(
            "engine",
            "play_now",
            [
                0,
                game,
                new JObject
                {
                    ["num_players"] = 2,
                    ["game_options"] = new JObject { ["play_timeout"] = 300 },
                },
            ]
        );
        host.Click("Start");
        var player = new DealPlayer(host);
        var states = 0;
        GameStore.OnSetGS.Add(_ => states++);

        // The loop below repeats until CanDrop allows the card, so one that cannot be dropped by
        // itself would keep it going for ever. Cards that share a picture are played once.
        var played = DealGame
            .Current.List.All.Where(card =>
                card.IsAction && !DealRules.StopCards.Contains(card.Name) && card.Name is not ("double_the_rent" or "force_to_pay")
            )
            .Select(card => card.Picture)
            .Distinct()
            .ToList();
        for (var i = 0; i < played.Count; i++)
        {
            var (picture, target) = (played[i], Face(played[i]).IsBuilding ? DealPlays.Properties : DealPlays.Discards);
            JToken? card;
            do
            {
                // The opponent may have locked what the card would take.
                PassOn(host, player);
                // Odd rounds also give the player a just_say_no.
                Lay(picture, isProtected: i % 2 == 1);
                card = null;
                // Lay gives the player three cards at most, so a hand of four or more cannot be
                // the new one. The condition also fills card, which the lines after it rely on.
                host.Until(
                    () =>
                        IsFree
                        && GameStore.GetMyStack() is { Count: < 4 } hand
                        && (card = hand.FirstOrDefault(entry => DealHand.FaceOf(entry)!.Picture == picture)) is not null,
                    "the cards to lie"
                );
                host.Seconds(1);
            } while (!DealPlays.CanDrop(target, (int)card!["val"]!));
            // Jail, in which the opponent may be, too, has brought the next turn already.
            bool IsPlayed() => !IsFree || DealHand.Moves > 0 || GameStore.GetMyStack().All(entry => (int)entry["id"]! != (int)card["id"]!);
            player.Drop(card, target, IsPlayed);
            // Rounds 0 and 3 go undisturbed, 1 and 4 lose the line, 2 and 5 reload. Together with
            // the odd and even rounds of Lay, six pictures in a row meet each pairing of
            // protection and disturbance once.
            if (i % 3 > 0)
            {
                Disturb(host, isCut: i % 3 == 1, () => states);
                // What had not been sent is back in the hand.
                if (!IsPlayed())
                    player.Drop(card, target, IsPlayed);
            }

            // Taken only now, since Disturb itself brings a whole state. One that arrives from
            // here on means that the server did not accept an answer.
            var before = states;
            player.Play(() => IsOver || IsFree);
            host.Seconds(1);
            Assert.True(before == states, $"{picture}: an answer was refused");
            player.SeeHand();
        }
    }

    /// <summary>To the player's next turn, if this one has begun.</summary>
    static void PassOn(PlayingHost host, DealPlayer player)
    {
        if (IsFree && !IsOver)
        {
            host.Click("Pass");
            host.Until(() => !IsFree, "the turn to end");
        }
        player.Play(() => IsOver || IsFree);
        if (!IsOver)
            return;
        // A finished game has no next turn, so a new one is begun and played up to the player's
        // first free moment.
        host.PlayAgain();
        player.Play(() => IsFree);
    }

    static bool IsOver => GameStore.InState("after_hands");

    /// <summary>The player may play, and is asked nothing.</summary>
    static bool IsFree => DealGameUI.Instance is { IsMyTurn: true, CurrentActivePopUp: "" };

    static DealCard Face(string picture) => DealGame.Current.List.All.First(card => card.Picture == picture);

    void Disturb(TestHost host, bool isCut, Func<int> states)
    {
        // Read before the line breaks, so that a state which returns at once still counts as new.
        var before = states();
        if (isCut)
            Server.Control.Drop();
        else
            GameStore.ReloadGame(false);
        host.Until(() => states() > before, "the state", 30);
        host.Seconds(0.5);
    }

    /// <summary>Both players hold the card, and something to lose.</summary>
    static void Lay(string card, bool isProtected)
    {
        var (list, used, me) = (DealGame.Current.List, new HashSet<int>(), GameStore.GetMyIndex());
        // The query is lazy, and that matters: for "brown brown" the first value enters used
        // before the second is looked for, so two different cards are found. Names with no card
        // left give -1 and are dropped. As used is shared by all stacks, those filled first get
        // the scarce cards.
        JArray Cards(string names) =>
            new(
                names
                    .Split(' ')
                    .Select(name =>
                        Enumerable
                            .Range(0, list.All.Count)
                            .Where(value =>
                                list[value].Picture == name
                                || (list[value] is { IsProperty: true, IsWild: false } property && property.Color[0] == name)
                            )
                            .FirstOrDefault(value => !used.Contains(value), -1)
                    )
                    .Where(value => value >= 0 && used.Add(value))
            );
        // The properties suit the card: a hotel finds a brown set with a house, a rent card finds
        // its own first colour, and the others find a red one.
        GameStore.UpdateGameState(
            new JObject
            {
                ["action"] = "reset_cards",
                ["source"] = GameStore.Source,
                ["stacks"] = new JObject
                {
                    [$"stack_p_{me}"] = Cards($"{card} 10" + (isProtected ? " just_say_no" : "")),
                    [$"stack_p_{1 - me}"] = Cards($"{card} {card} 1"),
                    [$"prop_{me}"] = Cards(
                        card == "hotel"
                            ? "brown brown house"
                            : $"brown brown {(Face(card).Name == "rent" ? Face(card).Color[0] : "red")} black"
                    ),
                    [$"prop_{1 - me}"] = Cards("blue blue lightblue wildcard_all"),
                    [$"bank_{me}"] = Cards("5 3 birthday"),
                    [$"bank_{1 - me}"] = Cards("1 4 2"),
                    ["stack_table_fire"] = Cards("saher 7"),
                },
            }
        );
    }
}
