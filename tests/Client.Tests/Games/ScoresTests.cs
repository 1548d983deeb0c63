/*
 * Checks what the score displays and the view of the last trick show for a given state. Each test
 * opens a table from a fragment of JSON, then builds the component under test and reads its
 * labels, colours, images or activity. Where a change matters, Apply alters the open state after
 * the component has been placed, so the test also covers the reaction to it.
 */
namespace Quorzel.Client.Tests.Games;

public class ScoresTests : TableStage
{
    /// <summary>
    /// Collects the texts below each visible T in the order in which the scene yields them, without
    /// the empty ones. The tests rely on that order to tell one column from the next.
    /// </summary>
    static string[] Texts<T>()
        where T : Component =>
        [
            .. Scenes
                .FindAll<T>(includeInactive: false)
                .SelectMany(part => part.Object.GetAllInChildren<Label>())
                .Select(label => label.Text)
                .Where(text => text != ""),
        ];

    /// <summary>
    /// Columns follow the seats 0, 2, 1, 3, so partners stand side by side: overall scores 38, 21,
    /// 40, 64 read 38 40 21 64, and the round 4, 0, 20, 2 reads 4 20 0 2. HandPartner repeats a
    /// team's score for both partners, while Vavader has one column for each team.
    /// </summary>
    [Theory]
    [InlineData("Vavader", """ "team_scores":[14,9],"track_scores":[[[0,9],1,7,true]] """, "14 9", "1.(7) 0 9")]
    [InlineData("Leekha", """ "overall_scores":[38,21,40,64],"track_scores":[[[4,0,20,2],1]] """, "38 40 21 64", "1. 4 20 0 2")]
    [InlineData("HandPartner", """ "team_scores":[14,9],"track_scores":[[[4,9,10,0],3,false]] """, "14 14 9 9", "1. 4 10 9 0")]
    public void Each_column_tells_who_plays_there_and_how_it_stands(string game, string scores, string finals, string round)
    {
        if (GameStore.GetGame(game) is null)
            GameStore.EnterGame(game, new Vavader());
        Resources.Register(typeof(ScoresPopUpNew).Assembly);
        // The fourth player has neither id nor login, which must give the heading Empty.
        Open(
            $$""" "state":"in_hand","partnering":true,"players_info":[{"id":7,"login":"A"},{"id":8,"login":"B"},{"id":9,"login":"C"},{}],{{scores}} """,
            game
        );
        var canvas = Scenes.Place(new SceneObject("Canvas") { Components = { new Canvas(), new CanvasScaler() } });
        Resources.Load<Template>("Prefabs/Popups/Games/ScoresPopup")!.Create(canvas);
        Host.Frames(3);
        var heads = Texts<ScoreColumn>();
        // Numbers and names come mixed from the same heads; whatever parses as an integer is taken
        // for a score.
        Assert.Equal(finals.Split(' '), heads.Where(text => int.TryParse(text, out _)));
        Assert.StartsWith("A C B Empty", string.Join(' ', heads.Where(text => !int.TryParse(text, out _))), StringComparison.Ordinal);
        Assert.Equal(round.Split(' '), Texts<ScoreRow>());
    }

    [Fact]
    public void The_last_hand_counts_at_the_table_as_in_the_summary()
    {
        Open(""" "state":"in_hand","partnering":true,"team_scores":[0,0],"final_result":{"winners":[],"losers":[],"draw":false} """);
        var score = new Label();
        Scenes.Place(
            new SceneObject
            {
                Components =
                {
                    score,
                    new PlayerScoreUI { scoreText = score, seatImage = new Image() },
                },
            }
        );
        // The team scores stay at 0, so the 8 can come only from the pair [0,8] in final_result.
        Apply("""final_result = {"winners":[[0,8],[2,8]],"losers":[[1,0],[3,0]],"draw":false}""", "state = \"after_hands\"");
        Assert.Equal("8", score.Text);
    }

    /// <summary>
    /// The last value is the index of the text that flickers. It is -1 for equal scores, which is
    /// what FindIndex gives when nothing matches.
    /// </summary>
    [Theory]
    [InlineData("[0,0]", "[0,12]", "0 12 2 3", 1)]
    [InlineData("[14,9]", "[20,9]", "20 9 2 3", 0)]
    [InlineData("[14,9]", "[14,9]", "14 9 2 3", -1)]
    public void The_side_that_has_gained_draws_the_eye(string before, string after, string texts, int flickering)
    {
        Open($$""" "state":"in_hand","partnering":true,"team_scores":{{before}},"hs":{"num_eaten":[0,1,2,3],"bidder":0,"bid":7} """);
        var corner = Scenes.Place(PartnersGameScore.Build()).Get<PartnersGameScore>()!;
        Host.Seconds(2);
        Apply("team_scores = " + after);
        Assert.Equal(texts.Split(' '), corner.playersTextIndex.Select(text => text.Text));
        // A flickering text is recognised by its lowered alpha, so a moment must pass for the
        // fading to begin.
        Host.Seconds(0.1);
        Assert.Equal(flickering, Array.FindIndex(corner.playersTextIndex, text => text.Color.Alpha < 255));
    }

    [Theory]
    [InlineData("TarneebSyrian41", true, false)]
    [InlineData("TarneebEgyptian", false, true)]
    [InlineData("Vavader", false, false)]
    public void Each_relative_of_Vavader_has_its_own_beside_the_scores(string game, bool isSyrian, bool isEgyptian)
    {
        if (GameStore.GetGame(game) is null)
            GameStore.EnterGame(game, new Vavader());
        Open(""" "state":"in_hand" """, game);
        var (syrian, egyptian) = (new SceneObject("Syrian"), new SceneObject("Egyptian"));
        Scenes.Place(TarneebGameRoundsScore.Build(syrian, egyptian));
        Assert.Equal((isSyrian, isEgyptian), (syrian.IsActive, egyptian.IsActive));
    }

    /// <summary>
    /// A card's place is its player's seat counted from the own one: with leader 3 and me 1 the
    /// first card lies at 3 - 1 = 2, then 3, 0 and 1. With three players the places are 0, 1 and 3,
    /// and 2 stays empty.
    /// </summary>
    [Theory]
    [InlineData(4, 1, 3, "[12,25,40,51]", "2 3 0 1")]
    [InlineData(3, 0, 1, "[12,25,40]", "1 3 0")]
    public void The_last_trick_lies_as_it_was_played(int players, int me, int leader, string cards, string places)
    {
        Resources.Register(typeof(LastRoundUI).Assembly);
        Resources.Mount(Path.Combine(AppContext.BaseDirectory, "assets"));
        Open($$""" "state":"in_hand","hs":{"last_round":[{{leader}},{{cards}}]} """, players: players, me: me);
        var popup = Scenes.Place(LastRoundUI.Build());
        Host.Frames();
        var view = popup.Get<LastRoundUI>()!;
        var played = Json.Parse(cards).Select(card => Resources.Load<Sprite>(CardDesign.Current.Face((int)card, isClassic: false)));
        // An image that is inactive does not count, so a card that is not shown gives -1 and
        // fails.
        Assert.Equal(
            places.Split(' ').Select(int.Parse),
            played.Select(face => Array.FindIndex(view.cardsImage, image => image.Object.IsActive && image.Sprite == face))
        );
    }

    /// <summary>
    /// The name of the game is not enough: in Trix the current hand decides.
    /// </summary>
    [Theory]
    [InlineData("Batak", "", true)]
    [InlineData("Trix", "Games::Trix::Ltoosh", true)]
    [InlineData("Trix", "Games::Trix::Trix", false)]
    [InlineData("Basra", "", false)]
    public void The_last_trick_is_offered_where_tricks_are_taken(string game, string hand, bool isOffered)
    {
        Open($$""" "state":"in_hand","current_hand":"{{hand}}" """, game);
        Assert.Equal(isOffered, new LastRoundCardsGameButton().IsOffered);
    }
}
