namespace Quorzel;

/// <summary>Tells the server which screen the player looks at.</summary>
public static partial class LocationHelper
{
    public static void SendLocation() => OurWebSocket.Instance?.Send("location", "set_location", [OurSceneManager.GetActiveScene()]);
}
