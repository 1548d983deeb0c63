namespace Quorzel;

/// <summary>Follows the links in the text beside it, which must take rays.</summary>
public sealed class OpenHyperlinks : Component, IClickHandler
{
    public void OnPointerClick(PointerEvent pointer) => OnClickExternal(pointer);

    /// <summary>For a press that another object has taken.</summary>
    public void OnClickExternal(PointerEvent pointer)
    {
        if (Object.Get<RichLabel>()?.LinkAt(Camera.ScreenToWorld(pointer.Position)) is { } link)
            DeepLinking.GoTo(link);
    }
}
