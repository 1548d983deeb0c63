using Quorzel.Models;

namespace Quorzel.Client.Tests.Models;

public class CompetitionTests
{
    [Theory]
    [InlineData(null, "")]
    [InlineData(-2, "")]
    [InlineData(-1, "Finished")]
    [InlineData(0, "New")]
    [InlineData(7, "InProgress")]
    public void The_round_says_under_which_tab_it_is_listed(int? round, string tab) =>
        Assert.Equal(tab, new Competition { round = round }.FilterState());

    [Theory]
    [InlineData("""{"shown_rooms_game_modules": ["Pool"]}""", "Pool", "room.png", true)]
    [InlineData("""{"shown_rooms_game_modules": ["Pool"]}""", "Pool", "", false)]
    [InlineData("""{"shown_rooms_game_modules": ["Pool"]}""", "Chess", "room.png", false)]
    [InlineData("{}", "Pool", "room.png", false)]
    public void Rooms_are_competitions_of_listed_games_with_a_picture(string settings, string module, string picture, bool isRoom)
    {
        using var host = new TestHost();
        SignedIn.LookIn(() => null, () => Json.Read<UserSettings>(settings));

        Assert.Equal(
            isRoom,
            new Competition
            {
                game_module = module,
                room_data = new() { index_image = picture },
            }.IsRoomCompetition()
        );
    }

    [Fact]
    public void A_copy_keeps_its_own_players_and_shares_the_reward()
    {
        var competition = Json.Read<Competition>(
            """
            {
                "voice_chat": true, "players": [{"id": 1, "user": {"login": "a"}}], "reward_bundle": {"tokens": 5},
                "competition_games": [{"id": 1}, {"id": 2, "game_id": 30, "history": {"1": {"draw": true}, "2": null}}]
            }
            """
        )!;

        var copy = competition.Clone();
        copy.players![0].user!.login = "changed";
        copy.GetCompetitionGame(30)!.history!["1"].draw = false;

        Assert.Equal("a", competition.players![0].user!.login);
        Assert.True(competition.GetCompetitionGame(30)!.history!["1"].draw);
        Assert.Same(competition.reward_bundle, copy.reward_bundle);
        Assert.DoesNotContain("voice_chat", Json.Write(competition));
    }

    [Fact]
    public void An_events_prize_is_that_of_the_first_band_with_the_rank()
    {
        var prizes = Json.Read<GameEvent>(
            """
            {"leaderboard_prizes": [{"minimum_rank": 1, "maximum_rank": 1}, {"minimum_rank": 2, "maximum_rank": 10}, {"minimum_rank": 5, "maximum_rank": 10}]}
            """
        )!;

        Assert.Same(prizes.leaderboard_prizes![1], prizes.GetLeaderBoardPrizeByRank(10));
        Assert.Null(prizes.GetLeaderBoardPrizeByRank(11));
        Assert.Null(new GameEvent().GetLeaderBoardPrizeByRank(1));
    }
}
