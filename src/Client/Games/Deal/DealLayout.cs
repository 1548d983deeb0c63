using System.Numerics;

namespace Quorzel;

/// <summary>Where things stand at a table with properties: own sets between the player and the hand, the others' beside or below their pictures.</summary>
static class DealLayout
{
    /// <summary>Of a set, and from one to the next.</summary>
    public const float Tile = 112,
        Step = 128;

    public const float PileWidth = 180;

    static float Own => TableLayout.Between(-158, -211);

    static float BesideFar => TableLayout.Between(388, 345);

    static float FirstRow => TableLayout.Between(379, 345);

    public static Vector2 Deck => new(TableLayout.Between(-96, -100), TableLayout.Between(58, 238));

    public static Vector2 Discards => new(TableLayout.Between(96, 100), TableLayout.Between(58, 238));

    /// <summary>Cards may be dropped on all of the cloth between the seats.</summary>
    public static Area Cloth => new(0, TableLayout.Between(190, 320), 900, TableLayout.Between(600, 860));

    /// <summary>On the side of the player's picture that tells no turn.</summary>
    public static Area Bank => new(-262 * TableLayout.AfterReading, Own, 236, 116);

    /// <summary>Between the pile and the player, where no sets lie: the foot of what is told, which may have several lines.</summary>
    public static Vector2 Told => new(0, TableLayout.Between(-76, -54));

    public static Vector2 Pass => new(430 * TableLayout.AfterReading, Own);

    /// <summary>How the sets of each screen seat lie: the middle of the first row, how many are in a row, and how many rows there is room for.</summary>
    public static (Vector2 First, int Columns, int Rows) Sets(int screenSeat) =>
        screenSeat switch
        {
            0 => (new(0, TableLayout.Between(-299, -462)), 8, 1),
            1 => (new(BesideFar, FirstRow), 2, 4),
            2 => (new(0, TableLayout.Between(379, 640)), 4, 2),
            _ => (new(-BesideFar, FirstRow), 2, 4),
        };

    /// <summary>On a short table money and cards are told beside the pictures, of the last player towards the middle.</summary>
    /// <param name="height">From the middle of the picture.</param>
    public static Vector2 BesidePicture(SeatPlace seat, float distance, float height) =>
        new((seat.Middle.X > 0 ? -1 : 1) * (seat.Radius + 25 + distance), height);

    /// <summary>In replays, from the player's picture: above it, or beside it where the screen ends.</summary>
    public static Vector2 OpenHand(TableSide side) =>
        side switch
        {
            TableSide.Far => new(-250 * TableLayout.AfterReading, 20),
            TableSide.Left => new(30, 160),
            _ => new(-30, 160),
        };

    /// <summary>On a short table all others sit in one row, with their sets below them.</summary>
    public static TableLayout Arrange(TableLayout usual) =>
        usual.IsShort
            ? Low(usual)
            : usual with
            {
                Seats =
                [
                    .. usual.Seats.Select(seat =>
                        Move(
                            seat,
                            seat.Side switch
                            {
                                TableSide.Near => new(0, -211),
                                TableSide.Far => new(0, 838),
                                _ => seat.Middle with { Y = 551 },
                            }
                        )
                    ),
                ],
                Cloth = new(0, 315, 1016, 1120),
                Hand = usual.Hand with { Area = new(0, -772, 1040, 300) },
                Dealer = Deck,
                Notice = usual.Notice with { Y = 430 },
                Hint = new(0, -580),
            };

    static TableLayout Low(TableLayout usual) =>
        usual with
        {
            Seats =
            [
                .. usual.WithoutOwnName.Seats.Select(seat => Move(seat, seat.Middle with { Y = seat.Side == TableSide.Near ? -158 : 559 })),
            ],
            Cloth = new(0, 225, 1500, 830),
            Shape = "-near",
            Hand = usual.Hand with { Area = new(0, -540, 1040, 250), CardWidth = 168 },
            Dealer = Deck,
            Notice = usual.Notice with { Y = 200 },
            Hint = new(0, -340),
        };

    static SeatPlace Move(SeatPlace seat, Vector2 to) => seat with { Middle = to, Fan = seat.Fan + to - seat.Middle };
}
