using SkiaSharp;

namespace Quorzel;

// Its face, or the back that its owner has chosen.
public sealed partial class CardController
{
    static readonly SKColor unseen = SKColors.White.WithAlpha(0);

    SceneObject? activeCardBack;

    [ReturnsAlive]
    public SpriteRenderer SpriteRenderer { get; private set; } = null!;

    /// <summary>Holds a back of each design at the table, by its name.</summary>
    public SceneObject backCardsParent { get; set; } = null!;

    /// <summary>The design that is seen while the card is closed. An unknown one changes nothing.</summary>
    public string ActiveCardBack
    {
        get => activeCardBack.OrNull()?.Name ?? "";
        set => activeCardBack = backCardsParent.Children.LastOrDefault(back => back.Name == value) ?? activeCardBack;
    }

    public void CreateBackCard(string assetName, string? appliesOn, Template? backCard)
    {
        if (AddressableHelper.Instantiate(assetName, appliesOn, backCard, backCardsParent) is not { } back)
            return;
        back.Name = assetName;
        back.SetActive(false);
    }

    public void SetSprite(int value) => SpriteRenderer.Sprite = CardsController.ins?.GetCardSprite(value, "");

    public void SetMiniSprite(int value) => SpriteRenderer.Sprite = CardsController.ins?.GetMiniCardSprite(value);

    /// <summary>Changes how solid the face is, and its shadow.</summary>
    public void FadingCard(float alpha)
    {
        SpriteRenderer.Color = SpriteRenderer.Color.WithAlpha(Opacity(alpha));
        shadow.Color = shadow.Color.WithAlpha(Opacity(alpha));
    }

    static byte Opacity(float alpha) => (byte)MathF.Round(Math.Clamp(alpha, 0, 1) * byte.MaxValue);

    void SetSprte(int value)
    {
        SetSprite(value);
        ShowBack(value == Closed);
    }

    void SetMiniSprte(int value)
    {
        SetMiniSprite(value);
        ShowBack(value == Closed);
    }

    void ShowBack(bool isClosed)
    {
        if (CardsController.ins is not { shouldUseTheNewCircleStacker: true })
            return;
        var shown = isClosed ? activeCardBack.OrNull() : null;
        SpriteRenderer.Color = shown is null ? SKColors.White : unseen;
        foreach (var back in backCardsParent.Children)
            back.SetActive(back == shown);
    }
}
