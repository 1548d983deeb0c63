using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>Cards go to the discard pile, wherever on the cloth they are dropped.</summary>
public sealed class UnoRaycaster : RaycasterGame
{
    public override bool SwipeOption => true;

    public override bool DoubleClickOption => true;

    /// <summary>Not while the server has yet to answer.</summary>
    public override bool IsMyTurn => base.IsMyTurn && UnoGameUI.Instance is not { inHold: true };

    public override bool IsSaneTable() => false;

    public override bool CanDropFire(int cardValue) => Try(cardValue);

    public override SceneObject? FindTarget(CardController card, IReadOnlyList<SceneObject> below) =>
        below.FirstOrDefault(static stack => stack.Tag == DiscardPile.StackName);

    public override bool CanDrop(CardController cc, JObject data, out JObject newData)
    {
        newData = new() { ["to_stack_name"] = data["new_stack_tag"], ["stack_child_count"] = data["stack_child_count"] };
        if (!Try(cc.Value))
            return false;
        cc.SetSortingLayerName("InGame");
        return true;
    }

    /// <summary>A card that does not fit is heard to come back.</summary>
    static bool Try(int value)
    {
        var fits = UnoHelpers.CanDrop(value);
        if (!fits)
            GameStore.gameModule!.PlayGameSound("refuse", false, 0);
        return fits;
    }
}
