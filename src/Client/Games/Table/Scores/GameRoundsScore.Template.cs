/*
 * Builds the score panel for the templates of games: four cells in a row and, if wanted, the round
 * after them. Score makes a cell whose PlayerScoreUI gets the seat, the number and the face to
 * colour. Build hands the cells, the round and the button on the panel to one GameRoundsScore.
 */
using Quorzel.Interface;

namespace Quorzel;

public partial class GameRoundsScore
{
    const float NumberHeight = 72;

    /// <summary>Wide tables have a narrow corner.</summary>
    static (float Number, float Inside, float Between) Widths => TableLayout.Current.IsWide ? (72, 8, 14) : (92, 12, Theme.Space.Inside);

    /// <summary>A panel for the templates of games.</summary>
    public static SceneObject Build(bool withRounds = true)
    {
        var button = new Button();
        // The place in the array is the seat, so scores[2] belongs to seat 2. Four are made
        // whatever the number of players, and only the first two carry a word for their side.
        SceneObject[] scores = [Score(0, "ingame.score.us"), Score(1, "ingame.score.them"), Score(2), Score(3)];
        // Stays null without rounds, and the component gets that null too, so whatever uses it has
        // to allow for it.
        var rounds = !withRounds ? null : new SceneObject("Rounds") { Components = { Theme.Caption2.Label(Theme.Mist), new LocalizedText { Term = "game.round" } } };
        var panel = new SceneObject("Scores")
        {
            Components =
            {
                Theme.Panel.Image(Theme.Radius.Panel),
                new HorizontalGroup { Alignment = Alignment.MiddleCenter, Padding = new(Theme.Space.BetweenTargets, 0), Spacing = Widths.Between },
                new ReadingOrder(),
                button,
                new GameRoundsScore { scorePopupButton = button, scores = scores, rounds = rounds },
            },
        };
        foreach (var score in scores)
            panel.Children.Add(score);
        if (rounds is not null)
            panel.Children.Add(rounds);
        return panel;
    }

    static SceneObject Score(int seat, string? term = null)
    {
        // Read from the current layout while building; a panel keeps these widths if the layout
        // changes later.
        var widths = Widths;
        var number = Theme.Headline2.Label(Theme.Ivory);
        var face = new RoundedImage { Radius = 20, TakesRays = false };
        var text = new SceneObject("Text") { Components = { number } };
        // The text takes its size from the face around it, which the layout element below sets.
        text.Transform.Fill();
        var score = new SceneObject($"Score{seat}") { Components = { new HorizontalGroup { Alignment = Alignment.MiddleCenter, Spacing = widths.Inside }, new ReadingOrder() } };
        if (term is not null)
        {
            var side = Theme.Body2.Label(Theme.Mist);
            side.Wraps = false;
            score.Children.Add(new SceneObject("Side") { Components = { side, new LocalizedText { Term = term } } });
        }
        // Least and preferred width are equal, so a score of 5 takes the same room as one of 150
        // and the row does not shift.
        score.Children.Add(new SceneObject("PlayerScore")
        {
            Components =
            {
                face,
                new LayoutElement { MinWidth = widths.Number, PreferredWidth = widths.Number, PreferredHeight = NumberHeight },
                new PlayerScoreUI { index = seat, scoreText = number, seatImage = face, applyNewColors = true },
            },
            Children = { text },
        });
        return score;
    }
}
