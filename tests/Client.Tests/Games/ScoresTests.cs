namespace Quorzel.Client.Tests.Games;

public class ScoresTests : TableStage
{
    static string[] Texts<T>() where T : Component =>
        [.. Scenes.FindAll<T>(includeInactive: false).SelectMany(part => part.Object.GetAllInChildren<Label>()).Select(label => label.Text).Where(text => text != "")];

    [Theory]
    [InlineData("Vavader", """ "team_scores":[14,9],"track_scores":[[[0,9],1,7,true]] """, "14 9", "1.(7) 0 9")]
    [InlineData("Leekha", """ "overall_scores":[38,21,40,64],"track_scores":[[[4,0,20,2],1]] """, "38 40 21 64", "1. 4 20 0 2")]
    public void Each_column_tells_who_plays_there_and_how_it_stands(string game, string scores, string finals, string round)
    {
        Resources.Register(typeof(ScoresPopUpNew).Assembly);
        Open($$""" "state":"in_hand","partnering":true,"players_info":[{"id":7,"login":"A"},{"id":8,"login":"B"},{"id":9,"login":"C"},{}],{{scores}} """, game);
        var canvas = Scenes.Place(new SceneObject("Canvas") { Components = { new Canvas(), new CanvasScaler() } });
        Resources.Load<Template>("Prefabs/Popups/Games/ScoresPopup")!.Create(canvas);
        Host.Frames(3);
        var heads = Texts<ScoreColumn>();
        Assert.Equal(finals.Split(' '), heads.Where(text => int.TryParse(text, out _)));
        Assert.Contains(heads, text => text.StartsWith("Empty", StringComparison.Ordinal));
        Assert.Equal(round.Split(' '), Texts<ScoreRow>());
    }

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
        Assert.Equal(places.Split(' ').Select(int.Parse), played.Select(face => Array.FindIndex(view.cardsImage, image => image.Object.IsActive && image.Sprite == face)));
    }
}
