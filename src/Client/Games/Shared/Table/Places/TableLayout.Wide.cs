using Quorzel.Interface;

namespace Quorzel;

public sealed partial record TableLayout
{
    /// <summary>For two to four. The player sits before the hand in reading order, and the scores stand after it.</summary>
    public static TableLayout Wide =>
        new()
        {
            Screen = new(Theme.CanvasHeight, Theme.CanvasWidth),
            Shape = "-wide",
            Cloth = new(0, 100, 1720, 820),
            Seats =
            [
                new(new(-994 * AfterReading, -340), TableSide.Near, OwnPicture) { IsBesideHand = true, Fan = new(0, -722) },
                AtSide(848, 140, Picture, FanBehindSide),
                new(new(-128 * AfterReading, 470), TableSide.Far, Radius: 52) { HasPlateBeside = true, Fan = new(0, 788) },
                AtSide(-848, 140, Picture, FanBehindSide),
            ],
            Hand = new(new(0, -391, 1534, 300), CardWidth: 190, Overlap: 23),
            Trick = new(new(0, 100, 1400, 640), CardWidth: 168, [new(0, -43, 0), new(180, 88, -8), new(4, 212, -3), new(-176, 92, 7)]),
            Dealer = new(0, 100),
            Corners = new(965 * AfterReading, -381, 332, 242),
            Title = new(-892 * AfterReading, 448, 204, Touch),
            Menu = new(-1074 * AfterReading, 384, Touch, TwoButtons),
            Talk = new(1074 * AfterReading, 384, Touch, TwoButtons),
            Buttons = new(658 * AfterReading, 312, 688, 166),
            Replay = new(846 * AfterReading, 462, 580, 136),
            Notice = new(0, 330, 640, 100),
            Hint = new(0, -202),
            Sign = new(965 * AfterReading, -140),
        };
}
