using System.Globalization;
using Quorzel.Collectables.Helpers;
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;
using SkiaSharp;

[assembly: Template<Quorzel.Collectables.WildCardsConvertPopup>("Prefabs/Popups/Collectables/WildCardsConvertPopup")]

namespace Quorzel.Collectables;

/// <summary>Offers wild cards where shards are missing that they may stand in for.</summary>
sealed class WildCardsButton : KitObject
{
    const float Height = 132,
        CardWidth = 70;

    readonly Image wildCardImage1 = Card(),
        wildCardImage2 = Card();
    readonly Label countText = Theme.Title2.Label(Theme.Ivory);
    readonly GenericButton wildCardButton = new("WildCards")
    {
        Surface = Theme.Buttons.Purple,
        Type = Theme.Title2,
        Term = "collectables.item_details.wild_cards",
        Height = Height,
    };

    public WildCardsButton()
        : base("WildCardsPlace")
    {
        Components.Add(new VerticalGroup { ExpandsWidth = true });
        var cards = new SceneObject("Pictures")
        {
            Components =
            {
                new LayoutElement { MinWidth = CardWidth * 1.5f, MinHeight = Height - 24 },
            },
            Children = { Place(wildCardImage1, -0.22f, 8), Place(wildCardImage2, 0.22f, -8) },
        };
        wildCardButton.Children.Add(cards);
        cards.SetAsFirstSibling();
        wildCardButton.Children.Add(new Words("Count", countText));
        Children.Add(wildCardButton);
        Object.SetActive(false);
    }

    /// <param name="isNext">The player could have the level now.</param>
    public void Render(Level level, string? rarity, bool isNext)
    {
        var shard = CollectablesHelper.GetAllCollectables().Find(card => card.id == level.shard?.id);
        var missing = (level.number_of_shards ?? 0) - Math.Max(0, CollectablesHelper.GetUserCollectableCount(shard));
        var isOffered =
            isNext
            && missing > 0
            && SignedIn.Settings is { enable_wild_card_button: true }
            && CollectablesHelper.IsWildCardAllowed(shard?.collectable_details?.type);
        Object.SetActive(isOffered);
        if (!isOffered || CollectablesHelper.GetWildCard(rarity) is not { } wildCard)
            return;
        ImageLoader.LoadSprite(wildCard.avatar, sprite =>
        {
            foreach (var image in (Image[])[wildCardImage1, wildCardImage2])
                (image.Sprite, image.Color) = (sprite, SKColors.White);
        });
        var count = Math.Max(0, CollectablesHelper.GetUserCollectableCount(wildCard));
        countText.Text = count.ToString(CultureInfo.InvariantCulture);
        wildCardButton.Component.OnClickWithNoThrottle(() =>
        {
            if (count < 1)
                ToastMessage.ShowText(I18n.T("collectables.item_details.toast.no_wild_cards"));
            else
                CollectablesPopupsHelper.ShowWildCardConsumePopup(
                    level.shard!.id,
                    wildCard,
                    count,
                    CollectablesHelper.GetWildCardCap(wildCard),
                    missing
                );
        });
    }

    static Image Card() =>
        new()
        {
            KeepsProportions = true,
            TakesRays = false,
            Color = SKColors.Transparent,
        };

    static SceneObject Place(Image image, float across, float turn) =>
        new("Card")
        {
            Transform =
            {
                Size = new(CardWidth, CardWidth * CollectableCardItemView.Proportion),
                AnchoredPosition = new(across * CardWidth, 0),
                Angle = turn,
            },
            Components = { image },
        };
}

/// <summary>Turns wild cards into the shards that are missing.</summary>
sealed class WildCardsConvertPopup : PopupRenderer<WildCardsConvertPopupParameters>, ITemplate
{
    const float CardWidth = 300;

    public required GenericButton ConvertButton { get; init; }
    public required Label NumOfCardsText { get; init; }
    public required CollectableCardItemView Card { get; init; }

    public static SceneObject Build()
    {
        var (convert, number, card) = (
            new GenericButton("Convert")
            {
                Surface = Theme.Buttons.Purple,
                Type = Theme.Headline2,
                Term = "confirm",
            },
            Theme.Body1.Label(Theme.Ivory),
            new CollectableCardItemView(CardWidth)
        );
        return new PopupPanel("WildCardsConvert", "packs")
        {
            Components =
            {
                new WildCardsConvertPopup
                {
                    ConvertButton = convert,
                    NumOfCardsText = number,
                    Card = card,
                },
            },
            Children =
            {
                PopupPanel.Header("collectables.popups.wild_card.title"),
                new SceneObject("Card")
                {
                    Components = { new HorizontalGroup { Alignment = Alignment.MiddleCenter } },
                    Children = { card },
                },
                new SceneObject("Number") { Components = { number } },
                convert,
            },
        };
    }

    public override void OnPopupLoaded(WildCardsConvertPopupParameters parameters)
    {
        var target = Math.Min(parameters.WildCardCount, parameters.MissingShards);
        Card.Render(parameters.WildCard!);
        Card.SetCount(parameters.WildCardCount, parameters.WildCardCap);
        NumOfCardsText.Text = I18n.T(
            "collectables.popups.wild_card.cards",
            "VALUE",
            target.ToString(CultureInfo.InvariantCulture),
            count: target
        );
        ConvertButton.Component.OnClick(() => CollectablesActions.ConvertWildCards(parameters.NeededShardId, target));
    }
}
