using System.Globalization;
using Newtonsoft.Json.Linq;

namespace Quorzel.Games.Core;

// Real seats are those of "players_info". Screen seats begin with 0 for the player, at the bottom, and go round the
// table; with three players 2 stays empty, with two only 0 and 2 are taken. A seat that is not there is -1.
public static partial class GameStore
{
    const int NoSeat = -1;
    const string hand = "stack_p_",
        meld = "stack_ontable_";

    /// <summary>The player's real seat; a watcher sees the table from seat 0.</summary>
    public static int GetMyIndex() => Math.Max(0, FindMe(gs));

    public static int GetMyOldIndex() => Math.Max(0, FindMe(oldGs));

    public static int GetNumPlayers() => (int)Read("num_players")!;

    public static bool IsTwoSeatedGame() => GetNumPlayers() == 2;

    public static bool IsSixSeatedGame() => (int)Read("num_players", 0) == 6;

    /// <summary>The real seat of a screen seat.</summary>
    public static int MapIndexToRealIndex(int index)
    {
        var (players, me) = (GetNumPlayers(), GetMyIndex());
        return (players, index) switch
        {
            (3, 2) or (2, 1 or 3) => NoSeat,
            (3, 3) => (me + 2) % 3,
            (2, 2) => (me + 3) % 2,
            _ when players != 2 && players != 3 && gameModule is { GoesOtherWayRound: true } => Opposite(index, players, me),
            _ => (index + me) % players,
        };
    }

    /// <summary>The screen seat of a real seat.</summary>
    public static int MapIndexToUIIndex(int index)
    {
        var (players, me) = (GetNumPlayers(), GetMyIndex());
        return players switch
        {
            3 => (index - me + 3) % 3 is var place && place == 2 ? 3 : place,
            2 => (index + me) % 2 * 2,
            _ when gameModule is { GoesOtherWayRound: true } => Opposite(index, players, me),
            _ => (index + players - me) % players,
        };
    }

    /// <summary>Stack objects are named after screen seats, the stacks of the state after real ones.</summary>
    public static string MapStackNameToRealStackName(string stkName)
    {
        if (stkName.StartsWith(hand, StringComparison.Ordinal))
        {
            var parts = stkName.Split('_');
            // Watchers of an empty seat have -1, and countries write their minus in many ways.
            var real = hand + MapIndexToRealIndex(int.Parse(parts[2], CultureInfo.InvariantCulture)).ToString(CultureInfo.InvariantCulture);
            return parts.Length == 4 ? $"{real}_{parts[3]}" : real;
        }
        if (stkName.StartsWith("stack_deck", StringComparison.Ordinal))
            return gameModule?.DeckIn(stkName) ?? "stack_deck";
        if (stkName.StartsWith(meld, StringComparison.Ordinal) && IsHandGame() && !GamesHelper.IsNewGameSystem())
        {
            // Four melds belong to each seat, and the last two to all.
            var number = GetStackNum(stkName);
            return number is 16 or 17 ? stkName : meld + (number + 4 * GetMyIndex()) % 16;
        }
        return stkName;
    }

    /// <summary>The real seat that a stack object belongs to; whatever is no hand is the player's.</summary>
    public static int GetRealIndexFromStackName(string stackName) =>
        MapIndexToRealIndex(
            stackName.StartsWith(hand, StringComparison.Ordinal) ? int.Parse(stackName.Split('_')[2], CultureInfo.InvariantCulture) : 0
        );

    /// <summary>The number at the end of the name.</summary>
    public static int GetStackNum(string stack)
    {
        if (stack.Contains('_'))
            return int.Parse(stack[(stack.LastIndexOf('_') + 1)..], CultureInfo.InvariantCulture);
        Log.Error("Underscore not found in stack string " + stack);
        return 0;
    }

    static int Opposite(int index, int players, int me) =>
        index switch
        {
            3 => (me + 1) % players,
            1 => (me + 3) % players,
            _ => (index + me) % players,
        };

    static IEnumerable<JToken> Seats(JObject tree) => tree["players_info"] as JArray ?? [];

    static int FindMe(JObject tree)
    {
        var me = (SignedIn.User?.id ?? 0).ToString(CultureInfo.InvariantCulture);
        return tree["players_info"] is JArray players ? players.ToList().FindIndex(player => IdOf(player).ToText() == me) : -1;
    }

    /// <summary>An empty seat is null, or has no id.</summary>
    static JToken? IdOf(JToken? player) => player is JObject seated && !IsMissing(seated["id"]) ? seated["id"] : null;
}
