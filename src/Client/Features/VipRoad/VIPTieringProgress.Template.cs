/*
 * Builds the card of the VIP road and declares the parts that its logic fills. Build makes the
 * labels, pictures and buttons first, then places each in the tree and gives the same one to the
 * component, so that a change made through a property is seen on the card. The pictures start
 * transparent and the card itself inactive; texts, fill and fades come later, when the component
 * follows the balance.
 */
using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel.VIPTiering;

sealed partial class VIPTieringProgress
{
    const float PictureSize = 160,
        IconSize = 44;

    public required LocalizedText levelText { get; init; }
    /// <summary>
    /// Its fill and the numbers over it are set together by ShownPoints, so writing one alone would
    /// make them disagree.
    /// </summary>
    public required GlowingProgressbar progressbar { get; init; }
    public required Label progressBarText { get; init; }
    /// <summary>
    /// Tells the whole balance in points, whereas the numbers on the bar stop at what the milestone
    /// needs.
    /// </summary>
    public required Label pointsText { get; init; }
    /// <summary>
    /// Gets the same number of points as its Count, set along with pointsText.
    /// </summary>
    public required LocalizedText pointsWord { get; init; }
    /// <summary>
    /// RefreshButton switches it, so that it can be pressed only with enough tokens and no claim
    /// under way.
    /// </summary>
    public required QuorzelGenericButton claimButton { get; init; }

    /// <summary>Tells what the milestone brings.</summary>
    public required QuorzelGenericButton crownBtn { get; init; }
    public required QuorzelGenericButton infoButton { get; init; }
    /// <summary>
    /// Loaded by Render together with the icon of the points.
    /// </summary>
    public required Image milestoneImage { get; init; }
    public required Image pointsIconImage { get; init; }

    /// <summary>Milestones with a wish have a ground of their own.</summary>
    public required Image special { get; init; }

    /// <summary>What another milestone replaces.</summary>
    public required TransparencyGroup Moving { get; init; }

    /// <summary>Nothing is seen of it before its picture is there.</summary>
    internal static Image ToCome() =>
        new()
        {
            KeepsProportions = true,
            TakesRays = false,
            Color = SKColors.Transparent,
        };

    public static SceneObject Build()
    {
        var (level, bar, barText, points) = (
            new LocalizedText { Term = "vip_progress.level" },
            new GlowingBar("Progress", 40),
            Theme.Caption2.Label(Theme.Ivory),
            Theme.Title1.Label(Theme.BrassLight)
        );
        (barText.IsBold, barText.Wraps, points.Wraps) = (true, false, false);
        var word = new LocalizedText { Term = "vip_road.points" };
        var (claim, crown, info) = (
            new GenericButton("ClaimMilestone")
            {
                Surface = Theme.Buttons.Play,
                Height = Theme.ButtonHeight.Medium,
                Term = "vip_road.claim_button_text",
            },
            new IconButton("Crown", "crown"),
            new IconButton("Info", "info")
        );
        // The group goes on the milestone's picture alone, so the bar, the texts and the buttons
        // stay in sight while one milestone fades into the next.
        var (picture, icon, moving) = (ToCome(), ToCome(), new TransparencyGroup());
        // Starts with an alpha of 0, the look of an ordinary milestone; Render fades it to 1 for
        // one with a wish and back to 0 for one without.
        var special = new RoundedImage
        {
            Gradient = new(new SKColor(0xFF5C1428), new SKColor(0xFF2A0C1A)),
            Radius = Theme.Radius.Panel,
            OutlineColor = Theme.Brass,
            OutlineWidth = 3,
            TakesRays = false,
            Color = SKColors.White.WithAlpha(0),
        };
        // Covers the card instead of taking a place in the column: IgnoresLayout keeps it out of
        // the order of lines, and Fill below stretches it.
        var ground = new SceneObject("Special")
        {
            Components =
            {
                special,
                new LayoutElement { IgnoresLayout = true },
            },
        };
        ground.Transform.Fill();
        // The numbers are laid over the bar in the same way, outside its layout and stretched to
        // its size, so that their width does not change the bar.
        var numbers = new Words("Numbers", barText) { Components = { new LayoutElement { IgnoresLayout = true } } };
        numbers.Transform.Fill();
        bar.Children.Add(numbers);
        // In the top row the texts have a preferred width of 0 and a flexible width of 1: they
        // take the room that the picture and the two icon buttons leave, however long the words
        // are.
        return new Column("VipRoad", Theme.Space.BetweenBlocks)
        {
            Object = { ActiveSelf = false },
            Padding = new(Theme.Space.Inside),
            ExpandsWidth = true,
            Components =
            {
                Theme.Panel.Image(Theme.Radius.Panel),
                new VIPTieringProgress
                {
                    levelText = level,
                    progressbar = bar.Component,
                    progressBarText = barText,
                    pointsText = points,
                    pointsWord = word,
                    claimButton = claim.Component,
                    crownBtn = crown.Component,
                    infoButton = info.Component,
                    milestoneImage = picture,
                    pointsIconImage = icon,
                    special = special,
                    Moving = moving,
                },
            },
            Children =
            {
                ground,
                new Row("Top", Theme.Space.BetweenBlocks)
                {
                    Children =
                    {
                        new Artwork("Milestone", picture, PictureSize) { Components = { moving } },
                        new Column("Texts", 4)
                        {
                            ExpandsWidth = true,
                            Components =
                            {
                                new LayoutElement { PreferredWidth = 0, FlexibleWidth = 1 },
                            },
                            Children =
                            {
                                new Words("Title", Theme.Title1, Theme.Ivory, atStart: true, wraps: true) { Term = "vip_road.title" },
                                new Words("Level", Theme.Body2, Theme.Mist, atStart: true, wraps: true) { Component = level },
                                new Row("Line", 8)
                                {
                                    Children =
                                    {
                                        new Artwork("Icon", icon, IconSize),
                                        new Words("Points", points),
                                        new Words("Word", Theme.Body2, Theme.Mist, wraps: true) { Component = word },
                                    },
                                },
                            },
                        },
                        crown,
                        info,
                    },
                },
                bar,
                claim,
            },
        };
    }
}
