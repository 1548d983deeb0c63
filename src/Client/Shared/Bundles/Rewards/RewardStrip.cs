using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel;

/// <summary>Names the first rewards of a bundle in one line, with how much there is of each; a press tells of all: `RewardStrip.Build()`, then <see cref="Show"/>.</summary>
sealed class RewardStrip : Component
{
    const int Most = 3,
        Columns = 3;
    const float PictureSize = 56;

    object? shown;

    public static SceneObject Build() =>
        new Row("Rewards", 8)
        {
            Components =
            {
                new Image { Color = SkiaSharp.SKColors.Transparent },
                new Button { Tints = Tints.None },
                new LayoutElement { MinHeight = PictureSize },
                new RewardStrip(),
            },
        };

    /// <param name="tooltip">Where all of it is told.</param>
    public void Show(RewardBundle bundle, RewardBundleTooltip tooltip)
    {
        var mine = shown = new();
        var button = Object.Get<Button>()!;
        button.Clicked.RemoveAll();
        button.Clicked.AddListener(() => tooltip.Show(bundle, Object, Columns));
        RewardBundleHelper.RenderInfo(bundle, info =>
        {
            if (this == null || mine != shown || info is null)
                return;
            Object.DestroyChildrenNow();
            foreach (var vital in info.rewardVitals.Take(Most))
                Add(vital.textInfo.amount, vital.itemSprite);
            foreach (var item in info.rewardItems.Take(Most - info.rewardVitals.Count))
                ImageLoader.LoadSpriteToTarget(item.itemImageUrl, Add(item.textInfo.quantity, null));
        });
    }

    Image Add(int amount, Sprite? sprite)
    {
        var picture = new Artwork(null, PictureSize)
        {
            Image = { Sprite = sprite, Color = sprite == null ? SkiaSharp.SKColors.Transparent : SkiaSharp.SKColors.White },
        };
        Object.Children.Add(picture);
        Object.Children.Add(new Words("Amount", Theme.Title3, Theme.BrassLight) { Label = { Text = amount.Grouped() } });
        return picture.Image;
    }
}
