using Quorzel.Rules.Cards;

namespace Quorzel.Rules.Uno;

/// <param name="Colour">Empty for wild cards, whose player names one.</param>
/// <param name="Name">A number, or what the card does.</param>
public sealed record Face(string Colour, string Name)
{
    public bool IsWild => Colour.Length == 0;

    /// <summary>How many cards it makes the next player draw.</summary>
    public int Draws =>
        Name switch
        {
            "draw_two" => 2,
            "draw_four" => 4,
            _ => 0,
        };

    /// <summary>What it costs whoever is left with it.</summary>
    public int Points =>
        IsWild ? 50
        : int.TryParse(Name, out var number) ? number
        : 20;
}

/// <summary>
/// A card follows one of its colour or its kind. Whoever has no card to play, or wants to play none, draws one, and may
/// play it at once. Wild cards may always be played, also by those who could follow.
/// </summary>
public static class UnoRules
{
    public const int CardsEach = 7;

    /// <summary>For not having called uno in time.</summary>
    public const int CaughtDraws = 2;

    static readonly string[] actions = ["skip", "reverse", "draw_two"];

    public static IReadOnlyList<string> Colours { get; } = ["red", "green", "blue", "yellow"];

    /// <summary>By the value of each card: one zero in every colour, two of all else, and four of each wild card.</summary>
    public static IReadOnlyList<Face> Faces { get; } =
    [
        .. Colours.SelectMany(colour =>
            Enumerable
                .Range(1, 9)
                .Select(number => $"{number}")
                .Concat(actions)
                .SelectMany(name => new[] { new Face(colour, name), new Face(colour, name) })
                .Prepend(new Face(colour, "0"))
        ),
        .. Enumerable.Repeat(new Face("", "wildcard"), 4),
        .. Enumerable.Repeat(new Face("", "draw_four"), 4),
    ];

    public static IReadOnlyList<Card> Pack { get; } = [.. Faces.Select((_, value) => new Card(value))];

    /// <param name="top">With the colour that was named for it, if it is wild.</param>
    /// <param name="penalty">The cards that the player is to draw unless he passes them on, where that is allowed.</param>
    public static bool MayPlay(Face card, Face top, int penalty = 0) =>
        penalty > 0 ? card.Draws > 0 && card.Draws >= top.Draws : card.IsWild || card.Colour == top.Colour || card.Name == top.Name;
}
