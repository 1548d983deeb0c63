namespace Quorzel.LocalServer;

/// <summary>Whether the first game of Hand, Concan and Banakil is one that teaches it.</summary>
public enum Lessons
{
    Never,
    Once,
    Always,
}
