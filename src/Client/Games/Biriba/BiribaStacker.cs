using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>Cards that have just been taken are marked, wherever they lie.</summary>
class BiribaStacker : MeldStacker
{
    /// <summary>Their ids.</summary>
    protected virtual JToken? Marked => GameStore.InState("after_hands") ? null : GameStore.Read("last_taken_cards_ids");

    protected override void Draw()
    {
        base.Draw();
        var marked = Marked as JArray ?? [];
        foreach (var card in cards)
            CardOf(card).EnableBurnMask(marked.Any(id => (int)id == (int)card["id"]!));
    }
}

/// <summary>Cards in the player's hand that the others have seen are marked.</summary>
sealed class BrazilianStacker : BiribaStacker
{
    protected override JToken? Marked => Object.Tag == CardTable.HandTag ? GameStore.Read("open_cards") : null;
}
