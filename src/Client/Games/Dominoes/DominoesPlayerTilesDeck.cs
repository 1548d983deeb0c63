using System.Numerics;
using Newtonsoft.Json.Linq;

namespace Quorzel.Games.Dominoes;

/// <summary>The tiles of another player, face down. When the round is over they are turned up.</summary>
sealed class DominoesPlayerTilesDeck : StateWidget
{
    const float Scale = 0.4f,
        Between = 0.48f,
        Most = 7;

    protected override string[] events { get; } = ["change:gs", "change:gs:state", "change:gs:hs:stacks", "change:gs:between_hand_stacks"];

    readonly Template template = new("Tile", DominoTile.Build);
    readonly List<DominoTile> tiles = [];

    /// <summary>The screen seat.</summary>
    public required int playerIndex { get; init; }

    /// <summary>The others' lie before their pictures. Where the table is wide, their names have more room there.</summary>
    public static SceneObject[] BuildAll()
    {
        var (seats, beside) = (TableLayout.Current.Seats, TableLayout.Current.IsWide ? 174 : 142);
        return
        [
            Build(0, TableLayout.Current.Hand.Area.Middle, isColumn: false),
            Build(1, seats[1].Middle - new Vector2(beside, 0), isColumn: true),
            Build(2, seats[2].Middle - new Vector2(0, 176), isColumn: false),
            Build(3, seats[3].Middle + new Vector2(beside, 0), isColumn: true),
        ];
    }

    static SceneObject Build(int screenSeat, Vector2 place, bool isColumn) =>
        new($"Deck{screenSeat}")
        {
            Transform = { LocalPosition = CardTable.At(place), Angle = isColumn ? 90 : 0 },
            Components = { new DominoesPlayerTilesDeck { playerIndex = screenSeat } },
        };

    public override void Change()
    {
        var seat = GameStore.Exists("num_players") ? GameStore.MapIndexToRealIndex(playerIndex) : -1;
        // The bottom seat has a deck only for those who watch.
        var hand = seat < 0 || (playerIndex == 0 && GameStore.IAmPlaying()) ? [] : HandOf(seat);
        while (tiles.Count > hand.Count)
        {
            tiles[^1].Object.Destroy();
            tiles.RemoveAt(tiles.Count - 1);
        }
        while (tiles.Count < hand.Count)
            tiles.Add(template.Create(Object).Get<DominoTile>()!);
        var step = MathF.Min(Between, Between * Most / Math.Max(hand.Count, 1));
        for (var i = 0; i < hand.Count; i++)
        {
            tiles[i].Show(hand[i]);
            tiles[i].Transform.LocalPosition = new((i - (hand.Count - 1) / 2f) * step, 0, 0);
            tiles[i].Transform.LocalScale = new(Scale);
        }
    }

    static List<PlayerTile> HandOf(int seat) =>
        GameStore.InState(["between_hands", "after_hands"]) && GameStore.Read($"between_hand_stacks.p_{seat}") is JArray { Count: > 0 } left
            ? [.. left.Select(tile => new PlayerTile((int)tile[0]!, DominoesHelper.FaceOf((int)tile[1]!)))]
            : DominoesHelper.TilesOf(seat);
}
