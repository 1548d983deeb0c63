using Newtonsoft.Json.Linq;
using Quorzel.Rules.Dominoes;

namespace Quorzel.Games.Dominoes;

static class DominoesHelper
{
    /// <summary>A seat's tiles; without a face where they are hidden.</summary>
    public static List<PlayerTile> TilesOf(int seat) =>
        [
            .. (GameStore.Read($"hs.stacks.stack_p_{seat}.contains_new") as JArray ?? []).Select(tile => new PlayerTile(
                (int)tile["id"]!,
                FaceOf((int)tile["val"]!)
            )),
        ];

    public static Tile? FaceOf(int value) => value is >= 0 and < 28 ? Tile.All[value] : null;

    /// <summary>What can be drawn, by number.</summary>
    public static List<int> Boneyard() =>
        [.. (GameStore.Read("hs.stacks.drawer.contains") as JArray ?? []).Select(static tile => (int)tile["id"]!)];

    /// <summary>The line on the table, with the numbers as they lie.</summary>
    public static List<(int A, int B)> Chain() =>
        [.. (GameStore.Read("chain") as JArray ?? []).Select(static tile => ((int)tile[0]!, (int)tile[1]!))];

    /// <summary>Whether a tile of the line is the one that was laid last.</summary>
    public static bool IsLast((int A, int B) pips) =>
        GameStore.Read("hs.stacks.table") is JArray { Count: > 0 } table
        && FaceOf((int)table[^1]![1]!) is { } face
        && face == new Tile(Math.Min(pips.A, pips.B), Math.Max(pips.A, pips.B));

    /// <summary>The open numbers; none on an empty table.</summary>
    public static (int Left, int Right)? Ends() => Chain() is { Count: > 0 } chain ? (chain[0].A, chain[^1].B) : null;

    public static bool IsFirstRound() => GameStore.Read("track_scores") is not JArray { Count: > 0 };

    public static bool IsPartnerMode() => GameStore.gameModule?.IsPartnering() == true;

    /// <param name="highest">The highest double in the hand, with which one of two players may begin.</param>
    public static bool CanLay(Tile tile, Tile highest) =>
        Ends() is var (left, right)
            ? tile.Has(left) || tile.Has(right)
            : !IsFirstRound()
                || tile == new Tile(Tile.MostPips, Tile.MostPips)
                || (GameStore.GetNumPlayers() == 2 && tile.IsDouble && tile == highest);

    public static void PlaySound(string name) => SoundManager.PlaySound("Dominoes/" + name);
}

/// <param name="Id">By which the state knows it.</param>
public readonly record struct PlayerTile(int Id, Tile? Face);

/// <summary>What a player can do.</summary>
static class DominoesActions
{
    /// <param name="direction">"left", "right", or "center" for the first tile.</param>
    public static void PlayTile(Tile tile, string direction) =>
        Send(
            new()
            {
                ["action"] = "move_stone",
                ["card"] = tile.Value,
                ["direction"] = direction,
            }
        );

    public static void DrawTile(int id)
    {
        Send(new() { ["action"] = "take_stone", ["card_id"] = id });
        DominoesHelper.PlaySound("pick_tile_boneyard");
    }

    public static void Pass() => Send(new() { ["action"] = "pass" });

    static void Send(JObject action)
    {
        action["source"] = GameStore.Source;
        GameStore.UpdateGameState(action);
    }
}
