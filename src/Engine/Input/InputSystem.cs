namespace Quorzel.Engine;

/// <summary>Turns window events into pointer, touch and key states and hands presses to who is hit.</summary>
sealed class InputSystem
{
    readonly Queue<WindowEvent> waiting = new();

    public void Take(WindowEvent item) => waiting.Enqueue(item);

    public void BeginFrame() => waiting.Clear();
}
