using System.Numerics;
using Quorzel.Games.Cards;

namespace Quorzel;

/// <summary>How the cards of a game look: the usual pack, unless the game has a design of its own.</summary>
public class CardDesign
{
    const int Pack = 54;

    static readonly string[] suits = ["hearts", "spades", "diamonds", "clubs"];
    static readonly string[] ranks = ["2", "3", "4", "5", "6", "7", "8", "9", "10", "j", "q", "k", "a"];
    static readonly string[] names = [.. suits.SelectMany(suit => ranks.Select(rank => $"{suit}-{rank}")), "joker-1", "joker-2"];

    static readonly PerRun<CardDesign> usual = new(() => new());

    /// <summary>That of the present game.</summary>
    public static CardDesign Current => GameStore.gameModule?.Cards ?? usual.Value;

    /// <summary>In units of the world, at a scale of 1.</summary>
    public virtual Vector2 Size => new(2.94f, 4);

    /// <summary>How many faces there are. Further values are those of another pack.</summary>
    public virtual int Faces => Pack;

    /// <summary>What is seen of a closed card whose player has chosen no back.</summary>
    public virtual string Back => "Cards/backs/night";

    /// <summary>The shape of a card, for what dims or marks it.</summary>
    public virtual string Cover => "Cards/cover";

    /// <summary>In the style that the player likes.</summary>
    public string Face(int value) => Face(value, isClassic: !CardsHelper.IsDefaultCardSprite());

    /// <param name="isClassic">The player prefers the plain faces.</param>
    public virtual string Face(int value, bool isClassic) => (isClassic ? "Cards/classic/" : "Cards/faces/") + names[value % Pack];

    public virtual string MiniFace(int value) => "Cards/mini/" + names[value % Pack];
}
