using Quorzel.Interface;

[assembly: Template<Quorzel.TopNotchToastPanel>("TopNotchToast")]

namespace Quorzel;

sealed partial class TopNotchToastPanel : ITemplate
{
    const float PictureSize = 88;

    public static SceneObject Build()
    {
        var (bar, item, level) = (new Artwork(null, PictureSize), new Artwork(null, 120), Theme.Title3.Label(Theme.Ink));
        var (number, name) = (new Words("Number", Theme.Title1, Theme.BrassLight), new Words("Name", Theme.Title3, Theme.Ivory));
        var title = new Words("Title", Theme.Body2, Theme.Mist, wraps: true) { Object = { ActiveSelf = false }, Term = "tokens_available" };
        var levelMark = new SceneObject("Level")
        {
            ActiveSelf = false,
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.Brass,
                    Radius = Corners.Pill,
                    TakesRays = false,
                },
                new HorizontalGroup { Alignment = Alignment.MiddleCenter, Padding = new(20, 6) },
            },
            Children = { new Words("Text", level) },
        };
        var counter = new Row("Counter", Theme.Space.BetweenTargets, Alignment.MiddleCenter) { Children = { bar, number, levelMark } };
        var gift = new Row("Item", Theme.Space.BetweenTargets, Alignment.MiddleCenter)
        {
            Object = { ActiveSelf = false },
            Children = { item, name },
        };
        var panel = new Column("Bar", 4, Alignment.MiddleCenter) { Object = { ActiveSelf = false }, Children = { title, counter } };
        return new SceneObject("TopNotchToast")
        {
            // Above the edge, however high the canvas is.
            Transform =
            {
                AnchorMin = new(0.5f, 1),
                AnchorMax = new(0.5f, 1),
                Pivot = new(0.5f, 1),
                AnchoredPosition = new(0, 400),
            },
            Components =
            {
                Theme.Popup.Image(Theme.Radius.Panel),
                new VerticalGroup
                {
                    Alignment = Alignment.MiddleCenter,
                    Padding = new(Theme.Space.BetweenBlocks, Theme.Space.BetweenTargets),
                },
                new ContentFitter { Width = Fit.Preferred, Height = Fit.Preferred },
                new TransparencyGroup { BlocksRays = false },
                new TopNotchToastPanel
                {
                    barPanel = panel,
                    itemPanel = gift,
                    levelImage = levelMark,
                    barImage = bar.Image,
                    itemImage = item.Image,
                    barText = number.Label,
                    levelText = level,
                    itemName = name.Label,
                    barTitle = title,
                },
            },
            Children = { panel, gift },
        };
    }
}
