namespace Quorzel.Engine;

public abstract partial class Component
{
    /// <summary>Sets a value that the drawing order depends on.</summary>
    internal void SetOrder<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        OrderChanged();
    }

    internal void OrderChanged()
    {
        if (Stage == Stage.Enabled)
            GameHost.Current.Renderer.OrderChanged();
    }
}
