using Quorzel.Models;
using SkiaSharp;

namespace Quorzel;

public static partial class GameEventsHelper
{
    /// <summary>Shows a prize on a picture, in place of whatever was there.</summary>
    public static void RenderIcon(Image iconImage, (PrizesTypes Type, int Item) prize)
    {
        iconImage.Color = SKColors.Transparent;
        foreach (var child in iconImage.Object.Children.ToArray())
            child.Destroy();
        if (prize.Type != PrizesTypes.Items)
        {
            Take(prize.Type == PrizesTypes.Bundles ? "Emote" : prize.Type.ToString());
            return;
        }
        ItemsHelpers.GetItem(GetMiniItem(prize.Item), item =>
        {
            if (iconImage == null || item is null)
                return;
            if (item.applies_on == "emote")
                Take("Emote");
            else
                Show(item, iconImage).Forget();
        });

        void Take(string icon) =>
            (iconImage.Sprite, iconImage.Color) = (Resources.Load<Sprite>("GameEvents/Icons/" + icon), SKColors.White);
    }

    static async Task Show(Item item, Image icon) =>
        await item.DisplayAsset(
            (picture, _) =>
            {
                if (icon == null || picture == null)
                    return;
                icon.Sprite = picture;
                icon.Color = SKColors.White;
            },
            icon.Object
        );
}
