/*
 * Checks which screens a ScreenStack keeps after a run of visits, and what it makes of the name
 * Home. Each test enters names in order, then reads the stack through Names or Resolve.
 */
namespace Quorzel.Client.Tests.Shell;

public class ScreenStackTests
{
    readonly ScreenStack stack = new();

    /// <summary>
    /// Entering a name that is already held drops whatever came after it: Home, Clubs, InClubNew,
    /// Home leaves Home alone.
    /// </summary>
    [Theory]
    [InlineData("Home", "Home")]
    [InlineData("Home Store", "Home Store")]
    [InlineData("Home Store Clubs", "Home Clubs")]
    [InlineData("Home Clubs InClubNew Home", "Home")]
    [InlineData("Home InClubNew ClubPost InClubNew", "Home InClubNew")]
    [InlineData("Home AllCompetitions InCompetition Store", "Home AllCompetitions Store")]
    [InlineData("Home AllCompetitions Clubs AllCompetitions", "Home AllCompetitions")]
    [InlineData("Home Settings InClubNew", "Home InClubNew")]
    [InlineData("Home InGame InGameLandscape", "Home InGameLandscape")]
    public void Remembers_the_way(string visited, string left)
    {
        foreach (var name in visited.Split(' '))
            stack.Enter(name);
        Assert.Equal(left.Split(' '), stack.Names);
    }

    [Fact]
    public void Home_stands_for_the_competitions_that_lie_below()
    {
        foreach (var name in new[] { "Home", "AllCompetitions", "InCompetition" })
            stack.Enter(name);
        Assert.Equal("AllCompetitions", stack.Resolve("Home"));
        // This drops InCompetition, so AllCompetitions is now the top itself and Home means Home
        // again.
        stack.Enter("AllCompetitions");
        Assert.Equal("Home", stack.Resolve("Home"));
    }
}
