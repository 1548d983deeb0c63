using System.Numerics;

namespace Quorzel;

/// <summary>A pawn. It glides to wherever it is sent, over all places where it lands on the way.</summary>
sealed class TawlaPawnController : Component
{
    /// <summary>On the points, and in the boxes.</summary>
    public static readonly Vector2 Large = new(0.73f),
        Small = new(0.19f, 0.73f);

    const float LegTime = 0.1f,
        ShortLegTime = 0.06f,
        Arrived = 0.001f,
        HeardFrom = 5;
    const int AboveOthers = 40;

    readonly List<Vector2> wayPoints = [];
    int currentWayPointIndex;
    float smoothTime;
    Vector2 velocity;
    bool playSound;

    public int ID { get; init; }

    /// <summary>Where it was sent last: a cell, or behind those a graveyard; -1 until it has been laid out.</summary>
    public int CellIndex { get; private set; } = -1;

    public required SpriteRenderer SpriteRenderer { get; init; }

    /// <summary>Among the others at rest. On its way it is above them.</summary>
    public int Order { get; private set; }

    /// <summary>Half its height, as it lies there now.</summary>
    public float ExtentsY => SpriteRenderer.Size.Y / 2;

    /// <summary>Where it will rest, on the board.</summary>
    public Vector2 CurrentPos => wayPoints[^1];

    public bool StartMove { get; private set; }

    /// <summary>Heard whenever it lands; none glides silently.</summary>
    public Action? Sound
    {
        get;
        set
        {
            field = value;
            playSound = value is not null;
        }
    }

    Vector2 Place
    {
        get => Transform.AnchoredPosition;
        set => Transform.AnchoredPosition = value;
    }

    public void SetSprite(bool small, Sprite? sprite) => (SpriteRenderer.Sprite, SpriteRenderer.Size) = (sprite, small ? Small : Large);

    public void SetSortingOrder(int value)
    {
        Order = value;
        SpriteRenderer.SortingOrder = StartMove ? Order + AboveOthers : Order;
        // Marks move with it, and stay under it.
        foreach (var mark in Object.Children)
            mark.Get<SpriteRenderer>()!.SortingOrder = Order - 1;
    }

    /// <summary>Sends it through points of the board. On its way there already, it is not disturbed.</summary>
    public void MoveToPosLinear(int toCellIndex, IReadOnlyList<Vector2> points)
    {
        if (StartMove && CellIndex == toCellIndex && CurrentPos == points[^1])
            return;
        CellIndex = toCellIndex;
        smoothTime = points.Count < 3 ? LegTime : ShortLegTime;
        wayPoints.Clear();
        wayPoints.AddRange(points);
        currentWayPointIndex = 0;
        StartMove = Place != CurrentPos;
        SetSortingOrder(Order);
    }

    /// <summary>Ends its way at once, unheard.</summary>
    public void Arrive()
    {
        Place = CurrentPos;
        velocity = default;
        Sound = null;
        StartMove = false;
        SetSortingOrder(Order);
    }

    protected override void Step()
    {
        if (!StartMove)
            return;
        var aim = wayPoints[currentWayPointIndex];
        var distance = Vector2.Distance(Place, aim);
        if (playSound && distance < smoothTime * HeardFrom)
        {
            playSound = false;
            Sound!();
        }
        if (distance >= Arrived)
        {
            Place = Motion.Smooth(Place, aim, ref velocity, smoothTime, Time.Delta);
        }
        else if (++currentWayPointIndex < wayPoints.Count)
        {
            playSound = Sound is not null;
        }
        else
        {
            Arrive();
        }
    }
}
