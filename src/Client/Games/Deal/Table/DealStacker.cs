using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>The player's own hand.</summary>
sealed class DealStacker : Stacker
{
    protected override void Draw()
    {
        base.Draw();
        var isTooMuch = (bool)GameStore.Read("hs.next_should_burn", false) && GameStore.IsMyTurn();
        foreach (var entry in cards)
            CardOf(entry).EnableBurnMask(isTooMuch);
    }

    /// <summary>A card that was dropped and refused is free again, and no larger than the others.</summary>
    protected override void Mark(CardController card, JToken entry)
    {
        card.CardPositioning.FreezeMoving(false);
        card.CardScaling.FreezeScale(false);
        card.FadingCard(1);
        base.Mark(card, entry);
    }
}
