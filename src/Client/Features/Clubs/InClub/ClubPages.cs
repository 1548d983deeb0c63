using Quorzel.Interface;

namespace Quorzel;

/// <summary>
/// What opens over the home of a club, by name. Each page is a template at "Clubs/Pages/" and its name, which takes the
/// room below the heading.
/// </summary>
static class ClubPages
{
    public const string Info = "clubInfo";

    const string Folder = "Clubs/Pages/";

    /// <summary>A page without a title here has a heading of its own.</summary>
    static readonly Dictionary<string, string?> titles = new()
    {
        ["members"] = "inclub.members_list",
        ["requests"] = "inclub.members_list",
        ["guests"] = "inclub.guests_list",
        ["speakers"] = "inclub.members_list",
        ["listeners"] = "inclub.listeners_list",
        ["activities"] = "club_activities_list.competitions_and_games",
        ["members_leaderboard"] = "games.leader_board",
        ["trophies"] = "inclub.trophies",
        ["hall_of_fame"] = "inclub.trophies.hall_of_fame",
        [Info] = null,
    };

    public static bool Has(string name) => titles.ContainsKey(name);

    /// <summary>The page that is there again when this one closes.</summary>
    public static string? Below(string name) =>
        name switch
        {
            "hall_of_fame" => "trophies",
            "trophies" => Info,
            "speakers" => "listeners",
            _ => null,
        };

    public static bool MayOpen(string name) =>
        SignedIn.User is { } player
        && UniduxWrapper.State.GetState<ClubsState>().currentGroup is var club
        && name switch
        {
            "requests" => ClubsHelper.CanSeeTab(club, player, "requests") || SignedIn.Settings is { can_ghost_groups: true },
            "members_leaderboard" => ClubsHelper.IsMember(club, player),
            _ => true,
        };

    /// <param name="close">None for a page that is all that one may see.</param>
    public static SceneObject Build(string name, Action? close)
    {
        var column = new Column("Column", Theme.Space.BetweenBlocks)
        {
            Padding = new(0, 0, 0, Theme.Space.BetweenBlocks),
            ExpandsWidth = true,
            Components =
            {
                new LayoutElement
                {
                    MinWidth = 0,
                    PreferredWidth = Theme.CanvasWidth - 2 * Theme.Space.ScreenMargin,
                    FlexibleWidth = 0,
                },
            },
        };
        if (close is not null && titles[name] is { } title)
            column.Children.Add(Heading(name, title, close));
        Resources.Load<Template>(PathOf(name))!.Create(column);
        return new(name)
        {
            Components =
            {
                new HorizontalGroup
                {
                    Padding = new(Theme.Space.ScreenMargin, 0),
                    Alignment = Alignment.UpperCenter,
                    ExpandsHeight = true,
                },
            },
            Children = { column },
        };
    }

    /// <summary>Those who would like to join stand above the members.</summary>
    static string PathOf(string name) => Folder + (name == "requests" ? "members" : name);

    static SceneObject Heading(string name, string term, Action close)
    {
        var heading = new SectionHeader("Heading") { Term = term };
        if (name == "members_leaderboard")
            heading.End.Add(ClubLeaderboardSettingsMenu.Build());
        heading.End.Add(new IconButton("ClosePage", "close") { Clicked = { close } });
        return heading;
    }
}
