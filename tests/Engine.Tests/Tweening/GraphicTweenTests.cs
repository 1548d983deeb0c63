using SkiaSharp;

namespace Quorzel.Engine.Tests;

public class GraphicTweenTests
{
    [Fact]
    public void Pictures_groups_and_materials_change_and_are_killed_each_for_itself()
    {
        using var host = new TestHost(200, 200);
        var image = new Image { Color = new SKColor(0, 0, 0, 255), FillAmount = 0 };
        var group = new TransparencyGroup();
        var panel = Scenes.Place(new SceneObject("panel") { Components = { image, group } });
        image.ColorTo(new SKColor(200, 100, 0, 255), 0.2).Ease(Ease.Linear);
        image.FillTo(1, 0.2).Ease(Ease.OutBack);
        group.FadeTo(0.5f, 0.2);
        image.Material.FloatTo(Material.ShineLocation, 1, 0.2);
        panel.Transform.ScaleTo(2, 0.2);
        host.Seconds(0.1);
        Assert.Equal(new SKColor(100, 50, 0, 255), image.Color);

        Tweens.Kill(image);
        image.FadeTo(0, 0.1);
        host.Seconds(0.1);
        Assert.Equal(new SKColor(100, 50, 0, 0), image.Color);
        Assert.Equal((0.5f, 1f, 2f), (group.Alpha, image.Material.GetFloat(Material.ShineLocation), panel.Transform.LocalScale.X));
    }
}
