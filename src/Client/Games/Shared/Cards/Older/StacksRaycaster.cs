using System.Globalization;
using System.Numerics;
using Newtonsoft.Json.Linq;

[assembly: Quorzel.DropRules<Quorzel.StacksRaycaster>("Tonj")]

namespace Quorzel;

/// <summary>
/// For the older tables, where a game says of each stack whether it gives and takes cards. A stack that takes the held card
/// swells, and opens where it would lie.
/// </summary>
public class StacksRaycaster : RaycasterGame
{
    const int Ace = 12;
    const float Swelling = 1;

    StackSortingController? hovered;

    public override bool SwipeOption => true;

    public override bool DoubleClickOption => true;

    public override bool ChoosesByDropping => true;

    /// <summary>Cards are laid off on other stacks, and aim with a ring.</summary>
    public override bool CardPointerOption => GameStore.IsHandOrBanakil() || GameStore.IsTonj();

    /// <summary>Where melds are laid down, the game decides what may be done before the turn.</summary>
    public override bool IsMyTurn => base.IsMyTurn || GameStore.IsHandOrBanakil();

    static Game Game => GameStore.gameModule!;

    static float Swollen => GameStore.IsHandOrBanakil() ? 1.2f : TableLayout.Current.IsWide ? 1.15f : 1.05f;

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

    /// <summary>In Tonj only the top card leaves its stack.</summary>
    public override bool MayDrag(CardController card) =>
        base.MayDrag(card) && (!GameStore.IsTonj() || card.Object.Parent?.Children[^1] == card.Object);

    /// <summary>In Tonj an ace finds its place by itself.</summary>
    public override SceneObject? FindTarget(CardController card, IReadOnlyList<SceneObject> below)
    {
        var stack = below.FirstOrDefault(static stack => Game.DroppableStack(stack.Name));
        return stack == null && IsLooseAce(card) ? Scenes.Find(FoundationOf(card)) : stack;
    }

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
        newData = new() { ["to_stack_name"] = data["new_stack_name"], ["stack_child_count"] = hovered.OrNull()?.Gap ?? data["stack_child_count"] };
        return true;
    }

    public override bool IsSaneTable() => !GameStore.IsTonj();

    /// <summary>In Tonj an ace goes up, and a card from the deck to the player's own fire.</summary>
    public override string? ThrowTarget(CardController card) =>
        IsLooseAce(card) ? FoundationOf(card)
        : GameStore.IsTonj() && card.Object.Parent?.Name == "stack_p_0_deck" ? "stack_p_0_fire"
        : null;

    static bool IsLooseAce(CardController card) => GameStore.IsTonj() && card.Value >= 0 && GamesHelper.CardRank(card.Value % 54) == Ace;

    static string FoundationOf(CardController card) => string.Create(CultureInfo.InvariantCulture, $"stack_t_{GamesHelper.CardSuit(card.Value)}");
}
