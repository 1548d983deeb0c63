using System.Collections.Frozen;

namespace Quorzel;

static class ChessHelpers
{
    /// <summary>From the letter of a piece to the word in its pictures' names.</summary>
    public static readonly FrozenDictionary<string, string> forwardName = new Dictionary<string, string>
    {
        ["p"] = "pawn",
        ["k"] = "king",
        ["q"] = "queen",
        ["n"] = "knight",
        ["r"] = "rook",
        ["b"] = "bishop",
    }.ToFrozenDictionary();

    /// <summary>"w" or "b". Who only watches sits with white.</summary>
    public static string MyColor => GameStore.GetMyIndex() == 0 ? "w" : "b";

    public static Sprite? PictureOf(string colour, string name) =>
        Resources.Load<Sprite>($"Sprites/Chess/{(colour == "w" ? "white" : "black")}_{forwardName[name]}");
}
