using System.Numerics;
using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>The sets that a player has laid down.</summary>
sealed class DealPropertyArea : DealStore
{
    const double Closes = 0.2;

    /// <summary>Own sets are larger while there are few.</summary>
    const float OwnTile = 134,
        FewOwn = 7;

    readonly List<DealSetTile> sets = [];

    protected override string[] events { get; } =
    [
        "change:gs",
        "change:gs:state",
        "change:gs:hs:stacks",
        "change:gs:hs:player_turn",
        "change:gs:locked_assets",
        "change:gs:locked_property",
    ];

    /// <summary>Holds the sets, in the interface.</summary>
    public required SceneObject Tiles { get; init; }

    public IReadOnlyList<DealSetTile> Sets => sets;

    protected override string Kind => "prop";

    /// <param name="tiles">Where the sets are to be seen.</param>
    public static SceneObject Build(int screenSeat, SceneObject tiles)
    {
        var own = screenSeat == 0;
        return Build(
            new DealPropertyArea { playerID = screenSeat, Tiles = tiles },
            DealLayout.Sets(screenSeat).First,
            own ? new(1040, 170) : null
        );
    }

    protected override void Show(bool isNew)
    {
        var shown = DealSet.Of(GetOwner());
        foreach (var gone in sets.Where(tile => !shown.Exists(set => set.Color == tile.Set.Color)).ToList())
        {
            sets.Remove(gone);
            gone.Object.Destroy();
        }
        // A new colour goes to the end, wherever the state has it.
        foreach (var set in shown)
        {
            var isFirst = TileOf(set.Color) == null;
            if (isFirst)
                sets.Add(DealSetTile.Create(Tiles, static tile => DealGameUI.Instance?.PickSet(tile)));
            (isFirst ? sets[^1] : TileOf(set.Color)!).Show(set, isNew);
            if (isFirst)
                Place(sets.Count - 1, atOnce: true);
        }
        for (var i = 0; i < sets.Count; i++)
            Place(i, isNew);
        DealGameUI.Instance?.MarkChoices();
    }

    protected override (Vector3 Place, float Scale) TargetOf(JToken entry)
    {
        var tile = TileOf(entry["color"].ToText());
        return ((tile == null ? Transform : tile.Transform).Position, CardTable.ScaleFor(DealLayout.Tile * 0.8f));
    }

    protected override void Land(JToken entry) => TileOf(entry["color"].ToText()).OrNull()?.PlayLightAnimation(false);

    DealSetTile? TileOf(string color) => sets.Find(tile => tile.Set?.Color == color);

    void Place(int i, bool atOnce)
    {
        var (first, columns, rows) = DealLayout.Sets(playerID);
        var isFew = playerID == 0 && sets.Count <= FewOwn;
        // More than there is room for lie closer together.
        columns = Math.Max(columns, playerID == 0 ? sets.Count : 0);
        var lines = (sets.Count + columns - 1) / columns;
        var scale = isFew ? OwnTile / DealLayout.Tile : MathF.Min(1, MathF.Min((float)rows / lines, playerID == 0 ? 8f / columns : 1));
        var step = DealLayout.Step * scale;
        var inRow = playerID is 0 or 2 ? Math.Min(columns, sets.Count - i / columns * columns) : columns;
        var side = playerID == 1 ? -1 : 1;
        var place = first + new Vector2(side * (i % columns - (inRow - 1) / 2f) * step, -(i / columns) * step);
        var tile = sets[i].Transform;
        Tweens.Kill(tile);
        if (atOnce)
            (tile.AnchoredPosition, tile.LocalScale) = (place, new(scale));
        else if (tile.AnchoredPosition != place || tile.LocalScale.X != scale)
        {
            tile.AnchoredMoveTo(place, Closes);
            tile.ScaleTo(scale, Closes);
        }
    }
}
