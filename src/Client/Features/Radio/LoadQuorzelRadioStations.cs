namespace Quorzel;

/// <summary>Gives the radio beside it the stations that the server has set. Without any there is no radio.</summary>
sealed class LoadQuorzelRadioStations : Component
{
    protected override void WhenCreated()
    {
        if (SignedIn.Settings?.radio_stations is not { Count: > 0 } stations)
            return;
        for (var i = 0; i < stations.Count; i++)
            stations[i].localId = i;
        Object.Get<QuorzelRadio>()!.LoadStations(stations);
    }
}
