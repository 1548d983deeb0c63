namespace Quorzel;

/// <summary>Lies beside a picture that holds the place of what is still to come.</summary>
public sealed class SkeletonLoading : PulsingPicture
{
    public SkeletonLoading() => (Pale, Beat) = (0.5f, 0.8);
}
