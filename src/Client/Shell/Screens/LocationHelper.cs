using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>Tells the server what the player looks at, so that it sends what concerns it.</summary>
public static class LocationHelper
{
    static readonly string[] SCENES_WITH_REQUIRED_ID =
    [
        "InClub",
        "InEvent",
        "InCompetition",
        "InCompetitionNew",
        "InGame",
        "InGameLandscape",
        "InGameArabDeal",
        "InPowerEvent",
    ];

    public static void SendLocation()
    {
        if (GetCurrentPath() is not { Count: > 0 } path)
            return;
        var screen = OurSceneManager.GetActiveScene();
        var channel = Entries.Create<ScreenSubject>().Select(subject => subject.ChannelOn(screen)).FirstOrDefault(name => name is not null);
        OurWebSocket.Instance?.Send("location", "set_location", channel is null ? path : [channel]);
    }

    /// <summary>The screen, and the id of what it shows; empty while that is not known yet.</summary>
    public static JArray GetCurrentPath()
    {
        var name = OurSceneManager.GetActiveScene();
        if (name == "InClubNew")
            name = "InClub";
        var id = QuorzelRouteRenderer.Current?.PlaceId ?? GetPathID(UniduxWrapper.State, name);
        if (id != 0)
            return [name, id];
        return SCENES_WITH_REQUIRED_ID.Contains(name) ? [] : [name];
    }

    /// <summary>0 when the screen shows nothing that has an id.</summary>
    public static long GetPathID(State state, string name) =>
        Entries.Create<ScreenSubject>().Select(subject => subject.IdOn(name, state)).FirstOrDefault(id => id != 0);
}
