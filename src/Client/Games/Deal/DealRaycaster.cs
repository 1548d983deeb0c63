using System.Numerics;
using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>Cards go to the player's own properties, to the own bank and onto the pile.</summary>
public sealed class DealRaycaster : RaycasterGame
{
    const float Enlarged = 1.4f;

    public override bool IsMyTurn => base.IsMyTurn && DealGameUI.Instance is { IsMyTurn: true };

    public override float InitDragTmer => 0.05f;

    public override bool IsSaneTable() => false;

    public override void DisplayPlaceHolders(CardController card)
    {
        if (card.Object.Parent is { Tag: CardTable.HandTag })
            DealGameUI.Instance?.DisplayPlaceHolders(card.Value);
    }

    public override void ClearPlaceHolders() => DealGameUI.Instance?.ClearPlaceHolders();

    /// <summary>Its words are to be read.</summary>
    public override void RaycastSelctedCard(ref CardController card, Vector3 point, StackSortingController stack)
    {
        DealGameUI.Instance?.Notice.Explain(card.Value);
        card.CardMarkerBounds.ChangeColliderValues();
        card.CardScaling.SetScale(card.CardScaling.CurrentScaleForStack * Enlarged, saveToStackScale: false, keepScale: false, 10);
        card.CardPositioning.UpdateSelectedCard(point, 0.05f);
    }

    public override bool CanDrop(CardController cc, JObject data, out JObject newData)
    {
        var tag = data["new_stack_tag"].ToText();
        newData = [];
        if (!DealPlays.CanDrop(tag, cc.Value))
        {
            if (tag == DealPlays.Discards && DealPlays.IsUseless(cc.Value))
                DealGameUI.Instance?.Notice.Refuse(cc.Value);
            return false;
        }
        newData["to_stack_name"] =
            tag == DealPlays.Discards ? tag : tag[..tag.IndexOf('_', StringComparison.Ordinal)] + $"_{GameStore.GetMyIndex()}";
        newData["stack_child_count"] = data["stack_child_count"];
        return true;
    }
}
