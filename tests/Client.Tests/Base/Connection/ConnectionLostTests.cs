/*
 * Checks when a lost connection is told by the mux_reconnect popup. Each test drives a scripted
 * socket and moves time just short of a heartbeat or past it, because the popup comes with a
 * heartbeat and not with the drop itself.
 */
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Connection;

/// <summary>Heartbeats come after 10 and 20 seconds, attempts to reconnect every 3.</summary>
public class ConnectionLostTests
{
    readonly OnlineHost online = new();

    bool IsTold => PopupsScheduler.ContainsPopup("mux_reconnect");

    [Fact]
    public void A_connection_that_is_down_at_a_heartbeat_is_told_until_it_is_back()
    {
        using var _ = online;
        online.Socket.Accept();
        online.Host.Seconds(8);
        online.Socket.Drop();
        // With the 8 seconds before, this ends at 9.9, just short of the heartbeat at 10; the next
        // 0.2 pass it.
        online.Host.Seconds(1.9);
        Assert.False(IsTold);
        online.Host.Seconds(0.2);
        Assert.True(IsTold);

        // The popup on top is not the one to close.
        PopupsScheduler.Show(new BasePopup("other"));
        online.Socket.Accept();
        online.Host.Seconds(1);
        Assert.False(IsTold);
        Assert.True(PopupsScheduler.ContainsPopup("other"));
    }

    [Fact]
    public void A_shorter_drop_heals_without_a_word()
    {
        using var _ = online;
        online.Socket.Accept();
        online.Socket.Drop();
        // This passes the attempt at 3 seconds, which makes the second socket for Accept.
        online.Host.Seconds(3.1);
        online.Socket.Accept();
        online.Host.Seconds(8);
        Assert.False(IsTold);
        Assert.Equal(2, online.Sockets.Count);
    }

    [Fact]
    public void A_player_who_comes_back_is_not_told_at_once()
    {
        using var _ = online;
        online.Host.Window.Raise(new WindowEvent.Hidden());
        online.Host.Seconds(16);
        online.Host.Window.Raise(new WindowEvent.Shown());
        // In all 21 seconds have passed, yet nothing is told 5 seconds after the return, only by
        // 15.
        online.Host.Seconds(5);
        Assert.False(IsTold);
        online.Host.Seconds(10);
        Assert.True(IsTold);
    }
}
