using System.Numerics;
using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>
/// What a game lets players do with their cards by touch. The defaults fit a game of tricks. A game enters its own
/// by <see cref="DropRulesAttribute{T}"/>.
/// </summary>
public class RaycasterGame
{
    static readonly string[] targets = ["Stack", CardTable.TrickTag, "NzoolStack", "bank_0", "prop_0", "stack_table_fire", CardRows.Tag];

    /// <summary>A dragged card aims with a pointer at its corner.</summary>
    public virtual bool CardPointerOption => false;

    /// <summary>Dragging a card within the hand moves it there.</summary>
    public virtual bool DragAndReorderOption => false;

    /// <summary>A swipe upwards plays the card.</summary>
    public virtual bool SwipeOption => false;

    public virtual bool DoubleClickOption => false;

    /// <summary>A card may be chosen before the player's turn.</summary>
    public virtual bool PreDropOption => GameStore.gameModule?.ShouldHavePreDrop() == true;

    public virtual bool IsMyTurn => GameStore.IsMyTurn();

    /// <summary>The seconds that a card chosen ahead waits once the turn has come.</summary>
    public virtual float ChosenCardWaits => IsOnSharedTable ? 0.5f : 0;

    /// <summary>The last card of the hand is played for the player, after a while.</summary>
    public virtual bool PlaysLastCard => IsOnSharedTable && PreDropOption;

    /// <summary>Letting a card go where it may lie chooses it ahead.</summary>
    public virtual bool ChoosesByDropping => false;

    /// <summary>The seconds that a card is held before it follows the finger.</summary>
    public virtual float InitDragTmer => 0.1f;

    /// <summary>The game has no table of its own.</summary>
    static bool IsOnSharedTable => LoadGame.TemplateOf(GameStore.GetGameModuleName()) == LoadGame.GetGameTemplateName();

    /// <summary>A meld on the table swells while it is pressed.</summary>
    public virtual bool MeldsSwell => true;

    /// <summary>Whether a press lifts this card of this stack.</summary>
    public virtual bool MayLift(CardController card, SceneObject stack) => stack.Tag == CardTable.HandTag;

    /// <summary>Whether a card that is lifted may leave its stack.</summary>
    public virtual bool MayDrag(CardController card) => !card.InValid;

    /// <summary>What the card would be dropped on.</summary>
    /// <param name="below">All stacks below it, front first.</param>
    public virtual SceneObject? FindTarget(CardController card, IReadOnlyList<SceneObject> below) =>
        below.Count > 0 && targets.Contains(below[0].Tag) ? below[0] : null;

    /// <summary>The card is held over that stack, or over none any more.</summary>
    /// <param name="aim">In the world.</param>
    public virtual void Hover(CardController card, SceneObject? target, Vector3 aim) { }

    /// <summary>The stack to which a double tap sends the card; none for the usual place.</summary>
    public virtual string? ThrowTarget(CardController card) => null;

    public virtual void ClearPlaceHolders() { }

    public virtual void DisplayPlaceHolders(CardController card) { }

    /// <summary>A card played without dragging goes to the trick.</summary>
    public virtual bool IsSaneTable() => true;

    public virtual bool CanDropToTable() => false;

    /// <summary>It goes to the discard pile.</summary>
    public virtual bool CanDropFire(int cardValue) => false;

    /// <summary>Whether a card may be dropped on a stack other than the trick.</summary>
    /// <param name="data">"new_stack_tag", "new_stack_name" and "stack_child_count" of the stack below the card.</param>
    /// <param name="newData">"to_stack_name" and "stack_child_count": where it goes instead.</param>
    public virtual bool CanDrop(CardController cc, JObject data, out JObject newData)
    {
        newData = [];
        return false;
    }

    /// <summary>The card has come back to where it was.</summary>
    public virtual void ReChange(CardController card) { }

    /// <summary>Lifts the card that was just pressed.</summary>
    public virtual void RaycastSelctedCard(ref CardController card, Vector3 point, StackSortingController stack)
    {
        card.CardPositioning.UpdateSelectedCard(point, 0.05f);
        if (DragAndReorderOption)
            card.CardRotating.RotateSelectedCard();
    }

    /// <summary>A card chosen in advance stays chosen although it can't be played.</summary>
    public virtual bool KeepPreDrop() => false;

    public virtual bool CanPlayWithCards(string state) => state == "in_hand";

    public virtual void OnNzoolTouchEntered(CardController cc, SceneObject stack, int nzoolIndex) { }

    public virtual void OnNzoolTouchReleased(bool cardDropped) { }
}
