/*
 * Keeps two lists for one week, of which Show makes one visible at a time. Enabling the component
 * tells ClubsGamesLeaderboards which week is wanted, and SetDataAndUpdate takes in the data,
 * whichever list is showing.
 */
using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel;

/// <summary>What one week's tab holds: the leaders of all games, or the clubs of one game below its podium.</summary>
sealed class ClubWeekLists : Component
{
    const int OnPodium = 3;

    public required bool currentWeek { get; init; }
    public required ItemList<AllGamesLeaderboardItem, GameLeaderRow> AllGames { get; init; }
    public required ItemList<RankedClub, ClubLeaderboardPanel> Game { get; init; }
    public required SceneObject allGamesView { get; init; }
    public required ListView gameView { get; init; }

    /// <summary>
    /// The arrays last given, compared by reference: the same array again leaves the rows alone,
    /// while a new one with equal content resets them.
    /// </summary>
    AllGamesLeaderboardItem[]? knownLeaders;
    GroupsLeaderboardItem[]? knownClubs;

    public static SceneObject Build(bool isCurrentWeek)
    {
        var (all, game) = (new ItemList<AllGamesLeaderboardItem, GameLeaderRow>(), new ItemList<RankedClub, ClubLeaderboardPanel>());
        // The game list starts inactive, so the leaders of all games are what one sees until Show
        // is called.
        var (allView, gameView) = (
            new ListView("AllGamesList", all) { Component = { IsLoading = true } },
            new ListView("GameList", game) { Component = { IsLoading = true }, Object = { ActiveSelf = false } }
        );
        return new Column(isCurrentWeek ? "CurrentWeek" : "LastWeek")
        {
            ExpandsWidth = true,
            Components =
            {
                new ClubWeekLists
                {
                    currentWeek = isCurrentWeek,
                    AllGames = all,
                    Game = game,
                    allGamesView = allView,
                    gameView = gameView,
                },
                new LayoutElement { FlexibleHeight = 1 },
            },
            Children = { allView, gameView },
        };
    }

    public void Show(bool allGames)
    {
        allGamesView.SetActive(allGames);
        gameView.Object.SetActive(!allGames);
    }

    public void SetDataAndUpdate(AllGamesLeaderboardItem[]? leaders, GroupsLeaderboardItem[]? clubs)
    {
        // Null is treated differently for the two: null leaders leave the rows as they are, while
        // null clubs empty the game list and turn its loading state on again.
        if (leaders is not null && leaders != knownLeaders)
            AllGames.Data.Reset(leaders);
        if (clubs != knownClubs)
        {
            // Skipping the podium makes the first row rank 4; three clubs or fewer give an empty
            // list.
            Game.Data.Reset(RankedClub.Of(clubs, after: OnPodium));
            gameView.Component.IsLoading = clubs is null;
        }
        (knownLeaders, knownClubs) = (leaders, clubs);
    }

    protected override void WhenEnabled() => ClubsGamesLeaderboards.instance?.SetLeaderboardTypeAndUpdate(currentWeek);
}
