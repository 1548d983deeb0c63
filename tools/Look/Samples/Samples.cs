using System.Reflection;
using Quorzel.Interface;
using Quorzel.Models;
using SkiaSharp;
using Svg.Skia;

namespace Quorzel.Look;

static class Samples
{
    public static readonly SortedDictionary<string, Action> All = new(
        typeof(Samples).Assembly.GetCustomAttributes<SamplesAttribute>().SelectMany(samples => samples.All)
            .ToDictionary(sample => "Samples/" + sample.Key, sample => sample.Value),
        StringComparer.Ordinal);

    public static void Show(Action sample)
    {
        var host = GameHost.Current;
        ((ScriptedWeb)host.Platform.Web).Answer = _ => new(200, Picture(), []);
        UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateUser(new MeApi
        {
            user = new User { login = "يوسف", player_number = "41732", chat_ban_till = Time.UtcNow.AddHours(4.5).ToString("s") + "Z" },
            user_settings = new UserSettings(),
        }));
        Scenes.Place(new SceneObject("LightBoxCanvas") { Components = { new Canvas(), UprightCanvas.Scaler() } });
        host.Frame();
        sample();
    }

    static byte[] Picture()
    {
        using var drawing = new SKSvg();
        using var png = new MemoryStream();
        drawing.Load(Path.Combine(AppContext.BaseDirectory, "assets", "GameIcons", "Vavader.svg"));
        drawing.Save(png, new SKColor(0xFF10524B));
        return png.ToArray();
    }
}
