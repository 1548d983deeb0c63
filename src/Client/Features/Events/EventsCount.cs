[assembly: Quorzel.Entry<Quorzel.EventsCount>]

namespace Quorzel;

sealed class EventsCount : TabCount
{
    public override string Tab => "AllEvents";

    public override int Count =>
        SignedIn.Settings is { } settings ? settings.events_count + settings.power_events_count + settings.competition_roads_count : 0;
}
