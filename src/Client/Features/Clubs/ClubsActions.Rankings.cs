/*
 * Asks for rankings, trophies, competitions and open games, and puts what comes back into the
 * state. Rankings are asked for over the web socket by AskForRanking, which returns nothing; they
 * arrive later as arrays, in the four methods that dispatch element 1. Trophies and competitions
 * are web requests, dispatched in their own callbacks. ReloadClubActivities starts competitions
 * and games together and waits for neither.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Models;

namespace Quorzel;

// Rankings, trophies and activities. The server answers about rankings with commands of their own.
public sealed partial class ClubsActions
{
    /// <summary>Clubs against each other, in this week and the last, as in all of these.</summary>
    public static void GetClubsLeaderboard() => AskForRanking("leaderboard", null, "group");

    /// <summary>
    /// After the kind of ranking comes the game, then the club. A place that does not apply is sent
    /// as null, so this sends ["game", gameModule, null], and the members' ranking sends
    /// ["members", null, clubID].
    /// </summary>
    public static void GetClubsGameLeaderboard(string gameModule) => AskForRanking("group_leaderboards", "game", gameModule, null);

    public static void GetGamesLeadersLeaderboard() => AskForRanking("group_leaderboards", "all_games", null, null);

    /// <summary>Members of one club.</summary>
    public static void GetWeeklyGameLeaderboards(string clubID) => AskForRanking("group_leaderboards", "members", null, clubID);

    /// <summary>
    /// The ranking is at index 1 of the array, here and in the three methods that follow.
    /// </summary>
    public static void GroupLeaderboard(JArray data) =>
        Dispatch(ClubsReducer.ActionCreator.UpdateClubsLeaderboard(Json.Read<GroupsLeaderboardApi>(data[1])!));

    public static void GroupsGameLeaderboard(JArray data) =>
        Dispatch(ClubsReducer.ActionCreator.UpdateClubsGameLeaderboard(Json.Read<GroupsLeaderboardApi>(data[1])!));

    public static void AllGamesGroupsLeaderboard(JArray data) =>
        Dispatch(ClubsReducer.ActionCreator.UpdateAllGameLeaderboard(Json.Read<AllGamesLeaderboardApi>(data[1])!));

    public static void ClubMembersLeaderboard(JArray data) =>
        Dispatch(ClubsReducer.ActionCreator.UpdateMembersLeaderboard(Json.Read<ClubMembersLeaderboardApi>(data[1])!));

    public static void GetClubTrophies(Action? onSuccess = null) => Ask("get", "/acquired_group_trophies/", null, answer =>
        {
            // The trophies are dispatched before onSuccess runs, so a caller should read them
            // there and not right after the call.
            Dispatch(ClubsReducer.ActionCreator.UpdateTrophies(Json.Read<ClubTrophiesApi>(answer)));
            onSuccess?.Invoke();
        });

    /// <summary>
    /// Only sends: no callback is given, so the trophies in the state are not changed from here.
    /// </summary>
    public static void SetClubFeaturedTrophy(int trophyId) => Ask("put", "/acquired_group_trophies/" + Text(trophyId));

    /// <summary>
    /// This list spans clubs, so its path names none and no club has to be open.
    /// </summary>
    public static void GetClubsHallOfFame() =>
        QuorzelAPI.Ask("get", "group_trophies_leaderboard/", null, (_, answer) =>
            Dispatch(ClubsReducer.ActionCreator.UpdateTrophiesHallOfFame(Json.Read<List<ClubTrohpiesHallOfFameApi>>(answer)))
        );

    /// <summary>For controls of a screen.</summary>
    public void ReloadClubActivities()
    {
        FetchCompetitions();
        FetchClubGames();
    }

    public static void FetchCompetitions()
    {
        // The old competitions are cleared first, so that they do not stand there while the answer
        // is awaited.
        Dispatch(ClubsReducer.ActionCreator.SetClubCompetitions(null, null));
        Ask("get", "/competitions", null, answer =>
        {
            var competitions = Json.Read<GroupCompetitionsApi>(answer);
            Dispatch(ClubsReducer.ActionCreator.SetClubCompetitions(competitions?.system_competitions, competitions?.normal_competitions));
        });
    }

    /// <summary>Fills the lobby's list with the club's open tables.</summary>
    public static void FetchClubGames()
    {
        if (Open is not { id: var club })
            return;
        // The lobby's list is emptied before asking, so that tables from an earlier filter do not
        // remain among the club's.
        UniduxWrapper.Dispatch(GameListReducer.ActionType.UpdateGameList, new JObject());
        // For club 7 this is {"no_pagination": true, "filters": {"group": 7}}.
        var filter = new JObject
        {
            ["no_pagination"] = true,
            ["filters"] = new JObject { ["group"] = club },
        };
        OurWebSocket.Instance?.Send("engine", "public_games", [0, new JArray(LocalConsts.localGames), filter]);
    }

    /// <summary>
    /// Nulls are kept as entries, because the server gets the parts by position. Without a socket
    /// nothing is sent, and the caller is not told.
    /// </summary>
    static void AskForRanking(string call, params string?[] about) =>
        OurWebSocket.Instance?.Send("vorel", call, new(about.Select(part => new JValue(part))));
}
