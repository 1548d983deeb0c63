/*
 * Checks two rankings: that of clubs, with its podium and its way into a single game and back, and
 * that of the members within one club. The server starts before each test; each test assigns the
 * host first, and DisposeAsync ends the host before the server. Both tests use IsRevealed to wait
 * for the podium's pictures to reach full size. The members' ranking is dispatched into the store,
 * so that its length is known exactly.
 */
using Quorzel.LocalServer;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Clubs;

public sealed class ClubRankingTests : IAsyncLifetime
{
    LocalServerHost server = null!;
    PlayingHost host = null!;

    /// <summary>
    /// Read anew at each use, and valid only while the clubs' ranking is open.
    /// </summary>
    static ClubsGamesLeaderboards Board => ClubsGamesLeaderboards.instance!;

    public async Task InitializeAsync() => server = await LocalServerHost.StartAsync(FastServer.Usual);

    public async Task DisposeAsync()
    {
        host.Dispose();
        await server.DisposeAsync();
    }

    [Fact]
    public void From_all_games_to_one_and_back_while_the_podium_stands()
    {
        host = new(server, new MemoryDisk(), language: "English");
        host.ComeHome();
        host.Click("Clubs");
        host.Until(() => Scenes.Find("Rankings") is { IsActive: true }, "the clubs");
        host.Seconds(1);
        host.Click("Rankings");
        host.Until(() => IsRevealed(Board.top3Panel), "the podium");
        // A change of the player's own club arrives while the podium is shown. Were the podium
        // built up again, its pictures would be below full size after three frames.
        UniduxWrapper.Dispatch(ClubsReducer.ActionCreator.UpdateMyClubID(5));
        host.Frames(3);
        Assert.True(IsRevealed(Board.top3Panel));

        host.Click(Scenes.FindAll<GameLeaderRow>().First(row => row.Object.IsActive).Object);
        host.Until(() => Board.GetCurrentRout() == 2 && !Board.onAllGameLeaderboard, "one game");
        // The three best clubs stand on the podium, so the rows below it have to include rank 4.
        host.Until(
            () => Scenes.FindAll<ClubLeaderboardPanel>().Exists(row => row.Object.IsActive && row.groupRank.Text == "4"),
            "the fourth club"
        );
        host.Seconds(1);
        // The first Escape leads from the one game back to all games; the second, below, closes
        // the ranking.
        host.PressKey(Key.Escape);
        host.Until(() => Board.onAllGameLeaderboard, "all games");
        host.Seconds(1);
        host.PressKey(Key.Escape);
        host.Until(() => !PopupsScheduler.ContainsPopup(ClubsGamesLeaderboards.Id), "the clubs");
    }

    /// <summary>
    /// The podium takes three. Of three members none is left for the rows, while five leave two,
    /// the first of them with rank 4.
    /// </summary>
    [Theory]
    [InlineData(3, 0, "")]
    [InlineData(5, 2, "4")]
    public void Members_beyond_the_podium_stand_below_it(int members, int rows, string first)
    {
        host = new(server, new MemoryDisk(), language: "English");
        host.ComeHome();
        DeepLinking.GoTo("quorzel://clubs/1");
        host.Until(() => InClubScene.ins is { Object.IsActive: true } && ClubsActions.IsOpen(1), "the club");
        host.Until(() => Scenes.Find("JoinClub") is { IsActive: true }, "the way in");
        host.Seconds(1);
        host.Click("JoinClub");
        host.Until(() => InClubScene.ins!.home.IsActive, "the club from inside");
        InClubScene.ins!.OpenSubSceneByName("members_leaderboard");
        var club = UniduxWrapper.State.GetState<ClubsState>().currentGroup!;
        // The server's own ranking has to be in before the dispatch below, or it could arrive
        // later and replace the made-up members.
        host.Until(() => club.currentWeekLeaders is not null && Scenes.FindAll<InClubLeaderboardScene>().Count == 1, "the ranking");
        // Scores fall from 999 by one for each member, so that member i also has rank i.
        UniduxWrapper.Dispatch(
            ClubsReducer.ActionCreator.UpdateMembersLeaderboard(
                new()
                {
                    current_week =
                    [
                        .. Enumerable
                            .Range(1, members)
                            .Select(i => new GroupLeaderboardUser
                            {
                                id = i,
                                score = 1000 - i,
                                min_user = new() { id = 300 + i, login = $"Player {i}" },
                            }),
                    ],
                }
            )
        );
        host.Until(
            () =>
                Scenes.FindAll<InClubLeaderboardScene>()[0] is { } page
                && IsRevealed(page.top3Panel)
                && page.currentWeekLeaders.List.Data.Count == rows,
            "the members"
        );
        var week = Scenes.FindAll<InClubLeaderboardScene>()[0].currentWeekLeaders;
        // The placeholder stands in for the rows exactly when there are none.
        Assert.Equal(rows == 0, week.pendingObject.IsActive);
        Assert.Equal(first, week.List.VisibleRows.Count == 0 ? "" : week.List.VisibleRows[0].Row.rank.Text);
    }

    /// <summary>
    /// The pictures grow into place, so a scale of 1 or more on all of them means that the podium
    /// has finished appearing.
    /// </summary>
    static bool IsRevealed(LeaderboardTopThree podium) =>
        Array.TrueForAll(podium.topThree, place => place.picture.Transform.LocalScale.X >= 1);
}
