using Quorzel.Interface;

namespace Quorzel;

/// <summary>
/// The seats of two players above a field that needs the rest of a wide screen. Each is a bar from the player's picture
/// towards the middle, with room for what a game tells of him.
/// </summary>
public static class HeaderSeat
{
    /// <summary>Of the middle of the header.</summary>
    public const float Height = 468;

    const float PictureAt = 927,
        BarEndsAt = 146,
        Radius = 46;

    /// <param name="isMirrored">The player's own seat is on the right.</param>
    public static TableLayout Arrange(TableLayout usual, bool isMirrored = false)
    {
        var mine = isMirrored ? PictureAt : -PictureAt;
        return usual with
        {
            Title = default,
            Replay = new(0, -476, 760, Theme.Space.TouchTarget + 16),
            Seats = [Place(usual.Seats[0], mine), usual.Seats[1], Place(usual.Seats[2], -mine), usual.Seats[3]],
        };
    }

    /// <param name="mark">Between picture and name.</param>
    /// <param name="details">Towards the middle.</param>
    public static SceneObject Build(
        int screenSeat,
        bool isPlaying = false,
        SceneObject? mark = null,
        params ReadOnlySpan<SceneObject> details
    )
    {
        var seat = PlayerUI.Seat(screenSeat, isPlaying);
        var row = seat.FindDeepChild("Row")!;
        foreach (var detail in details)
            row.Children.Add(detail);
        if (isPlaying)
            row.Children.Add(YourTurn());
        if (mark != null)
        {
            row.Children.Add(mark);
            mark.SetAsFirstSibling();
        }
        return seat;
    }

    static SeatPlace Place(SeatPlace usual, float x) =>
        usual with
        {
            Middle = new(x, Height),
            Side = TableSide.Far,
            Radius = Radius,
            HasPlateBeside = true,
            IsBesideHand = false,
            BarLength = PictureAt - Radius - BarEndsAt,
        };

    static SceneObject YourTurn()
    {
        var text = Theme.ButtonM.Label(Theme.Ink);
        text.Wraps = false;
        var mark = new SceneObject("Mark")
        {
            ActiveSelf = false,
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.Brass,
                    Radius = Corners.Pill,
                    TakesRays = false,
                },
                new HorizontalGroup { Alignment = Alignment.MiddleCenter, Padding = new(28, 8) },
            },
            Children = { new Words("Text", text) { Term = "ingame.your_turn" } },
        };
        return new("YourTurn")
        {
            Components =
            {
                new HorizontalGroup(),
                new SetActiveOnPlayerTurn { playerUiIndex = 0, toSetActive = mark },
            },
            Children = { mark },
        };
    }
}
