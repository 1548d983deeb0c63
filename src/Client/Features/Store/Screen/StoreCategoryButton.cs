using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel.Store;

/// <summary>Leads to a category. A wide one has its name beside the picture.</summary>
sealed class StoreCategoryButton : PressableObject
{
    public const float ButtonHeight = 172;

    const float PictureHeight = 100,
        SmallestTitle = 20;

    readonly Image icon = new()
    {
        KeepsProportions = true,
        TakesRays = false,
        Color = SkiaSharp.SKColors.Transparent,
    };

    public StoreCategoryButton(StoreModels.StoreCategory category, float width, bool isWide, Action onClick)
        : base(category.type ?? "Category", Theme.Panel, ButtonHeight)
    {
        var (title, type) = (Theme.Body2_Bold.Label(Theme.Ivory, category.name ?? ""), isWide ? Theme.Title3 : Theme.Caption2);
        (title.LargestSize, title.SmallestSize, title.Wraps) = (type.Size, SmallestTitle, isWide);
        Width = width;
        Radius = Theme.Radius.Button;
        Components.Add(
            isWide
                ? new HorizontalGroup
                {
                    Padding = new(Theme.Space.BetweenBlocks, 0),
                    Spacing = Theme.Space.BetweenTargets,
                    Alignment = Alignment.MiddleCenter,
                }
                : new VerticalGroup
                {
                    Padding = new(8),
                    Spacing = 4,
                    Alignment = Alignment.MiddleCenter,
                    ExpandsWidth = true,
                }
        );
        Components.Add(new ReadingOrder());
        Children.Add(new Artwork("Picture", icon, isWide ? PictureHeight * 1.3f : 0, PictureHeight));
        Children.Add(
            new Words("Title", title)
            {
                Components =
                {
                    new LayoutElement
                    {
                        PreferredWidth = 0,
                        PreferredHeight = isWide ? PictureHeight : 42,
                        FlexibleWidth = 1,
                    },
                },
            }
        );
        EventsManager.ThrottleAction(Button, onClick, 500);
        if (category.sprite.OrNull() is { } sprite)
            Show(sprite);
        else
            ImageLoader.LoadSprite(category.image, Show);
    }

    void Show(Sprite picture)
    {
        if (icon != null)
            (icon.Sprite, icon.Color) = (picture, SkiaSharp.SKColors.White);
    }
}
