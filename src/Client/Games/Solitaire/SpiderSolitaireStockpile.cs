/*
 * Draws the deals that are left as a fan of card backs with a number beside it, and deals one on a
 * click. Build makes the objects once; Change then reads the state, shows as many backs as there
 * are deals and sends the cards of the stockpile back to the pool. Click looks at the same state
 * before it calls SpiderSolitaire.DrawCards.
 */
using System.Globalization;
using System.Numerics;
using Quorzel.Interface;

namespace Quorzel;

/// <summary>What is still to be dealt, a card for each row. A click deals one.</summary>
public sealed class SpiderSolitaireStockpile : DrawPile
{
    const int Deals = 5;
    const float Shift = 0.2f;

    protected override string[] events { get; } = ["change:gs", "change:gs:state", "change:gs:stockpile_draws_left"];

    public required Label text { get; init; }

    /// <summary>The last is dealt last.</summary>
    public required SceneObject[] cardsImages { get; init; }

    protected override IReadOnlyList<SpriteRenderer> Closed => [.. cardsImages.Select(card => card.Get<SpriteRenderer>()!)];

    static int DealsLeft => (int)GameStore.ReadFromArray($"stockpile_draws_left.{GameStore.GetMyIndex()}", 0)!;

    public static SceneObject Build(Vector2 place, float cardWidth)
    {
        var size = CardDesign.Current.Size * CardTable.ScaleFor(cardWidth);
        var text = Theme.Title1.Label(Theme.BrassLight);
        text.Wraps = false;
        var pile = new SpiderSolitaireStockpile
        {
            text = text,
            cardsImages =
            [
                .. Enumerable
                    .Range(0, Deals)
                    .Select(i => new SceneObject("Row")
                    {
                        Transform = { LocalPosition = new(-Shift * i, 0, 0) },
                        Components =
                        {
                            new SpriteRenderer
                            {
                                Sprite = Resources.Load<Sprite>(CardDesign.Current.Back),
                                Size = size,
                                SortingLayer = SortingLayer.InGame,
                                SortingOrder = i,
                            },
                        },
                    }),
            ],
        };
        // The box has to cover the whole fan. Five backs, each 0.2 further left, reach 0.8 beyond
        // the first, so it is 0.8 wider than a card and its middle lies 0.4 to the left.
        var stockpile = new SceneObject("Stockpile")
        {
            Transform = { LocalPosition = CardTable.At(place) },
            Components =
            {
                new BoxCollider { Offset = new(-Shift * (Deals - 1) / 2, 0), Size = size + new Vector2(Shift * (Deals - 1), 0) },
                pile,
            },
            Children =
            {
                new Words("Count", text)
                {
                    // The last back ends half a card and 0.8 left of the middle; the number is
                    // placed at half a card and 1.4, which keeps it clear of the fan.
                    Transform =
                    {
                        LocalPosition = new(-size.X / 2 - Shift * Deals - 0.4f, 0, 0),
                        LocalScale = new(1 / TableLayout.UnitsInWorld),
                    },
                    Components =
                    {
                        new Canvas { OverridesSorting = true, SortingLayer = SortingLayer.InGame },
                    },
                },
            },
        };
        foreach (var card in pile.cardsImages)
            stockpile.Children.Add(card);
        return stockpile;
    }

    public override void Change()
    {
        // Whoever only watches gets 0, which hides the backs and the number alike.
        var left = GameStore.IAmPlaying() ? DealsLeft : 0;
        // Each deal counts for ten cards, so 3 deals left read as 30.
        text.Text = left > 0 && GameStore.InState("in_hand") ? (left * 10).ToString(CultureInfo.InvariantCulture) : "";
        // Backs go from the highest index down, which is the one in front: with 2 left, 0 and 1
        // stay.
        for (var i = 0; i < cardsImages.Length; i++)
            cardsImages[i].SetActive(i < left);
        TakeBackDealt();
    }

    /// <summary>No column lets go of the cards of a deal that was taken back.</summary>
    static void TakeBackDealt()
    {
        // The loop looks cards up by id, which needs the pool filled. Until then nothing is taken
        // back, and a later Change tries again.
        if (CardsController.ins is not { } pool || !pool.FinishedInstantiating())
            return;
        foreach (var entry in GameStore.GetStack(SolitaireStacks.NameOf("stockpile")))
        {
            var card = pool.allCards[(int)entry["id"]!];
            // Cards that already lie in the pool are passed over, so running this at each change
            // is harmless to them.
            if (card.Object.Parent != pool.Object)
                pool.TakeBack(card);
        }
    }

    protected override void Click()
    {
        if (DealsLeft == 0)
            return;
        // A missing entry counts as false and the deal is refused with a message, whereas an empty
        // stockpile above ignores the click silently.
        if (!(bool)GameStore.ReadFromArray($"can_draw_cards.{GameStore.GetMyIndex()}", false)!)
        {
            SolitaireHelper.Refuse("ingame.spider_solitaire.cant_draw");
            return;
        }
        SpiderSolitaire.DrawCards();
        GameStore.gameModule?.PlayGameSound("spider_solitaire_draw", false, 0);
    }
}
