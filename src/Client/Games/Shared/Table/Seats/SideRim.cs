using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel;

/// <summary>At a table for six nobody sits across: the plates tell who plays with whom, once that is settled.</summary>
sealed class SideRim : StateWidget
{
    const float Width = 6;

    static readonly SKColor ours = new(96, 156, 224),
        theirs = new(205, 62, 68);

    protected override string[] events { get; } = ["change:gs", "change:gs:state", "change:gs:partnering"];

    public required int ScreenSeat { get; init; }
    public required RoundedImage Plate { get; init; }

    public override void Change()
    {
        var isSettled = GameStore.gameModule?.IsPartnering() == true && !GameStore.InState(["new_game", "partnering"]);
        Plate.OutlineWidth = isSettled ? Width : Theme.Hairline;
        Plate.OutlineColor =
            !isSettled ? Theme.Line
            : ScreenSeat % 2 == 0 ? ours
            : theirs;
    }
}
