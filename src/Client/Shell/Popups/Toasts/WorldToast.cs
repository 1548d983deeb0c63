using Quorzel.Interface;

namespace Quorzel;

/// <summary>Lets a toast lie in the world and yet be as large as anything of the interface, however near the camera is.</summary>
sealed class WorldToast : Component
{
    public static SceneObject Build(SceneObject content, params ReadOnlySpan<Component> components)
    {
        var toast = new SceneObject("Toast")
        {
            Layer = SceneObject.InterfaceLayer,
            Components =
            {
                new Canvas
                {
                    InWorld = true,
                    SortingLayer = SortingLayer.Lightbox,
                    SortingOrder = 1,
                },
            },
            Children =
            {
                new SceneObject("Content") { Components = { new WorldToast() }, Children = { content } },
            },
        };
        foreach (var component in components)
            toast.Components.Add(component);
        return toast;
    }

    protected override void WhenCreated() => Transform.LocalScale = new(2 * Camera.HalfHeight / Theme.CanvasHeight);
}
