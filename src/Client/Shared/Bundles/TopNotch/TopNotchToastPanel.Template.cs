using Quorzel.Interface;

[assembly: Template<Quorzel.TopNotchToastPanel>("TopNotchToast")]

namespace Quorzel;

sealed partial class TopNotchToastPanel : ITemplate
{
    const float PictureSize = 88;

    public static SceneObject Build()
    {
        var (bar, item, level) = (Picture(PictureSize), Picture(120), Theme.Title3.Label(Theme.Ink));
        var (number, name) = (Theme.Title1.Label(Theme.BrassLight), Theme.Title3.Label(Theme.Ivory));
        number.Wraps = name.Wraps = false;
        var title = new SceneObject("Title")
        {
            ActiveSelf = false,
            Components =
            {
                Theme.Body2.Label(Theme.Mist),
                new LocalizedText { Term = "tokens_available" },
            },
        };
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
            Children = { new SceneObject("Text") { Components = { level } } },
        };
        var counter = Row("Counter", bar.Object, new SceneObject("Number") { Components = { number } }, levelMark);
        var gift = Row("Item", item.Object, new SceneObject("Name") { Components = { name } });
        var panel = new SceneObject("Bar")
        {
            ActiveSelf = false,
            Components =
            {
                new VerticalGroup { Alignment = Alignment.MiddleCenter, Spacing = 4 },
            },
            Children = { title, counter },
        };
        gift.ActiveSelf = false;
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
                    barImage = bar,
                    itemImage = item,
                    barText = number,
                    levelText = level,
                    itemName = name,
                    barTitle = title,
                },
            },
            Children = { panel, gift },
        };
    }

    static SceneObject Row(string name, params ReadOnlySpan<SceneObject> children)
    {
        var row = new SceneObject(name)
        {
            Components =
            {
                new HorizontalGroup { Alignment = Alignment.MiddleCenter, Spacing = Theme.Space.BetweenTargets },
                new ReadingOrder(),
            },
        };
        foreach (var child in children)
            row.Children.Add(child);
        return row;
    }

    static Image Picture(float size)
    {
        var image = new Image { KeepsProportions = true, TakesRays = false };
        _ = new SceneObject("Picture")
        {
            Components =
            {
                image,
                new LayoutElement { PreferredWidth = size, PreferredHeight = size },
            },
        };
        return image;
    }
}
