/*
 * Measures how far the memory of the process rises while 60 image messages arrive in an open chat.
 * Run answers web requests from a script: the same encoded picture for each .png address, an empty
 * object for the rest. It dispatches a longer history every 30 frames, samples the memory in
 * between and reports the highest sample less the one taken before. Too few picture requests end
 * it with an exception, as the figure would then say nothing about pictures.
 */
using System.Diagnostics;
using System.Globalization;
using Quorzel.Models;
using SkiaSharp;

namespace Quorzel.Bench;

/// <summary>A friend sends small files into an open conversation that unfold into large pictures.</summary>
static class LargePictures
{
    /// <summary>
    /// At four bytes a pixel one picture unfolds to about 46 MB, so 60 of them held at once would
    /// take nearly 2.8 GB. They come over 60 * 30 = 1800 frames.
    /// </summary>
    const int Pictures = 60,
        Side = 3400,
        Between = 30;
    const string Channel = "k_5";

    static readonly User me = new() { id = 1, login = "Yousef" },
        friend = new() { id = 2, login = "Salma" };

    public static IEnumerable<string> Run()
    {
        var folder = Directory.CreateTempSubdirectory("quorzel-bench");
        using var stage = new Stage(1080, 2340, folder.FullName);
        stage.Host.Load(typeof(Conversation).Assembly);
        Resources.Mount(Path.Combine(AppContext.BaseDirectory, "assets"));
        var picture = DrawPicture();
        var asked = 0;
        ((ScriptedWeb)stage.Host.Platform.Web).Answer = request =>
        {
            if (!request.Address.AbsolutePath.EndsWith(".png", StringComparison.Ordinal))
                return ScriptedWeb.Text("{}");
            asked++;
            return new(200, picture, []);
        };
        UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateUser(new() { user = me, user_settings = new() }));
        UniduxWrapper.Dispatch(ChatReducer.ActionCreator.UpdateNewChatHistory([Message(0)], Channel));
        UniduxWrapper.Dispatch(ChatReducer.ActionCreator.SetChannelID(Channel));
        Scenes.Place(new SceneObject("Screen") { Components = { new Canvas(), new CanvasScaler() }, Children = { new Conversation() } });
        stage.Measure(1);
        // The chat is already on screen here with message 0 in it, so the screen itself is not
        // counted.
        var (before, most) = (Memory(), 0.0);
        stage.Measure(
            Pictures * Between,
            frame =>
            {
                // -30 % 30 is 0 as well, so frames below 0 need their own test. Frame 0 sends
                // messages 1 and 0, frame 30 sends 2, 1 and 0: the whole history each time, newest
                // first.
                if (frame >= 0 && frame % Between == 0 && frame / Between < Pictures)
                    UniduxWrapper.Dispatch(
                        ChatReducer.ActionCreator.UpdateNewChatHistory(
                            [.. Enumerable.Range(0, frame / Between + 2).Reverse().Select(Message)],
                            Channel
                        )
                    );
            },
            between: () =>
            {
#pragma warning disable RS0030 // Pictures are read beside the frames, which go faster here than time.
                Thread.Sleep(TimeSpan.FromSeconds(0.005));
#pragma warning restore RS0030
                most = Math.Max(most, Memory());
            }
        );
        if (asked < Pictures)
            throw new InvalidOperationException($"Only {asked} pictures were asked for");
        folder.Delete(recursive: true);
        yield return Costs.Line($"{Pictures} pictures of {Side} × {Side} come into a chat: on top", most - before, "MB", 700);
    }

    static double Memory()
    {
        // A Process object keeps the figures it has once read, so each sample needs a new one.
        using var program = Process.GetCurrentProcess();
        return program.WorkingSet64 / 1e6;
    }

    /// <summary>
    /// Higher numbers are later, by a minute each. Message 0 is a text, so a history holds one
    /// message more than it has pictures.
    /// </summary>
    static ChatMessage Message(int number) =>
        new(
            (1_790_000_000 + number * 60L).ToString(CultureInfo.InvariantCulture),
            "",
            friend,
            "#3B3C3D",
            5,
            number == 0 ? "text" : "image",
            false,
            $"m{number}",
            new()
            {
                image = new() { url = $"https://pictures.example/{number}.png", thumb_url = $"https://pictures.example/{number}.png" },
            },
            null,
            null,
            null
        );

    static byte[] DrawPicture()
    {
        using var bitmap = new SKBitmap(Side, Side);
        using (var canvas = new SKCanvas(bitmap))
            canvas.Clear(SKColors.SteelBlue);
        return bitmap.Encode(SKEncodedImageFormat.Png, 80).ToArray();
    }
}
