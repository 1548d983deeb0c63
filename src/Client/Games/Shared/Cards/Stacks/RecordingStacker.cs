/*
 * Entries come from the game module and stay in the list for DrawNoStacks; each card is put below
 * this object before the sorting controller, where there is one, lays them out.
 */
namespace Quorzel;

/// <summary>Draws the stacks of a recorded game, whose cards all lie open.</summary>
public sealed class RecordingStacker : Stacker
{
    protected override void Draw()
    {
        var stack = GameStore.gameModule!.GetStackCards(Object.Name, GameStore.MapStackNameToRealStackName(Object.Name));
        // Entries with equal remainders keep their order from the stack, as OrderBy is stable.
        cards = [.. stack.OrderBy(entry => (int)entry["val"]! % CardDesign.Current.Faces)];
        foreach (var entry in cards)
        {
            var card = CardOf(entry);
            card.Value = (int)entry["val"]!;
            Take(card, Object);
            Mark(card, entry);
        }
        stackSortingController?.ReSort("");
    }

    protected override void DrawNoStacks()
    {
        foreach (var entry in cards.Where(entry => entry.HasValues))
            CardOf(entry).CardScaling.SetScaleZero();
    }
}
