namespace Quorzel;

/// <summary>Scales what was laid out for one size with the size that its object has.</summary>
public sealed class AspectRatioScaler : Component
{
    public enum Orientation
    {
        Horizontal,
        Vertical,
    }

    public Orientation controllingOrientation;

    /// <summary>0 or less scales nothing.</summary>
    public float referenceSize = 100;

    public void SetReferenceSize(float value)
    {
        referenceSize = value;
        Rescale();
    }

    protected override void WhenCreated() => Rescale();

    protected override void Step() => Rescale();

    void Rescale()
    {
        if (referenceSize <= 0)
            return;
        var size = Transform.Size;
        var scale = (controllingOrientation == Orientation.Vertical ? size.Y : size.X) / referenceSize;
        Transform.LocalScale = new(scale, scale, 1);
    }
}
