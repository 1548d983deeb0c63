/*
 * Plays Zadezuza through the scene: cards are thrown, options and marbles clicked, and the result
 * is read from the screen, the store or the server's log. One test plays turn after turn and lets
 * the server finish the game. Others wait for the player's turn and then set up a situation,
 * mostly with Pretend, which changes the client's store and not the server's state. Playable,
 * Selectable and HasChoice tell from the scene what the player can do at that moment.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Games.Cards;
using Quorzel.Games.Zadezuza;
using Quorzel.LocalServer;
using Quorzel.Rules.Zadezuza;

namespace Quorzel.Client.Tests.Games;

/// <summary>Zadezuza by mouse, from home to the summary.</summary>
public sealed class ZadezuzaTableTests : PlayedTable
{
    private protected override LocalServerOptions ServerOptions => ForTesters;

    [Theory]
    [InlineData("Zadezuza", 4, "Arabic")]
    [InlineData("ZadezuzaComplex", 2, "English")]
    public void A_quick_game_is_played_by_mouse_to_its_summary(string game, int players, string language)
    {
        using var host = SitDown(game, language, new() { ["num_players"] = players }, isQuick: true);
        StorageHelper.ES3_Save(PlayCardHint.Key, 1);
        var isReloaded = false;
        for (var turn = 0; !GameStore.InState("after_hands") && turn < 40; turn++)
        {
            host.Until(() => GameStore.InState("after_hands") || Playable() != null || HasChoice, "something to do", 120);
            host.Seconds(0.5);
            // Reloads at the first playable card from turn 7 on, when the game is well under way.
            // The flag keeps it to one reload, on which the count of requests at the end relies.
            if (turn > 6 && !isReloaded && Playable() != null)
            {
                isReloaded = true;
                TablePicture.AssertSameAfterReload(host, game);
            }
            // A playable card goes first, then the first option of a question, then a marble that
            // can be selected. Cards are dragged on even turns and played without dragging on odd
            // ones.
            if (Playable() is { } card)
                Throw(host, card, drag: turn % 2 == 0);
            else if (Scenes.Find("Option0") is { } option)
                host.Click(option);
            else if (Selectable != null)
                host.Click(Camera.WorldToScreen(Selectable.Transform.Position));
            // The chooser is expected in the scene even when closed, so its scale and not its
            // presence tells whether it wants an answer.
            if (Scenes.Find("MarbleChooser")!.Transform.LocalScale.X > 0)
                host.Click("Pick0");
            host.Seconds(0.5);
        }
        // Somebody else goes on from there.
        Server.Control.PlaysForPlayers = true;
        GameStore.SetAwayPlayer();
        host.Until(() => Scenes.Find("GameSummaryNew") is not null, "the summary", 2000);
        // One request comes from sitting down and one from the reload. A game that needed its
        // state once more fails here, and so does one that ended before the reload.
        Assert.Equal(2, Server.Log.Entries.Count(entry => entry.Name == "engine/get_gs_json"));
    }

    [Fact]
    public void A_partner_is_helped_with_a_seven_once_the_own_marble_is_home()
    {
        using var host = SitDown("Zadezuza", "English", new() { ["num_players"] = 4 });
        host.Until(() => GameStore.InState("in_hand") && GameStore.IsMyTurn(), "the player's turn", 120);
        // Marbles are numbered four to a seat, and the partner sits two seats on. For index 3 the
        // own marbles begin at 12 and the partner's at 4, since (3 + 2) % 4 is 1.
        var (own, partners) = (4 * GameStore.GetMyIndex(), 4 * ((GameStore.GetMyIndex() + 2) % 4));
        Pretend(
            ("hs.threw", "true"),
            ("hs.stacks.stack_fire.contains_new", """[{"id":0,"val":5}]"""),
            ("hs.player_turn", $"{GameStore.GetMyIndex()}"),
            ("valid_actions", $$"""[{"val":5,"actions":[{"id":{{partners}},"action":"move_pawn","options":[{"id":{{own}},"steps":3}]}]}]""")
        );
        // Nothing is clicked: with this split as the only move on offer, the client is expected to
        // send it unasked. The entry is stored by the waiting condition itself, so the one that
        // ended the wait is the one checked.
        string? sent = null;
        host.Until(
            () =>
                (
                    sent = Server
                        .Log.Entries.Select(entry => entry.ToString())
                        .FirstOrDefault(entry => entry.Contains("move_pawn", StringComparison.Ordinal))
                )
                    is not null,
            "the move",
            10
        );
        // The offer is turned round. It listed the partner's marble, with the own one going 3
        // steps as the other part; the move names the own marble and gives the partner's the
        // remaining 4 of the seven.
        Assert.Contains(
            $$$"""{"action":"move_pawn","pawn":{{{own}}},"steps":{"steps":4,"id":{{{partners}}}}""",
            sent!.Replace(" ", "", StringComparison.Ordinal),
            StringComparison.Ordinal
        );
    }

    [Fact]
    public void The_board_shows_where_the_parts_of_a_split_seven_lead()
    {
        using var host = SitDown("Zadezuza", "English", new() { ["num_players"] = 2 });
        host.Until(() => GameStore.InState("in_hand") && GameStore.IsMyTurn(), "the player's turn", 120);
        // An option names the other marble and its share of the seven; the marble that holds the
        // option takes the rest. Marble 0 thus goes 3 steps when marble 1 or 2 goes 4.
        var actions = """
            [{"val":5,"actions":[
                {"id":0,"action":"move_pawn","options":[{"id":1,"steps":4},{"id":2,"steps":4}]},
                {"id":1,"action":"move_pawn","options":[{"id":0,"steps":3}]}
            ]}]
            """;
        Pretend(
            ("hs.pawns", """[{"id":0,"pos":5},{"id":1,"pos":20},{"id":2,"pos":35}]"""),
            ("hs.threw", "true"),
            ("hs.stacks.stack_fire.contains_new", """[{"id":0,"val":5}]"""),
            ("valid_actions", actions),
            ("player_valid_actions", actions),
            ("hs.player_turn", $"{GameStore.GetMyIndex()}")
        );
        // The click goes to where marble 0 is at that moment, so the marbles first get time to
        // reach their pretended cells.
        host.Seconds(2);
        host.Click(Camera.WorldToScreen(ZadezuzaManager.Instance.Marbles[0].Transform.Position));
        // Marble 0 would go from 5 to 8 with its 3 steps, while the other 4 take marble 1 from 20
        // to 24 or marble 2 from 35 to 39.
        host.Until(() => Targets().SequenceEqual([8, 24, 39]), "the three ways", 10);

        // Sorted, because SequenceEqual compares place by place and the holes need not come in the
        // order of their cells.
        static IEnumerable<int> Targets() =>
            ZadezuzaManager.Instance.Holes.Values.Where(hole => hole.highlightRenderer.Object.ActiveSelf).Select(hole => hole.Cell).Order();
    }

    [Fact]
    public void What_a_ten_should_do_is_asked_again_once_the_table_has_turned_with_its_window()
    {
        using var host = SitDown("ZadezuzaComplex", "English", new() { ["num_players"] = 2 });
        host.Until(() => GameStore.IsMyTurn() && Playable() != null, "the player's turn", 120);
        // The same rank in four suits of 13 cards: 8, 8 + 13, 8 + 26 and 8 + 39.
        int[] tens = [8, 21, 34, 47];
        // Sent as an action and not pretended, because the ten is really thrown afterwards. The
        // other hand keeps its number of cards and gets 0, 1, 2 and so on.
        GameStore.UpdateGameState(
            new JObject
            {
                ["action"] = "reset_cards",
                ["stacks"] = new JObject
                {
                    ["stack_p_0"] = new JArray(tens),
                    ["stack_p_1"] = new JArray(Enumerable.Range(0, GameStore.GetStack("stack_p_1").Count)),
                },
            }
        );
        host.Until(() => Playable()?.cardInfo?.val is { } card && tens.Contains(card), "a ten", 30);
        // The cards come to rest.
        host.Seconds(2);
        Throw(host, Playable()!, drag: false);
        host.Until(() => Scenes.Find("Option0") is not null, "the question", 30);
        var upright = Scenes.FindFirst<InGameData>();
        host.LayWindowWide();
        // A destroyed component compares equal to null although the variable still refers to it.
        // Only once the old screen is gone does finding Option0 prove that the new one asks again.
        host.Until(() => upright == null, "the screen for the wide table", 30);
        host.Until(() => Scenes.Find("Option0") is not null, "the question again", 30);
    }

    [Fact]
    public void Who_has_won_is_not_told_that_nothing_can_move()
    {
        using var host = SitDown("Zadezuza", "English", new() { ["num_players"] = 2 });
        host.Until(() => GameStore.InState("in_hand") && GameStore.IsMyTurn(), "the player's turn", 120);
        // Gives each marble a cell of its own in the lane of its seat: marble 6 lies 2 cells after
        // the start of its lane, as 6 % 4 is 2.
        var home = Enumerable
            .Range(0, 8)
            .Select(marble => $$"""{"id":{{marble}},"pos":{{MarbleBoard.LaneOf(MarbleBoard.SeatOf(marble), 2) + marble % 4}}}""");
        // A card without actions on the player's turn would call for the prompt, but with all
        // marbles home it has to stay hidden.
        Pretend(
            ("last_thrown", """{"card":5,"burned":false}"""),
            ("hs.pawns", $"[{string.Join(',', home)}]"),
            ("hs.threw", "false"),
            ("hs.player_turn", $"{GameStore.GetMyIndex()}"),
            ("valid_actions", """[{"val":5,"actions":[]}]""")
        );
        host.Seconds(1);
        Assert.False(Scenes.FindFirst<ZadezuzaTextPrompt>()!.isVisible);
    }

    /// <summary>
    /// Turns each pair into a change command and applies them in one call. ("hs.threw", "true")
    /// becomes ["change",["hs","threw"],true]: dots separate the steps of the path, and the value
    /// is read as JSON, so text needs its own quotes.
    /// </summary>
    static void Pretend(params (string Path, string Value)[] changes) =>
        GameStore.UpdateKeys(
            [.. changes.Select(change => new JArray("change", new JArray(change.Path.Split('.')), Json.Parse(change.Value)))],
            silent: false,
            fromRecording: false
        );

    static ZadezuzaMarble? Selectable => ZadezuzaManager.Instance.Marbles.FirstOrDefault(marble => marble.selectable);

    static bool HasChoice => Scenes.Find("Option0") is not null || Selectable != null;

    /// <summary>
    /// The parent has to be the hand; Throw uses the same sign to see that a card has left it.
    /// </summary>
    static PlayableCard? Playable() =>
        Scenes.FindAll<PlayableCard>().FirstOrDefault(card => card.interactable && card.Object.Parent?.Name == "Hand");

    static void Throw(PlayingHost host, PlayableCard card, bool drag)
    {
        PlayHeld(host, card, drag);
        host.Until(() => card.Object.Parent?.Name != "Hand", "the card to leave the hand", 10);
    }
}
