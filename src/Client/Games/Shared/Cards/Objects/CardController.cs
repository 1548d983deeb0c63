using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>
/// A card on the table: which one it is, what it shows, and its marks. Its companions on the same object move, turn
/// and scale it towards what they are told.
/// </summary>
public sealed partial class CardController : Component
{
    /// <summary>The value of a card that lies face down.</summary>
    public const int Closed = -1;

    int val;

    /// <summary>Its place in <see cref="CardsController.allCards"/>, by which the state names it.</summary>
    public int ID { get; set; }

    /// <summary>Setting it shows the full face; −1 is the back.</summary>
    public int Value
    {
        get => val;
        set
        {
            SetForm(isMini: false);
            val = value;
            SetSprte(value);
        }
    }

    /// <summary>Shows the small form that melds have.</summary>
    public int MiniValue
    {
        set
        {
            SetForm(isMini: true);
            val = value;
            SetMiniSprte(value);
        }
    }

    public bool IsMiniCard { get; private set; }

    /// <summary>It was chosen before the player's turn came.</summary>
    public bool IsPreDrop { get; set; }

    /// <summary>It lies so deep in a pile that nobody sees it.</summary>
    public bool IsBuried
    {
        set => SpriteRenderer.Enabled = shadow.Enabled = !value;
    }

    /// <summary>Of cards that trade property.</summary>
    public string? Color { get; set; }

    [ReturnsAlive]
    public CardPositioning CardPositioning { get; private set; } = null!;

    [ReturnsAlive]
    public CardScaling CardScaling { get; private set; } = null!;

    [ReturnsAlive]
    public CardRotating CardRotating { get; private set; } = null!;

    [ReturnsAlive]
    public CardMarkerBounds CardMarkerBounds { get; private set; } = null!;

    public void SwitchToMiniCard() => MiniValue = val;

    public void SwitchToDefaultCard() => Value = val;

    /// <summary>Turns the card face down.</summary>
    public void CloseCard()
    {
        Value = Closed;
        SetCorner("");
    }

    public JArray ToJArray() => Color is null ? [ID, Value] : [ID, Value, new JObject { ["color"] = Color }];

    /// <summary>One step towards all that it was told. A card that waits to be dealt does nothing yet.</summary>
    internal void Move(float delta)
    {
        if (CardPositioning.IsWaiting)
            return;
        CardScaling.Step(delta);
        CardPositioning.Step(delta);
        CardRotating.TurnOn();
    }

    protected override void WhenCreated()
    {
        CardPositioning = Object.Get<CardPositioning>()!;
        CardScaling = Object.Get<CardScaling>()!;
        CardRotating = Object.Get<CardRotating>()!;
        CardMarkerBounds = Object.Get<CardMarkerBounds>()!;
        SpriteRenderer = Object.Get<SpriteRenderer>()!;
        sortingGroup.Enabled = SignedIn.Settings is { enable_sorting_group_cards: true };
    }

    void SetForm(bool isMini)
    {
        if (IsMiniCard == isMini)
            return;
        IsMiniCard = isMini;
        CardMarkerBounds.ResetColliderValues();
    }
}
