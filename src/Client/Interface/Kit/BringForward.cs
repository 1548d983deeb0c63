namespace Quorzel.Interface;

/// <summary>Draws its object in front of the screen around it, whenever it is shown.</summary>
sealed class BringForward : Component
{
    /// <summary>None for that of the screen.</summary>
    public SortingLayer? Layer { get; set; }

    protected override void WhenEnabled()
    {
        var canvas = Canvas.Raise(Object);
        canvas.SortingLayer = Layer ?? canvas.SortingLayer;
    }
}
