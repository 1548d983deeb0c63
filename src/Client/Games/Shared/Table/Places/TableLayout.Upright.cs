using Quorzel.Interface;

namespace Quorzel;

// Upright tables are as high as the window makes their canvas: both ends stand here, and the rest lies between them.
public sealed partial record TableLayout
{
    const float Picture = 72,
        OwnPicture = 84,
        ShortPicture = 60,
        ShortOwnPicture = 64;

    /// <summary>From a seat to the middle of the arc of its cards.</summary>
    const float FanBehindSide = 296,
        FanBehindEnd = 228;

    const float Touch = Theme.Space.TouchTarget,
        TwoButtons = 2 * Touch + Theme.Space.BetweenTargets;

    /// <summary>For two to four.</summary>
    static TableLayout Tall =>
        new()
        {
            Screen = new(UprightCanvas.Width, UprightCanvas.Tallest),
            Cloth = new(0, 176, 912, 1190),
            Seats = [Near(0, -390), AtSide(414, 265), Far(0, 742), AtSide(-414, 265)],
            Hand = new(new(0, -742, 1040, 330), Theme.CardWidth.OwnHand, Overlap: 92),
            Trick = new(
                new(0, 176, 860, 1000),
                Theme.CardWidth.Trick,
                [new(0, -25, 3), new(142, 178, -8), new(6, 344, -4), new(-136, 186, 7)]
            ),
            Dealer = new(0, 200),
            Corners = new(0, 929, 1000, 114),
            Title = new(0, 1055, 560, 140),
            Menu = new(-380 * AfterReading, 1078, TwoButtons, Touch),
            Talk = new(380 * AfterReading, 1078, TwoButtons, Touch),
            Buttons = new(0, -1047, 1000, 166),
            Replay = new(0, -1047, 1000, 144),
            Notice = new(0, 520, 640, 100),
            Hint = new(0, -226),
            Sign = new(-375 * AfterReading, -415),
        };

    /// <summary>One opposite and two on each side.</summary>
    static TableLayout TallForSix =>
        Tall with
        {
            Seats = [Near(0, -390), AtSide(414, 30), AtSide(414, 480), Far(0, 742), AtSide(-414, 480), AtSide(-414, 30)],
            Trick = new(
                new(0, 176, 860, 1000),
                150,
                [new(0, -15, 2), new(172, 88, -8), new(176, 324, -13), new(5, 379, 3), new(-174, 318, 12), new(-170, 82, 7)]
            ),
        };

    static TableLayout Short =>
        new()
        {
            Screen = new(UprightCanvas.Width, UprightCanvas.Shortest),
            Cloth = new(0, 113, 912, 766),
            Seats = [ShortNear(0, -240), ShortAtSide(424, 150), ShortFar(0, 466), ShortAtSide(-424, 150)],
            Hand = new(new(0, -520, 1048, 300), CardWidth: 196, Overlap: 72),
            Trick = new(new(0, 113, 860, 640), CardWidth: 176, [new(0, -24, 3), new(124, 92, -8), new(6, 208, -4), new(-120, 98, 7)]),
            Dealer = new(0, 100),
            Corners = new(0, 598, 1000, 88),
            Title = new(0, 710, 560, 112),
            Menu = new(-380 * AfterReading, 718, TwoButtons, Touch),
            Talk = new(380 * AfterReading, 718, TwoButtons, Touch),
            Buttons = new(0, -730, 1000, 112),
            Replay = new(0, -730, 1000, 112),
            Notice = new(0, 280, 640, 100),
            Hint = new(0, -110),
            Sign = new(-407 * AfterReading, -232),
        };

    static TableLayout ShortForSix =>
        Short with
        {
            Seats =
            [
                ShortNear(0, -240),
                ShortAtSide(424, 10),
                ShortAtSide(424, 290),
                ShortFar(0, 466),
                ShortAtSide(-424, 290),
                ShortAtSide(-424, 10),
            ],
            Trick = new(
                new(0, 113, 860, 640),
                136,
                [new(0, -46, 2), new(150, 14, -8), new(152, 190, -13), new(5, 238, 3), new(-152, 186, 12), new(-148, 10, 7)]
            ),
        };

    static SeatPlace Near(float x, float y) => new(new(x, y), TableSide.Near, OwnPicture) { Fan = new(x, y - FanBehindEnd) };

    static SeatPlace Far(float x, float y) => new(new(x, y), TableSide.Far, Picture) { Fan = new(x, y + FanBehindEnd) };

    static SeatPlace AtSide(float x, float y) => AtSide(x, y, Picture, FanBehindSide);

    /// <summary>The plate stands beside the picture: below it lie the cards.</summary>
    static SeatPlace ShortNear(float x, float y) =>
        new(new(x, y), TableSide.Near, ShortOwnPicture) { HasPlateBeside = true, Fan = new(x, y - 272) };

    static SeatPlace ShortFar(float x, float y) => new(new(x, y), TableSide.Far, ShortPicture) { Fan = new(x, y + 356) };

    static SeatPlace ShortAtSide(float x, float y) => AtSide(x, y, ShortPicture, 288);

    static SeatPlace AtSide(float x, float y, float radius, float fanBehind) =>
        new(new(x, y), x > 0 ? TableSide.Right : TableSide.Left, radius)
        {
            PlateWidth = 264,
            Fan = new(x + MathF.CopySign(fanBehind, x), y),
        };
}
