namespace Quorzel.Interface;

/// <summary>Marks the object that takes the keys.</summary>
sealed class FocusRing : Component, ISelectHandler
{
    public void OnSelect() => Show(Theme.States.FocusRing);

    public void OnDeselect() => Show(0);

    void Show(float width)
    {
        // A field that is destroyed loses the keys last.
        if (Object.Get<RoundedImage>() is not { } face)
            return;
        face.OutlineColor = Theme.BrassLight;
        face.OutlineWidth = width;
    }
}
