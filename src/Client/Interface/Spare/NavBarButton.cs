namespace Quorzel;

/// <summary>A button of the navigation bar that can be drawn above the light box, while something explains it.</summary>
public sealed class NavBarButton : Component
{
    const int AboveLightbox = 2;

    public SceneObject? button;

    public void ApplyLightboxSortingLayer()
    {
        var canvas = button!.GetOrAdd<Canvas>();
        canvas.OverridesSorting = true;
        canvas.SortingLayer = SortingLayer.Lightbox;
        canvas.SortingOrder = AboveLightbox;
    }

    public void RestoreOriginalSortingLayer() => button!.Get<Canvas>()?.Destroy();
}
