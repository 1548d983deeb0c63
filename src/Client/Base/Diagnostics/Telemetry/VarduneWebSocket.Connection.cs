/*
 * Keeps the telemetry socket connected while the component lives and empties the queue through it.
 * Starting tries at once and then at every retry interval; an attempt is made only if there is an
 * address and no socket is open or connecting. Opening triggers SendWaiting, while a failure is
 * logged and reported as an event of its own.
 */
using System.Globalization;

namespace Quorzel;

public sealed partial class VarduneWebSocket
{
    const double RETRY_INTERVAL = 10;
    /// <summary>
    /// The connect timeout of 6 seconds has to stay below RETRY_INTERVAL's 10, or an attempt could
    /// still be running at the next call. The longest silence spans three pings.
    /// </summary>
    static readonly TimeSpan connectTimeout = TimeSpan.FromSeconds(6),
        pingFrequency = TimeSpan.FromSeconds(5),
        longestSilence = TimeSpan.FromSeconds(15);

    ISocket? webSocket;

    protected override void WhenStarted()
    {
        ConnectAgain();
        CallLater(ConnectAgain, RETRY_INTERVAL, RETRY_INTERVAL);
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        queue.Value.Clear();
        webSocket?.Close();
    }

    /// <summary>An attempt ends by itself before the next call.</summary>
    void ConnectAgain()
    {
        // The pattern also lets a null socket through, which is how the first connection comes
        // about.
        if (VARDUNE_URL is { } url && webSocket is not { State: SocketState.Open or SocketState.Connecting })
            StartWebSocketConnection(url);
    }

    void StartWebSocketConnection(Uri url)
    {
        // The field is set before the handlers are attached, because SendWaiting and ReportError
        // read it and not the local variable.
        var socket = webSocket = GameHost.Current.Platform.Web.Connect(
            new(url)
            {
                ConnectTimeout = connectTimeout,
                PingEvery = pingFrequency,
                LongestSilence = longestSilence,
                Headers =
                [
                    new("User-Agent", DeviceHelper.UserAgent()),
                    new("locale", I18n.Locale()),
                    .. QuorzelHandlers.GatewayHeaders(url),
                ],
            }
        );
        socket.Opened += SendWaiting;
        socket.Failed += ReportError;
        socket.Closed += (code, message) =>
            Analytics.Log(
                string.Create(CultureInfo.InvariantCulture, $"Vardune Socket Closed {VARDUNE_URL}, code: {code}, message: {message}")
            );
    }

    void SendWaiting()
    {
        Analytics.Log("Vardune Socket Opened " + VARDUNE_URL);
        // The state is tested before each dequeue, so when the socket stops being open the
        // remaining events stay in the queue.
        while (webSocket is { State: SocketState.Open } && queue.Value.TryDequeue(out var oldest))
            webSocket.Send(Log.Concealed(oldest.ToJSON()));
    }

    void ReportError(string text)
    {
        Analytics.Log("Vardune Socket Error : " + text);
        Send(
            new WebSocketEvent(
                "vardune_websocket_error",
                new()
                {
                    state = webSocket?.State.ToString(),
                    reachability = GameHost.Current.Platform.Device.Reachability.ToString(),
                    url = VARDUNE_URL?.AbsoluteUri,
                    msg = text,
                }
            )
        );
    }
}
