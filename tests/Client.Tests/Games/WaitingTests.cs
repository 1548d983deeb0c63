/*
 * Checks what players see while a table waits for its game: the offer to start, the table's
 * settings and the seats before a competition's game. Each test opens a state first and then lets
 * Show create the popup from its template under a new canvas, because the popup's content follows
 * from that state. The results are read from the visible parts, their texts and their sizes. The
 * last test also changes the players while the popup is open and lets time pass.
 */
namespace Quorzel.Client.Tests.Games;

public sealed class WaitingTests : TableStage
{
    public WaitingTests() => Resources.Register(typeof(State).Assembly);

    static SceneObject Show(string path)
    {
        var canvas = Scenes.Place(new SceneObject("Canvas") { Components = { new Canvas(), new CanvasScaler() } });
        return Resources.Load<Template>(path)!.Create(canvas);
    }

    /// <summary>
    /// Without player data seat 0 may start the game, and seat 1 only reads a message; is_host at
    /// seat 1 gives that seat the start button. Sharing takes the place of inviting when whatsapp
    /// is set. In a competition even seat 0 gets no start button, but a message and the time.
    /// </summary>
    [Theory]
    [InlineData("", 0, "Start Invite TableSettings")]
    [InlineData(""" "whatsapp":true """, 0, "Start Share TableSettings")]
    [InlineData("", 1, "Message TableSettings")]
    [InlineData(""" "players_info":[{"id":100},{"id":7,"is_host":true}] """, 1, "Start Invite TableSettings")]
    [InlineData(""" "competition_id":5 """, 0, "Message Time")]
    public void Whoever_opened_the_table_starts_the_game(string state, int me, string shown)
    {
        // The comma is added only when there is something to append, so that the state remains
        // valid JSON.
        Open(""" "state":"new_game" """ + (state == "" ? "" : "," + state), me: me);
        var popup = Show("Prefabs/Popups/Games/All/StartInvitePopUp");
        Assert.Equal(
            shown,
            string.Join(
                ' ',
                popup.Children.Where(part => part.ActiveSelf && part.Name is not ("Title" or "Corner")).Select(part => part.Name)
            )
        );
    }

    [Fact]
    public void The_offer_to_start_takes_no_press_before_it_is_seen()
    {
        Open(""" "state":"new_game", "quick":true """);
        var popup = Show("Prefabs/Popups/Games/All/StartInvitePopUp").Get<StartInvitePopUp>()!;
        // As soon as it can be reached.
        Host.Press(popup.startButton.Object);
        // The press goes through only once the button can be reached, so an alpha above zero at
        // this point shows that the popup did not take it while fully transparent.
        Assert.True(popup.Object.Get<TransparencyGroup>()!.Alpha > 0);
    }

    /// <summary>
    /// The parts are final score, timeout, password, kicking, leaving and type of game. A quick
    /// game hides its final score of 61, and a table with num_rounds shows none either. Kicking
    /// reads On unless no_kick_or_reseat is set, while the mark for leaving is On only with
    /// punishable.
    /// </summary>
    [Theory]
    [InlineData(
        """ "password":"", "game_options":{"final_score":61,"play_timeout":8,"no_kick_or_reseat":true} """,
        "Vavader",
        "61|8||Off|Off|Casual Game"
    )]
    [InlineData(
        """ "password":"12", "quick":true, "game_options":{"final_score":61,"play_timeout":8,"punishable":true} """,
        "Vavader",
        "|8|12|On|On|quick_round"
    )]
    [InlineData(""" "num_rounds":10, "game_options":{"play_timeout":20} """, "Estimation", "|20||On|Off|quick_round")]
    public void The_table_tells_what_holds_at_it(string state, string module, string told)
    {
        Open(state, module);
        var popup = Show("Prefabs/Popups/Games/GameOptionsPopUp").Get<GameOptionsPopUp>()!;
        Assert.Equal(
            told,
            string.Join(
                '|',
                Seen(popup.finalScore),
                Seen(popup.timeout),
                Seen(popup.password),
                Mark(popup.allowKicking),
                Mark(popup.noLeaving),
                popup.gameTypeValueLocalize.Term
            )
        );

        // A hidden label and a visible one without text both give an empty part.
        static string Seen(TextLabel value) => value.Object.IsActive ? value.Text : "";
        static string Mark(RoundedImage option) => option.Object.GetInChildren<LocalizedText>()!.Term;
    }

    [Fact]
    public void A_table_of_Baloot_tells_whether_breaches_are_called_out()
    {
        Open(""" "qoyod_game":true """, "Baloot");
        var qoyod = Show("Prefabs/Popups/Games/GameOptionsPopUp").Get<GameOptionsPopUp>()!.qoyod;
        Assert.True(qoyod.Object.IsActive);
        Assert.Equal("On", qoyod.Object.GetInChildren<LocalizedText>()!.Term);
    }

    /// <summary>Those who wear the back of a card have an entrance.</summary>
    [Fact]
    public void Whoever_sits_down_before_a_competitions_game_comes_in_and_whoever_follows_is_seen_at_once()
    {
        // Cached under id 1, the same key under which the other player's active items name a card
        // back.
        StorageHelper.UpdateCachedItemValue(new() { id = 1, applies_on = "card_back" }, "{}", useIdAsKey: true);
        // The items are JSON inside a JSON string, and the single quotes spare a second level of
        // escaping.
        const string worn =
            """{"id":101,"login":"Omar","active_custom_items":"{'1':{'applies_on':'card_back'},'2':{'applies_on':'seat_name'}}"}""";
        Open($$""" "state":"new_game","competition_id":5,"players_info":[{"id":{{Me}},"login":"Nour"},{{worn}}] """, players: 2);
        // With two players at the table, the second one is shown at index 2, not 1.
        var seats = Show("Prefabs/Popups/Games/All/StartInvitePopUpNew").Get<StartInvitePopUpNew>()!.gameTreeController.gameTreeProfles;
        var (mine, other) = (seats[0], seats[2]);
        // Scale times alpha is zero as soon as either hides the seat, and 1 only when it is shown
        // in full.
        float Size(GameTreeProfile seat) => seat.avatar.Transform.LocalScale.X * seat.avatar.Object.Get<TransparencyGroup>()!.Alpha;
        // The player's own seat is there at once, while the other's entrance has yet to begin.
        Assert.Equal((1, 0), (Size(mine), Size(other)));

        // He has left before he was there.
        Host.Seconds(0.1);
        // An empty object frees the seat a tenth of a second into the entrance. The place must
        // then be shown in full at once and not stay half grown.
        Apply($$"""players_info = [{"id":{{Me}},"login":"Nour"},{}]""");
        Assert.Equal(1, Size(other));

        Apply($$"""players_info = [{"id":{{Me}},"login":"Nour"},{{worn}}]""");
        Host.Seconds(2);
        Assert.Equal(1, Size(other));
        // Angles are read within a full turn, so 350 is ten degrees to the other side: the three
        // cards lie fanned out at 30, 10 and -10.
        Assert.Equal([30, 10, 350], other.cardImages.Select(card => (int)MathF.Round(card.Transform.Angle)));
        var crown = other.loginTextUI.Object.Find("Crown")!.Transform;
        // The crown must have ended its own movement too, at full width and upright.
        Assert.Equal((1, 0), (crown.LocalScale.X, MathF.Round(crown.Angle)));
    }
}
