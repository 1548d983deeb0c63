/*
 * Runs two endless routines beside the socket: connectBeat opens a new one when none is open or on
 * its way in time, and heartBeat raises Beat or Lost. OpenSocket starts both and CloseSocket stops
 * them. Failures and long losses are logged together with the state of network and socket.
 */
using System.Net;
using Newtonsoft.Json.Linq;

namespace Quorzel;

// Two beats look after the connection: one mends it, the other tells the player when that takes long.
public sealed partial class OurWebSocket
{
    public const string NO_CONNECTION_LB_SHOWN = "engine_no_connection_lb_shown";
    public const string ON_ERROR = "engine_socket_connection_error";

    const double HeartbeatEvery = 10;
    const double UsualRetry = 3;

    /// <summary>Seconds that the connection gets after the application has come back.</summary>
    const double TimeToComeBack = 5;

    /// <summary>Seconds beyond its own limit that an attempt may take.</summary>
    const double Grace = 0.5;

    Routine? heartBeat,
        connectBeat;
    /// <summary>
    /// Two clocks: lastConnectRetry is read from Time.SinceStart, foreground from Time.Unscaled.
    /// Compare each only with its own.
    /// </summary>
    double lastConnectRetry,
        foreground;

    /// <summary>
    /// Reconnect comes back here through OpenSocket, from inside connectBeat, so a running beat
    /// must be left alone. For the same reason a new ws_retry counts only once the beats were
    /// stopped and started again.
    /// </summary>
    void StartBeats()
    {
        if (heartBeat is not { IsRunning: true })
            heartBeat = StartRoutine(Every(HeartbeatEvery, CheckHeart), "HeartBeat");
        if (connectBeat is not { IsRunning: true })
            connectBeat = StartRoutine(
                Every(Constants is { ws_retry: > 0 } constants ? constants.ws_retry : UsualRetry, Reconnect),
                "ConnectBeat"
            );
    }

    void StopBeats()
    {
        heartBeat?.Stop();
        connectBeat?.Stop();
    }

    static IEnumerator<Wait> Every(double seconds, Action check)
    {
        while (true)
        {
            yield return Wait.UnscaledSeconds(seconds);
            Guard.Run(check);
        }
    }

    void Reconnect()
    {
        if (IsOpen)
            return;
        var isTrying = socket is { State: SocketState.Connecting, Handshake: SocketHandshake.Processing };
        // With a ws_timeout of 10 an attempt is replaced, at the next address, once it is 10.5
        // seconds old. Without Constants the comparison with null is false, and a running attempt
        // goes on.
        if (!isTrying || Time.SinceStart - lastConnectRetry >= Constants?.ws_timeout + Grace)
            OpenSocket(GetNextMuxURL());
    }

    /// <summary>
    /// Neither signal is raised while the application is paused, or in the first seconds after its
    /// return if the socket is still down.
    /// </summary>
    void CheckHeart()
    {
        if (IsOpen)
            Beat.Raise();
        else if (!GameHost.Current.IsPaused && Time.Unscaled - foreground > TimeToComeBack)
            TellLoss();
    }

    void TellLoss()
    {
        Lost.Raise();
        LogNoSocketConnection(NO_CONNECTION_LB_SHOWN, socket?.Handshake.ToString() ?? "");
    }

    /// <summary>
    /// An empty reason is made up from the status of the handshake, so 401 reads as "Unauthorized";
    /// with no status either, the event is logged with an empty message.
    /// </summary>
    void WhenFailed(ISocket failed, string reason)
    {
        if (reason != "")
            Analytics.Log("Socket Error: " + reason);
        else if (failed.HandshakeStatus != 0)
            reason = $"Status Code from Server: {failed.HandshakeStatus} and Message: {(HttpStatusCode)failed.HandshakeStatus}";
        LogNoSocketConnection(ON_ERROR, reason);
    }

    void LogNoSocketConnection(string eventName, string msg) =>
        QuorzelHandlers.VarduneLog(
            eventName,
            new JObject
            {
                ["type"] = GameHost.Current.Platform.Device.Reachability.ToString(),
                ["mux_url"] = GetMuxURL(),
                ["socket_state"] = socket?.State.ToString(),
                ["msg"] = msg,
            }
        );
}
