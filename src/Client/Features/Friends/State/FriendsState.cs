using Quorzel.Models;

[assembly: BeforeFirstScene<Quorzel.FriendsState>]

namespace Quorzel;

/// <summary>Whom the player knows, or has asked, or blocked.</summary>
public sealed class FriendsState : Slice<FriendsState>
{
    /// <summary>Requests that wait for the player's answer.</summary>
    public int RequestsCount;
    public List<Coplayer> Coplayers = [];

    /// <summary>Those who have asked, by id.</summary>
    public Dictionary<long, Coplayer> CoPlayerWaiting = [];

    /// <summary>What the last partial update brought.</summary>
    public List<Coplayer>? NewCoplayer;
    public bool FriendsTabActive = true;
    public Dictionary<int, int>? NewFriendsMessagesCount;

    /// <summary>A whole list has arrived in this run, of whichever player.</summary>
    public bool coplayersLoaded;

    /// <summary>Changes are made in place, so nothing can tell whether it is still the same.</summary>
    public override bool Equals(object? obj) => false;

    public override int GetHashCode() => base.GetHashCode();

    internal override StateElement Afresh() => new FriendsState { coplayersLoaded = coplayersLoaded };
}
