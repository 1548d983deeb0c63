/*
 * Shows what a player receives, as the claiming popup at several stages and as a tooltip on a
 * bundle preview. Full and Items make bundles of a wanted size, and Items also stores each item in
 * the cache. Claim sets up the home screen, shows the popup and leaves Press to click named
 * buttons as they appear. ShowTooltip places two previews on a screen and clicks one to bring up
 * its tooltip.
 */
using Quorzel.Look;
using Quorzel.Models;

[assembly: Samples<BundleSamples>]

namespace Quorzel.Look;

/// <summary>What players receive.</summary>
sealed class BundleSamples : ISamples
{
    /// <summary>
    /// Items go round this list, so a bundle of five holds the first kind twice, under different
    /// ids.
    /// </summary>
    static readonly (string Kind, string English, string Arabic)[] items =
    [
        ("emote", "Rose", "وردة"),
        ("game_table", "Pomegranate table", "طاولة الرمان"),
        ("gift", "Tray of sweets", "صينية حلويات"),
        ("card_back", "Night sky", "سماء الليل"),
    ];

    public static Dictionary<string, Action> All =>
        new()
        {
            ["claiming_card"] = () => Claim(new() { tokens = 1500 }),
            ["claiming_reveal"] = () => Claim(Full(2), "TapContinue"),
            ["claiming_one"] = () => Claim(new() { tokens = 1500 }, "Skip"),
            ["claiming_four"] = () =>
                Claim(
                    new()
                    {
                        tokens = 1500,
                        silver_tokens = 20,
                        items = Items(2),
                    },
                    "Skip"
                ),
            ["claiming_all"] = () => Claim(Full(5), "Skip"),
            ["claiming_taken"] = () => Claim(Full(5), "Skip", "Claim"),
            ["claiming_many"] = () => Claim(Full(14), "Skip"),
            ["bundle_tooltip"] = () => ShowTooltip().Forget(),
        };

    /// <summary>
    /// The count changes the items alone; tokens, days and points stay the same, so samples differ
    /// just in how much must fit.
    /// </summary>
    static QuorzelBundle Full(int count) =>
        new()
        {
            tokens = 12500,
            silver_tokens = 120,
            zorva_days = 3,
            xps = 250,
            items = Items(count),
        };

    /// <summary>
    /// Ids run from one, so a second call writes the same ids to the cache again.
    /// </summary>
    internal static List<ItemInfo> Items(int count) =>
        [
            .. Enumerable
                .Range(0, count)
                .Select(i =>
                {
                    // The remainder wraps the index: item 5 of a bundle, at index 4, takes entry 0
                    // again.
                    var (kind, english, arabic) = items[i % items.Length];
                    var item = new Item
                    {
                        id = i + 1,
                        applies_on = kind,
                        asset_name = kind == "emote" ? "Coffee" : null,
                        avatar = "https://pictures.example/item.png",
                        supplementary_avatar = "https://pictures.example/item.png",
                        data = new()
                        {
                            trans = new() { en = english, ar = arabic },
                        },
                    };
                    // The returned entry carries only the id, so the name and pictures have to be
                    // in the cache under that id.
                    StorageHelper.UpdateCachedItemValue(item, "{}", useIdAsKey: true);
                    // The two remainders mix the cases: index 0 gives 3 pieces without a limit,
                    // index 1 gives 1 for 7 days, and index 3 gives 3 for 7 days.
                    return new ItemInfo
                    {
                        id = item.id,
                        amount = i % 3 == 0 ? 3 : 1,
                        duration_days = i % 2 == 0 ? null : 7,
                    };
                }),
        ];

    /// <summary>
    /// The presses are button names in the order they are to be clicked; with none, the popup stays
    /// at its first stage.
    /// </summary>
    static void Claim(QuorzelBundle bundle, params string[] presses)
    {
        // The popup waits for a screen that it may cover.
        Scenes.Find("LightBoxCanvas")!.DestroyNow();
        // The start scene is placed before the move to Home, and the popup is asked for only after
        // both.
        Scenes.Place(StartScene.Build());
        OurSceneManager.GoToScene("Home");
        QuorzelBundleClaimingPopup.Show(bundle, I18n.T("vip_road.reward_claim_popup_title"), withoutFading: true);
        // Not awaited: the presses need later frames, which come only once this method has
        // returned.
        Press(presses).Forget();
    }

    static async Task ShowTooltip()
    {
        // The rest waits for the addressables, so the tooltip appears some time after the sample's
        // action returns.
        await AddressableHelper.InitializeAsync();
        var screen = Scenes.Find("LightBoxCanvas")!;
        // One preview holds a single reward and the other several. Both are set up with the same
        // tooltip object.
        var (single, several) = (RewardBundlePreview.Build(), RewardBundlePreview.Build(160));
        (single.Transform.AnchoredPosition, several.Transform.AnchoredPosition) = (new(200, -200), new(-400, -200));
        screen.Children.Add(single);
        screen.Children.Add(several);
        var tooltip = Resources.Load<Template>("Rewards/RewardBundleTooltip")!.Create(screen);
        single.Get<RewardBundlePreview>()!.SetupPreview(new() { zorva_days = 3 }, tooltip);
        // The same four items feed both lists of the bundle below, so their ids agree with each
        // other and with the cache.
        var items = Items(4);
        several
            .Get<RewardBundlePreview>()!
            .SetupPreview(
                new()
                {
                    tokens = 1500,
                    zorva_days = 3,
                    xps = 20,
                    mini_items = items.ConvertAll(item => new MiniItem { id = item.id }),
                    items_details = items.ConvertAll(item => new ItemDetails
                    {
                        id = item.id,
                        amount = item.amount,
                        duration_days = item.duration_days,
                    }),
                },
                tooltip
            );
        // Clicked only after the setup, which gives the preview its bundle and tooltip.
        several.Get<Button>()!.Clicked.Raise();
    }

    /// <summary>
    /// Works through the names one at a time, so a later name may be a button that an earlier click
    /// brings up, as with "Skip" and then "Claim".
    /// </summary>
    static async Task Press(string[] names)
    {
        foreach (var name in names)
        {
            // Looks again each frame until the object both exists and is active. A name that does
            // not turn up keeps the loop waiting.
            while (Scenes.Find(name) is not { IsActive: true })
                await Wait.NextFrame;
            Scenes.Find(name)!.Get<Button>()!.Clicked.Raise();
        }
    }
}
