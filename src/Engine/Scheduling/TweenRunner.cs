namespace Quorzel.Engine;

/// <summary>Moves every running tween on, in the order they were made.</summary>
sealed class TweenRunner
{
    public void Advance() { }
}
