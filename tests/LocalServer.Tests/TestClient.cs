/*
 * Talks to a server for the tests, over HTTP with Post and Send and over a web socket with Call
 * and Receive. SignIn makes and loads a user, and the session cookie it gets is kept in Session,
 * which Connect uses to authenticate the socket. Connect has to come before anything is sent or
 * received there. If a stepped clock is given, Receive moves it on while no frame arrives.
 */
using System.Net;
using System.Net.WebSockets;
using System.Text;
using Newtonsoft.Json.Linq;

namespace Quorzel.LocalServer.Tests;

/// <summary>Speaks to a server as the application does: JSON over HTTP with a session cookie, arrays over a socket.</summary>
/// <param name="time">Passes only while somebody waits for word of the server, so that nobody is late on a busy machine.</param>
sealed class TestClient(Uri server, SteppedTime? time = null) : IDisposable
{
    /// <summary>Real time after which something counts as not happening, however busy the machine.</summary>
    public static readonly TimeSpan Patience = TimeSpan.FromMinutes(5);

    /// <summary>
    /// Real time between two looks at whether a frame has come.
    /// </summary>
    static readonly TimeSpan beat = TimeSpan.FromMilliseconds(1);

    /// <summary>
    /// With the handler's own cookies off, Session alone decides which cookie is sent, and a test
    /// can set it as it likes.
    /// </summary>
    readonly HttpClient http = new(new HttpClientHandler { UseCookies = false });
    ClientWebSocket? socket;

    public string Session { get; set; } = "";

    public async Task<(HttpStatusCode Status, JObject Body)> Post(string path, JObject? body = null, string method = "POST")
    {
        var (status, text) = await Send(method, path, body);
        // An empty answer becomes an empty object, as parsing an empty text would throw.
        return (status, text.Length == 0 ? [] : JObject.Parse(text));
    }

    public async Task<(HttpStatusCode Status, string Text)> Send(string method, string path, JObject? body = null)
    {
        using var request = new HttpRequestMessage(new HttpMethod(method), new Uri(server, path));
        request.Headers.Add("Cookie", "_quorzel_session=" + Session);
        if (body is not null)
            request.Content = new StringContent(body.ToString(), Encoding.UTF8, "application/json");
        using var response = await http.SendAsync(request);
        if (response.Headers.TryGetValues("Set-Cookie", out var cookies))
            Session = cookies.First().Split('=', ';')[1];
        // Takes the value out of the first cookie: "_quorzel_session=abc; path=/" is split into
        // the name, "abc" and the rest. Later requests send the new session.
        return (response.StatusCode, await response.Content.ReadAsStringAsync());
    }

    public async Task<JObject> SignIn(string device = "device-1")
    {
        await Post("/ar/api/v4/main/create_user", new() { ["device_id"] = device });
        return (await Post("/ar/api/v4/main/load_user")).Body;
    }

    public async Task Connect(string? session = null, string address = "mux/1", TimeSpan? pongWithin = null)
    {
        // Connecting again drops the old socket without a closing handshake.
        socket?.Dispose();
        socket = new ClientWebSocket();
        // A ping goes out after half the limit, and the connection is given up if no pong comes
        // within the limit.
        if (pongWithin is { } limit)
            (socket.Options.KeepAliveInterval, socket.Options.KeepAliveTimeout) = (limit / 2, limit);
        using var patience = new CancellationTokenSource(Patience);
        // Only the scheme changes; the builder keeps the port of the server's address.
        await socket.ConnectAsync(new UriBuilder(new Uri(server, address)) { Scheme = "ws" }.Uri, patience.Token);
        await Call("self", "authenticate", session ?? Session, new JObject { ["locale"] = "ar" });
    }

    /// <summary>
    /// A frame is the service, the name, an array of arguments and "m2". Null arguments are sent as
    /// JSON null, so those after them keep their places.
    /// </summary>
    public Task Call(string service, string name, params JToken?[] arguments) =>
        SendFrame(new JArray(service, name, new JArray(arguments.Select(argument => argument ?? JValue.CreateNull())), "m2").ToString());

    public async Task SendFrame(string text)
    {
        using var patience = new CancellationTokenSource(Patience);
        await socket!.SendAsync(Encoding.UTF8.GetBytes(text), WebSocketMessageType.Text, true, patience.Token);
    }

    public async Task<JArray> Receive()
    {
        using var patience = new CancellationTokenSource(Patience);
        using var text = new MemoryStream();
        var buffer = new byte[8192];
        while (true)
        {
            // The one receive stays pending while time passes, since a socket allows only one at a
            // time. Each millisecond without a frame moves the clock on by a beat times Speed: 100
            // milliseconds at a Speed of 100.
            var next = socket!.ReceiveAsync(buffer, patience.Token);
            while (time is not null && await Task.WhenAny(next, Task.Delay(beat, TimeProvider.System, patience.Token)) != next)
                time.Pass(beat * time.Speed);
            var part = await next;
            if (part.MessageType == WebSocketMessageType.Close)
                throw new WebSocketException("closed");
            text.Write(buffer, 0, part.Count);
            // Long messages come in several parts. They are decoded only as a whole, since a part
            // may end in the middle of a character.
            if (part.EndOfMessage)
                return JArray.Parse(Encoding.UTF8.GetString(text.ToArray()));
        }
    }

    /// <summary>
    /// Frames with other commands are dropped on the way, so a test must wait for frames in the
    /// order in which they come. Patience starts afresh with each frame.
    /// </summary>
    public async Task<JArray> Receive(string command)
    {
        while (true)
        {
            var frame = await Receive();
            if ((string?)frame[0] == command)
                return frame;
        }
    }

    public void Dispose()
    {
        socket?.Dispose();
        http.Dispose();
    }
}
