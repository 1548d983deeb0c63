using System.Globalization;

namespace Quorzel.Client.Tests.Utilities;

public class StringHelpersTests
{
    [Theory]
    [InlineData("ShootIt", "shoot_it")]
    [InlineData("shoot", "shoot")]
    [InlineData("ABTest", "a_b_test")]
    public void Identifiers_are_the_same_on_a_Turkish_device(string name, string key)
    {
        var before = CultureInfo.CurrentCulture;
        CultureInfo.CurrentCulture = new CultureInfo("tr-TR");
        try
        {
            Assert.Equal(key, StringHelpers.ToUnderScore(name));
            Assert.Equal(key, StringHelpers.ToSnakeCase(name));
            Assert.Equal(name == "shoot" ? "Shoot" : name, StringHelpers.SnakeToCamel("_" + key + "__"));
            Assert.Equal(1234.5f, "1,234.5".GlobalParse());
        }
        finally
        {
            CultureInfo.CurrentCulture = before;
        }
    }

    [Theory]
    [InlineData("card", "cards", true)]
    [InlineData("cards", "card", true)]
    [InlineData("card", "", true)]
    [InlineData("card", "cart", false)]
    public void Either_text_may_begin_with_the_other(string word, string prefix, bool expected) =>
        Assert.Equal(expected, StringHelpers.StartsWith(word, prefix));

    [Theory]
    [InlineData(5, 8, "00000101")]
    [InlineData(0, 3, "000")]
    [InlineData(-4, 2, "00")]
    [InlineData(9, 2, "1001")]
    public void Binary_digits_are_padded(int number, int length, string digits) =>
        Assert.Equal(digits, StringHelpers.ToBinary(number, length));

    [Fact]
    public void What_the_fonts_lack_is_replaced() =>
        Assert.Equal(
            "♥ <sprite name=\"1f1ef-1f1f4\"> <sprite name=\"1f1f8-1f1fe\"> Abc.xyz",
            StringHelpers.FixToAvailableEmojis("♥\uFE0F 🇯🇴 🇸🇾 𝐀𝐛𝐜.𝐱𝐲𝐳")
        );
}
