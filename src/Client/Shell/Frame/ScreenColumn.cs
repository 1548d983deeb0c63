using Quorzel.Interface;

namespace Quorzel.Home;

/// <summary>Keeps what lies in it as wide as a phone's screen in the middle of a wider window.</summary>
static class ScreenColumn
{
    public static SceneObject Around(SceneObject content)
    {
        content.Components.Add(
            new LayoutElement
            {
                MinWidth = 0,
                PreferredWidth = Theme.CanvasWidth - 2 * Theme.Space.ScreenMargin,
                FlexibleWidth = 0,
            }
        );
        var column = new SceneObject("Column")
        {
            Components =
            {
                new HorizontalGroup
                {
                    Padding = new(Theme.Space.ScreenMargin, 0),
                    Alignment = Alignment.UpperCenter,
                    ExpandsHeight = true,
                },
            },
            Children = { content },
        };
        column.Transform.Fill();
        return column;
    }
}
