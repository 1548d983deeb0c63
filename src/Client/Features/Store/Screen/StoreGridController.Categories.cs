/*
 * Lists the categories that the store's first tab offers, in the order of their tiles. Seven
 * entries are fixed; the signed-in settings can put one in front and one behind them, and tokens
 * come last when they have no section of their own. WhenEnabled follows those same three
 * conditions and hands a fresh list to the shop renderer together with OpenCategory.
 */
using Quorzel.Models;

namespace Quorzel.Store;

sealed partial class StoreGridController
{
    static List<StoreModels.StoreCategory> GetStoreCategories()
    {
        List<StoreModels.StoreCategory> categories =
        [
            Category("seat_color", "store.store_items.seat_colors", "item_categories/3/image/original_1701949225.png"),
            Category("font_color", "store.store_items.font_colors", "item_categories/6/image/original_1701950523.png"),
            Category("emote", "store.chat_box.emotes", "item_categories/9/image/original_1701950833.png"),
            Category("xps", "store.store_items.booster", "item_categories/5/image/original_1701949540.png"),
            Category("game_table", "store.store_items.game_tables", "item_categories/4/image/original_1701949320.png"),
            Category("seat_special", "profile.badges", "item_categories/1/image/original_1701948729.png"),
            new()
            {
                type = "zorva",
                name = I18n.T("store.store_items.zorva"),
                sprite = Resources.Load<Sprite>("Store/premium"),
            },
        ];
        // The pattern also fails when Settings is null, so an optional category stays out until
        // settings are there.
        if (SignedIn.Settings is { enable_pool_cues_category_store: true })
            categories.Insert(0, Category("pool_cue", "store.store_items.pool_cue", "item_categories/11/image/original_1737643670.png"));
        // Added before tokens, which keeps tokens last: with both settings on and tokens inside
        // the shop the list has ten entries.
        if (SignedIn.Settings is { special_moment_store_category: true })
            categories.Add(Category("special_moment", "store.store_items.special_moment", "public_images/1061/original_1748445379.png"));
        // Otherwise they stand below.
        if (!StoreHelper.IsTokensOutsideShop)
            categories.Add(
                new()
                {
                    type = Tokens,
                    name = I18n.T("store.tokens"),
                    sprite = Resources.Load<Sprite>("Store/tokens"),
                }
            );
        return categories;
    }

    /// <summary>
    /// Give the picture path without a leading slash, since one is put between it and the host
    /// here.
    /// </summary>
    static StoreModels.StoreCategory Category(string type, string term, string picture) =>
        new()
        {
            type = type,
            name = I18n.T(term),
            image = $"{QuorzelHandlers.WEB_URL}/{picture}",
        };
}
