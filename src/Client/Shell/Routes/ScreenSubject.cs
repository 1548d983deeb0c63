namespace Quorzel;

/// <summary>What several screens are about, such as the open club. The feature that keeps it enters it: `[assembly: Entry&lt;OpenClub&gt;]`.</summary>
[EnteredBy("Entry")]
abstract class ScreenSubject
{
    /// <summary>Told to the server with the screen's name; 0 if the screen is about something else.</summary>
    public virtual long IdOn(string screen, State state) => 0;

    /// <summary>Takes the place of screen and id where the server sends its news to whoever has joined that channel.</summary>
    public virtual string? ChannelOn(string screen) => null;

    /// <summary>As typed; none for a screen that is called by its own name.</summary>
    public virtual string? TitleOn(string screen) => null;
}
