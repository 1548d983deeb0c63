/*
 * Builds the head of one score column and updates it. Build stacks the name labels, the score and
 * a thin line, and returns the component rather than its object, so that the caller can go on to
 * ShowNames and ShowScore. These two touch different parts and can be called in either order.
 */
using Quorzel.Interface;

namespace Quorzel;

/// <summary>The head of a column: who plays there, and the score above a line in the colour of how it stands.</summary>
sealed class ScoreColumn : Component
{
    const float LineWidth = 64, LineHeight = 6;

    public required Label[] Names { get; init; }
    public required Label Score { get; init; }
    public required RoundedImage Standing { get; init; }

    public static ScoreColumn Build(string name)
    {
        // Three is the most a column can name; ShowNames leaves out a fourth.
        Label[] names = [.. Enumerable.Range(0, 3).Select(_ => Theme.Body2.Label(Theme.Mist))];
        var (score, standing) = (Theme.Headline1.Label(Theme.Ivory), new RoundedImage { Radius = Corners.Pill, TakesRays = false });
        score.Wraps = false;
        var column = new ScoreColumn { Names = names, Score = score, Standing = standing };
        // Asking for no width but a flexible share keeps columns equally wide, however long the
        // names are. The priority puts this element above the vertical group, which would ask for
        // the width of its contents.
        var head = new SceneObject(name) { Components = { new VerticalGroup { Alignment = Alignment.UpperCenter, Spacing = 4 }, new LayoutElement { PreferredWidth = 0, FlexibleWidth = 1, LayoutPriority = 2 }, column } };
        foreach (var label in names)
        {
            label.Wraps = false;
            head.Children.Add(new SceneObject("Login") { Components = { label } });
        }
        head.Children.Add(new SceneObject("FinalScore") { Components = { score } });
        head.Children.Add(new SceneObject("Standing") { Transform = { Size = new(LineWidth, LineHeight) }, Components = { standing, new LayoutElement { PreferredWidth = LineWidth, PreferredHeight = LineHeight } } });
        return column;
    }

    public void ShowNames(IReadOnlyList<string> names)
    {
        for (var i = 0; i < Names.Length; i++)
        {
            // A label without a name is switched off and leaves no gap; a later call with more
            // names brings it back.
            Names[i].Object.SetActive(i < names.Count);
            if (i < names.Count)
                RunTimeTextFixer.FixShortened(Names[i], names[i], NameRoom(names.Count));
        }
    }

    /// <param name="standing">Above 0 for who leads, below for who trails.</param>
    public void ShowScore(string score, int standing)
    {
        Score.Text = score;
        // Only the sign counts: 1 and 40 give the same green, and 0 is gray.
        Standing.Color = standing switch { > 0 => DesignConsts.GREEN, < 0 => DesignConsts.RED, _ => DesignConsts.DARK_GRAY };
    }

    /// <summary>Sides have half of the popup, players alone a quarter.</summary>
    static float NameRoom(int names) => names > 1 ? 300 : 168;
}
