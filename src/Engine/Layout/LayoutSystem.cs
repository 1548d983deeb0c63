namespace Quorzel.Engine;

/// <summary>Lays out what has changed, before it is drawn.</summary>
sealed class LayoutSystem
{
    public void Run() { }
}
