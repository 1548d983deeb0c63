namespace Quorzel;

/// <summary>A button of the navigation bar that can be drawn above the light box, while something explains it.</summary>
public sealed class NavBarButton : Component
{
    const int AboveLightbox = 2;

    public SceneObject? button;

    public void ApplyLightboxSortingLayer()
    {
        var canvas = button!.GetOrAdd<Canvas>();
        button!.GetOrAdd<RayTester>();
        canvas.OverridesSorting = true;
        canvas.SortingLayer = SortingLayer.Lightbox;
        canvas.SortingOrder = AboveLightbox;
    }

    public void RestoreOriginalSortingLayer()
    {
        button!.Get<RayTester>()?.Destroy();
        button.Get<Canvas>()?.Destroy();
    }
}
