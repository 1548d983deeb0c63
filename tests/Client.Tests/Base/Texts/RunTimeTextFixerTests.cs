namespace Quorzel.Client.Tests.Texts;

public class RunTimeTextFixerTests : IDisposable
{
    const string Word = "دار";
    const string SeenWord = "ﺭﺍﺩ";

    readonly ClientHost host = new();

    public void Dispose() => host.Dispose();

    [Theory]
    [InlineData("", "")]
    [InlineData("play\tnow\u00A0!", "play now !")]
    [InlineData(Word + " 123", "123 " + SeenWord)]
    [InlineData("دار one   two ", "one two " + SeenWord)]
    [InlineData("go " + Word + "!", "go !" + SeenWord)]
    [InlineData("go دار درب now", "go ﺏﺭﺩ ﺭﺍﺩ now")]
    [InlineData("دار👍🏽 درب", "ﺏﺭﺩ 👍🏽" + SeenWord)]
    [InlineData("هﻻ دار", "ﺭﺍﺩ ﻼﻫ")]
    [InlineData("(دار) ١٢", "١٢ (ﺭﺍﺩ)")]
    public void A_line_is_fixed_by_its_first_letter_or_digit(string typed, string seen) => Assert.Equal(seen, RunTimeTextFixer.Fix(typed));

    [Fact]
    public void A_text_that_has_been_fixed_stays_as_it_is()
    {
        Assert.Equal("123 " + SeenWord, RunTimeTextFixer.Fix(RunTimeTextFixer.Fix(Word + " 123")));
        var label = Made(new Label(), 400);
        RunTimeTextFixer.Fix(label, I18n.RTL("دار\nدرب"));
        Assert.Equal(I18n.RTL("دار\nدرب"), label.Text);
    }

    [Fact]
    public void No_letter_towers_over_others()
    {
        var (typed, seen) = ("a" + new string('\u0301', 300) + "b", "a" + new string('\u0301', 4) + "b");
        var (plain, rich) = (Made(new Label(), 400), Made(new RichLabel(), 400));
        RunTimeTextFixer.Fix(plain, typed);
        RunTimeTextFixer.Fix(rich, typed);
        Assert.Equal(
            [seen, seen, seen, seen],
            [RunTimeTextFixer.Fix(typed), plain.Text, rich.Text, new HarfBuzzText { Text = typed }.Text]
        );
    }

    [Fact]
    public void However_long_a_name_is_it_is_shortened_at_once()
    {
        var label = Made(new Label(), 400);
        var before = Environment.CpuUsage.TotalTime;
        RunTimeTextFixer.FixShortened(label, string.Concat(Enumerable.Repeat(Word, 20_000)), 200);
        Assert.InRange((Environment.CpuUsage.TotalTime - before).TotalSeconds, 0, 5);
        Assert.InRange(label.PreferredWidth, 100, 200);
        RunTimeTextFixer.FixShortened(label, Word, 200);
        Assert.Equal(SeenWord, label.Text);
    }

    [Theory]
    [InlineData("hi👍👍you", "hi 👍👍 you")]
    [InlineData("👍 you 👍", "👍 you 👍")]
    [InlineData("olé!", "ol é !")]
    [InlineData("فوز👨‍👩‍👧", "فوز 👨‍👩‍👧")]
    public void Emoji_stand_apart_from_letters(string typed, string spaced) =>
        Assert.Equal(spaced, RunTimeTextFixer.AddSpaceBetweenEmojis(typed));

    [Theory]
    [InlineData("hi :smile: :sad.face:", "hi <sprite name=\"smile\"> <sprite name=\"sad-face\">")]
    [InlineData("12:30", "12:30")]
    public void Emoji_codes_become_pictures(string typed, string shown) => Assert.Equal(shown, RunTimeTextFixer.RenderEmojis(typed));

    [Fact]
    public void No_message_makes_the_search_for_emoji_codes_hang()
    {
        var before = Environment.CpuUsage.TotalTime;
        RunTimeTextFixer.RenderEmojis(":" + new string('a', 20_000));
        Assert.InRange((Environment.CpuUsage.TotalTime - before).TotalSeconds, 0, 10);
    }

    [Fact]
    public void Wrapped_lines_read_from_the_top_and_lose_nothing()
    {
        const string typed = "واحد اثنان ثلاثة أربعة خمسة ستة 👍 سبعة";
        var rich = Made(new RichLabel(), 260);
        RunTimeTextFixer.Fix(rich, typed);
        Assert.Equal(typed, Read(rich));
        Assert.InRange(rich.LineCount, 3, 5);
        Assert.EndsWith("\n", rich.Text);

        var plain = Made(new Label(), 260);
        RunTimeTextFixer.Fix(plain, typed);
        Assert.Equal(typed, Read(plain));
        Assert.False(plain.Text.EndsWith('\n'));
    }

    [Fact]
    public void Only_our_own_links_can_be_pressed_and_none_brings_tags_of_its_own()
    {
        var label = Made(new RichLabel(), 2000);
        RunTimeTextFixer.Fix(label, "see https://www.quorzel.com/en/clubs/5\nor   https://example.com/a");
        Assert.Equal(
            "see <link=\"https://www.quorzel.com/en/clubs/5\"><color=\"blue\">https://www.quorzel.com/en/clubs/5</color></link> or <color=\"blue\">https://example.com/a</color>",
            label.Text
        );

        RunTimeTextFixer.Fix(label, Word + " https://example.com/a درب");
        Assert.Equal("ﺏﺭﺩ <color=\"blue\">https://example.com/a</color> " + SeenWord, label.Text);

        RunTimeTextFixer.Fix(label, RichText.Escape("https://quorzel.com/\"><b>bold</b>"));
        Assert.DoesNotContain("<b>", label.Text);
        Assert.StartsWith("<link=\"https://quorzel.com/%22%3E%3Cb%3Ebold%3C/b%3E\">", label.Text);
    }

    [Fact]
    public void A_fixer_follows_its_label_text_and_width()
    {
        const string typed = "واحد اثنان ثلاثة أربعة خمسة ستة";
        var label = new RichLabel { Text = typed };
        var fixer = new OurTextFixer { fixAlignment = true };
        var holder = new SceneObject("Text") { Transform = { Size = new(260, 400) }, Components = { label, fixer } };
        Scenes.Place(new SceneObject("Canvas") { Components = { new Canvas() }, Children = { holder } });
        host.Frames(2);
        Assert.Equal(typed, Read(label));
        Assert.Equal(TextAlignment.MiddleRight, label.Alignment);
        var lines = label.LineCount;
        holder.Transform.Size = new(900, 400);
        host.Frames();
        Assert.InRange(label.LineCount, 1, lines - 1);
        Assert.Equal(typed, Read(label));
        label.Text = Word;
        host.Frames(3);
        Assert.Equal(SeenWord + "\n", label.Text);
        Assert.Equal(Word, fixer.OriginalText);
    }

    static T Made<T>(T label, float width)
        where T : TextLabel
    {
        Scenes.Place(new SceneObject { Transform = { Size = new(width, 400) }, Components = { label } });
        return label;
    }

    /// <summary>Reads the label as an eye does: line by line, and each from the right.</summary>
    static string Read(TextLabel label)
    {
        var lines = label.Text.TrimEnd('\n').Split('\n').Select(line => string.Join(' ', line.Split(' ').Reverse().Select(Letters)));
        return string.Join(' ', lines);
    }

    static string Letters(string seen) =>
        seen.Any(char.IsSurrogate) ? seen : new string([.. seen.Reverse()]).Normalize(System.Text.NormalizationForm.FormKC);
}
