using Quorzel.Utilities;
using Utilities.Patterns;

namespace Quorzel.Client.Tests.Utilities;

public class SceneHelpersTests
{
    [Fact]
    public void The_first_service_stays_and_later_ones_go()
    {
        using var host = new TestHost();
        var first = Scenes.Place(new SceneObject { Components = { new Service() } });
        var second = Scenes.Place(new SceneObject { Components = { new Service() } });
        host.Frames();
        Assert.True(second.IsDestroyed);
        Assert.Equal(1, Service.Instance!.Starts);

        first.DestroyNow();
        Assert.Null(Service.Instance);
        var third = Scenes.Place(new SceneObject { Components = { new Service() } });
        Assert.Same(third.Get<Service>(), Service.Instance);
    }

    [Fact]
    public void A_second_controller_goes_at_once_and_the_first_leaves_with_its_object()
    {
        using var host = new TestHost();
        var first = Scenes.Place(new SceneObject { Components = { new Controller() } });
        var second = Scenes.Place(new SceneObject { Components = { new Controller() } });
        Assert.True(second.IsDestroyed);
        Assert.Same(first.Get<Controller>(), Controller.Instance);
        first.DestroyNow();
        Assert.Null(Controller.Instance);
    }

    [Fact]
    public void A_direct_child_is_found_before_a_deeper_one()
    {
        using var host = new TestHost();
        var deep = new SceneObject("Title") { Children = { new SceneObject("Old") } };
        var direct = new SceneObject("Title");
        var root = new SceneObject
        {
            Children =
            {
                new SceneObject("Row") { Children = { deep } },
                direct,
            },
        };
        Assert.Same(direct, root.FindDeepChild("Title"));

        direct.Name = "Other";
        Scenes.Place(root);
        root.ClearDeepChild("Title");
        host.Frames();
        Assert.Same(deep, root.FindDeepChild("Title"));
        Assert.Empty(deep.Children);
    }

    sealed class Service : DoNotDestroy<Service>
    {
        public int Starts;

        protected override void InitializeOnAwake() => Starts++;
    }

    sealed class Controller : Singleton<Controller>;
}
