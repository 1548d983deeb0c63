namespace Quorzel;

/// <summary>How much of the world a table shows, by <see cref="ResolutionType"/>: half the visible height.</summary>
public readonly record struct TableSizes(float Default, float Tall18, float Tall19, float Tablet)
{
    const float UsualWidth = 10.8f;

    /// <summary>For upright tables with cards.</summary>
    public static readonly TableSizes UprightCards = new(10.75f, 10.75f, 11.25f, 10.5f);

    /// <summary>For tables with cards, as they lie.</summary>
    public static TableSizes Cards => OurSceneManager.InLandScapeScene() ? new(5.75f, 5.25f, 5.25f, 7.75f) : UprightCards;

    /// <summary>The same width on every screen.</summary>
    public static TableSizes AcrossWidth => Same(KeepCameraScaller.HalfHeightFor(UsualWidth));

    static TableSizes Same(float half) => new(half, half, half, half);

    public float On(ResolutionType type) =>
        type switch
        {
            ResolutionType.tallDevieSize19_9 => Tall19,
            ResolutionType.tallDevieSize18_9 => Tall18,
            ResolutionType.iPad => Tablet,
            _ => Default,
        };
}
