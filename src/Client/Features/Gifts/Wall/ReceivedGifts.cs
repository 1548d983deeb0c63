using Quorzel.Interface;
using Quorzel.Models;
using static Quorzel.Models.SocialGiftingModels;

namespace Quorzel.SocialGifting;

/// <summary>All gifts of a wall. Its owner also sees those that he has hidden.</summary>
sealed class ReceivedGifts : Component
{
    const int Columns = 3;

    enum FilterType
    {
        All,
        Visible,
        Hidden,
    }

    List<GiftReceived> gifts = [];
    FilterType filter;
    int requests;

    /// <summary>As they lie there: hidden ones last.</summary>
    public List<GiftReceived> Shown { get; private set; } = [];

    public User Owner { get; set; } = null!;
    public bool IsMine { get; set; }

    public required GiftGrid Grid { get; init; }
    public required Segments giftFilters { get; init; }
    public required SceneObject noGiftsMessage { get; init; }
    public required SceneObject Loading { get; init; }

    /// <param name="above">What stands above the gifts.</param>
    public static SceneObject Build(SceneObject above)
    {
        var grid = new GiftGrid("Gifts", Columns, GiftItemUI.Size);
        var filters = new Segments("Filters")
        {
            Terms = ["social_gifting.filter_all", "social_gifting.filter_visible", "social_gifting.filter_hidden"],
        };
        SceneObject nothing = new NothingHere("gifts", "social_gifting.no_gifts"),
            loading = new LoadingStar();
        nothing.ActiveSelf = false;
        var component = new ReceivedGifts
        {
            Grid = grid,
            giftFilters = filters,
            noGiftsMessage = nothing,
            Loading = loading,
        };
        grid.Children.Add(nothing);
        grid.Children.Add(loading);
        return new Column("ReceivedGifts", Theme.Space.BetweenTargets)
        {
            ExpandsWidth = true,
            Components =
            {
                new LayoutElement { FlexibleHeight = 1 },
                component,
            },
            Children = { above, filters, grid },
        };
    }

    protected override void WhenStarted() =>
        giftFilters.Component.OnValueChange(chosen =>
        {
            filter = (FilterType)chosen;
            Draw();
        });

    protected override void WhenEnabled()
    {
        giftFilters.Object.SetActive(IsMine && GiftsHelper.IsHidingGiftFromWallEnabled());
        Listen(GiftsHelper.OnGiftsChanged, LoadReceivedGifts);
        UniduxWrapper.SubscribeToField(this, state => state.GetState<SocialGiftingState>().receivedGifts, Merge, skipInitialTrigger: true);
        LoadReceivedGifts();
    }

    void LoadReceivedGifts()
    {
        var request = ++requests;
        Loading.SetActive(gifts.Count == 0);
        GiftsActions.GetAllReceivedGiftsForUser(Owner.id, (isThere, found) =>
        {
            if (this == null || request != requests)
                return;
            Loading.SetActive(false);
            if (!isThere)
                return;
            gifts = found ?? [];
            Draw();
        });
    }

    /// <summary>Others ask for a few of them, too. So a change counts only for gifts that are known here.</summary>
    void Merge(List<GiftReceived>? changed)
    {
        if (changed is null || gifts.Count == 0)
            return;
        gifts = gifts.ConvertAll(gift => changed.Find(other => other.gift?.id == gift.gift?.id) ?? gift);
        Draw();
    }

    void Draw()
    {
        foreach (var old in Grid.Tiles.Children.ToArray())
            old.Destroy();
        Shown =
        [
            .. gifts
                .Where(gift =>
                    filter switch
                    {
                        FilterType.Visible => !gift.hidden,
                        FilterType.Hidden => gift.hidden,
                        _ => IsMine || !gift.hidden,
                    }
                )
                .OrderBy(gift => gift.hidden),
        ];
        foreach (var gift in Shown)
            Grid.Tiles.Children.Add(new GiftItemUI(gift, OnGiftItemClick));
        noGiftsMessage.SetActive(Shown.Count == 0);
    }

    void OnGiftItemClick(GiftItemUI item) => GiftsHelper.OpenDetailsToSend(Owner, IsMine, item.Received, item.GiftSprite);
}
