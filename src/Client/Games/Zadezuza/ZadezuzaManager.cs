using System.Numerics;
using Quorzel.NewEdge.GameState;
using Quorzel.Rules.Zadezuza;

namespace Quorzel.Games.Zadezuza;

/// <param name="pos">Its cell.</param>
public sealed record ZadezuzaPawn(int id, int pos);

/// <summary>The board as the player's own seat sees it: the picture turns, holes and marbles stay upright, the bases keep their places.</summary>
sealed class ZadezuzaManager : EngineStateBehaviour
{
    const float BaseStep = 35;
    const double PopIn = 0.067;

    static readonly PerRun<ZadezuzaManager?> current = new(() => null);

    /// <summary>From the middle of the board, by the place of the seat: the own one, the next one, opposite, the last one.</summary>
    static readonly Vector2[] baseHoleNormalCenters = [new(-195, -430), new(-430, 195), new(195, 430), new(430, 195)],
        baseHoleRotatedCenters = [new(0, -430), new(-430, -110), new(0, 430), new(430, -110)],
        baseHolesPositions = [new(0, BaseStep), new(BaseStep, 0), new(0, -BaseStep), new(-BaseStep, 0)];

    float angle;

    [ReturnsAlive]
    public static ZadezuzaManager Instance => current.Value!;

    public static bool Exists => current.Value != null;

    public required SceneObject board { get; init; }

    /// <summary>By seat.</summary>
    public required IReadOnlyList<SceneObject> bases { get; init; }

    public required IReadOnlyDictionary<int, ZadezuzaHole> Holes { get; init; }

    /// <summary>By id.</summary>
    public required IReadOnlyList<ZadezuzaMarble> Marbles { get; init; }

    /// <summary>In degrees, as the board is seen.</summary>
    public static float BoardRotation =>
        (ZadezuzaBoardRotator.IsBoardRotated ? 45 : 0) + 360 / ZadezuzaHelper.Seats * GameStore.GetMyIndex();

    public static ZadezuzaPawn[] Pawns => GetTypedKeyValue<ZadezuzaPawn[]>("hs.pawns") ?? [];

    /// <summary>Lays everything out for a board that is turned so far.</summary>
    public float Angle
    {
        get => angle;
        set
        {
            angle = value;
            board.Transform.Angle = value;
            foreach (var (cell, hole) in Holes)
                hole.Transform.AnchoredPosition = PlaceOf(cell);
            for (var seat = 0; seat < bases.Count; seat++)
                bases[seat].Transform.AnchoredPosition = BaseOf(seat);
            foreach (var marble in Marbles)
                marble.Transform.AnchoredPosition = PlaceOf(marble.CurrentPos);
        }
    }

    /// <summary>A side has all its marbles home.</summary>
    public bool IsDecided =>
        Marbles
            .GroupBy(static marble => marble.PlayerId % 2)
            .Any(static side => side.All(static marble => MarbleBoard.IsLane(marble.CurrentPos)));

    public ZadezuzaMarble? MarbleOn(int cell) => Marbles.FirstOrDefault(marble => marble.CurrentPos == cell);

    public Vector2 PlaceOf(int cell) =>
        cell < 0
            ? BaseOf(MarbleBoard.SeatOf(-cell - 1)) + baseHolesPositions[(-cell - 1) % MarbleBoard.MarblesEach] / TableLayout.UnitsInWorld
            : Vector2.Transform(ZadezuzaTable.PlaceOf(cell), Matrix3x2.CreateRotation(float.DegreesToRadians(angle)));

    /// <summary>Another player sees the board from another side.</summary>
    [KeyChangeEvent("change:gs:players_info")]
    public void RotateBoard()
    {
        if (Angle != BoardRotation)
            Settle();
    }

    /// <summary>Puts every marble where the state has it, at once.</summary>
    public void Settle()
    {
        foreach (var pawn in Pawns)
            Marbles[pawn.id].CurrentPos = pawn.pos;
        foreach (var marble in Marbles)
        {
            Tweens.Kill(marble.Transform);
            marble.Transform.LocalScale = Vector3.One;
        }
        Angle = BoardRotation;
    }

    protected override void WhenCreated()
    {
        current.Value = this;
        foreach (var marble in Marbles)
            marble.CurrentPos = MarbleBoard.BaseOf(marble.PawnId);
        base.WhenCreated();
    }

    protected override void WhenStarted()
    {
        foreach (var marble in Marbles)
        {
            marble.Transform.LocalScale = Vector3.Zero;
            marble
                .Transform.ScaleTo(1, 0.3)
                .Ease(Ease.OutBack)
                .After(PopIn * (MarbleBoard.MarblesEach - 1 - marble.PawnId % MarbleBoard.MarblesEach));
        }
        ZadezuzaHelper.PlaySound("AllMarblesShow", (float)PopIn);
    }

    protected override void Restore()
    {
        base.Restore();
        Settle();
    }

    static Vector2 BaseOf(int seat)
    {
        var place = (GameStore.MapIndexToUIIndex(seat) + 4) % 4;
        // Places go round with the marbles, screen seats against them.
        var slot = place is 1 or 3 ? 4 - place : place;
        return (ZadezuzaBoardRotator.IsBoardRotated ? baseHoleRotatedCenters : baseHoleNormalCenters)[slot] / TableLayout.UnitsInWorld;
    }
}
