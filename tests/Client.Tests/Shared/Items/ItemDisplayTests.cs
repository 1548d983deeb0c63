/*
 * Checks how an item is shown: its name in the language of the interface, its picture, or content
 * placed in the scene. The PictureWeb device answers the web requests and records their addresses,
 * and Start also mounts the assets folder beside the tests. Display runs DisplayAsset to its end
 * and returns one pair for each callback, telling whether a picture and whether a scene object was
 * given, so an empty list means that nothing was shown.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Client.Tests.Pictures;
using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel.Client.Tests.Models;

public class ItemDisplayTests
{
    const string Still = "https://pictures.example/still.png",
        Avatar = "https://pictures.example/avatar.png";

    readonly PictureWeb device = new();

    ClientHost Start()
    {
        var host = device.Start();
        Resources.Mount(Path.Combine(AppContext.BaseDirectory, "assets"));
        return host;
    }

    /// <summary>
    /// Arabic comes back from GetNameWithAmount in joined letter forms and reversed for drawing,
    /// while GetTranslatedName leaves it as stored. An emote gets a common title without its
    /// amount, and a loot box does not use the names in its data.
    /// </summary>
    [Theory]
    [InlineData("Arabic", "card_back", 1, "ﺓﺩﺭﻭ")]
    [InlineData("English", "card_back", 3, "<b>x3</b> Rose")]
    [InlineData("English", "emote", 3, "My emotes")]
    [InlineData("English", "loot_box", 1, "Cancel")]
    public void An_item_is_named_in_the_language_of_the_interface(string language, string kind, int amount, string shown)
    {
        using var host = Start();
        StorageHelper.WriteStorage(StorageHelper.LanguageKey, language);
        var item = new Item
        {
            name = "cancel",
            applies_on = kind,
            data = new()
            {
                trans = new() { en = "Rose", ar = "وردة" },
            },
        };
        Assert.Equal(shown, item.GetNameWithAmount(amount));
        Assert.Equal(language == "Arabic" ? "وردة" : "Rose", item.GetTranslatedName());
        // Without translations the plain name is given unchanged.
        Assert.Equal("cancel", new Item { name = "cancel" }.GetName());
    }

    /// <summary>
    /// The avatar goes before the still picture, which is used when there is no avatar. A custom
    /// address beats both for the loot box, but the emote without pictures of its own does not ask
    /// for it. The asset name of the loot box does not keep its picture from being loaded.
    /// </summary>
    [Theory]
    [InlineData(null, "emote", Still, Avatar, null, Avatar)]
    [InlineData(null, "emote", Still, null, null, Still)]
    [InlineData(null, "emote", null, null, "https://pictures.example/own.png", null)]
    [InlineData("Happy", "loot_box", Still, Avatar, null, Avatar)]
    [InlineData("Happy", "loot_box", Still, Avatar, "https://pictures.example/own.png", "https://pictures.example/own.png")]
    public void A_picture_stands_for_an_item_without_content(
        string? asset,
        string kind,
        string? still,
        string? avatar,
        string? custom,
        string? asked
    )
    {
        using var host = Start();
        var item = new Item
        {
            asset_name = asset,
            applies_on = kind,
            supplementary_avatar = still,
            avatar = avatar,
        };
        Assert.Equal(asked is null ? [] : [(true, false)], Display(host, item, Scenes.Place(new("Slot")), custom));
        Assert.Equal(asked is null ? [] : [asked], device.Web.Asked.Select(request => request.Address.AbsoluteUri));
    }

    /// <summary>
    /// The coloured ground needs both the setting and a rarity; either one alone leaves it off.
    /// </summary>
    [Theory]
    [InlineData(true, "epic", true)]
    [InlineData(true, null, false)]
    [InlineData(false, "epic", false)]
    public void A_cue_lies_on_the_colours_of_its_rarity_where_the_server_wants_them(bool isOn, string? rarity, bool areSeen)
    {
        using var host = Start();
        UniduxWrapper.State.GetState<SettingsState>().user_settings = new() { pool_cue_rarity_enabled = isOn };
        var cue = new CueContent("Cue");
        cue.SetProfile(new() { rarity = rarity }, owned: false, user: null);
        Assert.Equal(areSeen, cue.Object.FindDeepChild("PicturePlace")!.Get<RoundedImage>()!.Enabled);
    }

    [Fact]
    public void Content_is_placed_below_its_slot_or_painted_on_it()
    {
        using var host = Start();
        var known = AddressableHelper.InitializeAsync();
        // Assets are looked up by name, so the test waits for the initialization before it
        // displays any.
        host.Until(() => known.IsCompleted);
        var slot = Scenes.Place(new("Slot") { Components = { new Image() } });
        // An emote becomes a child of the slot, while a table is painted as a sprite on the slot's
        // own Image.
        Assert.Equal([(false, true)], Display(host, new() { asset_name = "Happy", applies_on = "emote" }, slot));
        Assert.Equal("Happy(Clone)", slot.Children.Single().Name);
        Assert.Equal([(true, false)], Display(host, new() { asset_name = "Sad", applies_on = "zadezuza_table" }, slot));
        Assert.NotNull(slot.Get<Image>()!.Sprite);
        Assert.Empty(Display(host, new() { asset_name = "Nowhere", applies_on = "zadezuza_table" }, slot));
        // Happy does exist, as shown above, so here it is the kind that has no content.
        Assert.Empty(Display(host, new() { asset_name = "Happy", applies_on = "xps" }, slot));
    }

    [Fact]
    public void The_items_of_a_bundle_come_in_their_order_without_the_unknown()
    {
        // The server answers with an empty list, so item 3 stays unknown, while 1 and 2 come from
        // the cache.
        device.Web.Answer = request => ScriptedWeb.Text(new JObject { ["items"] = new JArray() }.ToString());
        using var host = Start();
        foreach (var id in new[] { 1, 2 })
            StorageHelper.UpdateCachedItemValue(new() { id = id }, "{}", useIdAsKey: true);
        List<int>? found = null;
        new RewardBundle { mini_items = [new() { id = 2 }, new() { id = 3 }, new() { id = 1 }] }.GetItems(items =>
            found = items.ConvertAll(item => item.id)
        );
        host.Until(() => found != null);
        Assert.Equal([2, 1], found!);
        // No wait is needed, because a null list is answered before GetItems returns. The ids
        // found before would still be there if the callback had not run.
        new RewardBundle { mini_items = null }.GetItems(items => found = items.ConvertAll(item => item.id));
        Assert.Empty(found!);
    }

    static List<(bool Picture, bool Object)> Display(TestHost host, Item item, SceneObject parent, string? custom = null)
    {
        var shown = new List<(bool, bool)>();
        var display = item.DisplayAsset((picture, placed) => shown.Add((picture != null, placed != null)), parent, custom);
        host.Until(() => display.IsCompleted);
        // Two more frames let a late or repeated callback be recorded as well.
        host.Frames(2);
        return shown;
    }
}
