using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>
/// A card on the table: which one it is, what it shows, and its marks. Its companions on the same object move, turn
/// and scale it towards what they are told.
/// </summary>
public sealed partial class CardController : Component
{
    /// <summary>Its place in <see cref="CardsController.allCards"/>, by which the state names it.</summary>
    public int ID { get; set; }

    /// <summary>Setting it shows the full face; −1 is the back.</summary>
    public int Value { get; set; }

    public bool IsMiniCard { get; private set; }

    /// <summary>It may not be played now.</summary>
    public bool InValid { get; private set; }

    /// <summary>It was chosen before the player's turn came.</summary>
    public bool IsPreDrop { get; set; }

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

    /// <summary>Where a dragged card aims.</summary>
    public Transform CardPointer => Transform;

    /// <summary>Turns the card face down.</summary>
    public void CloseCard()
    {
        Value = -1;
        SetCorner("");
    }

    /// <param name="useForOtherStacks">Masks it outside the player's own hand too.</param>
    public void EnableInvalidMask(bool value, bool useForOtherStacks) => InValid = value;

    public void SetCorner(string color) => NotYet.Say("Marking a card's corner");

    public void SetSortingOrder(int order) => NotYet.Say("Ordering cards");

    public void SetSortingLayerName(string name) => NotYet.Say("Ordering cards");

    public void FadingCard(float alpha) => NotYet.Say("Fading a card");

    /// <summary>0 takes the shade away.</summary>
    public void DimCard(float alpha) => NotYet.Say("Dimming a card");

    public void EnableCardPointer(bool value) => NotYet.Say("A card's pointer");

    public void AnimateCardPointer(bool scale, bool fromFire) => NotYet.Say("A card's pointer");

    public JArray ToJArray() => Color is null ? [ID, Value] : [ID, Value, new JObject { ["color"] = Color }];

    protected override void WhenCreated()
    {
        CardPositioning = Object.GetOrAdd<CardPositioning>();
        CardScaling = Object.GetOrAdd<CardScaling>();
        CardRotating = Object.GetOrAdd<CardRotating>();
        CardMarkerBounds = Object.GetOrAdd<CardMarkerBounds>();
    }
}
