using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>Tells the server what the player looks at, so that it sends what concerns it.</summary>
public static class LocationHelper
{
    static readonly string[] SCENES_WITH_REQUIRED_ID =
        ["InClub", "InEvent", "InCompetition", "InCompetitionNew", "InGame", "InGameLandscape", "InGameArabDeal", "InPowerEvent"];

    public static void SendLocation()
    {
        if (GetCurrentPath() is { Count: > 0 } path)
            OurWebSocket.Instance?.Send("location", "set_location", path);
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
    public static long GetPathID(State state, string name)
    {
        if (ScreenStack.IsGame(name) && !GameStore.IsEmpty())
            return GameStore.GameID ?? 0;
        if (name.Contains("Club", StringComparison.Ordinal) && state.GetState<ClubsState>().currentGroup is { } club)
            return club.id;
        return name switch
        {
            "InCompetition" or "InCompetitionNew" => state.GetState<CompetitionState>().CurrentCompetition?.id ?? 0,
            "InEvent" => state.GetState<GameEventState>().currentEvent?.id ?? 0,
            "InPowerEvent" => state.GetState<PowerEventState>().currentPowerEvent?.id ?? 0,
            _ => 0,
        };
    }
}
