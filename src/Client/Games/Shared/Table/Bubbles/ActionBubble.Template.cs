using Quorzel.Interface;

[assembly: Template<Quorzel.ActionBubble>("Games/ActionBubble")]

namespace Quorzel;

sealed partial class ActionBubble : ITemplate
{
    /// <summary>Half as large as it is seen on an upright table.</summary>
    public static SceneObject Build()
    {
        const float width = 150,
            height = 30,
            picture = 32;
        var text = new RichLabel
        {
            Color = Theme.Ink,
            IsBold = true,
            FontSize = 18,
            LargestSize = 18,
            SmallestSize = 15,
            TakesRays = false,
        };
        var area = new LayoutElement { PreferredWidth = width, PreferredHeight = height };
        var image = new Artwork(null, picture) { Object = { ActiveSelf = false } };
        return new SceneObject("ActionBubble")
        {
            Components =
            {
                // Boards lie in the world, and reach under the seats.
                new Canvas { OverridesSorting = true, SortingLayer = SortingLayer.InGameTemp },
                new TransparencyGroup { BlocksRays = false },
                new RoundedImage
                {
                    Color = Theme.Ivory,
                    Radius = 18,
                    Shadow = new(new(0, -4), 10, Theme.Rest.Color),
                    TakesRays = false,
                },
                new HorizontalGroup
                {
                    Alignment = Alignment.MiddleCenter,
                    Padding = new(14, 8),
                    Spacing = 6,
                },
                new ReadingOrder(),
                new ContentFitter { Width = Fit.Preferred, Height = Fit.Preferred },
                new ActionBubble
                {
                    text = text,
                    textArea = area,
                    image = image.Image,
                },
            },
            Children =
            {
                new SceneObject("Text") { Transform = { Size = new(width, height) }, Components = { text, area } },
                image,
            },
        };
    }
}
