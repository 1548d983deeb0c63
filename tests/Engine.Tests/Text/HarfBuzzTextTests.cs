using System.Numerics;
using SkiaSharp;

namespace Quorzel.Engine.Tests;

public class HarfBuzzTextTests : IDisposable
{
    readonly TestHost host = new(600, 600);

    public void Dispose() => host.Dispose();

    HarfBuzzText Made(HarfBuzzText text)
    {
        Scenes.Place(
            new SceneObject
            {
                Components = { new Canvas() },
                Children =
                {
                    new SceneObject
                    {
                        Components =
                        {
                            text,
                            new ContentFitter { Width = Fit.Preferred, Height = Fit.Preferred },
                        },
                    },
                },
            }
        );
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
        var text = Made(
            new HarfBuzzText
            {
                Text = typed,
                MaxWidth = 300,
                MaxLines = most,
            }
        );
        Assert.InRange(text.Transform.Size.X, 150, 300);
        Assert.Equal(text.PreferredHeight, text.Transform.Size.Y);
        var lines = text.PreferredHeight / Made(new HarfBuzzText { Text = "one" }).PreferredHeight;
        Assert.InRange(lines, 1.9, most == 0 ? 6 : most + 0.1);
    }

    [Theory]
    [InlineData("one\ntwo", "one…")]
    [InlineData("one two\n", "one two")]
    public void What_is_left_out_shows_as_cut(string typed, string shown) =>
        Assert.Equal(
            Made(new HarfBuzzText { Text = shown }).PreferredWidth,
            Made(
                new HarfBuzzText
                {
                    Text = typed,
                    MaxWidth = 300,
                    MaxLines = 1,
                }
            ).PreferredWidth
        );

    [Fact]
    public void Spaces_in_front_of_a_long_word_take_no_line_of_their_own() =>
        Assert.InRange(
            Made(
                new HarfBuzzText
                {
                    Text = "  " + new string('M', 40),
                    MaxWidth = 300,
                    MaxLines = 1,
                }
            ).PreferredWidth,
            200,
            300
        );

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

    [Fact]
    public void Each_paragraph_begins_at_the_side_of_its_own_language()
    {
        var text = Made(
            new HarfBuzzText
            {
                Text = "look\nانظر www.quorzel.com",
                MaxWidth = 600,
                RendersLinks = true,
            }
        );
        var frame = text.Transform.Rect;
        string? At(float x) => text.LinkAt(text.Transform.ToWorld(new Vector3(x, frame.Min.Y + 10, 0)));
        Assert.Equal(("www.quorzel.com", null), (At(frame.Min.X + 10), At(frame.Max.X - 10)));
    }

    [Theory]
    [InlineData(1, 0, 5)]
    [InlineData(1, 2.5f, 2)]
    [InlineData(2, 4, 2)]
    [InlineData(1, 0.5f, 1)]
    public void Its_height_holds_whole_lines(float lineHeight, float most, int shown)
    {
        var one = Made(new HarfBuzzText { Text = "one" }).PreferredHeight;
        var text = Made(
            new HarfBuzzText
            {
                Text = "a\nb\nc\nd\ne",
                MaxWidth = 300,
                LineHeight = lineHeight,
                MaxHeight = most * one,
            }
        );
        Assert.Equal(shown * lineHeight * one, text.PreferredHeight, tolerance: 6);
    }

    [Theory]
    [InlineData("three", 50)]
    [InlineData("ثلاثة", 0)]
    public void Letters_stand_apart_unless_they_are_joined(string typed, float wider) =>
        Assert.Equal(
            Made(new HarfBuzzText { Text = typed }).PreferredWidth + wider,
            Made(new HarfBuzzText { Text = typed, LetterSpacing = 10 }).PreferredWidth,
            tolerance: 1.1
        );

    [Fact]
    public void What_adorns_a_text_is_seen_beside_its_letters()
    {
        var plain = Painted(new());
        HarfBuzzText[] adorned =
        [
            new() { IsItalic = true },
            new() { IsStruckThrough = true },
            new() { BackgroundColor = SKColors.Red },
            new()
            {
                ShadowColor = SKColors.Red,
                ShadowWidth = 4,
                ShadowOffset = new(3, 3),
            },
            new() { InnerGlowWidth = 6, InnerGlowColor = SKColors.Red },
            .. Enum.GetValues<UnderlineStyle>()
                .Where(style => style != UnderlineStyle.None)
                .Select(style => new HarfBuzzText { Underline = style }),
        ];
        var pictures = adorned.Select(Painted).Append(plain).ToList();
        Assert.Equal(pictures.Count, pictures.Distinct().Count());
    }

    /// <summary>What is seen of it, to be compared.</summary>
    string Painted(HarfBuzzText text)
    {
        text.Text = "gypsy";
        text.Color = SKColors.White;
        Made(text);
        var seen = Convert.ToHexString(System.Security.Cryptography.SHA256.HashData(host.Picture()));
        text.Object.Parent!.DestroyNow();
        return seen;
    }
}
