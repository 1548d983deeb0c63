using System.Numerics;

namespace Quorzel;

public sealed partial record TableLayout
{
    /// <summary>What is no place or size comes from the nearer one.</summary>
    static TableLayout Blend(TableLayout from, TableLayout to, float share) =>
        (share < 0.5f ? from : to) with
        {
            Screen = Vector2.Lerp(from.Screen, to.Screen, share),
            Cloth = Area.Lerp(from.Cloth, to.Cloth, share),
            Seats = [.. from.Seats.Zip(to.Seats, (a, b) => SeatPlace.Blend(a, b, share))],
            Hand = HandPlace.Blend(from.Hand, to.Hand, share),
            Trick = TrickPlace.Blend(from.Trick, to.Trick, share),
            Dealer = Vector2.Lerp(from.Dealer, to.Dealer, share),
            Corners = Area.Lerp(from.Corners, to.Corners, share),
            Title = Area.Lerp(from.Title, to.Title, share),
            Menu = Area.Lerp(from.Menu, to.Menu, share),
            Talk = Area.Lerp(from.Talk, to.Talk, share),
            Buttons = Area.Lerp(from.Buttons, to.Buttons, share),
            Replay = Area.Lerp(from.Replay, to.Replay, share),
            Notice = Area.Lerp(from.Notice, to.Notice, share),
            Hint = Vector2.Lerp(from.Hint, to.Hint, share),
            Sign = Vector2.Lerp(from.Sign, to.Sign, share),
        };
}
