using Quorzel.Home;

namespace Quorzel.Client.Tests.Events;

public sealed class RankedSeasonTests : EventGames
{
    static LeagueState Slice => UniduxWrapper.State.GetState<LeagueState>();

    /// <summary>The small search says "cancel" when it closes, also because a table has been found.</summary>
    [Fact]
    public void A_ranked_game_is_played_to_its_end_and_brings_a_place()
    {
        Host.Frames();
        HomeHub.SetCurrentGame("Vavader");
        Host.Until(() => Slice.league is not null, "that the game has a season");
        Host.Click("Season");
        Host.Until(() => OurSceneManager.GetActiveScene() == "League" && Slice.leaderboard is not null, "the ranking");
        Play(isWon: true, "PlayRanked");
        Host.Until(() => Slice.leaderboard?.my_rank?.points == 30, "the points");
    }
}
