namespace Quorzel;

public static partial class Analytics
{
    public static void SendScreenVisit(string screen, string type) => NotYet.Say("Recording visits to screens");

    /// <summary>Once per installation, and only for a player created in this run.</summary>
    public static void SendFirstEvent(string name, string game) => NotYet.Say("Recording first events");
}
