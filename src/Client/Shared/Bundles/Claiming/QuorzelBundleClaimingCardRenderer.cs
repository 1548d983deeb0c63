using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel;

/// <summary>The card of one reward.</summary>
sealed class QuorzelBundleClaimingCardRenderer : Component
{
    const double Duration = 0.2,
        NextAfter = 0.1;
    const float Rise = 100,
        Margin = 0.115f;

    SceneObject card = null!,
        amountImage = null!;
    Image image = null!;
    Label nameText = null!,
        additionalText = null!,
        amountText = null!;
    Tween? shake,
        turn;
    double? popInAfter;

    /// <summary>Another one with each reward: the card that turns over shows them all.</summary>
    object? wanted;

    /// <param name="isPreview">Lies on the card that turns over, and has no face of its own.</param>
    public static SceneObject Build(bool isPreview)
    {
        var renderer = new QuorzelBundleClaimingCardRenderer
        {
            image = new Image { KeepsProportions = true, TakesRays = false },
            nameText = Line(isPreview ? Theme.Headline1 : Theme.Subtitle1, Theme.Ivory),
            additionalText = Line(isPreview ? Theme.Headline2 : Theme.Body2, Theme.BrassLight),
            amountText = Line(isPreview ? Theme.Title1 : Theme.Title3, Theme.Ivory),
        };
        renderer.amountImage = new SceneObject("Amount")
        {
            Transform = { AnchorMin = new(0.62f, 0.82f), AnchorMax = new(0.96f, 0.97f) },
            Components = { Theme.ChosenPill.Image(takesRays: false) },
            Children = { Part("Text", renderer.amountText, 0.1f, 0.05f, 0.9f, 0.95f) },
        };
        renderer.card = new SceneObject("Card")
        {
            Transform = { AnchorMin = new(Margin), AnchorMax = new(1 - Margin) },
            Components = { new TransparencyGroup() },
            Children =
            {
                Part("Name", renderer.nameText, 0.06f, 0.2f, 0.94f, 0.36f),
                Part("Additional", renderer.additionalText, 0.06f, 0.05f, 0.94f, 0.2f),
                renderer.amountImage,
            },
        };
        if (!isPreview)
            renderer.card.Components.Add(
                new RoundedImage
                {
                    Gradient = new(Theme.Reef, Theme.Dusk),
                    Radius = Theme.Radius.Panel,
                    OutlineColor = Theme.Brass,
                    OutlineWidth = 4,
                    TakesRays = false,
                }
            );
        return new SceneObject("Reward")
        {
            Transform = { Size = new(isPreview ? 740 : 400) },
            Components = { renderer },
            Children = { renderer.card, Part("Image", renderer.image, 0.28f, 0.42f, 0.72f, 0.84f) },
        };
    }

    public void Render(QuorzelVitalsRenderInfo reward)
    {
        Show(reward.textInfo);
        Show(reward.itemSprite);
    }

    public void Render(QuorzelItemRenderInfo item)
    {
        Show(item.textInfo);
        image.Color = SKColors.Transparent;
        var mine = wanted;
        ImageLoader.LoadSprite(item.itemImageUrl, sprite =>
        {
            if (mine == wanted)
                Show(sprite);
        });
    }

    /// <summary>Once the cards are shown, each a little after the one before.</summary>
    public void PopIn(int index)
    {
        popInAfter = index * NextAfter;
        Transform.LocalScale = new(0);
    }

    /// <summary>Until the card is put away.</summary>
    public void Shake()
    {
        StopShaking();
        shake = image.Transform.ShakePosition(60, 4, vibrato: 1, randomness: 30, fades: false);
        turn = image.Transform.ShakeTurn(60, 2, vibrato: 3, randomness: 30, fades: false);
    }

    /// <param name="place">Which of all it is to fly.</param>
    public void MoveToAvatar(Transform avatar, int place, Action arrived)
    {
        card.Get<TransparencyGroup>()!.FadeTo(0, Duration);
        var picture = image.Transform;
        picture
            .LocalMoveYTo(picture.LocalPosition.Y + Rise, Duration)
            .Ease(Ease.OutQuad)
            .After(place * NextAfter)
            .OnComplete(() =>
            {
                picture.MoveTo(avatar.Position, Duration).OnComplete(arrived);
                picture.ScaleTo(0, Duration).After(NextAfter);
            });
    }

    protected override void WhenEnabled()
    {
        if (popInAfter is not { } wait)
            return;
        popInAfter = null;
        Transform.ScaleTo(1, Duration).Ease(Ease.OutBack).After(wait);
    }

    protected override void WhenDisabled() => StopShaking();

    void Show(QuorzelRewardTextInfo text)
    {
        wanted = new();
        nameText.Text = text.itemName;
        additionalText.Text = text.itemAdditionalInfo ?? "";
        amountText.Text = $"x{text.amount}";
        amountImage.SetActive(text.amount > 1);
    }

    void Show(Sprite? sprite)
    {
        image.Sprite = sprite;
        image.Color = SKColors.White;
    }

    void StopShaking()
    {
        shake?.Kill(complete: true);
        turn?.Kill(complete: true);
        (shake, turn) = (null, null);
    }

    static Label Line(TypeStyle type, SKColor color)
    {
        var label = type.Label(color);
        (label.Wraps, label.LargestSize, label.SmallestSize) = (false, type.Size, 16);
        return label;
    }

    static SceneObject Part(string name, Component content, float left, float bottom, float right, float top) =>
        new(name)
        {
            Transform =
            {
                AnchorMin = new(left, bottom),
                AnchorMax = new(right, top),
                SizeDelta = new(0),
            },
            Components = { content },
        };
}
