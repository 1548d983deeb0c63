using Newtonsoft.Json.Linq;
using Quorzel.Rules.Uno;
using SkiaSharp;

namespace Quorzel;

/// <summary>What the player may do at a table of Uno. The server decides; this only spares it requests in vain.</summary>
static class UnoHelpers
{
    static readonly PerRun<List<UnoCard>> cards = new(static () =>
        Json.Read<List<UnoCard>>(Resources.Load<TextFile>(UnoCard.Folder + "uno_cards")!.Text)!
    );

    /// <summary>The cards that whoever is to move must draw, unless he passes them on.</summary>
    public static int Penalty => (int)GameStore.Read("stacked_cards_value", 0);

    /// <summary>The value of the card that was just drawn, and may still be played; −1 for that of another player.</summary>
    public static int? Drawn => GameStore.Read("drawed_card") is JArray { Count: > 1 } drawn ? (int)drawn[1] : null;

    /// <summary>The card on top of the discard pile, with the colour that was named for a wild one.</summary>
    public static Face? LastCard =>
        GameStore.Read("last_card") is JArray { Count: > 1 } last ? new(last[0].ToText(), last[1].ToText()) : null;

    public static IReadOnlyList<UnoCard> GetAllCards() => cards.Value;

    public static UnoCard GetCard(int val) => cards.Value[val];

    public static bool CanDrop(int val) =>
        GameStore.IsMyTurn() && LastCard is { } last && UnoRules.MayPlay(GetCard(val).Face, last, Penalty);

    public static bool HasPlayableCard() => GameStore.GetMyStack().Any(card => CanDrop((int)card["val"]!));

    /// <summary>Something has befallen whoever is to move. Unless there is a penalty to pass on, that is all there is to this turn.</summary>
    public static bool IsFakeTurn() =>
        GameStore.Read("action_on") is JArray effects && effects.Any(effect => effect.Type != JTokenType.Null);

    /// <summary>With one card left, or just before the last but one is played.</summary>
    public static bool CanUno() =>
        !HasCalled(GameStore.GetMyIndex()) && GameStore.GetMyStack().Count is var left && (left == 1 || (left == 2 && HasPlayableCard()));

    /// <summary>Somebody else has forgotten to call uno.</summary>
    public static bool CanChallenge() =>
        (bool)GameStore.Read("uno_available", false) && !(GameStore.GetMyStack().Count == 1 && !HasCalled(GameStore.GetMyIndex()));

    /// <summary>Shades of one of the four colours: "shade_color", "top_color" and "bottom_color".</summary>
    public static IReadOnlyDictionary<string, SKColor> ShadesOf(string color) =>
        DesignConsts.UnoColors[UnoRules.Colours.ToList().IndexOf(color)];

    public static bool HasCalled(int seat) => (bool)GameStore.ReadFromArray($"uno.{seat}", false)!;
}
