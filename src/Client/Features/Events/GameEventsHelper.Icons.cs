using Quorzel.Models;
using SkiaSharp;

namespace Quorzel;

public static partial class GameEventsHelper
{
    /// <summary>Shows a prize on a picture, in place of whatever was there.</summary>
    public static void RenderIcon(Image iconImage, (PrizesTypes Type, int Item) prize)
    {
        iconImage.Sprite = null;
        iconImage.Color = SKColors.White;
        foreach (var child in iconImage.Object.Children.ToArray())
            child.Destroy();
        if (prize.Type != PrizesTypes.Items)
        {
            iconImage.Sprite = Icon(prize.Type == PrizesTypes.Bundles ? "Emote" : prize.Type.ToString());
            return;
        }
        ItemsHelpers.GetItem(GetMiniItem(prize.Item), item =>
        {
            if (iconImage == null || item is null)
                return;
            if (item.applies_on == "emote")
                iconImage.Sprite = Icon("Emote");
            else
                Show(item, iconImage).Forget();
        });
    }

    static async Task Show(Item item, Image icon)
    {
        icon.Color = SKColors.Transparent;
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

    static Sprite? Icon(string name) => Resources.Load<Sprite>("GameEvents/Icons/" + name);
}
