using SkiaSharp;

namespace Quorzel.Games.Cards;

/// <summary>A card of a newer table: what the state says of it, and what it tells the player. Its <see cref="CardController"/> draws and moves it.</summary>
public sealed class PlayableCard : Component
{
    /// <summary>What lies over a card.</summary>
    public enum ColorMaskType
    {
        None = -1,
        Burn,
        Highlight,
    }

    static readonly SKColor[] colorMasks = [new(212, 51, 0, 110), new(255, 247, 128, 128)];

    ColorMaskType currentMaskType = ColorMaskType.None;

    public CardInfo? cardInfo { get; private set; }

    /// <summary>It may be played now.</summary>
    public bool interactable { get; private set; }

    /// <summary>It has just come to the stack in which it lies.</summary>
    public bool NewToStack { get; set; }

    /// <summary>The player has moved it, and the server has not answered yet.</summary>
    public bool PredictivePlay { get; set; }

    [ReturnsAlive]
    public CardController Card => Object.Get<CardController>()!;

    public void SetCardValue(CardInfo info, bool isMini)
    {
        cardInfo = info;
        interactable = Card.IsBuried = false;
        if (isMini)
            Card.MiniValue = info.val ?? CardController.Closed;
        else
            Card.Value = info.val ?? CardController.Closed;
        Card.SetCorner("");
    }

    /// <summary>Shows another back, if the card lies face down.</summary>
    public void UpdateBackCard(string name)
    {
        Card.ActiveCardBack = name;
        if (Card.Value == CardController.Closed)
            Card.CloseCard();
    }

    /// <summary>Dims a card that can't be played, unless a mask says why it can.</summary>
    public void SetInteractAbility(bool value, ColorMaskType maskType)
    {
        interactable = value;
        Card.EnableInvalidMask(!value && maskType == ColorMaskType.None, useForOtherStacks: true);
        if (maskType == currentMaskType)
            return;
        currentMaskType = maskType;
        Card.EnableBurnMask(maskType != ColorMaskType.None, customColor: maskType == ColorMaskType.None ? null : colorMasks[(int)maskType]);
    }

    /// <summary>All of a card lies above or below all of the next.</summary>
    protected override void WhenCreated() => Card.sortingGroup.Enabled = true;
}
