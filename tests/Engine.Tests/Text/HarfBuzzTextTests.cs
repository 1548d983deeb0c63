using System.Numerics;

namespace Quorzel.Engine.Tests;

public class HarfBuzzTextTests : IDisposable
{
    readonly TestHost host = new(600, 600);

    public void Dispose() => host.Dispose();

    HarfBuzzText Made(HarfBuzzText text)
    {
        Scenes.Place(new SceneObject
        {
            Components = { new Canvas() },
            Children = { new SceneObject { Components = { text, new ContentFitter { Width = Fit.Preferred, Height = Fit.Preferred } } } },
        });
        host.Frames(2);
        return text;
    }

    [Theory]
    [InlineData("one two three four five six seven eight nine ten", 0)]
    [InlineData("واحد اثنان ثلاثة أربعة خمسة ستة سبعة ثمانية تسعة عشرة", 0)]
    [InlineData("MMMMMMMMMMMMMMMMMMMMMMMMMMMMMMMMMMMMMM", 0)]
    [InlineData("one two three four five six seven eight nine ten", 2)]
    public void A_long_text_takes_the_lines_that_it_needs(string typed, int most)
    {
        var text = Made(new HarfBuzzText { Text = typed, MaxWidth = 300, MaxLines = most });
        Assert.InRange(text.Transform.Size.X, 150, 300);
        Assert.Equal(text.PreferredHeight, text.Transform.Size.Y);
        var lines = text.PreferredHeight / Made(new HarfBuzzText { Text = "one" }).PreferredHeight;
        Assert.InRange(lines, 1.9, most == 0 ? 6 : most + 0.1);
    }

    [Theory]
    [InlineData("one\ntwo", "one…")]
    [InlineData("one two\n", "one two")]
    public void What_is_left_out_shows_as_cut(string typed, string shown) =>
        Assert.Equal(Made(new HarfBuzzText { Text = shown }).PreferredWidth, Made(new HarfBuzzText { Text = typed, MaxWidth = 300, MaxLines = 1 }).PreferredWidth);

    [Fact]
    public void Spaces_in_front_of_a_long_word_take_no_line_of_their_own() =>
        Assert.InRange(Made(new HarfBuzzText { Text = "  " + new string('M', 40), MaxWidth = 300, MaxLines = 1 }).PreferredWidth, 200, 300);

    [Theory]
    [InlineData("look at www.quorzel.com/clubs now")]
    [InlineData("انظر إلى www.quorzel.com/clubs الآن")]
    public void A_web_address_is_found_where_it_stands(string typed)
    {
        var text = Made(new HarfBuzzText { Text = typed, RendersLinks = true });
        var frame = text.Transform.Rect;
        string? At(float share) => text.LinkAt(text.Transform.ToWorld(new Vector3(frame.Min.X + share * frame.Size.X, frame.Center.Y, 0)));
        Assert.Equal([null, "www.quorzel.com/clubs", null], new[] { 0.05f, 0.5f, 0.97f }.Select(At));
    }
}
