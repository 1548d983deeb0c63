/*
 * Builds the popup sheet with the clubs' game rankings: week tabs, a podium, a heading and a block
 * of lists for each week. The parts are made first, then both placed in the sheet and given to the
 * screen component, so it works on the same objects that are shown.
 */
using Quorzel.Interface;

[assembly: Template<Quorzel.ClubsGamesLeaderboards>("Clubs/ClubsGamesLeaderboards")]

namespace Quorzel;

sealed partial class ClubsGamesLeaderboards : ITemplate
{
    public static SceneObject Build()
    {
        var (podium, current, last) = (
            LeaderboardTopThree.Build(isInClubMembers: false),
            ClubWeekLists.Build(isCurrentWeek: true),
            ClubWeekLists.Build(isCurrentWeek: false)
        );
        // Each tab gets the block of its own week. The podium and the heading belong to neither,
        // so both weeks share them.
        var tabs = new TabBar(
            "Weeks",
            new Tab("CurrentWeek", current) { Term = "inclub.ranking.this_week" },
            new Tab("LastWeek", last) { Term = "inclub.ranking.last_week" }
        );
        var heading = new SectionHeader("AllGames") { Term = "inclub.ranking.first_in_each" };
        var content = new Column("Content", Theme.Space.BetweenTargets)
        {
            ExpandsWidth = true,
            Components = { new LayoutElement { FlexibleHeight = 1 } },
            Children = { tabs, podium, heading, current, last },
        };
        // The builders return scene objects, so the components on them are fetched with Get. The !
        // relies on each Build having added its own.
        var screen = new ClubsGamesLeaderboards
        {
            top3Panel = podium.Get<LeaderboardTopThree>()!,
            newTabsManager = tabs.Component,
            allGamesTitleBar = heading,
            content = content,
            currentWeekLists = current.Get<ClubWeekLists>()!,
            lastWeekLists = last.Get<ClubWeekLists>()!,
        };
        var sheet = new PopupSheet("ClubsGamesLeaderboards")
        {
            Components = { screen },
            Frame =
            {
                Title = "inclub.ranking.title",
                Back = { screen.OnCloseBtnClicked },
                Content = { content },
            },
        };
        sheet.Frame.Header.Add(ClubLeaderboardSettingsMenu.Build());
        return sheet;
    }
}
