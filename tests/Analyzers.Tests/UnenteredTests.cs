/*
 * Checks that QZ007 marks types which need an assembly attribute to enter them and have none.
 */
namespace Quorzel.Analyzers.Tests;

public class UnenteredTests
{
    const string Hub = "[EnteredBy(\"Entry\")] abstract class Hub; class EntryAttribute<T> : Attribute;";

    /// <summary>
    /// Cases without a second argument expect no finding. Being abstract spares a Hub, but not a
    /// type with AtLoad.
    /// </summary>
    [Theory]
    [InlineData("class Tile : Hub;", "QZ007 Tile")]
    [InlineData("abstract class Reducer : IAtLoad { public static void AtLoad() { } }", "QZ007 Reducer")]
    [InlineData("abstract class Tile : Hub;")]
    [InlineData("class Tile;")]
    public async Task Finds_what_nothing_enters(string type, params string[] found) =>
        Assert.Equal(found, await Snippet.FindingsIn(Hub + type));

    [Fact]
    public async Task Whoever_is_entered_stands_for_his_bases() =>
        Assert.Empty(await Snippet.FindingsIn("[assembly: Entry<Large>] " + Hub + "class Tile : Hub; class Large : Tile;"));

    /// <summary>
    /// The entry answers for Hub only; IAtLoad still wants its own, so one finding remains.
    /// </summary>
    [Fact]
    public async Task Whoever_needs_two_lines_has_both() =>
        Assert.Equal(
            ["QZ007 Tile"],
            await Snippet.FindingsIn("[assembly: Entry<Tile>] " + Hub + "class Tile : Hub, IAtLoad { public static void AtLoad() { } }")
        );
}
