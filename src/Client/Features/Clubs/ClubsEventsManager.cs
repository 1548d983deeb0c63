namespace Quorzel;

/// <summary>What others ask of the club's screen while it is on display.</summary>
public static class ClubsEventsManager
{
    public enum EventName
    {
        OpenActivitiesList,

        /// <summary>Where the chat is.</summary>
        OpenHome,
    }

    static readonly PerRun<Dictionary<EventName, Signal>> events = new(() =>
        Enum.GetValues<EventName>().ToDictionary(name => name, _ => new Signal())
    );

    public static Signal GetEvent(EventName name) => events.Value[name];
}
