namespace Quorzel.Interface;

/// <summary>Marks the field that takes the keys, and one whose text is wrong.</summary>
sealed class FocusRing : Component, ISelectHandler
{
    bool hasError;

    public bool HasError
    {
        get => hasError;
        set
        {
            hasError = value;
            Show(Selection.Current == Object);
        }
    }

    public void OnSelect() => Show(true);

    public void OnDeselect() => Show(false);

    void Show(bool isHere)
    {
        // A field that is destroyed loses the keys last.
        if (Object.Get<RoundedImage>() is not { } face)
            return;
        face.OutlineColor = hasError ? Theme.Coral : Theme.BrassLight;
        face.OutlineWidth = isHere || hasError ? Theme.States.FocusRing : 0;
    }
}
