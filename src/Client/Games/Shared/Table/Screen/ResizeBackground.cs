using System.Numerics;

namespace Quorzel;

public enum ScaleOptions
{
    /// <summary>Stretched over the whole view.</summary>
    defaultScale,

    /// <summary>As wide as the view, in proportion.</summary>
    x,

    /// <summary>As high as the view, in proportion.</summary>
    y,
    onlyX,
    onlyY,
}

/// <summary>Fits a picture that lies in the world to what the camera shows of it.</summary>
public sealed class ResizeBackground : Component
{
    public ScaleOptions scaleOptions { get; set; }

    public SpriteRenderer? spriteRenderer { get; set; }

    /// <summary>Whoever loads the picture says when it is there.</summary>
    public bool changeFromOtherScript { get; set; }

    public void ChangeFromOut() => ChangeSize();

    protected override void WhenStarted()
    {
        if (!changeFromOtherScript)
            ChangeSize();
    }

    void ChangeSize()
    {
        spriteRenderer = spriteRenderer.OrNull() ?? Object.Get<SpriteRenderer>();
        var sprite = spriteRenderer.OrNull()?.Sprite;
        if (sprite == null)
            return;
        var before = Transform.LocalScale;
        Transform.LocalScale = Vector3.One;
        var size = sprite.Size * new Vector2(Transform.LossyScale.X, Transform.LossyScale.Y);
        var height = 2 * Camera.HalfHeight;
        var (x, y) = (height / Screen.Size.Y * Screen.Size.X / size.X, height / size.Y);
        Transform.LocalScale = scaleOptions switch
        {
            ScaleOptions.x => new(x, x, 0),
            ScaleOptions.y => new(y, y, 0),
            ScaleOptions.onlyX => new(x, before.Y, 0),
            ScaleOptions.onlyY => new(before.X, y, 0),
            _ => new(x, y, 0),
        };
    }
}
