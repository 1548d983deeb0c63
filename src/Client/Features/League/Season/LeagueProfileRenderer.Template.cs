using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel;

sealed partial class LeagueProfileRenderer : ITemplate
{
    const float PictureSize = 130,
        TierSize = 120,
        DotSize = 24;

    static readonly (SKColor Colour, string Term)[] outcomes =
    [
        (Theme.Mint, "season.won"),
        (Theme.Coral, "season.lost"),
        (Theme.Mist, "season.left"),
    ];

    static float CurveHeight => UprightCanvas.Between(130, 260);

    static float PieSize => UprightCanvas.Between(150, 220);

    public static SceneObject Build()
    {
        var (curve, pie) = (
            new SeasonCurve { Color = Theme.Brass },
            new SharesRing { Colours = Array.ConvertAll(outcomes, outcome => outcome.Colour) }
        );
        var shares = Array.ConvertAll(outcomes, _ => Theme.Title3.Label(Theme.Ivory));
        var profile = new LeagueProfileRenderer
        {
            picture = new(PictureSize),
            name = new(Theme.Headline2, alignment: Alignment.MiddleLeft),
            tier = new() { KeepsProportions = true, TakesRays = false },
            tierText = Theme.Title3.Label(Theme.BrassLight),
            rank = Theme.Headline1.Label(Theme.BrassLight),
            points = Theme.Headline1.Label(Theme.BrassLight),
            games = Theme.Headline1.Label(Theme.BrassLight),
            statsGraph = curve,
            pie = pie,
            shares = shares,
            prize = new("Prize") { Surface = Theme.Buttons.Play, Type = Theme.Title1 },
            tabs = new Column("Tabs") { ExpandsWidth = true },
            BeZorva = PopupPanel.Field(
                "BeZorva",
                PopupPanel.Line("Text", "season.members", Theme.Body1, Theme.Ivory),
                new DesignButton("ToStore") { Term = "season.members.join", Clicked = { () => OurSceneManager.GoToStore("zorva") } }
            ),
            statsLayout = new Column("Stats", Theme.Space.BetweenBlocks) { ExpandsWidth = true },
        };
        profile.statsLayout.Children.Add(
            PopupPanel.Field(
                "LineGraph",
                new SceneObject("Curve")
                {
                    Components =
                    {
                        curve,
                        new LayoutElement { Height = CurveHeight },
                    },
                }
            )
        );
        profile.statsLayout.Children.Add(
            Row(
                "Outcomes",
                new SceneObject("PieGraph")
                {
                    Components =
                    {
                        pie,
                        new LayoutElement { PreferredWidth = PieSize, Height = PieSize },
                    },
                },
                Legend(shares)
            )
        );
        profile.statsLayout.Children.Add(profile.tabs);
        return new PopupPanel("SeasonProfile", "leaderboard")
        {
            Components = { profile },
            Children =
            {
                PopupPanel.Header("season.title"),
                profile.Head(),
                new Row("Figures", Theme.Space.BetweenTargets, Alignment.UpperLeft)
                {
                    ExpandsWidth = true,
                    Children =
                    {
                        Figure(profile.rank, "season.rank"),
                        Figure(profile.points, "season.points_name"),
                        Figure(profile.games, "season.games"),
                    },
                },
                profile.statsLayout,
                profile.BeZorva,
                profile.prize,
            },
        };
    }

    SceneObject Head()
    {
        tierText.Wraps = false;
        return new Row("Head", Theme.Space.Inside)
        {
            Children =
            {
                picture,
                new Column("Names")
                {
                    ExpandsWidth = true,
                    Grows = true,
                    Children = { name, new Words("TierName", tierText, atStart: true) },
                },
                new Artwork("Tier", tier, TierSize),
            },
        };
    }

    static SceneObject Row(string name, params ReadOnlySpan<SceneObject> parts)
    {
        var row = new Row(name, Theme.Space.InsideWide)
        {
            Padding = new(Theme.Space.InsideWide),
            Components =
            {
                new RoundedImage { Color = Theme.Reef, Radius = Theme.Radius.Panel },
            },
        };
        foreach (var part in parts)
            row.Children.Add(part);
        return row;
    }

    static SceneObject Figure(Label number, string term)
    {
        number.Wraps = false;
        return new Column("Figure")
        {
            Padding = new(Theme.Space.Step, Theme.Space.Inside),
            ExpandsWidth = true,
            Components =
            {
                new RoundedImage { Color = Theme.Reef, Radius = Theme.Radius.Panel },
                new LayoutElement { PreferredWidth = 0 },
            },
            Children =
            {
                new SceneObject("Number") { Components = { number } },
                PopupPanel.Line("Name", term, Theme.Body2, Theme.Mist),
            },
        };
    }

    static SceneObject Legend(Label[] shares)
    {
        var legend = new Column("Legend", Theme.Space.Step) { ExpandsWidth = true, Grows = true };
        foreach (var (i, (colour, term)) in outcomes.Index())
        {
            legend.Children.Add(
                new Row("Line", Theme.Space.BetweenTargets)
                {
                    Children =
                    {
                        new SceneObject("Dot")
                        {
                            Components =
                            {
                                new RoundedImage { Color = colour, Radius = Corners.Pill },
                                new LayoutElement { PreferredWidth = DotSize, PreferredHeight = DotSize },
                            },
                        },
                        new Words("Name", Theme.Body1, Theme.Ivory, atStart: true, wraps: true) { Term = term, Grows = true },
                        new Words("Number", shares[i]),
                    },
                }
            );
        }
        return legend;
    }
}
