using System.Numerics;
using Quorzel.Interface;

namespace Quorzel;

/// <summary>Lets the player take a card, with all that lie on it, to another stack.</summary>
public abstract class GameRaycastController : StateWidget
{
    const int Above = 100;
    const float Follow = 0.05f,
        Return = 0.1f;

    readonly List<CardController> cardsPile = [];
    Vector2 pressedAt;
    bool canRaycast;

    /// <summary>While a card is held, the back key means it, and not the table.</summary>
    ClosedByBackKey? backKey;

    protected override string[] events { get; } = ["change:gs:state"];

    /// <summary>The card in hand.</summary>
    protected CardController? draggedCard { get; private set; }

    /// <summary>What lies on it.</summary>
    protected IReadOnlyList<CardController> Pile => cardsPile;

    /// <summary>Where it was taken from.</summary>
    protected PatienceStacker? Source { get; private set; }

    /// <summary>A press beside the cards takes the first of the stack that can be moved.</summary>
    protected abstract bool SelectsByStack { get; }

    PatienceStacker? target;

    static Vector2 Finger => new(Pointer.WorldPosition.X, Pointer.WorldPosition.Y);

    /// <summary>A card held when the time ends goes back to its place.</summary>
    public override void Change()
    {
        if (!GameStore.InState("in_hand"))
            Release();
    }

    /// <summary>The stack that would take what is held.</summary>
    protected abstract PatienceStacker? FindTarget(CardController card);

    /// <summary>The term that tells what a stack takes, for whoever has tried something else.</summary>
    protected abstract string? RuleFor(PatienceStacker stack);

    /// <summary>A card has been taken up.</summary>
    protected virtual void Selected(CardController card) { }

    /// <summary>The card in hand is to find its place by itself.</summary>
    protected virtual bool IsSentOff => false;

    /// <summary>Where the card goes by itself; none to leave it to the finger.</summary>
    protected virtual PatienceStacker? FindByItself(CardController card) => null;

    /// <summary>The card that the server is to move.</summary>
    protected virtual CardController CardFor(PatienceStacker stack, CardController card) => card;

    protected static List<CardController> CardsOf(PatienceStacker stack) =>
        stack.Object.GetAllInChildren<CardController>(includeInactive: false);

    /// <summary>The stacks around a card, nearest first.</summary>
    protected IEnumerable<PatienceStacker> StacksAround(CardController card, float radius)
    {
        var place = Flat(card.Transform.Position);
        return Object
            .GetAllInChildren<PatienceStacker>(includeInactive: false)
            .Where(stack =>
                stack.Object.Get<BoxCollider>() is { Bounds: var reach }
                && Vector2.Distance(Vector2.Clamp(place, reach.Min, reach.Max), place) <= radius
            )
            .OrderBy(stack => DistanceSquared(stack, card));
    }

    protected static float DistanceSquared(PatienceStacker stack, CardController card) =>
        Vector2.DistanceSquared(Flat(stack.Transform.Position), Flat(card.Transform.Position));

    /// <summary>The stack below the middle of a card.</summary>
    protected static PatienceStacker? StackBelow(CardController card) =>
        StacksIn(Colliders.At(Flat(card.Transform.Position), 1 << CardTable.StackLayer)).FirstOrDefault();

    protected override void WhenCreated() => Object.Components.Add(backKey = new() { Enabled = false, Close = Release });

    protected override void Step()
    {
        if (Pointer.WentDown)
        {
            canRaycast = RaycastInputController.CanRaycast("");
            if (canRaycast && draggedCard == null && IsMyTurn)
                Press();
        }
        if (draggedCard == null)
            return;
        if (Pointer.IsHeld || !RaycastInputController.IsTap(pressedAt))
            Drag();
        if (!Pointer.WentUp)
            return;
        if (RaycastInputController.IsBehindPopup())
            Release();
        else
            Drop();
    }

    static bool IsMyTurn => GameStore.IAmPlaying() && GameStore.InState("in_hand") && !GamesHelper.AmIFinished();

    void Press()
    {
        // Of cards that overlap, the lowest lies on top.
        var card = Colliders
            .At(Finger, 1 << CardTable.CardLayer)
            .Select(hit => hit.Object.Get<CardController>())
            .OfType<CardController>()
            .MinBy(card => card.Transform.Position.Y);
        if (card is null && SelectsByStack && StacksIn(Colliders.At(Finger, 1 << CardTable.StackLayer)).FirstOrDefault() is { } pressed)
            card = CardsOf(pressed).Find(static other => other.CardMarkerBounds.CanBeMet);
        if (card?.Object.Parent?.Get<PatienceStacker>() is not { } stack)
            return;
        GameStore.gameModule?.PlayGameSound("card_dragged", false, 0);
        (draggedCard, Source, pressedAt) = (card, stack, Pointer.Position);
        backKey!.Enabled = true;
        if (stack is SolitaireTableauStacker or SpiderSolitaireTableauStacker)
            cardsPile.AddRange(CardsOf(stack).SkipWhile(other => other != card).Skip(1));
        Selected(card);
        foreach (var (i, held) in cardsPile.Prepend(card).Index())
        {
            held.SetSortingOrder(Above + 2 * i);
            held.SetSortingLayerName("Card");
        }
    }

    void Drag()
    {
        var card = draggedCard!;
        var step = Source!.Object.Get<StackSortingController>()!.spacing;
        foreach (var (i, held) in cardsPile.Prepend(card).Index())
        {
            held.CardPositioning.Drag(new(Finger.X, Finger.Y - step * i, 0), outOfStack: false, Follow);
            if (Pointer.WentUp)
                held.CardPositioning.CatchUp();
        }
        var found = FindTarget(card);
        if (found == target)
            return;
        target.OrNull()?.ShowIndicator(false);
        target = found;
        target.OrNull()?.ShowIndicator(true);
    }

    void Drop()
    {
        var (card, stack) = (draggedCard!, FindByItself(draggedCard!) ?? target);
        if (stack == null)
        {
            if (StackBelow(card) is { } below && below != Source)
                Refuse(below);
            else if (IsSentOff)
                GameStore.gameModule?.PlayGameSound("invalid_card_move", false, 0);
            Release();
            return;
        }
        var (from, index, sent) = (Source!.Object.Name, CardsOf(stack).Count, CardFor(stack, card));
        CardController[] moved = sent == card ? [card, .. cardsPile] : [.. CardsOf(Source).SkipWhile(other => other != sent)];
        Release();
        foreach (var held in moved)
        {
            held.Object.SetParent(stack.Object);
            held.Object.SetAsLastSibling();
        }
        GameStore.gameModule!.DropCard(
            new()
            {
                ["id"] = sent.ID,
                ["val"] = sent.Value,
                ["fromStack"] = from,
                ["index"] = index,
                ["toStack"] = stack.Object.Name,
            }
        );
    }

    void Refuse(PatienceStacker stack)
    {
        GameStore.gameModule?.PlayGameSound("invalid_card_move", false, 0);
        if (RuleFor(stack) is { } term)
            SolitaireHelper.Refuse(term);
    }

    /// <summary>Lets go: whatever was held returns to its stack.</summary>
    void Release()
    {
        if (draggedCard != null)
        {
            foreach (var held in cardsPile.Prepend(draggedCard))
                held.CardPositioning.DeSelectedCard(Return);
            Source!.Object.Get<StackSortingController>()!.ReSort("");
        }
        target.OrNull()?.ShowIndicator(false);
        (draggedCard, Source, target) = (null, null, null);
        cardsPile.Clear();
        backKey!.Enabled = false;
    }

    static IEnumerable<PatienceStacker> StacksIn(IEnumerable<ColliderHit> hits) =>
        hits.Select(hit => hit.Object.Get<PatienceStacker>()).OfType<PatienceStacker>();

    static Vector2 Flat(Vector3 place) => new(place.X, place.Y);
}
