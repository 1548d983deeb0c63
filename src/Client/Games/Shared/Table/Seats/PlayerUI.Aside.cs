using System.Numerics;

namespace Quorzel;

public sealed partial class PlayerUI
{
    /// <summary>How far it has given way to a question.</summary>
    public Vector2 Aside { get; private set; }

    /// <summary>Puts the seat there, with its plate and the mark of its turn as that place has them.</summary>
    public void StandAt(SeatPlace place)
    {
        var aside = place.Middle - TableLayout.Current.Seats[index].Middle;
        Transform.AnchoredPosition += aside - Aside;
        Aside = aside;
        if (Object.Find("TimerBox")?.Transform is { } plate)
            plate.AnchoredPosition = PlateAt(place, plate.Size.X);
        Object.Find("YourTurn")?.SetActive(place.ShowsTurn);
    }
}
