namespace Quorzel;

/// <summary>The newer router.</summary>
public static partial class RoutesManager
{
    /// <summary>The side from which a screen enters.</summary>
    public enum AnimationType { LeftToRight, RightToLeft }
}
