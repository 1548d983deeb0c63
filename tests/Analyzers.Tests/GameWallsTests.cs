/*
 * Checks the walls between folders of the client: which use of a type or member declared elsewhere
 * brings QZ003, judged by the paths given to the snippets.
 */
namespace Quorzel.Analyzers.Tests;

public class GameWallsTests
{
    /// <summary>
    /// Games/Cards counts as shared by the games, so Chess may use it, but Interface may not, nor
    /// may Cards itself reach into Pool.
    /// </summary>
    [Theory]
    [InlineData("Games/Chess", "Games/Pool", true)]
    [InlineData("Games/Chess/Board", "Games/Pool/Balls", true)]
    [InlineData("Interface/Buttons", "Games/Pool", true)]
    [InlineData("Interface/Buttons", "Games/Cards", true)]
    [InlineData("Games/Chess/Board", "Games/Chess/Pieces", false)]
    [InlineData("Games/Chess", "Games/Cards", false)]
    [InlineData("Games/Chess", "Games", false)]
    [InlineData("Games/Chess", "Interface", false)]
    [InlineData("Games/Cards", "Games/Pool", true)]
    [InlineData("Home", "Games/Pool", false)]
    public async Task Keeps_each_game_in_its_folder(string user, string owner, bool refused)
    {
        // The third file is there in every case, since its assembly attribute is what marks its
        // folder, Games/Cards, as shared.
        var findings = await Snippet.FindingsIn(
            ($"/x/src/Client/{user}/User.cs", "class User { object made = new Owned(); }"),
            ($"/x/src/Client/{owner}/Owned.cs", "class Owned { }"),
            ("/x/src/Client/Games/Cards/Shared.cs", "[assembly: SharedByGames] [AttributeUsage(AttributeTargets.Assembly)] class SharedByGamesAttribute : Attribute { }"));
        Assert.Equal(refused ? ["QZ003 Owned"] : [], findings);
    }

    /// <summary>
    /// Commands is one type declared in two folders. Send lies in Connection and passes, Pot lies
    /// in another game and is refused, so the member is marked and not the type.
    /// </summary>
    [Fact]
    public async Task Looks_at_each_part_of_a_shared_type() =>
        Assert.Equal(["QZ003 Pot"], await Snippet.FindingsIn(
            ("/x/src/Client/Games/Chess/User.cs", "class User { void Use() { Commands.Send(); Commands.Pot(); } }"),
            ("/x/src/Client/Connection/Commands.cs", "static partial class Commands { public static void Send() { } }"),
            ("/x/src/Client/Games/Pool/Commands.cs", "static partial class Commands { public static void Pot() { } }")));
}
