using System.Globalization;
using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel;

/// <summary>One of the things that the best of an arena gets, on its card.</summary>
sealed class ArenaListItemPrize : Component
{
    const float Size = 104,
        TextWidth = 184,
        EmoteGrows = 40,
        EmoteRises = 20;

    public required Image itemImage { get; init; }
    public required Label mainText { get; init; }
    public required RichLabel additionalText { get; init; }
    public required Label countText { get; init; }
    public required SceneObject countContainer { get; init; }
    public required SceneObject skeletonLoading { get; init; }

    public static SceneObject Build()
    {
        var (image, main, more, count) = (
            new Image
            {
                Color = SKColors.White.WithAlpha(0),
                KeepsProportions = true,
                TakesRays = false,
            },
            Theme.Title3.Label(Theme.BrassLight),
            Theme.Caption2.RichLabel(Theme.Ivory),
            Theme.Caption2.Label(Theme.Ink)
        );
        (main.LargestSize, main.SmallestSize, main.Wraps, more.LargestSize, more.SmallestSize, more.Wraps) = (
            Theme.Title3.Size,
            24,
            false,
            Theme.Caption2.Size,
            22,
            false
        );
        var bubble = new SceneObject("Count")
        {
            ActiveSelf = false,
            Transform =
            {
                AnchorMin = new(1, 0),
                AnchorMax = new(1, 0),
                Size = new(44),
                AnchoredPosition = new(-12, 16),
            },
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.BrassLight,
                    Radius = Corners.Pill,
                    TakesRays = false,
                },
            },
            Children = { new Filling("Number", count, new Upright()) },
        };
        var wait = new SceneObject("Skeleton")
        {
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.Line,
                    Radius = Theme.Radius.Button,
                    TakesRays = false,
                },
                new SkeletonLoading(),
            },
        };
        wait.Transform.Fill(Theme.Space.Step);
        var picture = new SceneObject("Image") { Transform = { Size = new(Size) }, Components = { image, new Upright() } };
        return new("Prize")
        {
            Components =
            {
                new HorizontalGroup { Spacing = 12, Alignment = Alignment.MiddleLeft },
                new ArenaListItemPrize
                {
                    itemImage = image,
                    mainText = main,
                    additionalText = more,
                    countText = count,
                    countContainer = bubble,
                    skeletonLoading = wait,
                },
            },
            Children =
            {
                new SceneObject("Picture")
                {
                    Components =
                    {
                        new LayoutElement { PreferredWidth = Size, PreferredHeight = Size },
                    },
                    Children = { wait, picture, bubble },
                },
                new SceneObject("Texts")
                {
                    Components = { new VerticalGroup { Alignment = Alignment.MiddleLeft } },
                    Children = { Line("Main", main, 48), Line("More", more, 40) },
                },
            },
        };
    }

    public void RenderItem(VitalsRenderInfo reward)
    {
        var isTokens = reward.type == VitalsRenderInfo.Type.Tokens;
        Render(
            isTokens ? reward.textInfo.amount.Grouped() : reward.textInfo.itemName,
            isTokens ? null : reward.textInfo.itemAdditionalInfo
        );
        ShowImage(reward.itemSprite);
    }

    public void RenderItem(ItemRenderInfo reward)
    {
        Render(reward.textInfo.itemName, reward.textInfo.itemAdditionalInfo);
        countText.Text = reward.textInfo.quantity.ToString(CultureInfo.InvariantCulture);
        countContainer.SetActive(reward.textInfo.quantity >= 2);
        var isEmote = reward.applies_on == ItemsHelpers.AppliesOn.Emote;
        itemImage.Transform.Size = new(isEmote ? Size + EmoteGrows : Size, Size);
        itemImage.Transform.AnchoredPosition = new(0, isEmote ? EmoteRises : 0);
        ImageLoader.LoadSprite(reward.itemImageUrl, sprite =>
        {
            if (this != null)
                ShowImage(sprite);
        });
    }

    void Render(string main, string? more)
    {
        countContainer.SetActive(false);
        (mainText.Text, additionalText.Text) = (main, more ?? "");
        additionalText.Object.SetActive(!string.IsNullOrEmpty(more));
    }

    void ShowImage(Sprite? sprite)
    {
        itemImage.Sprite = sprite;
        itemImage.Color = SKColors.White.WithAlpha((byte)(sprite == null ? 0 : 255));
        skeletonLoading.SetActive(false);
    }

    static SceneObject Line(string name, TextLabel label, float height) =>
        new Words(name, label, atStart: true) { Height = height, Width = TextWidth };
}
