using System.Numerics;
using Quorzel.Interface;

[assembly: Template<Quorzel.IdlePopup>("Prefabs/Popups/Games/All/IdlePopUp")]

namespace Quorzel;

/// <summary>
/// The player has let turns pass and does not play any more, until he says that he is back. Any press says so. It lies
/// at his own seat, where it covers nothing that is played.
/// </summary>
public sealed class IdlePopup : StateWidget, ITemplate
{
    const float Height = 76,
        ButtonHeight = 60,
        Frame = 15,
        Plate = 66,
        TurnMark = 100,
        Gap = 6,
        FromEdge = 16;

    protected override string[] events { get; } = ["change:gs:state"];

    public required Button backButton { get; init; }

    public static SceneObject Build()
    {
        var back = new GenericButton("Back")
        {
            Surface = Theme.Buttons.Green with { Shadow = null },
            Radius = Corners.Pill,
            Type = Theme.ButtonS,
            Term = "ingame.idle.back",
            Height = ButtonHeight,
            Padding = new(24, 0),
        };
        var (place, pivot) = AtOwnSeat();
        return new Row("IdlePopUp", Theme.Space.BetweenTargets, Alignment.MiddleCenter)
        {
            Transform =
            {
                Pivot = pivot,
                AnchoredPosition = place,
                Size = new(0, Height),
            },
            Padding = new(20, 8),
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.Night,
                    Radius = Corners.Pill,
                    OutlineColor = Theme.Brass,
                    OutlineWidth = 3,
                    Shadow = Theme.Rest,
                },
                new ContentFitter { Width = Fit.Preferred },
                new IdlePopup { backButton = back.Button },
            },
            Children = { PopupPanel.Line("Message", "ingame.idle.message", Theme.Body2_Bold, Theme.Ivory), back },
        };
    }

    /// <summary>Once the game is over there is no turn to come back to.</summary>
    public override void Change()
    {
        if (GameStore.InState("after_hands"))
            Object.SetActive(false);
    }

    /// <summary>Whatever is pressed does its own thing as well.</summary>
    protected override void Step()
    {
        if (Pointer.WentDown)
            GameStore.UnsetIdle();
    }

    /// <summary>Below the picture and its plate, or above a seat beside the cards and the mark of its turn.</summary>
    static (Vector2 Place, Vector2 Pivot) AtOwnSeat()
    {
        var (places, after) = (TableLayout.Current, TableLayout.AfterReading);
        var seat = places.Seats[0];
        var edge = seat.Radius + Frame + Gap;
        if (seat.IsBesideHand)
            return (new(-after * (places.Screen.X / 2 - FromEdge), seat.Middle.Y + edge + TurnMark), new(after > 0 ? 0 : 1, 0));
        return (new(0, seat.Middle.Y - edge - (seat.HasPlateBeside || seat.BarLength > 0 ? 0 : Plate)), new(0.5f, 1));
    }
}
