using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>All cards of another seat, closed: <see cref="OpenCardsRow"/> shows beside them what everybody may see.</summary>
public sealed class TrixCircleStacker : Stacker
{
    const int FirstOrder = 50;

    protected override void Draw()
    {
        cards =
        [
            .. GameStore
                .gameModule!.GetStackCards(Object.Name, GameStore.MapStackNameToRealStackName(Object.Name))
                .Select(card => new JObject { ["id"] = card["id"], ["val"] = -1 }),
        ];
        HandleBackCard();
        stackSortingController?.ReSortCircleStack(FirstOrder);
    }
}
