using System.Numerics;

namespace Quorzel.Shared.UI.UserProfile;

/// <summary>Where cover, picture and name lie, counted from the upper edge and from where reading begins.</summary>
/// <param name="Cover">Its height.</param>
/// <param name="Picture">Its diameter.</param>
/// <param name="Middle">Of the picture. An X of 0 is the middle of the page.</param>
/// <param name="Name">The upper edge of the name.</param>
/// <param name="Height">Of all.</param>
readonly record struct HeadPlaces(float Cover, float Picture, Vector2 Middle, float Name, float Height)
{
    public static readonly HeadPlaces Tall = new(470, 280, new(0, 450), 622, 752),
        Short = new(300, 232, new(178, 312), 312, 440),
        Wide = new(300, 224, new(0, 276), 412, 520);

    /// <summary>Where something else than the name may begin.</summary>
    public float BelowPicture => MathF.Max(Cover, Middle.Y + Picture / 2 + 24);

    /// <summary>The name stands beside the picture.</summary>
    public bool IsBeside => Middle.X > 0;
}
