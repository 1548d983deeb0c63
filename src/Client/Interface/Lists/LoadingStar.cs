namespace Quorzel.Interface;

/// <summary>Turns while something is on its way.</summary>
sealed class LoadingStar : KitObject
{
    const float Size = 72,
        LoadingShare = 0.3f;

    public LoadingStar(string name = "Loading")
        : base(name)
    {
        Transform.Size = new(Size);
        Components.Add(Line);
        Components.Add(Turning);
        Components.Add(new LayoutElement { PreferredWidth = Size, PreferredHeight = Size });
    }

    public StarLine Line { get; } = new() { Share = LoadingShare, TakesRays = false };

    public Turning Turning { get; } = new();
}

sealed class Turning : Component
{
    const double Round = 1.2;

    protected override void Step() => Transform.Angle = (float)(-360 * (Time.SinceStart / Round % 1));

    protected override void WhenDisabled() => Transform.Angle = 0;
}
