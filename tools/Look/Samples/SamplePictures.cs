using SkiaSharp;
using Svg.Skia;

namespace Quorzel.Look;

/// <summary>Drawings of the client, as if a server had sent them.</summary>
static class SamplePictures
{
    /// <param name="asset">Without its ending, such as "Covers/mosaic".</param>
    public static string Address(string asset) => "https://pictures.example/" + asset;

    /// <returns>A PNG; another picture where there is no such drawing.</returns>
    public static byte[] Draw(string asset)
    {
        using var drawing = new SKSvg();
        using var png = new MemoryStream();
        var file = Path.Combine(AppContext.BaseDirectory, "assets", Path.ChangeExtension(asset, "svg"));
        drawing.Load(File.Exists(file) ? file : Path.Combine(AppContext.BaseDirectory, "assets", "GameIcons", "Vavader.svg"));
        drawing.Save(png, SKColors.Transparent);
        return png.ToArray();
    }

    /// <summary>Every question for a picture is answered.</summary>
    public static void Serve() =>
        ((ScriptedWeb)GameHost.Current.Platform.Web).Answer = request => new(200, Draw(request.Address.AbsolutePath.Trim('/')), []);
}
