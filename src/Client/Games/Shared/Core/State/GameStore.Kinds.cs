using Newtonsoft.Json.Linq;

namespace Quorzel.Games.Core;

// What kind of table it is, and what is on at it.
public static partial class GameStore
{
    /// <summary>No table is open.</summary>
    public static bool IsEmpty() => GameID is null;

    public static string GameType() => Read("game_type").ToText();

    public static bool IsNormalGame() => GameType() == "normal";

    public static bool IsGameRanked() => GameType() == "ranked";

    public static bool IsArena() => GameType() == "arena";

    public static bool IsEventGame() => GameType() == "event_game";

    public static bool IsPowerEventGame() => GameType() == "power_event_game";

    /// <summary>A game of the season.</summary>
    public static bool IsZozura() => GameType() == "zozura";

    public static bool IsRoomGame() => GameType().Contains("rooms", StringComparison.Ordinal);

    public static bool IsCompetition() => CompID is not null;

    public static bool IsQuickGame() => bool.TryParse(Read("quick").ToText(), out var quick) && quick;

    public static bool IsOneRoundEventGame() => IsEventGame() && IsQuickGame();

    public static bool IsPartyGame() =>
        gs["game_options"] is JObject options && options["group"] is JObject group && group["type"].ToText() == "Party";

    /// <summary>The table is a club's.</summary>
    public static bool IsGroupGame() => GroupID is not null && !IsPartyGame();

    /// <summary>The player is a member or a guest of the table's club.</summary>
    public static bool CanSitInClubGame() =>
        IsGroupGame() && SignedIn.User is { } user && (user.group?.id == GroupID || user.group_for_guest?.id == GroupID);

    public static bool isPrivateGame() => Read("password").ToText() != "";

    public static int GetArenaId() => KeyExists("arena_id") ? (int?)gs["arena_id"] ?? -1 : -1;

    public static bool InState(string state) => Read("state").ToText() == state;

    public static bool InState(string[] states) => states.Contains(Read("state").ToText());

    /// <summary>As before the last batch.</summary>
    public static bool WasInState(string state) => ReadOld("state").ToText() == state;

    public static bool InHandState(string state) => Read("hand_state").ToText() == state;

    /// <summary>An action of several steps is under way.</summary>
    public static bool InActionState() => Read("in_action") is JObject { Count: > 0 };

    /// <summary>Nobody has pressed start yet, or seats are empty.</summary>
    public static bool IsWaitingToStart() => InState(["new_game", "game_ready"]);

    public static bool IsFinished() => InState(["after_hands", "dead"]);

    /// <summary>How the player had ordered the hand counts no longer.</summary>
    public static bool ShouldClearStackOrder() => !InState("in_hand") && IsHandOrBanakil();

    internal static bool IsTableOnScreen() => OurSceneManager.GetActiveScene().StartsWith("InGame", StringComparison.Ordinal);
}
