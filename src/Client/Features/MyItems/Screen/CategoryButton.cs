using System.Numerics;
using Quorzel.Interface;
using SkiaSharp;
using static Quorzel.MyItems.MyItemsModels;

namespace Quorzel.MyItems;

/// <summary>Leads to the player's items of one kind.</summary>
sealed class CategoryButton : PressableObject
{
    public const int Columns = 3;

    const float ButtonHeight = 250,
        PictureHeight = 140,
        DotSize = 32,
        DotInset = 28;

    public static readonly Vector2 Size = new(
        (Theme.CanvasWidth - 2 * Theme.Space.ScreenMargin - (Columns - 1) * Theme.Space.BetweenTargets) / Columns,
        ButtonHeight
    );

    readonly ItemCategory category;
    readonly SceneObject badge;

    public CategoryButton(ItemCategory category, Action<ItemCategory> onClick)
        : base(category.applies_on ?? "Category", Theme.Panel, ButtonHeight)
    {
        this.category = category;
        var icon = new Image
        {
            KeepsProportions = true,
            TakesRays = false,
            Color = SKColors.Transparent,
        };
        var title = Theme.Body2_Bold.Label(Theme.Ivory, RunTimeTextFixer.Fix(category.name ?? ""));
        title.Wraps = false;
        var side = I18n.IsCurrentLangRTL() ? 0 : 1;
        badge = new("New")
        {
            ActiveSelf = false,
            Transform =
            {
                AnchorMin = new(side, 1),
                AnchorMax = new(side, 1),
                AnchoredPosition = new(side == 0 ? DotInset : -DotInset, -DotInset),
                Size = new(DotSize),
            },
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.Buttons.Red.Top,
                    Radius = Corners.Pill,
                    TakesRays = false,
                },
                new LayoutElement { IgnoresLayout = true },
            },
        };
        Radius = Theme.Radius.Panel;
        Components.Add(
            new VerticalGroup
            {
                Padding = new(Theme.Space.BetweenTargets),
                Spacing = 8,
                Alignment = Alignment.MiddleCenter,
                ExpandsWidth = true,
            }
        );
        Children.Add(
            new SceneObject("Picture")
            {
                Components =
                {
                    icon,
                    new LayoutElement { PreferredHeight = PictureHeight },
                },
            }
        );
        Children.Add(new SceneObject("Title") { Components = { title } });
        Children.Add(badge);
        EventsManager.ThrottleAction(
            Button,
            () =>
            {
                onClick(category);
                MyItemsAnalytics.LogEvent("item_category_clicked", new() { ["category_name"] = category.name });
            },
            500
        );
        if (!string.IsNullOrEmpty(category.image))
            ImageLoader.LoadSprite(category.image, picture =>
            {
                if (icon != null)
                    (icon.Sprite, icon.Color) = (picture, SKColors.White);
            });
        badge.ActiveSelf = category.has_new_items && MyItemsHelper.ShowNewItemsNotification();
    }

    /// <summary>Once all of it has been seen, nothing is new.</summary>
    public void UpdateBadgeInfo()
    {
        if (MyItemsHelper.CategoryHasNewItems(category))
            return;
        badge.SetActive(false);
        category.has_new_items = false;
    }
}
