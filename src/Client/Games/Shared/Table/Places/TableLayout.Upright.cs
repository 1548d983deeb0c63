using Quorzel.Interface;

namespace Quorzel;

public sealed partial record TableLayout
{
    const float Picture = 72, OwnPicture = 84;

    /// <summary>From a seat to the middle of the arc of its cards.</summary>
    const float FanBehindSide = 296, FanBehindEnd = 228;

    const float Touch = Theme.Space.TouchTarget, TwoButtons = 2 * Touch + Theme.Space.BetweenTargets;

    /// <summary>For two to four.</summary>
    public static TableLayout Upright => new()
    {
        Screen = new(Theme.CanvasWidth, Theme.CanvasHeight),
        Cloth = new(0, 176, 912, 1190),
        Seats = [Near(0, -390), AtSide(414, 265), Far(0, 742), AtSide(-414, 265)],
        Hand = new(new(0, -742, 1040, 330), Theme.CardWidth.OwnHand, Overlap: 92),
        Trick = new(new(0, 176, 860, 1000), Theme.CardWidth.Trick, [new(0, -25, 3), new(142, 178, -8), new(6, 344, -4), new(-136, 186, 7)]),
        Dealer = new(0, 200),
        Corners = new(0, 929, 1000, 114),
        Title = new(0, 1055, 560, 140),
        Menu = new(-380 * AfterReading, 1078, TwoButtons, Touch),
        Talk = new(380 * AfterReading, 1078, TwoButtons, Touch),
        Buttons = new(0, -1047, 1000, 166),
        Replay = new(0, -1047, 1000, 144),
        Notice = new(0, 520, 640, 100),
        Hint = new(0, -226),
    };

    /// <summary>One opposite and two on each side.</summary>
    public static TableLayout UprightForSix => Upright with
    {
        Seats = [Near(0, -390), AtSide(414, 30), AtSide(414, 480), Far(0, 742), AtSide(-414, 480), AtSide(-414, 30)],
        Trick = new(new(0, 176, 860, 1000), 150, [new(0, -15, 2), new(172, 88, -8), new(176, 324, -13), new(5, 379, 3), new(-174, 318, 12), new(-170, 82, 7)]),
    };

    static SeatPlace Near(float x, float y) => new(new(x, y), TableSide.Near, OwnPicture) { Fan = new(x, y - FanBehindEnd) };

    static SeatPlace Far(float x, float y) => new(new(x, y), TableSide.Far, Picture) { Fan = new(x, y + FanBehindEnd) };

    static SeatPlace AtSide(float x, float y) =>
        new(new(x, y), x > 0 ? TableSide.Right : TableSide.Left, Picture) { Fan = new(x + MathF.CopySign(FanBehindSide, x), y) };
}
