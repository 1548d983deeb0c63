using Quorzel.Models;

namespace Quorzel;

/// <summary>Who the player is in a competition, and what kind of competition it is. "Current" is the one that is open.</summary>
public static partial class CompetitionsHelper
{
    public static User? GetUser() => SignedIn.User;

    /// <summary>Of the current one.</summary>
    /// <param name="user">The player, unless given.</param>
    public static bool isOrganizer(User? user = null) => (user ?? GetUser()) is { } asked && Current?.user?.id == asked.id;

    /// <summary>In the current one.</summary>
    public static bool isPlayer() => MyCompetitionUser(Current) != null;

    /// <summary>Has asked to join the current one.</summary>
    public static bool isRequest() => FindMe(Current?.join_requests) != null;

    /// <summary>Neither plays nor organizes it.</summary>
    public static bool IAmCompWatcher(Competition? competition, User? user) =>
        user != null
        && competition?.players is { } players
        && !players.Exists(player => player.user?.id == user.id)
        && competition.user?.id != user.id;

    /// <summary>May not write in the competition's chat.</summary>
    public static bool IAmNotAuthorized(Competition? competition, User? user) =>
        competition is not { allow_comp_chat: true }
        || ChatHelper.IsChatBanned()
        || (IAmCompWatcher(competition, user) && !isOrganizer(user));

    /// <summary>Held by the platform, and by no player.</summary>
    public static bool IsSystemCompetition(Competition competition) => competition.user is null or { id: -1 };

    /// <summary>Half of the last table wins, and shares the tokens.</summary>
    public static int WinnersOf(Competition competition) => Math.Max(1, (competition.seats_per_comp_game ?? 0) / 2);

    public static bool IsRapidCompetition(Competition competition) => competition.rapid_competition == true;

    public static bool IsAdsCompetition(Competition competition) => competition.ads_competition == true;

    public static bool IsQuickCompetition(Competition competition) => competition.IsQuickCompetition();

    /// <summary>A whole game is more than one of its rounds.</summary>
    public static bool HasRounds(Competition competition) => GameStore.GetGame(competition.game_module) is not { IsPlayedInRounds: false };

    /// <summary>Nobody knows beforehand whom he meets in the current one.</summary>
    public static bool IsSystemShuffleComp() => Current is { system_shuffled: true };

    /// <summary>It is over, so the names may be read.</summary>
    public static bool ShouldShowHiddenPlayers() => Current is { state: "finished" or "frozen" };

    /// <summary>Anybody belongs to one that is held for no club.</summary>
    public static bool IsUserInCompetitionGroup(Competition competition) =>
        competition.group == null || ClubsHelper.AmIMember(competition.group);

    public static CompetitionUser? MyCompetitionUser(Competition? competition) => FindMe(competition?.players);

    /// <summary>Where the player came from. Empty without a competition, none for who does not play in it.</summary>
    public static string? MyCompetitionSource(Competition? competition) =>
        competition == null ? "" : MyCompetitionUser(competition)?.source;

    public static long? MyCompetitionSourceId(Competition? competition) => MyCompetitionUser(competition)?.source_id;

    /// <summary>The competition's own, even an empty one, before the one that the player typed.</summary>
    public static string? GetCompetitionJoinCode(Competition competition) => competition.join_code ?? Slice.joinCompetitionCode;

    static CompetitionState Slice => UniduxWrapper.State.GetState<CompetitionState>();

    static Competition? Current => Slice.CurrentCompetition;

    static CompetitionUser? FindMe(List<CompetitionUser>? people) => people?.Find(entry => SignedIn.Is(entry.user));
}
