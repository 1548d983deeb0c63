/*
 * Builds the signed-in state that connection tests start from, on a ClientHost whose web is
 * scripted. The constructor stores the session, dispatches constants and user, and then places the
 * OurWebSocket component, which opens the first socket. Tests play the server through Socket and
 * read the outcome through Connection, Tokens and CallsOf.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Models;

namespace Quorzel.Client.Tests.Connection;

/// <summary>A client past its splash screen: it has constants, a session, a player and a connection.</summary>
sealed class OnlineHost : IDisposable
{
    public const string Session = "the-session-value";

    readonly ClientHost host;

    public OnlineHost(Platform? platform = null, params string[] addresses)
    {
        host = new(platform ?? Platform.InMemory());
        Resources.Register(typeof(State).Assembly);
        Scenes.Place(new SceneObject("LightBoxCanvas") { Components = { new Canvas(), new CanvasScaler() } });
        StorageHelper.WriteStorage(StorageHelper.SessionKey, Session);
        UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateConsts(new() { app_consts = Constants(addresses) }));
        // Tests rely on these values: Tokens reads 5 until a grant has been handled.
        UniduxWrapper.Dispatch(
            SettingsReducer.ActionCreator.UpdateUser(
                new()
                {
                    user = new() { id = 1001, game_tokens = 5 },
                    user_settings = new(),
                }
            )
        );
        // Placed last, since connecting draws on the constants, session and user set above.
        Scenes.Place(new SceneObject("OurWebSocket") { Components = { new OurWebSocket() } });
    }

    public ClientHost Host => host;
    public List<ScriptedSocket> Sockets => ((ScriptedWeb)host.Engine.Platform.Web).Sockets;
    /// <summary>
    /// The newest socket, so it changes with each reconnection. A test that needs an older one must
    /// keep its own reference.
    /// </summary>
    public ScriptedSocket Socket => Sockets[^1];

    public static OurWebSocket Connection => OurWebSocket.Instance!;
    public static int Tokens => SignedIn.User!.game_tokens;

    /// <summary>The calls that have left through a socket, as "service/name".</summary>
    public static string[] CallsOf(ScriptedSocket socket) => [.. socket.Sent.Select(JArray.Parse).Select(call => $"{call[0]}/{call[1]}")];

    /// <summary>A frame with an effect that is easy to see.</summary>
    public static string Grant(int tokens) => $$"""["mergeUser",{"game_tokens":{{tokens}}}]""";

    public void Dispose() => host.Dispose();

    /// <summary>
    /// The waits in the tests follow from these numbers: a hanging address is given up after 6 s
    /// and the next is tried 3 s later, so a second socket appears after 9 s.
    /// </summary>
    static AppConsts Constants(string[] addresses) =>
        new()
        {
            ws_urls = addresses.Length > 0 ? [.. addresses] : ["ws://first/", "ws://second/", "ws://third/"],
            ws_timeout = 6,
            ws_retry = 3,
            ws_ping_frequency = 5000,
            ws_close_after_no_msg = 15,
        };
}
