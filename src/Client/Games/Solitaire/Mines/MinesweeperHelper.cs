using Newtonsoft.Json.Linq;

namespace Quorzel;

static class MinesweeperHelper
{
    static readonly PerRun<Random> chance = new(Randomness.Generator);

    /// <summary>One of three that differ a little.</summary>
    public static void PlayVariant(string name) => PlaySound(name + "V0" + chance.Value.Next(1, 4));

    public static void PlaySound(string name) => SoundManager.PlaySound("Minesweeper/" + name);
}

/// <summary>What a player does with the field.</summary>
static class MineSweeperActions
{
    public static void RevealCell(int x, int y) =>
        Send(
            new()
            {
                ["action"] = "uncover-cell",
                ["x"] = x,
                ["y"] = y,
            }
        );

    /// <param name="flags">The flagged cells around the number.</param>
    public static void RevealAdjacentCells(int x, int y, IEnumerable<(int X, int Y)> flags) =>
        Send(
            new()
            {
                ["action"] = "uncover-adjacent-cells",
                ["x"] = x,
                ["y"] = y,
                ["flags"] = new JArray(flags.Select(flag => new JArray(flag.X, flag.Y))),
            }
        );

    static void Send(JObject move) => GameStore.UpdateGameState(move);
}
