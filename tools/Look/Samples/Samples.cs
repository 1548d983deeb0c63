/*
 * Gathers the samples of the assembly and prepares a common ground for showing one. All collects
 * them through the assembly attributes, and Show sets up web answers, a signed-in user and a
 * canvas before it runs the chosen action.
 */
using System.Reflection;
using Quorzel.Interface;
using Quorzel.Models;
using SkiaSharp;
using Svg.Skia;

namespace Quorzel.Look;

static class Samples
{
    /// <summary>
    /// Filled once, when the class is first used. "pucks" becomes "Samples/pucks"; the same key in
    /// two sample classes makes ToDictionary throw, so keys must be unique across the assembly.
    /// </summary>
    public static readonly SortedDictionary<string, Action> All = new(
        typeof(Samples)
            .Assembly.GetCustomAttributes<SamplesAttribute>()
            .SelectMany(samples => samples.All)
            .ToDictionary(sample => "Samples/" + sample.Key, sample => sample.Value),
        StringComparer.Ordinal
    );

    public static void Show(Action sample)
    {
        // Every web request gets the same picture from here on, unless a sample sets another
        // answer.
        var host = GameHost.Current;
        ((ScriptedWeb)host.Platform.Web).Answer = _ => new(200, Picture("GameIcons/Vavader", new(0xFF10524B)), []);
        // Samples may dispatch a user of their own later, which is why this comes before the
        // action. The "s" format writes no time zone, so the "Z" marks the ban's end as UTC.
        UniduxWrapper.Dispatch(
            SettingsReducer.ActionCreator.UpdateUser(
                new MeApi
                {
                    user = new User
                    {
                        login = "يوسف",
                        player_number = "41732",
                        chat_ban_till = Time.UtcNow.AddHours(4.5).ToString("s") + "Z",
                    },
                    user_settings = new UserSettings(),
                }
            )
        );
        Scenes.Place(new SceneObject("LightBoxCanvas") { Components = { new Canvas(), UprightCanvas.Scaler() } });
        // A frame runs between placing the canvas and starting the sample, so the sample meets a
        // scene that has already been through one.
        host.Frame();
        sample();
    }

    /// <summary>A drawing of the assets as a server would send it.</summary>
    public static byte[] Picture(string name, SKColor ground)
    {
        using var drawing = new SKSvg();
        using var png = new MemoryStream();
        drawing.Load(Path.Combine(AppContext.BaseDirectory, "assets", name + ".svg"));
        drawing.Save(png, ground);
        return png.ToArray();
    }
}
