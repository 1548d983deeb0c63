using SkiaSharp;

namespace Quorzel;

/// <summary>A button whose face darkens while pressed, and whose parts go down with it.</summary>
public sealed class NewQuorzelButton : Component, IPressHandler
{
    static readonly SKColor lit = SKColors.White,
        dark = new(0xFFB4B4B4);

    /// <summary>What moves while the button is pressed, and how far.</summary>
    public Transform[] childrenPositions = [];
    public float step;

    public void OnPointerDown(PointerEvent pointer)
    {
        Darken(true);
        MoveDown();
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        Darken(false);
        MoveUp();
    }

    public void MoveDown() => Move(-step);

    public void MoveUp() => Move(step);

    /// <param name="DisableButton">Shows the button as one that cannot be pressed.</param>
    public void ChangeButtonColor(SKColor outlineColor, bool DisableButton = false)
    {
        Darken(DisableButton);
        if (Object.GetInChildren<RoundedImage>() is { } outlined)
            outlined.OutlineColor = outlineColor;
    }

    void Darken(bool isDark)
    {
        if (Object.Get<Image>() is { } face)
            face.Color = isDark ? dark : lit;
    }

    void Move(float up)
    {
        foreach (var child in childrenPositions)
            child.LocalPosition += new System.Numerics.Vector3(0, up, 0);
    }
}
