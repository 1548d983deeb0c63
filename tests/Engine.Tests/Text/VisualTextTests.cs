namespace Quorzel.Engine.Tests;

public class VisualTextTests
{
    [Theory]
    [InlineData("سلام", "ﺳﻼﻡ")]
    [InlineData("لأ الأب بلا", "ﻷ ﺍﻷﺏ ﺑﻼ")]
    [InlineData("دَرْسٌ", "ﺩﺭﺱ")]
    [InlineData("مـم ءب", "ﻣـﻢ ﺀﺏ")]
    [InlineData("اهﻻ وسهﻻ", "ﺍﻫﻼ ﻭﺳﻬﻼ")]
    [InlineData("گپ", "ﮔﭗ")]
    [InlineData("Play 12", "Play 12")]
    public void Letters_take_the_form_that_their_neighbours_ask_for(string typed, string joined)
    {
        Assert.Equal(joined, ArabicLetters.Join(typed));
        Assert.Equal(joined, ArabicLetters.Join(joined));
    }

    [Theory]
    [InlineData("بدر", "ﺭﺪﺑ")]
    [InlineData("بدر 12:30 دار", "ﺭﺍﺩ 12:30 ﺭﺪﺑ")]
    [InlineData("دار 25،350", "25،350 ﺭﺍﺩ")]
    [InlineData("دار 1٬250٫5", "1٬250٫5 ﺭﺍﺩ")]
    [InlineData("دار Quorzel!", "!Quorzel ﺭﺍﺩ")]
    [InlineData("(دار) +10", "+10 (ﺭﺍﺩ)")]
    [InlineData("−75 دار", "ﺭﺍﺩ −75")]
    [InlineData("دار 🇯🇴👍🏽", "👍🏽🇯🇴 ﺭﺍﺩ")]
    [InlineData("دار >b<", ">b＜ ﺭﺍﺩ")]
    public void A_line_is_put_in_the_order_it_is_seen(string typed, string seen) =>
        Assert.Equal(seen, VisualText.Of(typed, isRightToLeft: true));

    [Theory]
    [InlineData("يومًا", "\uFEF3\uFEEE\uFEE3\u064B\uFE8E")]
    [InlineData("لًا", "\uFEFB\u064B")]
    [InlineData("مَََََّ", "\uFEE1\u064E\u064E")]
    public void Marks_are_kept_if_wanted_and_break_no_joint(string typed, string joined) =>
        Assert.Equal(joined, ArabicLetters.Join(typed, keepsMarks: true));
}
