namespace Quorzel.Interface;

/// <summary>Turns what was laid out for reading from the left, unless the screen around it has been turned already.</summary>
sealed class ReadingSpace : Component
{
    protected override void WhenCreated()
    {
        if (ReadingOrder.BeginsAtRight(Transform))
            Object.Add(new RTL());
    }
}
