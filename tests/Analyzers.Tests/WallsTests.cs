/*
 * Checks an analyzer that judges from folder names below Client who may use whom, and reports a
 * refused use under a code from QZ003 to QZ006. Each case puts a class that creates another into
 * one folder and the other class into a second, then compares what Snippet.FindingsIn returns with
 * the expected finding. The second test splits one static class over two folders to tell the rule
 * for types from the rule for members.
 */
namespace Quorzel.Analyzers.Tests;

public class WallsTests
{
    /// <summary>
    /// Direction counts, since the first folder uses the second: Features/Clubs may use
    /// Shell/Popups, while Shell/Frame is refused Features/Clubs with QZ004.
    /// </summary>
    [Theory]
    [InlineData("Games/Chess", "Games/Pool", "QZ003")]
    [InlineData("Games/Chess/Board", "Games/Pool/Balls", "QZ003")]
    [InlineData("Games/Shared/Cards", "Games/Pool", "QZ003")]
    [InlineData("Features/Home", "Games/Pool", "QZ003")]
    [InlineData("Games/Chess/Board", "Games/Chess/Pieces", null)]
    [InlineData("Games/Chess", "Games/Shared/Cards", null)]
    [InlineData("Interface/Buttons", "Shell/Popups", "QZ004")]
    [InlineData("Shell/Frame", "Features/Clubs", "QZ004")]
    [InlineData("Base/State", "Features/Clubs/State", "QZ004")]
    [InlineData("Base/State", "Features/Clubs/Models", null)]
    [InlineData("Features/Clubs", "Shell/Popups", null)]
    [InlineData("Features/Home", "Features/Clubs/Posts", "QZ005")]
    [InlineData("Features/Home", "Features/Clubs/State", null)]
    [InlineData("Features/Home/Card", "Features/Clubs", null)]
    [InlineData("Features/Clubs", "Features/Clubs/Posts", null)]
    [InlineData("Features/Clubs/Models", "Features/Clubs", "QZ006")]
    [InlineData("Features/Clubs/Models", "Interface/Buttons", "QZ006")]
    [InlineData("Features/Clubs/Models", "Features/Chat/Models", null)]
    [InlineData("Base/Player/Models", "Base/Texts", null)]
    [InlineData("Start", "Features/Clubs/Posts", null)]
    public async Task Folders_say_who_may_use_whom(string user, string owner, string? refused)
    {
        var findings = await Snippet.FindingsIn(
            ($"/x/src/Client/{user}/User.cs", "class User { object made = new Owned(); }"),
            ($"/x/src/Client/{owner}/Owned.cs", "class Owned { }")
        );
        // A finding reads as code and name, such as "QZ003 Owned"; null expects an empty list.
        Assert.Equal(refused is null ? [] : [$"{refused} Owned"], findings);
    }

    /// <summary>
    /// Commands has a part in Base, so Chess may name it, but Pot is declared in the Games/Pool
    /// part and is the one finding.
    /// </summary>
    [Fact]
    public async Task A_type_in_parts_belongs_to_each_folder_and_a_member_to_its_own() =>
        Assert.Equal(
            ["QZ003 Pot"],
            await Snippet.FindingsIn(
                ("/x/src/Client/Games/Chess/User.cs", "class User { void Use() { Commands.Send(); Commands.Pot(); } }"),
                ("/x/src/Client/Base/Connection/Commands.cs", "static partial class Commands { public static void Send() { } }"),
                ("/x/src/Client/Games/Pool/Commands.cs", "static partial class Commands { public static void Pot() { } }")
            )
        );
}
