using SkiaSharp;

namespace Quorzel.Engine.Tests;

public class LabelTests : IDisposable
{
    readonly TestHost host = new(1080, 1400);

    public void Dispose() => host.Dispose();

    static T Made<T>(T label, float width, float height = 400)
        where T : TextLabel
    {
        Scenes.Place(new SceneObject { Transform = { Size = new(width, height) }, Components = { label } });
        return label;
    }

    static string[] Pieces(TextLabel label) => label.Lines.Select(line => label.Text[line.First..(line.Last + 1)]).ToArray();

    [Theory]
    [InlineData("", new[] { "" })]
    [InlineData("one", new[] { "one" })]
    [InlineData("one two three four", new[] { "one two ", "three four" })]
    [InlineData("one\ntwo\n", new[] { "one\n", "two\n", "" })]
    [InlineData("incomprehensibilities", new[] { "incompreh", "ensibilities" })]
    public void Lines_hold_the_whole_text_in_the_call_that_sets_it(string text, string[] expected)
    {
        var label = Made(new Label { FontSize = 36 }, 200);
        label.Text = text;
        Assert.Equal(expected, Pieces(label));
    }

    [Fact]
    public void A_rich_label_counts_its_tags_and_answers_while_transparent()
    {
        var label = Made(new RichLabel { FontSize = 36, Color = SKColors.Transparent }, 200);
        label.Text = "<b>one</b> two <color=#FF0000>three</color> four";
        Assert.Equal(["<b>one</b> two ", "<color=#FF0000>three</color> four"], Pieces(label));
        label.Text = "1 < 2 <i>";
        Assert.Equal(1, label.LineCount);
    }

    [Fact]
    public void A_label_as_wide_as_it_prefers_does_not_wrap()
    {
        foreach (var text in new[] { "Play now", "ﺍﻟﻌﺐ ﺍﻵﻥ", "12,450 🙂" })
        {
            var label = Made(new Label { Text = text, FontSize = 37 }, 10);
            label.Transform.Size = new(label.PreferredWidth, 100);
            Assert.Equal(1, label.LineCount);
        }
    }

    [Theory]
    [InlineData("🙂", " 12 ok")]
    [InlineData("👨‍👩‍👧", " سلام")]
    public void Shaped_letters_behind_an_emoji_keep_their_own_font(string emoji, string text)
    {
        static float Width(string line) => new HarfBuzzText { Text = line }.PreferredWidth;
        Assert.Equal(Width(emoji) + Width(text), Width(emoji + text), 2f);
    }

    [Fact]
    public void A_text_that_does_not_wrap_is_seen_whole_beyond_its_rectangle()
    {
        var label = new Label { FontSize = 60, Wraps = false };
        Scenes.Place(
            new SceneObject
            {
                Components = { new Canvas(), new CanvasScaler() },
                Children =
                {
                    new SceneObject { Transform = { Size = default }, Components = { label } },
                },
            }
        );
        host.Frames();
        label.Text = "MMMMMMMMMM";
        host.Frames();
        var reach = (int)label.PreferredWidth / 2 - 30;
        foreach (var x in new[] { 540 - reach, 540 + reach })
            Assert.Contains(Enumerable.Range(0, 30 * 60), i =>
                host.Window.PixelAt(x + i % 30 - 15, 670 + i / 30) != host.Window.PixelAt(2, 2)
            );
    }

    [Fact]
    public void Translucent_letters_are_no_brighter_where_they_join()
    {
        const byte alpha = 100;
        var label = new Label
        {
            FontSize = 60,
            Wraps = false,
            Color = SKColors.White.WithAlpha(alpha),
            Text = VisualText.Of("سلسبيل", isRightToLeft: true),
        };
        Scenes.Place(
            new SceneObject { Components = { new Canvas(), new CanvasScaler() }, Children = { new SceneObject { Components = { label } } } }
        );
        host.Frames();
        var ground = host.Window.PixelAt(2, 2).Red;
        var brightest = Enumerable.Range(0, 300 * 200).Max(i => host.Window.PixelAt(390 + i % 300, 600 + i / 300).Red);
        Assert.InRange(brightest, ground + 1, ground + (255 - ground) * alpha / 255 + 2);
    }

    [Fact]
    public void Two_marks_lie_on_their_own_letter()
    {
        var label = new Label
        {
            FontSize = 200,
            Wraps = false,
            Text = VisualText.Of("زَّ", isRightToLeft: true, keepsMarks: true),
        };
        Scenes.Place(
            new SceneObject { Components = { new Canvas(), new CanvasScaler() }, Children = { new SceneObject { Components = { label } } } }
        );
        host.Frames();
        var end = 540 + (int)label.PreferredWidth / 2 + 10;
        Assert.DoesNotContain(Enumerable.Range(0, 200 * 400), i =>
            host.Window.PixelAt(end + i % 200, 500 + i / 200) != host.Window.PixelAt(2, 2)
        );
    }

    [Fact]
    public void The_size_shrinks_until_the_text_fits()
    {
        var label = Made(
            new Label
            {
                Text = "A long line of words to fit",
                SmallestSize = 10,
                LargestSize = 60,
            },
            300,
            60
        );
        Assert.InRange(label.FontSize, 15, 30);
        Assert.False(label.IsTruncated);
        label.SmallestSize = 50;
        Assert.True(label.IsTruncated);
        Assert.Equal(50, label.FontSize);
    }

    [Fact]
    public void A_link_is_found_where_it_is_drawn()
    {
        var label = Made(
            new RichLabel
            {
                Text = "go <link=\"home\">there</link> now",
                FontSize = 40,
                Alignment = TextAlignment.MiddleLeft,
                Wraps = false,
            },
            400,
            60
        );
        Assert.Null(label.LinkAt(new(-190, 0, 0)));
        Assert.Equal("home", label.LinkAt(new(-100, 0, 0)));
        Assert.Null(label.LinkAt(new(-100, 29 + 3, 0)));
    }
}
