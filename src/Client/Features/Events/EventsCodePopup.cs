using Utilities.Patterns;

namespace Quorzel;

/// <summary>Asks for the code of an event.</summary>
public sealed class EventsCodePopup : Singleton<EventsCodePopup>
{
    /// <param name="reason">In the server's words.</param>
    public void WrongCode(string reason) { }
}
