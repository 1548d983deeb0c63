using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>Cards that have just been taken are marked, wherever they lie.</summary>
sealed class BiribaStacker : MeldStacker
{
    protected override void Draw()
    {
        base.Draw();
        var taken = GameStore.InState("after_hands") ? [] : GameStore.Read("last_taken_cards_ids") as JArray ?? [];
        foreach (var card in cards)
            CardOf(card).EnableBurnMask(taken.Any(id => (int)id == (int)card["id"]!));
    }
}
