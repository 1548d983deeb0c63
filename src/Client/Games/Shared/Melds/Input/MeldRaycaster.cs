using System.Numerics;
using Newtonsoft.Json.Linq;
using Quorzel.Rules.Cards;

[assembly: Quorzel.DropRules<Quorzel.MeldRaycaster>(nameof(Quorzel.MeldGame))]

namespace Quorzel;

/// <summary>
/// The player puts the hand in order by dragging, and drops a card on the fire or on a meld. A double click burns it. The game
/// says what is allowed, and why something is not.
/// </summary>
public class MeldRaycaster : RaycasterGame
{
    public const string MeldTag = "NzoolStack";

    const float Dark = 0.5f;

    (SceneObject Meld, int Place)? hovered;
    CardController? preDropCard;

    public override bool CardPointerOption => true;

    public override bool DragAndReorderOption => true;

    public override bool DoubleClickOption => true;

    public override float InitDragTmer => 0;

    protected static MeldGame Game => (MeldGame)GameStore.gameModule!;

    /// <summary>What lies below the ring, or else below the finger or the middle of the card: a mouse hides none of them.</summary>
    public override SceneObject? FindTarget(CardController card, IReadOnlyList<SceneObject> below) =>
        base.FindTarget(card, below)
        ?? base.FindTarget(card, StacksAt(Pointer.WorldPosition))
        ?? (IsBesideMeld(card.CardPointer.Position) ? null : base.FindTarget(card, StacksAt(card.Transform.Position)));

    public override bool IsSaneTable() => false;

    public override bool CanDropFire(int cardValue) => Game.IsAllowed(Game.WhyNotBurn(cardValue));

    public override bool CanDrop(CardController cc, JObject data, out JObject newData)
    {
        newData = new() { ["to_stack_name"] = data["new_stack_name"], ["stack_child_count"] = data["stack_child_count"] };
        return data["new_stack_tag"].ToText() switch
        {
            MeldGame.Fire => CanDropFire(cc.Value),
            MeldTag => Game.IsAllowed(Game.WhyNotLayOff()),
            _ => false,
        };
    }

    /// <summary>Darkens a card that fits nowhere in the meld, and shows where it would go if that is the player's choice.</summary>
    public override void OnNzoolTouchEntered(CardController cc, SceneObject stack, int nzoolIndex)
    {
        if (!Game.ShowsPlacement(stack) || hovered == (stack, nzoolIndex))
            return;
        OnNzoolTouchReleased(false);
        (hovered, preDropCard) = ((stack, nzoolIndex), cc);
        List<Card> meld = [.. stack.GetAllInChildren<CardController>().Select(static card => new Card(card.Value))];
        var (held, rules) = (new Card(cc.Value), Game.Rules);
        if (rules.LayOff(meld, held, nzoolIndex) is not { } laid)
        {
            cc.DimCard(Dark);
        }
        else if (rules.HasChoice(meld, held))
        {
            NzoolTooltip.ins?.Show(laid, stack);
            cc.FadingCard(0);
        }
    }

    public override void OnNzoolTouchReleased(bool cardDropped)
    {
        hovered = null;
        NzoolTooltip.ins?.HideToolTip();
        if (preDropCard == null)
            return;
        preDropCard.DimCard(0);
        preDropCard.FadingCard(1);
        preDropCard = null;
    }

    static List<SceneObject> StacksAt(Vector3 place) =>
        Colliders.At(new(place.X, place.Y), 1 << CardTable.StackLayer).ConvertAll(static hit => hit.Object);

    /// <summary>Who aims there has missed a meld, and does not mean what lies above it.</summary>
    static bool IsBesideMeld(Vector3 place) =>
        Colliders
            .Along(new(place.X - MeldTable.BetweenMelds, place.Y), Vector2.UnitX, 2 * MeldTable.BetweenMelds, 1 << CardTable.StackLayer)
            .Exists(static hit => hit.Object.Tag == MeldTag);

    /// <summary>The melds in the hand may be others now.</summary>
    public override void ReChange(CardController card) => card.Object.Parent?.Get<MeldStacker>()?.ReChange();
}
