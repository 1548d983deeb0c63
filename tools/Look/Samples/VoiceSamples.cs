/*
 * Opens a table with voice chat on and plays the voice server's part through a scripted web and
 * socket. Open answers the token request and starts the table, Connect picks up the socket that
 * this brought about, and Talk accepts it and pushes the server's news. Time moves only when Pass
 * advances the manual clock, so each step is followed by frames in which the game can react. The
 * connecting sample stops after Open, before any socket is accepted.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Look;
using Quorzel.Shared.UI.Popups;

[assembly: Samples<VoiceSamples>]

namespace Quorzel.Look;

/// <summary>A table whose players talk.</summary>
sealed class VoiceSamples : ISamples
{
    public static Dictionary<string, Action> All =>
        new()
        {
            ["voice_table"] = () => Talk(new()),
            ["voice_table_of_melds"] = () => Talk(new() { Module = "Concan" }),
            ["voice_table_wide"] = () => Talk(new() { IsWide = true }),
            ["voice_table_connecting"] = () => Open(new()),
            ["voice_table_settings"] = () =>
            {
                Talk(new());
                CommonPopupsHelper.ShowGameSettingsPopup();
            },
        };

    /// <summary>The player and one of the others speak, and another is not to be heard.</summary>
    static void Talk(TableSample table)
    {
        Open(table);
        var socket = Connect();
        socket.Accept();
        Push(new() { ["logged_in"] = "Player1" });
        // Forty frames pass before this news, and one after it. The participants must have joined
        // before one is looked up and made to speak below.
        Push(new() { ["joined"] = "Channel4711", ["participants"] = new JArray("Player2", "Player3", "Player4") }, seconds: 4);
        VoiceChatHelper.AdjustPlayerVolume(3, VoiceParticipant.Silent);
        VoiceChat.GetParticipant(3)!.Speak([0.4f]);
        Pass(0.1);

        void Push(JObject news, double seconds = 0.1)
        {
            Pass(seconds);
            socket.Push(Json.Write(news));
            Pass(0.1);
        }
    }

    /// <summary>
    /// The web's answer is set before the table opens, so that it is ready for the token request;
    /// other addresses get null. Only IsWide, Module and Players are carried over from the given
    /// table, and its State is replaced.
    /// </summary>
    static void Open(TableSample table)
    {
        ((ScriptedWeb)GameHost.Current.Platform.Web).Answer = static request =>
            request.Address.AbsolutePath.Contains("voice_chat_token", StringComparison.Ordinal)
                ? ScriptedWeb.Text("""{"token":"x"}""")
                : null;
        UniduxWrapper.State.GetState<SettingsState>().consts = new() { app_consts = new() { vivox_server_uri = "ws://localhost/voice" } };
        new TableSample
        {
            IsWide = table.IsWide,
            Module = table.Module,
            Players = table.Players,
            State = """{"voice_chat":true}""",
        }.Open();
        Pass(0.1);
    }

    /// <summary>
    /// Takes the newest socket, and throws if the frame has not led to one.
    /// </summary>
    static ScriptedSocket Connect()
    {
        Pass(0.1);
        return ((ScriptedWeb)GameHost.Current.Platform.Web).Sockets[^1];
    }

    /// <summary>
    /// Runs one frame for each tenth of a second, rounded up: 0.1 gives one, 0.25 three, 4 forty
    /// and 0 none.
    /// </summary>
    static void Pass(double seconds)
    {
        for (var frame = 0; frame < seconds * 10; frame++)
        {
            ((ManualClock)GameHost.Current.Clock).Advance(0.1);
            GameHost.Current.Frame();
        }
    }
}
