using System.Numerics;
using Newtonsoft.Json.Linq;
using Quorzel.Rules.Dominoes;

namespace Quorzel.Games.Dominoes;

/// <summary>The line of tiles on the table, as large as there is room.</summary>
public sealed class DominoesTilePlacementController : StateWidget
{
    const float Largest = 0.62f,
        Fitting = 5,
        Flight = 0.5f,
        BelowMiddle = 60;

    static readonly PerRun<DominoesTilePlacementController?> current = new(() => null);

    protected override string[] events { get; } = ["change:gs", "change:gs:chain"];

    readonly Template tile = new("Tile", DominoTile.Build);
    readonly List<(int A, int B)> chain = [];
    readonly List<DominoTile> previews = [];
    ChainLayout? layout;
    Vector2 middle;
    float scale = Largest;

    [ReturnsAlive]
    public static DominoesTilePlacementController? PlacementController => current.Value.OrNull();

    /// <summary>How much of the table is free for it, in units of the world.</summary>
    public required Vector2 Room { get; init; }

    /// <summary>The open numbers; none on an empty table.</summary>
    public (int Left, int Right)? availablePlays => chain.Count > 0 ? (chain[0].A, chain[^1].B) : null;

    public override void Change() => Follow(SeatThatPlayed());

    protected override void Restore() => Follow(null);

    /// <summary>Shows a tile of the player's own before the server knows of it.</summary>
    /// <param name="origin">Where it was let go.</param>
    public void Lay(Tile laid, ChainEnd end, Vector3 origin)
    {
        List<(int, int)> longer = [.. chain];
        if (availablePlays is not var (left, right))
            longer.Add((laid.High, laid.Low));
        else if (end == ChainEnd.Left)
            longer.Insert(0, (laid.Beside(left), left));
        else
            longer.Add((right, laid.Beside(right)));
        Draw(longer, origin);
    }

    /// <summary>Shows where a tile may go.</summary>
    /// <param name="only">Leaves the other end out.</param>
    public void ShowPreviews(Tile wanted, ChainEnd? only = null)
    {
        HidePreviews();
        if (availablePlays is not var (left, right) || layout is null)
        {
            var middle = new TilePlacement(Vector2.Zero, wanted.IsDouble);
            Preview("Center", (wanted.High, wanted.Low), Room.X > Room.Y ? middle.Turned() : middle);
            return;
        }
        if (wanted.Has(left) && only != ChainEnd.Right)
            Preview("Left", (wanted.Beside(left), left), layout.Left);
        if (wanted.Has(right) && only != ChainEnd.Left)
            Preview("Right", (right, wanted.Beside(right)), layout.Right);
    }

    void Preview(string name, (int A, int B) pips, TilePlacement place)
    {
        var preview = tile.Create(Object).Get<DominoTile>()!;
        preview.Object.Name = "Preview" + name;
        preview.Show(pips, place);
        preview.MakeHolo();
        previews.Add(preview);
    }

    public void HidePreviews()
    {
        foreach (var preview in previews)
            preview.Object.Destroy();
        previews.Clear();
    }

    /// <summary>The end whose open place is at a point of the world, or near it.</summary>
    public ChainEnd? EndAt(Vector3 point, float reach = 0)
    {
        var place = Transform.ToLocal(point);
        // The first tile may lie either way.
        if (layout is null)
            return MathF.Max(MathF.Abs(place.X), MathF.Abs(place.Y)) <= 1 ? ChainEnd.Right : null;
        bool IsAt(TilePlacement end) =>
            MathF.Abs(place.X - end.Middle.X) <= end.Half.X + reach && MathF.Abs(place.Y - end.Middle.Y) <= end.Half.Y + reach;
        return IsAt(layout.Left) ? ChainEnd.Left
            : IsAt(layout.Right) ? ChainEnd.Right
            : null;
    }

    protected override void WhenEnabled()
    {
        current.Value = this;
        base.WhenEnabled();
    }

    protected override void Step()
    {
        if (Transform.LocalScale.X == scale && Transform.LocalPosition == Place)
            return;
        var share = MathF.Min(Time.Delta * Fitting, 1);
        var now = Transform.LocalScale.X + (scale - Transform.LocalScale.X) * share;
        Transform.LocalScale = new(MathF.Abs(now - scale) < 0.001f ? scale : now);
        var next = Vector3.Lerp(Transform.LocalPosition, Place, share);
        Transform.LocalPosition = Vector3.DistanceSquared(next, Place) < 0.00001f ? Place : next;
    }

    Vector3 Place => new(-middle * scale + (TableLayout.Current.Cloth.Middle - new Vector2(0, BelowMiddle)) / TableLayout.UnitsInWorld, 0);

    void Follow(Vector3? origin)
    {
        var now = DominoesHelper.Chain();
        if (!now.SequenceEqual(chain) || origin is null)
            Draw(now, origin);
    }

    void Draw(List<(int A, int B)> now, Vector3? origin)
    {
        var newest =
            origin is null || now.Count != chain.Count + 1 ? -1
            : chain.Count == 0 || now[0] == chain[0] ? now.Count - 1
            : 0;
        HidePreviews();
        foreach (var child in Object.Children.ToArray())
            child.Destroy();
        chain.Clear();
        chain.AddRange(now);
        layout = null;
        (middle, scale) = (default, Largest);
        if (now.Count == 0)
            return;

        var first = GameStore.Read("first_stone") is JArray { Count: 2 } stone
            ? Math.Max(chain.IndexOf(((int)stone[0], (int)stone[1])), 0)
            : 0;
        layout = new(chain, first, isTurned: Room.X > Room.Y);
        Fit([.. layout.Tiles, layout.Left, layout.Right]);
        var last = newest >= 0 ? newest : chain.FindIndex(DominoesHelper.IsLast);
        for (var i = 0; i < chain.Count; i++)
        {
            var laid = tile.Create(Object).Get<DominoTile>()!;
            laid.Show(chain[i], layout.Tiles[i]);
            laid.MarkAsLast(i == last && chain.Count > 1);
            if (i == newest)
                Fly(laid, origin!.Value);
        }
    }

    void Fit(TilePlacement[] places)
    {
        var (min, max) = (
            places.Select(place => place.Bounds.Min).Aggregate(Vector2.Min),
            places.Select(place => place.Bounds.Max).Aggregate(Vector2.Max)
        );
        middle = (min + max) / 2;
        scale = MathF.Min(Largest, MathF.Min(Room.X / (max.X - min.X), Room.Y / (max.Y - min.Y)));
    }

    void Fly(DominoTile laid, Vector3 origin)
    {
        var place = laid.Transform.LocalPosition;
        laid.Object.Get<SortingGroup>()!.SortingOrder = 1;
        laid.Transform.Position = origin with { Z = 0 };
        laid.Transform.LocalMoveTo(place, Flight).Ease(Ease.OutCubic);
        DominoesHelper.PlaySound(chain.Count == 1 ? "play_first_tile_1" : "play_tile_" + (1 + chain.Count % 6));
    }

    /// <summary>In the world, where the tile that has just come was held.</summary>
    Vector3? SeatThatPlayed() =>
        GameStore.ReadOld("hs.player_turn") is JValue { Type: JTokenType.Integer } seat
        && (int)seat >= 0
        && TableLayout.Current.Seats.Length == 4
            ? Object.Parent!.Transform.ToWorld(CardTable.At(TableLayout.Current.Seats[GameStore.MapIndexToUIIndex((int)seat)].Middle))
            : null;
}
