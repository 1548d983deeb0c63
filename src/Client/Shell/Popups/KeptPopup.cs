namespace Quorzel.Shared.UI.Popups.Core;

/// <summary>A popup that waits on over a restart, with the server's message that it was made from.</summary>
[EnteredBy("Entry")]
public abstract class KeptPopup
{
    public abstract bool IsMine(string id);

    /// <summary>Makes the popup's parameters anew.</summary>
    /// <exception cref="Newtonsoft.Json.JsonException">The message cannot be understood.</exception>
    public abstract PopupParams Read(string message);
}
