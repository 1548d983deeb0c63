/*
 * Clicks through the tabs of a leaderboard scope and compares, after each step, the Country flag
 * in the league state with the line that can be seen, so that the mark and the list cannot drift
 * apart.
 */
namespace Quorzel.Client.Tests.League;

public class LeaderboardScopeTests : IDisposable
{
    readonly ClientHost host = new();

    public void Dispose() => host.Dispose();

    [Fact]
    public void The_tab_that_is_marked_is_the_one_that_is_listed()
    {
        var scope = new LeaderboardScope("Scope");
        scope.Transform.Size = new(400, 112);
        Scenes.Place(new SceneObject("Canvas") { Components = { new Canvas() }, Children = { scope } });
        var control = scope.Object.Get<ChangeLeaderboardCountry>()!;
        host.Frames(2);
        AssertListed(isCountry: false);
        host.Click("Country");
        AssertListed(isCountry: true);
        host.Click("World");
        AssertListed(isCountry: false);

        host.Click("Country");
        // Country is chosen just before, yet switching the object off and on leads back to the
        // world tab.
        scope.Object.SetActive(false);
        scope.Object.SetActive(true);
        AssertListed(isCountry: false);

        void AssertListed(bool isCountry)
        {
            Assert.Equal(isCountry, UniduxWrapper.State.GetState<LeagueState>().Country);
            // Comparing the pair makes sure that one line is visible and the other is not.
            Assert.Equal((!isCountry, isCountry), (control.horizLine.Color.Alpha > 0, control.localHorizLine.Color.Alpha > 0));
        }
    }
}
