namespace Quorzel.Models;

public partial class Item
{
    /// <summary>Other kinds use the name of their asset elsewhere, and are seen as pictures here.</summary>
    bool HasContent => applies_on is "emote" or "competition" or "profile_cover" or "game_table" or "zadezuza_table" or "loot_box";

    /// <summary>Shows the item as a plain picture, or as an object made of its content.</summary>
    /// <param name="onDisplay">Gets the picture or the object, and neither for a picture that cannot be had.</param>
    /// <param name="parent">Where an object is placed.</param>
    /// <param name="customUrl">A picture to show in place of the item's own.</param>
    /// <param name="loadAsSpriteManager">Which kinds are shown as pictures although they have content.</param>
    public async Task DisplayAsset(
        Action<Sprite?, SceneObject?> onDisplay,
        SceneObject parent,
        string? customUrl = null,
        LoadAsSpriteManager? loadAsSpriteManager = null
    )
    {
        string? picture;
        if (string.IsNullOrEmpty(asset_name) || !HasContent)
        {
            picture = string.IsNullOrEmpty(avatar) ? supplementary_avatar : avatar;
            if (string.IsNullOrEmpty(picture))
                return;
        }
        else if ((loadAsSpriteManager ?? LoadAsSpriteManager.Default).Covers(applies_on))
        {
            picture = applies_on == "emote" ? supplementary_avatar : avatar;
        }
        else
        {
            await DisplayItemAddressable(parent, onDisplay);
            return;
        }
        onDisplay(await ImageLoader.LoadSpriteAsync(string.IsNullOrEmpty(customUrl) ? picture : customUrl), null);
    }

    /// <summary>Shows the item's content: as an object below the parent, or as a picture on the parent itself.</summary>
    public async Task DisplayItemAddressable(SceneObject parent, Action<Sprite?, SceneObject?> onDisplay)
    {
        switch (applies_on)
        {
            case "emote":
                PlaceContent(parent, onDisplay).Forget();
                break;
            case "competition" or "profile_cover":
                await PlaceContent(parent, onDisplay);
                break;
            case "game_table" or "zadezuza_table" or "loot_box":
                await PaintContent(parent, onDisplay);
                break;
        }
    }

    async Task PlaceContent(SceneObject parent, Action<Sprite?, SceneObject?> onDisplay)
    {
        var template = await AddressableHelper.Load(asset_name!, applies_on);
        if (parent == null)
            return;
        if (template == null || AddressableHelper.Instantiate(asset_name!, applies_on, template, parent) is not { } shown)
        {
            Log.Warning($"Failed to load prefab for {applies_on}: {asset_name}");
            return;
        }
        shown.Get<IShowsItem>()?.Render(this);
        onDisplay(null, shown);
    }

    async Task PaintContent(SceneObject parent, Action<Sprite?, SceneObject?> onDisplay)
    {
        var address = asset_name!;
        if (await AddressablesSpriteLoader.LoadSprite(address, remote: true) is not { } sprite)
        {
            Log.Warning($"Failed to load sprite for {address} with applies_on {applies_on}");
            return;
        }
        if (parent == null)
        {
            AddressablesSpriteLoader.ReleaseSprite(address);
            return;
        }
        parent.Destroyed += _ => AddressablesSpriteLoader.ReleaseSprite(address);
        if (parent.Get<Image>() is { } image)
            image.Sprite = sprite;
        onDisplay(sprite, null);
    }
}

/// <summary>Content that looks different for each item, such as a ticket that tells its value.</summary>
public interface IShowsItem
{
    void Render(Item item);
}
