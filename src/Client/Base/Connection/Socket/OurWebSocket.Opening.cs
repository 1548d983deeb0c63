/*
 * Opens, replaces and closes the socket, at an address taken in turn from the settings. Connect
 * makes it and ties its events to this component; without settings or a valid address there is no
 * socket, and the connect beat tries again later. Once it opens, Begin authenticates, sends what
 * has waited and then tells the rest of the client.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Models;

namespace Quorzel;

public sealed partial class OurWebSocket
{
    int wsIdx;

    static AppConsts? Constants => UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts;

    /// <summary>None while the server has not named any.</summary>
    public string? GetMuxURL() => Constants?.ws_urls is { Count: > 0 } addresses ? addresses[wsIdx % addresses.Count] : null;

    /// <summary>
    /// Goes round: with three addresses, index 2 is followed by 0. GetMuxURL takes the remainder
    /// again, since the list may have become shorter meanwhile.
    /// </summary>
    public string? GetNextMuxURL()
    {
        wsIdx = Constants?.ws_urls is { Count: > 0 } addresses ? (wsIdx + 1) % addresses.Count : 0;
        return GetMuxURL();
    }

    /// <summary>Takes the place of the present connection. Without an address it is tried again later.</summary>
    public void OpenSocket(string? muxURL)
    {
        StartBeats();
        socket?.Close();
        lastConnectRetry = Time.SinceStart;
        socket = Connect(muxURL);
    }

    /// <summary>Nothing opens it again but <see cref="OpenSocket"/>.</summary>
    public void CloseSocket()
    {
        // Stopped first, or Reconnect would find no open socket and make a new one.
        StopBeats();
        var last = socket;
        // Emptied before closing, so that an event raised during Close no longer finds this socket
        // to be the present one.
        socket = null;
        last?.Close();
    }

    public void ResetWebSocket()
    {
        CloseSocket();
        OpenSocket(GetMuxURL());
    }

    ISocket? Connect(string? muxURL)
    {
        if (Constants is not { } constants || !Uri.TryCreate(muxURL, UriKind.Absolute, out var address))
            return null;
        var opening = GameHost.Current.Platform.Web.Connect(
            new(address)
            {
                ConnectTimeout = TimeSpan.FromSeconds(constants.ws_timeout),
                PingEvery = TimeSpan.FromMilliseconds(constants.ws_ping_frequency),
                LongestSilence = TimeSpan.FromSeconds(constants.ws_close_after_no_msg),
            }
        );
        // One that was replaced meanwhile may still open, or deliver what it had.
        opening.Opened += () =>
        {
            if (opening == socket)
                Begin(opening, muxURL);
        };
        opening.Received += text =>
        {
            if (opening == socket)
                arrived.Enqueue(text);
        };
        // Unlike the two above, failures and closings are reported for a replaced socket as well,
        // so OnSocketClose does not prove that the present one is gone.
        opening.Failed += reason => WhenFailed(opening, reason);
        opening.Closed += (code, reason) =>
        {
            Analytics.Log($"Socket Closed: {code} {reason}");
            OnSocketClose.Raise();
        };
        return opening;
    }

    void Begin(ISocket open, string muxURL)
    {
        Analytics.Log("Socket Opened " + muxURL);
        Analytics.AddBugEnvVar("mux_url", muxURL);
        // Goes straight to the socket, ahead of the queue, because the calls that follow rely on
        // the server knowing the player.
        open.Send(
            Call(
                "self",
                "authenticate",
                [
                    StorageHelper.ReadStorage(StorageHelper.SessionKey),
                    new JObject { ["user_agent"] = DeviceHelper.UserAgentForStrangers(), ["locale"] = I18n.Locale() },
                ]
            )
        );
        // Older calls leave before the new ones below, and a question still without an answer is
        // put in front unless it waits in the queue already.
        waiting.Value.SendThrough(open);

        Send("symposium", "init_symposium", []);
        Send("web", "fetch_user_parties", []);
        Guard.Run(Resumed.Raise);
        // Asked only at the first opening since the start or the last logout; later ones find
        // firstTime false.
        if (firstTime)
            Send("web", "after_load_user_actions", [""]);
        firstTime = false;
        Guard.Run(OnSocketOpen.Raise);
    }
}
