using System.Numerics;
using Quorzel.Interface;
using static Quorzel.Models.SocialGiftingModels;

namespace Quorzel.SocialGifting;

/// <summary>A gift in the deck: one of the catalogue with its price, or some of the player's bag.</summary>
sealed class SendableGiftItem : Component
{
    public static readonly Vector2 Size = new(238, 250);

    const float PictureSize = 166,
        CoinSize = 40,
        Grown = 1.2f;
    const double GrowsAfter = 0.12,
        Grows = 0.5,
        Shrinks = 0.4;

    Gift? gift;
    GiftReceived? bagGift;
    AnimatedGift? animatedGift;

    public required Label amount { get; init; }
    public required Image image { get; init; }
    public required Icon tokenIcon { get; init; }
    public required SceneObject checkmark { get; init; }
    public required ButtonFace Face { get; init; }

    public bool IsBagGift => bagGift is not null;

    public int GetBagGiftAmount => bagGift?.total_count ?? 0;

    public Gift Gift => bagGift?.gift ?? gift ?? new();

    public Sprite? GetGiftSprite => image.Sprite;

    public static SendableGiftItem Create(Gift gift, Action<SendableGiftItem> clicked)
    {
        var item = Create(clicked);
        item.gift = gift;
        item.UpdateGiftUI();
        return item;
    }

    public static SendableGiftItem Create(GiftReceived inBag, Action<SendableGiftItem> clicked)
    {
        var item = Create(clicked);
        item.bagGift = inBag;
        item.UpdateGiftUI();
        return item;
    }

    public void OnGiftSelected(bool state, bool highLight)
    {
        checkmark.SetActive(state);
        Face.Surface = state ? Theme.ChosenRow : Theme.Row;
        if (highLight)
        {
            Transform
                .ScaleTo(Grown, Grows)
                .After(GrowsAfter)
                .Ease(Ease.OutBack)
                .OnComplete(() =>
                {
                    if (this != null)
                        Transform.ScaleTo(1, Shrinks);
                });
        }
        if (state)
            animatedGift.OrNull()?.PlayAnim(playAudio: true);
    }

    static SendableGiftItem Create(Action<SendableGiftItem> clicked)
    {
        var tile = new Tile();
        tile.Clicked.Add(() => clicked(tile.Item));
        return tile.Item;
    }

    void UpdateGiftUI()
    {
        amount.Text = IsBagGift ? "×" + GetBagGiftAmount.Grouped() : Gift.price.Grouped();
        tokenIcon.Object.SetActive(!IsBagGift);
        ImageLoader.LoadSpriteToTarget(Gift.image, image);
        if (!GiftsHelper.IsAnimatedGiftsEnabled() || !GiftsHelper.IsAnimatedGift(Gift))
            return;
        GiftsHelper
            .LoadAnimatedGift(image, Gift.asset_name, made =>
            {
                animatedGift = made.OrNull()?.Get<AnimatedGift>();
                animatedGift
                    .OrNull()
                    ?.Init(Gift, autoPlay: SignedIn.Settings is { social_gifting_auto_play_gifts_animation_gifts_popup: true });
            })
            .Forget();
    }

    sealed class Tile : PressableObject
    {
        public Tile()
            : base("Gift", Theme.Row, Size.Y)
        {
            var (picture, amount) = (new Image { KeepsProportions = true, TakesRays = false }, Theme.Body2_Bold.Label(Theme.BrassLight));
            var (coin, tick) = (new Icon("coin", Theme.Brass, CoinSize, "Token"), new TickStar());
            amount.Wraps = false;
            Radius = Theme.Radius.Button;
            Item = new()
            {
                amount = amount,
                image = picture,
                tokenIcon = coin,
                checkmark = tick,
                Face = Face,
            };
            Components.Add(new VerticalGroup { Alignment = Alignment.MiddleCenter, Spacing = 4 });
            Components.Add(Item);
            Children.Add(new Artwork("Picture", picture, PictureSize));
            Children.Add(new Row("Amount", 10, Alignment.MiddleCenter) { Children = { coin, new Words("Number", amount) } });
            Children.Add(tick);
        }

        public SendableGiftItem Item { get; }
    }
}
