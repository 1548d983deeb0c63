namespace Quorzel;

/// <summary>The player listens to a station.</summary>
public sealed class RadioEvent(string address) : AbstractEvent("radio_opened")
{
    public Radio radio = new() { radio_url = address };

    public sealed class Radio
    {
        public string? radio_url;
    }
}
