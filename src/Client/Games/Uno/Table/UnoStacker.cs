namespace Quorzel;

/// <summary>The player's own hand, in which wild cards have no colour.</summary>
public sealed class UnoStacker : Stacker
{
    /// <summary>Over a card that does not fit now.</summary>
    const float Shade = 0.45f;

    protected override void Draw()
    {
        foreach (var card in GameStore.GetMyStack())
            UnoHelpers.GetCard((int)card["val"]!).Chosen = "";
        base.Draw();
        if (!GameStore.InState("in_hand") || !GameStore.IsMyTurn())
            return;
        foreach (var entry in cards)
        {
            var card = CardOf(entry);
            card.DimCard(card.InValid || UnoHelpers.CanDrop(card.Value) ? 0 : Shade);
        }
    }
}
