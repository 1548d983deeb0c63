using System.Numerics;
using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>
/// For the older tables, where a game says of each stack whether it gives and takes cards. A stack that takes the held card
/// swells, and opens where it would lie.
/// </summary>
public class StacksRaycaster : RaycasterGame
{
    const float Swelling = 1;

    StackSortingController? hovered;

    public override bool SwipeOption => true;

    public override bool DoubleClickOption => true;

    public override bool ChoosesByDropping => true;

    static Game Game => GameStore.gameModule!;

    static float Swollen => TableLayout.Current.IsWide ? 1.15f : 1.05f;

    /// <summary>A press on the deck or on the fire takes a card from there at once.</summary>
    public override bool MayLift(CardController card, SceneObject stack)
    {
        if (!GameStore.IAmPlaying() || !Game.DraggableStack(stack.Name))
            return false;
        switch (stack.Name)
        {
            case "stack_deck":
            case "stack_p_0_deck" when card.Value == -1:
                Game.TakeFromDeck();
                return false;
            case "stack_table_fire":
                Game.TakeFromFire();
                return false;
            default:
                return true;
        }
    }

    public override SceneObject? FindTarget(CardController card, IReadOnlyList<SceneObject> below) =>
        below.FirstOrDefault(static stack => Game.DroppableStack(stack.Name));

    public override void Hover(CardController card, SceneObject? target, Vector3 aim)
    {
        var stack = target.OrNull()?.Get<StackSortingController>();
        if (stack != hovered)
        {
            hovered.OrNull()?.CloseGap();
            hovered.OrNull()?.StackScaling?.SetScale(1, Swelling);
            hovered = stack;
            stack.OrNull()?.StackScaling?.SetScale(Swollen, Swelling);
        }
        stack.OrNull()?.OpenGap(aim);
    }

    public override bool CanDrop(CardController cc, JObject data, out JObject newData)
    {
        newData = new()
        {
            ["to_stack_name"] = data["new_stack_name"],
            ["stack_child_count"] = hovered.OrNull()?.Gap ?? data["stack_child_count"],
        };
        return true;
    }
}
