using System.Numerics;
using Quorzel.Helpers.UI;
using Quorzel.Shared.UI.Generic;

namespace Quorzel.Client.Tests.Interface;

public class LayoutHelperTests
{
    [Theory]
    [InlineData(Alignment.UpperLeft, 0, 110, 0)]
    [InlineData(Alignment.UpperRight, 40, 150, 150)]
    public void A_flexible_grid_breaks_into_rows(Alignment alignment, float first, float second, float third)
    {
        using var host = new TestHost();
        var items = Enumerable
            .Range(0, 3)
            .Select(_ => new SceneObject
            {
                Components =
                {
                    new LayoutElement { PreferredWidth = 100, PreferredHeight = 40 },
                },
            })
            .ToArray();
        var grid = new SceneObject("Grid")
        {
            Transform = { Size = new(250, 400) },
            Components =
            {
                new FlexibleGridLayoutGroup { Spacing = new(10), Alignment = alignment },
            },
        };
        foreach (var item in items)
            grid.Children.Add(item);
        Scenes.Place(new SceneObject("Canvas") { Components = { new Canvas() }, Children = { grid } });
        host.Frames();
        Assert.Equal([first, second, third], items.Select(item => item.Transform.OffsetMin.X));
        Assert.Equal([0, 0, -50], items.Select(item => item.Transform.OffsetMax.Y));
    }

    [Theory]
    [InlineData(300, 0, false, 300)]
    [InlineData(900, 0, false, 500)]
    [InlineData(300, 0, true, 500)]
    [InlineData(100, 200, false, 200)]
    public void A_limiter_keeps_a_size_between_its_ends(float size, float least, bool stretches, float expected)
    {
        using var host = new TestHost();
        var item = new SceneObject
        {
            Transform = { Size = new(size, 10) },
            Components =
            {
                new RectSizeLimiter
                {
                    m_maxSize = new(500, 0),
                    m_minSize = new(least, 0),
                    stretchHorizontally = stretches,
                },
            },
        };
        Scenes.Place(new SceneObject { Transform = { Size = new(800, 800) }, Children = { item } });
        Assert.Equal(expected, item.Transform.Size.X);
    }

    [Fact]
    public void Anchors_and_pivot_change_without_a_move()
    {
        using var host = new TestHost();
        var item = new SceneObject
        {
            Transform =
            {
                Size = new(100, 50),
                AnchoredPosition = new(30, 20),
                Angle = 30,
                LocalScale = new(2, 1, 1),
            },
        };
        Scenes.Place(new SceneObject { Transform = { Size = new(800, 600) }, Children = { item } });
        var corners = UIHelper.RectTransformCorners(item.Transform);
        UIHelper.SetPivot(item.Transform, new(0, 1));
        UIHelper.SetAnchorsWhilePreservingPosition(item.Transform, Vector2.Zero, Vector2.One);
        Assert.All(corners.Zip(UIHelper.RectTransformCorners(item.Transform)), pair =>
            Assert.Equal(0, Vector3.Distance(pair.First, pair.Second), 0.01f)
        );
    }
}
