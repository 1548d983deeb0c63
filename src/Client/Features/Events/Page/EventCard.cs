using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel;

/// <summary>The face that cards of events share: a picture with the event's name and fee, and below them how long it goes on.</summary>
static class EventCard
{
    public const float Height = 276;

    const float BelowName = 96,
        TimeHeight = 48;

    /// <param name="status">Along the lower edge; none for a card that tells no more.</param>
    public static (SceneObject Card, Image Picture, EventCountdown Countdown) Build(
        string name,
        SceneObject? status,
        params ReadOnlySpan<Component> components
    )
    {
        var (picture, time) = (
            new RoundedImage
            {
                Color = Theme.Reef,
                Radius = Theme.Radius.Panel,
                OutlineColor = Theme.Line,
                OutlineWidth = Theme.Hairline,
            },
            Theme.Body2.Label(Theme.Ivory)
        );
        var countdown = new EventCountdown { text = time };
        time.Wraps = false;
        var card = new Column(name)
        {
            Padding = new(36, 36, BelowName, Theme.Space.BetweenBlocks),
            ExpandsWidth = true,
            Components =
            {
                picture,
                new Button { Target = picture, Tints = ButtonFace.Tints },
                new LayoutElement
                {
                    Height = Height,
                    FlexibleHeight = 0,
                    FlexibleWidth = 1,
                },
            },
            Children =
            {
                new Words("Time", time, atStart: true) { Height = TimeHeight, Components = { countdown } },
                new SceneObject("Room") { Components = { new LayoutElement { FlexibleHeight = 1 } } },
            },
        };
        foreach (var component in components)
            card.Components.Add(component);
        if (status != null)
            card.Children.Add(status);
        return (card, picture, countdown);
    }

    /// <summary>Until the picture is there, the card is plain.</summary>
    public static void Load(string? url, Image picture) => ImageLoader.LoadSprite(url, sprite =>
        {
            if (picture == null || sprite == null)
                return;
            picture.Sprite = sprite;
            picture.Color = SKColors.White;
        });
}
