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

    static readonly Dictionary<string, string> titles = new()
    {
        ["members"] = "inclub.members_list",
        ["requests"] = "inclub.members_list",
        ["guests"] = "inclub.guests_list",
        ["listeners"] = "inclub.listeners_list",
        ["activities"] = "club_activities_list.competitions_and_games",
        ["posts"] = "inclub.posts",
        ["members_leaderboard"] = "games.leader_board",
        ["trophies"] = "",
        ["hall_of_fame"] = "inclub.trophies.hall_of_fame",
        [Info] = "",
    };

    public static bool Has(string name) => titles.ContainsKey(name);

    public static bool IsBuilt(string name) => Resources.HasTemplate(PathOf(name));

    public static bool MayOpen(string name) => SignedIn.User is { } player && UniduxWrapper.State.GetState<ClubsState>().currentGroup is var club && name switch
    {
        "requests" => ClubsHelper.CanSeeTab(club, player, "requests") || SignedIn.Settings is { can_ghost_groups: true },
        "members_leaderboard" => ClubsHelper.IsMember(club, player),
        _ => true,
    };

    /// <param name="close">None for a page that is all that one may see.</param>
    public static SceneObject? Build(string name, Action? close)
    {
        if (!IsBuilt(name))
        {
            NotYet.Tell($"The page {name} of a club");
            return null;
        }
        var frame = new ScreenFrame(name) { HasInfoBar = true };
        if (close is not null)
            frame.Content.Add(Heading(titles[name], close));
        Resources.Load<Template>(PathOf(name))!.Create(frame.Object.Children[0]);
        return frame;
    }

    /// <summary>Those who would like to join stand above the members.</summary>
    static string PathOf(string name) => Folder + (name == "requests" ? "members" : name);

    static SceneObject Heading(string term, Action close)
    {
        var heading = new SectionHeader("Heading") { End = { new IconButton("ClosePage", "close") { Clicked = { close } } } };
        if (term != "")
            heading.Term = term;
        return heading;
    }
}
