[assembly: Quorzel.Entry<Quorzel.EventsCount>]

namespace Quorzel;

sealed class EventsCount : TabCount
{
    public override string Tab => "AllEvents";

    public override int Count =>
        SignedIn.Settings is { } settings ? settings.events_count + settings.power_events_count + settings.competition_roads_count : 0;

    /// <summary>A prize has been taken, which the server may have counted when the player signed in.</summary>
    public static void TakeOne(ref int count)
    {
        if (count == 0)
            return;
        count--;
        UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.MergeUserSettings(SignedIn.Settings!));
    }
}
