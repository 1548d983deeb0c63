using Quorzel.Models;

namespace Quorzel;

/// <summary>Owns the card objects of a table. The "id" of a card in the state is its place in <see cref="allCards"/>.</summary>
public partial class CardsController : Component
{
    static readonly PerRun<CardsController?> current = new(() => null);

    [ReturnsAlive]
    public static CardsController? ins => current.Value.OrNull();

    public List<CardController> allCards { get; } = [];

    /// <summary>All cards are there. Whoever draws a stack waits for it.</summary>
    public bool FinishedInstantiating() => false;

    public virtual Sprite? GetCardSprite(int value, string stackName) => null;

    public Sprite? GetMiniCardSprite(int value) => null;

    /// <summary>Gives all cards the back that a player has chosen, and then its name.</summary>
    public void CreateBackCard(MinUser? user, Action<string> callback) => NotYet.Say("Card backs");

    protected override void WhenCreated() => current.Value = this;
}
