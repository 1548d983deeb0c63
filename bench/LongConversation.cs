/*
 * Times the opening of a chat of 5000 messages, scrolling in it at three speeds, and the arrival
 * of 20 older messages above the view. Fill writes a made-up history into the store for a channel,
 * and Open picks a channel and places a screen that shows it. Both histories are stored before the
 * clock starts, so the times hold the work of showing messages, not of making them.
 */
using System.Diagnostics;
using System.Globalization;
using Quorzel.Models;

namespace Quorzel.Bench;

/// <summary>A conversation of messages of all kinds is opened, and read upwards while older ones come.</summary>
static class LongConversation
{
    const int Messages = 5000,
        Frames = 600;
    const string Channel = "k_5",
        Older = "k_6";

    static readonly User me = new() { id = 1, login = "Yousef" },
        friend = new() { id = 2, login = "Salma" };

    public static IEnumerable<string> Run()
    {
        using var stage = new Stage(1080, 2340);
        stage.Host.Load(typeof(Conversation).Assembly);
        Resources.Mount(Path.Combine(AppContext.BaseDirectory, "assets"));
        ((ScriptedWeb)stage.Host.Platform.Web).Answer = _ => ScriptedWeb.Text("{}");
        UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateUser(new() { user = me, user_settings = new() }));
        Fill(Older, 0, 30);
        Fill(Channel, 0, Messages);
        // The first conversation of a run loads fonts and pictures.
        Open(Older, stage).Destroy();
        // The closed screen gets a frame to itself before the clock starts.
        stage.Measure(1);

        var start = Stopwatch.GetTimestamp();
        var list = Open(Channel, stage).GetInChildren<ScrollView>()!;
        yield return Costs.Line($"{Messages} messages: until they are seen", Stopwatch.GetElapsedTime(start).TotalMilliseconds, "ms", 200);
        foreach (var (what, speed) in new[] { ("read", -600f), ("scrolled", -3000f), ("flung", -12000f) })
        {
            // Each speed starts from the middle, so that there is way to go before an end is
            // reached.
            list.VerticalPosition = 0.5f;
            // The speed is set anew for each frame, so it does not die down between them.
            var costs = stage.Measure(Frames, _ => list.Velocity = new(0, speed));
            yield return Costs.Line($"{Messages} messages, {what}: 95 % of the frames below", costs.Longest(0.95), "ms", 16);
        }
        list.VerticalPosition = 0.5f;
        // The jump to the middle gets its own frame, which keeps it out of the next time.
        stage.Measure(1);
        start = Stopwatch.GetTimestamp();
        // Numbers 5000 to 5019 follow on 4999, the oldest message so far.
        UniduxWrapper.Dispatch(ChatReducer.ActionCreator.UpdateOldChatHistory(Write(Messages, 20), Channel));
        stage.Host.Frame();
        yield return Costs.Line("20 older messages above the view", Stopwatch.GetElapsedTime(start).TotalMilliseconds, "ms", 16);
    }

    static SceneObject Open(string channel, Stage stage)
    {
        // The channel is chosen before the screen is built, and a frame runs before the return, so
        // a caller's clock covers all of it.
        UniduxWrapper.Dispatch(ChatReducer.ActionCreator.SetChannelID(channel));
        var screen = Scenes.Place(
            new SceneObject("Screen") { Components = { new Canvas(), new CanvasScaler() }, Children = { new Conversation() } }
        );
        stage.Host.Frame();
        return screen;
    }

    static void Fill(string channel, int from, int count) =>
        UniduxWrapper.Dispatch(ChatReducer.ActionCreator.UpdateNewChatHistory(Write(from, count), channel));

    /// <summary>The newest first.</summary>
    static List<ChatMessage> Write(int from, int count) => [.. Enumerable.Range(from, count).Select(Message)];

    /// <summary>
    /// Everything comes from the number, so each run has the same messages. Higher numbers are
    /// older, by ten minutes each, which is why the rising numbers in Write give the newest first.
    /// </summary>
    static ChatMessage Message(int number)
    {
        // Last digits 3, 5, 7 and 9 give the special kinds, the other six a plain text without
        // data.
        var (kind, data) = (number % 10) switch
        {
            3 => (
                "bubble",
                new BubbleData
                {
                    game_data = new()
                    {
                        id = 5,
                        game_module = "Vavader",
                        game_speed = 20,
                    },
                }
            ),
            5 => ("emote", new BubbleData { emote_data = new("Happy", 0) }),
            7 => (
                "image",
                new BubbleData
                {
                    image = new() { url = "", thumb_url = "" },
                }
            ),
            9 => (
                "party_log",
                new BubbleData
                {
                    party_log = new() { actor = "Nour", action = "join" },
                }
            ),
            _ => ("text", (BubbleData?)null),
        };
        // The remainder is taken before 1 is added, so there are 1 to 11 sentences: number 3 gives
        // 1 + 21 % 11 = 11, number 11 gives 1 + 77 % 11 = 1.
        var text = string.Join(' ', Enumerable.Repeat(number % 2 == 0 ? "Shall we play tonight?" : "نلعب الليلة؟ 😀", 1 + number * 7 % 11));
        return new(
            (1_790_000_000 - number * 600L).ToString(CultureInfo.InvariantCulture),
            text,
            number % 3 == 0 ? me : friend,
            "#3B3C3D",
            5,
            kind,
            false,
            $"m{number}",
            data,
            null,
            null,
            null
        );
    }
}
