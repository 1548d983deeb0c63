using Newtonsoft.Json.Linq;
using Quorzel.Interface;

namespace Quorzel;

/// <summary>The pieces that a player has taken, one tile for each kind.</summary>
sealed class ChessTray : Component
{
    /// <summary>From tile to tile, growing to the left in every language.</summary>
    const float Spacing = 0.55f * TableLayout.UnitsInWorld,
        Width = 372,
        RightEdge = Width / 2;

    readonly Dictionary<string, ChessPawnDead> tiles = [];
    int length = -1;

    public required bool isMine { get; init; }

    public static SceneObject Build(string name, bool isMine) =>
        new Artwork("Sprites/Chess/tray", Width, ChessClock.Height, name: name) { Components = { new ChessTray { isMine = isMine } } };

    /// <param name="color">Of the pieces taken.</param>
    /// <param name="atOnce">They have lain there before; otherwise what is new flies in from the board.</param>
    public void Show(JArray taken, string color, bool atOnce)
    {
        if (taken.Count == length && !atOnce)
            return;
        length = taken.Count;
        foreach (var old in tiles.Values)
            old.Object.DestroyNow();
        tiles.Clear();
        foreach (var cell in taken)
        {
            var letter = (string)cell[1]!;
            if (!tiles.TryGetValue(letter, out var tile))
            {
                var item = ChessPawnDead.Build(color, letter, isMine);
                item.Transform.AnchoredPosition = new(RightEdge - (tiles.Count + 1) * Spacing, 0);
                Object.Children.Add(item);
                tiles[letter] = tile = item.Get<ChessPawnDead>()!;
            }
            var piece = atOnce ? null : ChessBoardController.Instance!.pieces.GetValueOrDefault((int)cell[2]!);
            if (piece != null && !piece.IsCaptured)
                piece.FlyTo(tile.Transform.Position, tile.Land);
            else
                tile.AddPawn();
        }
    }
}
