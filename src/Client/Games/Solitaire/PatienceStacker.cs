using SkiaSharp;

namespace Quorzel;

/// <summary>A stack of the player's own cards, which lights up when it would take what is held.</summary>
public abstract class PatienceStacker : Stacker
{
    static readonly SKColor empty = SKColors.White.WithAlpha(51),
        taking = new(255, 229, 0, 51);

    string? baseName;

    protected override string[] events => ["change:gs", "change:gs:state", "change:gs:hs:stacks:" + Object.Name];

    /// <summary>Lies over the card or the place that would take the one in hand.</summary>
    public SpriteRenderer? indicator { get; init; }

    public void ShowIndicator(bool value)
    {
        if (indicator == null)
            return;
        indicator.Object.SetActive(value);
        if (!value)
            return;
        var top = Object.GetAllInChildren<CardController>(includeInactive: false).LastOrDefault();
        indicator.Color = top is null ? empty : taking;
        indicator.SortingOrder = top is null ? 1 : top.GetSortingOrder() + 1;
        indicator.Transform.Position = top?.Transform.Position ?? Transform.Position;
    }

    protected override void WhenEnabled()
    {
        baseName ??= Object.Name;
        Object.Name = SolitaireStacks.NameOf(baseName);
        base.WhenEnabled();
        GameEventManager.On(this, ["change:gs:score"], ChangeScoresChanges);
    }

    protected override void Restore()
    {
        if (Object.Name == SolitaireStacks.NameOf(baseName!))
        {
            base.Restore();
            return;
        }
        // Whoever watched has sat down, and sees the cards of another seat.
        Enabled = false;
        Enabled = true;
    }

    protected sealed override void Draw()
    {
        cards = [.. GameStore.GetStack(Object.Name)];
        HandleBackCard();
        foreach (var entry in cards)
        {
            var card = CardOf(entry);
            card.Value = (int)entry["val"]!;
            card.Object.SetActive(true);
            BeforeTaking(card, entry == cards[^1]);
            Take(card, Object);
            card.CardMarkerBounds.EnableCollider(card.Value >= 0);
        }
        Arrange();
        stackSortingController?.ReSort("");
    }

    protected virtual void BeforeTaking(CardController card, bool isLast) { }

    /// <summary>Says which of them can be taken.</summary>
    protected virtual void Arrange() { }

    void ChangeScoresChanges() => SolitaireStacks.TellChange(Object.Name, Transform.Position);
}
