namespace Quorzel;

/// <summary>Lifts the player's own seat above a panel at the lower edge, so that he still sees when it is his turn.</summary>
sealed class SeatRise
{
    const double Seconds = 0.2;
    const float Plate = 50,
        Gap = 24;

    PlayerUI? seat;
    float rest;

    /// <param name="height">Of the panel.</param>
    public void Begin(float height)
    {
        var table = TableLayout.Current;
        if (table.IsWide || !GameStore.IAmPlaying() || GameStore.InState("after_hands"))
            return;
        if (Scenes.FindWithTag(QuickChatHelper.ResolveSeatReference(GameStore.GetMyIndex()))?.Get<PlayerUI>() is not { } found)
            return;
        var place = table.Seats[0];
        var foot = table.Screen.Y / 2 + place.Middle.Y + found.Aside.Y - place.Radius - (place.HasPlateBeside ? 0 : Plate);
        if (foot >= height + Gap)
            return;
        (seat, rest) = (found, found.Transform.AnchoredPosition.Y - found.Aside.Y);
        seat.Transform.AnchoredMoveYTo(rest + found.Aside.Y + height + Gap - foot, Seconds).Ease(Ease.OutCubic);
    }

    public void End()
    {
        if (seat != null)
            seat.Transform.AnchoredMoveYTo(rest + seat.Aside.Y, Seconds).Ease(Ease.OutCubic);
        seat = null;
    }
}
