using Quorzel.Interface;

namespace Quorzel;

public sealed partial class PartnersGameScore
{
    const float Width = 84,
        Height = 72,
        HandSize = 50;

    /// <summary>A panel for the templates of games that two sides play.</summary>
    public static SceneObject Build()
    {
        var button = new Button();
        var (ours, theirs) = (new ScoreNumber("Total", Width, Height), new ScoreNumber("Total", Width, Height));
        var (ourHand, theirHand) = (Theme.ButtonS.Label(Theme.BrassLight), Theme.ButtonS.Label(Theme.BrassLight));
        return new Row("Scores", Theme.Space.BetweenBlocks, Alignment.MiddleCenter)
        {
            Components =
            {
                Theme.Panel.Image(Theme.Radius.Panel),
                button,
                new PartnersGameScore
                {
                    button = button,
                    playersTextIndex = [ours.Number, theirs.Number, ourHand, theirHand],
                    overAllScoreBorders = [ours.Line, theirs.Line],
                },
            },
            Children = { Side("ingame.score.us", ours, ourHand), Side("ingame.score.them", theirs, theirHand) },
        };
    }

    static SceneObject Side(string term, ScoreNumber total, Label hand)
    {
        var name = Theme.Body2.Label(Theme.Mist);
        name.Wraps = hand.Wraps = false;
        return new Row("Side", 8, Alignment.MiddleCenter)
        {
            Children =
            {
                new Words("Name", name) { Term = term },
                total,
                new SceneObject("Hand")
                {
                    Components =
                    {
                        new RoundedImage
                        {
                            Color = Theme.Reef,
                            Radius = Corners.Pill,
                            TakesRays = false,
                        },
                        new HorizontalGroup { Alignment = Alignment.MiddleCenter, Padding = new(10, 0) },
                        new LayoutElement { MinWidth = HandSize, PreferredHeight = HandSize },
                    },
                    Children = { new Words("Text", hand) },
                },
            },
        };
    }
}
