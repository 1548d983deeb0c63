/*
 * Switches a stack between its usual layout and a wide row, depending on how long one of its cards
 * is held. Step times the hold and flips expanded; Expand saves the usual type, scale and spacing
 * before replacing them, and Step later puts them back. ReSort then applies the new values.
 */
using System.Numerics;

namespace Quorzel;

/// <summary>A house of Tonj. While one of its cards is held in the player's turn, all of them lie above it, smaller and side by side.</summary>
public sealed class HouseStackUI : StackUI
{
    const float Patience = 0.12f,
        Smaller = 1.5f;
    const int Few = 2;

    float heldFor;
    (StacksType Type, float Scale, float Spacing) usual;

    public bool expanded { get; private set; }

    StackSortingController Sorting => stackSortingController!;

    bool IsHeld =>
        cards.Count > Few
        && GameStore.IsMyTurn()
        && RaycastInputController.ins is { IsCardOutOfStack: false } input
        && input.CardController != null
        && input.CardController.Object.Parent == Object;

    protected override void Step()
    {
        heldFor = IsHeld ? heldFor + Time.Delta : 0;
        // Compares two booleans. Opening takes 0.12 seconds of holding; closing is immediate, as
        // heldFor drops to 0.
        if (heldFor >= Patience == expanded)
            return;
        expanded = !expanded;
        if (expanded)
            Expand();
        else
            (Sorting.stackType, Sorting.cardScale, Sorting.spacing, Sorting.shift) = (usual.Type, usual.Scale, usual.Spacing, default);
        Sorting.ReSort("");
    }

    void Expand()
    {
        usual = (Sorting.stackType, Sorting.cardScale, Sorting.spacing);
        (Sorting.stackType, Sorting.cardScale, Sorting.spacing) = (StacksType.PlayersStack, usual.Scale / Smaller, 0);
        // As far as the cloth is seen.
        var places = TableLayout.Current;
        var room = MathF.Min(places.Cloth.Width, places.Screen.X) / 2 / TableLayout.UnitsInWorld;
        var half = MathF.Min(room, cards.Count * CardDesign.Current.Size.X * Sorting.cardScale / 2);
        var place = Transform.LocalPosition.X;
        Sorting.stackBoundary = half;
        // With room 5, half 2 and place 4, the middle is clamped to 3, so the shift is -1. As half
        // never exceeds room, the bounds stay in order.
        Sorting.shift = new Vector2(Math.Clamp(place, half - room, room - half) - place, Sorting.StackMarkerBounds!.GetHeight());
    }
}
