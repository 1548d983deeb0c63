using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>What both sides have taken in this hand, and what wins it. Beside each stands the colour of its counters.</summary>
sealed class Omani61GameRoundsScore : StateWidget
{
    const float SignSize = 40;

    protected override string[] events { get; } = ["change:gs", "change:gs:eats", "change:gs:state"];

    public required Button scorePopupButton { get; init; }

    /// <summary>Ours in black and in red, then theirs.</summary>
    public required SceneObject[] scores { get; init; }

    public required Label finalScore { get; init; }

    public static SceneObject Build()
    {
        var (button, goal) = (new Button(), Theme.Title2.Label(Theme.Mist));
        SceneObject[] scores = [Side("us", 1), Side("us", 0), Side("them", 1), Side("them", 0)];
        return new SceneObject("Scores")
        {
            Components =
            {
                Theme.Panel.Image(Theme.Radius.Panel),
                TableLayout.Current.IsWide
                    ? new VerticalGroup { Alignment = Alignment.MiddleCenter }
                    : new HorizontalGroup { Alignment = Alignment.MiddleCenter, Spacing = 64 },
                new ReadingOrder(),
                button,
                new Omani61GameRoundsScore
                {
                    scorePopupButton = button,
                    scores = scores,
                    finalScore = goal,
                },
            },
            Children = { scores[0], scores[1], new Words("Goal", goal), scores[2], scores[3] },
        };
    }

    public override void Change()
    {
        var me = GameStore.GetMyIndex();
        RenderScores();
        for (var i = 0; i < scores.Length; i++)
            scores[i].Find("Points")!.Get<Label>()!.Text = PointsOf(i < 2 ? me : me + 1).ToString(CultureInfo.InvariantCulture);
        var goal = GameStore.Read("game_options.final_score").ToText();
        finalScore.Object.SetActive(goal != "" && !GameStore.IsQuickGame());
        finalScore.Text = goal;
    }

    /// <summary>The odd seats count with the black cards.</summary>
    public void RenderScores()
    {
        var isOdd = GameStore.GetMyIndex() % 2 == 1;
        for (var i = 0; i < scores.Length; i++)
            scores[i].SetActive(i is 0 or 3 == isOdd);
    }

    public static void ShowScoresPopup() => PopupsScheduler.Enqueue(new("ingame_scores_popup") { TemplatePath = Omani61.ScoresTemplate });

    protected override void WhenStarted() => scorePopupButton.Clicked.AddListener(ShowScoresPopup);

    static int PointsOf(int side) =>
        GameStore.Read("eats") is JArray eats ? eats.Where((_, seat) => seat % 2 == side % 2).Sum(points => (int)points) : 0;

    static SceneObject Side(string side, int colour)
    {
        var sign = new SceneObject("Counters") { Components = { new HorizontalGroup { Spacing = 2 } } };
        foreach (var suit in colour == 0 ? ["hearts", "diamonds"] : (string[])["spades", "clubs"])
            sign.Children.Add(new Artwork("Suits/" + suit, SignSize) { Image = { Color = colour == 0 ? Theme.Coral : Theme.Mist } });
        return new Row(side, 16, Alignment.MiddleCenter)
        {
            Children =
            {
                PopupPanel.Line("Side", "ingame.score." + side, Theme.Body2, Theme.Mist),
                new Words("Points", Theme.Headline1, Theme.BrassLight),
                sign,
            },
        };
    }
}
