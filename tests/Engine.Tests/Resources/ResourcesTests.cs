/*
 * Checks how resources are looked up by path and type in a mounted folder. Each test gets its own
 * temporary folder with a drawing, a text and a damaged picture, because xUnit creates the class
 * anew for every test. The host is disposed before the folder is deleted.
 */
namespace Quorzel.Engine.Tests;

public sealed class ResourcesTests : IDisposable
{
    readonly TestHost host = new(10, 10);
    readonly string folder = Directory.CreateTempSubdirectory("quorzel").FullName;

    public ResourcesTests()
    {
        Directory.CreateDirectory(Path.Combine(folder, "Icons"));
        File.WriteAllText(
            Path.Combine(folder, "Icons", "home.svg"),
            """<svg xmlns="http://www.w3.org/2000/svg" width="48" height="24"><rect width="48" height="24"/></svg>"""
        );
        File.WriteAllText(Path.Combine(folder, "words.csv"), "a,b");
        File.WriteAllText(Path.Combine(folder, "broken.png"), "no picture");
        // Mounted only once the files are written.
        Resources.Mount(folder);
    }

    public void Dispose()
    {
        host.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Files_are_found_by_path_and_type()
    {
        // The path is given without its extension; the width comes from the svg's own width
        // attribute.
        Assert.Equal(48, Resources.Load<Sprite>("Icons/home")!.Rect.Width);
        Assert.Equal("home", Resources.Load<Sprite>("Icons/home")!.Name);
        Assert.Equal("a,b", Resources.Load<TextFile>("words")!.Text);
        Assert.True(Resources.Exists("Icons/home"));
    }

    [Fact]
    public void A_drawing_that_was_read_ahead_looks_the_same()
    {
        // Drawn on a 5 by 5 grid but shown at 20 by 20, so a recording that loses the scale would
        // yield the wrong size.
        var drawing =
            """<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 5 5" width="20" height="20"><rect width="5" height="5" fill="#0f0"/></svg>"""u8;
        File.WriteAllBytes(Path.Combine(folder, "ahead" + SvgPicture.ReadAhead), SvgPicture.Record(new MemoryStream(drawing.ToArray())));
        Camera.HalfHeight = 0.05f;
        // The recorded file was added after the constructor's mount, so the folder is mounted
        // again before the lookup.
        Resources.Mount(folder);
        var sprite = Resources.Load<Sprite>("ahead")!;
        Scenes.Place(new SceneObject("drawing") { Components = { new SpriteRenderer { Sprite = sprite } } });
        host.Frames();
        Assert.Equal(new(20, 20), sprite.Rect.Size);
        Assert.Equal(SkiaSharp.SKColors.Lime, host.Window.PixelAt(1, 1));
    }

    /// <summary>
    /// The cases are a wrong capital letter, a missing file, a text asked for as a sprite, and an
    /// empty path.
    /// </summary>
    [Theory]
    [InlineData("Icons/Home")]
    [InlineData("Icons/none")]
    [InlineData("words")]
    [InlineData("")]
    public void An_unknown_path_or_another_type_gives_none_without_an_error(string path) => Assert.Null(Resources.Load<Sprite>(path));

    [Fact]
    public void A_damaged_file_is_reported()
    {
        // Unlike an unknown path, a file that exists but cannot be read yields null together with
        // a logged error.
        host.ExpectError("broken");
        Assert.Null(Resources.Load<Sprite>("broken"));
    }

    [Fact]
    public void Unloading_spares_what_is_in_use()
    {
        var used = Resources.Load<Sprite>("Icons/home");
        Resources.UnloadUnused();
        // The local variable still holds the sprite, so the same instance must come back and not a
        // newly read one.
        Assert.Same(used, Resources.Load<Sprite>("Icons/home"));
    }
}
