using System.Numerics;
using SkiaSharp;

namespace Quorzel;

/// <summary>The cards of a table for melds, for the templates of games.</summary>
public static class MeldTable
{
    /// <summary>How much wider and higher the tray below a meld is, in units of the world.</summary>
    internal const float Tray = 16 / TableLayout.UnitsInWorld;

    /// <summary>From the middle of the arc on which a hand lies.</summary>
    const float CountFromFan = 424;

    /// <summary>More closed cards than that lie below the first: whoever takes a large fire would hide the corners of the table.</summary>
    const int MostInFan = 16;

    internal const float BetweenMelds = 20 / TableLayout.UnitsInWorld;

    const float BetweenCards = 4 / TableLayout.UnitsInWorld;

    static readonly SKColor trayColor = new(0x80052423);

    /// <summary>Hands, deck and fire, and the melds between them.</summary>
    /// <param name="createStacker">Makes what draws a stack of the game.</param>
    /// <param name="fire">How the burnt cards lie.</param>
    /// <param name="melds">Made by <see cref="Melds"/>.</param>
    public static SceneObject Build(Func<MeldStacker> createStacker, StackSortingController fire, params ReadOnlySpan<SceneObject> melds)
    {
        var places = MeldLayout.Current;
        return Build(createStacker, Middle([Deck(places), Fire(places, createStacker(), fire), .. melds]));
    }

    /// <summary>What lies between the hands.</summary>
    public static SceneObject Middle(params ReadOnlySpan<SceneObject> parts)
    {
        var middle = new SceneObject("Middle");
        foreach (var part in parts)
            middle.Children.Add(part);
        return middle;
    }

    /// <summary>Hands around whatever lies between them.</summary>
    /// <param name="createStacker">Makes what draws a stack of the game.</param>
    public static SceneObject Build(Func<MeldStacker> createStacker, SceneObject middle)
    {
        var places = MeldLayout.Current;
        var cards = CardTable.Build(createStacker(), _ => createStacker(), middle);
        cards.Get<RaycastInputController>()!.cardScaleOutOfStack = CardTable.ScaleFor(places.CardWidth);
        cards.Find("Pool")!.Transform.LocalPosition = CardTable.At(places.Deck);
        cards.Components.Add(new TwoStackerFlushController());
        cards.Find("MyHand/stack_p_0")!.Components.Add(new MeldLinesController());
        for (var seat = 1; seat < TableLayout.Current.Seats.Length; seat++)
        {
            var fan = cards.Find($"Fan{seat}")!;
            if (!GameStore.recording)
            {
                fan.Children[0].Get<StackSortingController>()!.maxDeckCards = MostInFan;
                HandOnCurve.Bend(fan);
            }
            fan.Children.Add(Count(seat));
        }
        return cards;
    }

    /// <summary>The whole table around the cards.</summary>
    /// <param name="panel">Lays the player's melds down.</param>
    /// <param name="lesson">Makes what leads a newcomer through the first game.</param>
    public static SceneObject Seat(
        string name,
        SceneObject cards,
        MeldUIController controller,
        SceneObject corners,
        SceneObject panel,
        Func<OnboardingBase>? lesson = null
    )
    {
        var table = SeatedTable.Build(
            name,
            cards,
            controller,
            [corners, panel, .. cards.FindDeepChild(MeldGame.Fire) == null ? [] : Arrows(controller)]
        );
        table.Children.Add(NzoolTooltip.Build());
        if (lesson is not null && GamesHelper.IsFtueGame())
            table.Children.Add(OnboardingBase.Build(lesson()));
        // The scores stand together in their corner.
        foreach (var seat in table.GetAllInChildren<PlayerUI>(includeInactive: true))
        {
            seat.scoreBadge!.ActiveSelf = false;
            seat.scoreBadge = null;
        }
        return table;
    }

    static SceneObject[] Arrows(MeldUIController controller)
    {
        var places = MeldLayout.Current;
        // Where the table is short, the player's melds begin right below.
        var below = new Vector2(0, places.CardWidth * 0.68f + (TableLayout.Current.IsWide ? 40 : TableLayout.Between(0, 40)));
        return
        [
            controller.stackDeckArrow = TurnArrow.Build("DeckArrow", places.Deck - below, toPile: false),
            controller.fireArrowDown = TurnArrow.Build("FireArrowDown", places.Fire - below, toPile: false, delay: 0.5f),
            controller.fireArrowUp = TurnArrow.Build("FireArrowUp", places.Fire - below, toPile: true),
        ];
    }

    /// <summary>Room for the melds of a seat or side.</summary>
    /// <param name="isCentred">The rows lie in the middle.</param>
    public static SceneObject Melds(Area room, ChildAlignment alignment, NzoolStacksController keeper, bool isCentred = true) =>
        new($"PlayerNzool_{keeper.indexUI}")
        {
            Tag = "Stacks",
            Transform = { LocalPosition = CardTable.At(room.Middle) },
            Components =
            {
                new BoxCollider { Size = room.Size / TableLayout.UnitsInWorld },
                keeper,
                new StacksSortingController
                {
                    childAlignment = alignment,
                    spacing = BetweenMelds,
                    isCentred = isCentred,
                    cardScale = CardTable.ScaleFor(MeldLayout.Current.MeldWidth),
                },
            },
        };

    /// <summary>A meld on its tray.</summary>
    internal static SceneObject Meld(string name, MeldStacker drawnBy) =>
        new(name)
        {
            Tag = MeldRaycaster.MeldTag,
            Layer = CardTable.StackLayer,
            Transform = { Size = default },
            Components =
            {
                new RoundedImage
                {
                    Color = trayColor,
                    Radius = 0.12f,
                    TakesRays = false,
                },
                new BoxCollider(),
                new StackMarkerBounds(),
                new StackSortingController
                {
                    stackType = StacksType.NzoolStack,
                    spacing = BetweenCards,
                    useStackPosiioning = true,
                    useStackScaling = true,
                    dontEditOrderLayerForCards = true,
                },
                drawnBy,
            },
        };

    /// <summary>Few cards left are a warning.</summary>
    static SceneObject Count(int seat)
    {
        var count = StackCardsCounter.Build($"stack_p_{seat}");
        var places = TableLayout.Current;
        var place = places.Seats[seat];
        count.Transform.LocalPosition = CardTable.At(
            place.Side switch
            {
                // Beside the picture, which hides most of the cards.
                TableSide.Right or TableSide.Left when places.IsShort => place.Middle
                    - place.Fan
                    + new Vector2(-MathF.CopySign(62, place.Middle.X), 74),
                TableSide.Right => new(-CountFromFan, 0),
                TableSide.Left => new(CountFromFan, 0),
                // Melds come close below the far player.
                _ when places.IsShort => place.Middle - place.Fan + new Vector2(108, 28),
                _ => new(0, -CountFromFan),
            }
        );
        count.Transform.LocalScale = new(1 / TableLayout.UnitsInWorld);
        return count;
    }

    static SceneObject Deck(MeldLayout places)
    {
        var size = CardDesign.Current.Size * CardTable.ScaleFor(places.CardWidth);
        var deck = ClosedPile.Build(MeldGame.Deck, places.Deck, static () => GameStore.GetStack(MeldGame.Deck).Count, places.CardWidth);
        var count = CardsLeft.Build();
        // Where no melds come close.
        count.Transform.LocalPosition = CardTable.At(places.Deck) - new Vector3(size / 2, 0);
        count.Transform.LocalScale = new(1 / TableLayout.UnitsInWorld);
        return new SceneObject("Deck") { Children = { deck, count, ClickArea(new DeckStackClick { stack = deck }, places.Deck, size) } };
    }

    static SceneObject Fire(MeldLayout places, MeldStacker drawnBy, StackSortingController layout)
    {
        layout.cardScale = CardTable.ScaleFor(places.CardWidth);
        var size = CardDesign.Current.Size * layout.cardScale;
        size.X = MathF.Max(size.X, places.FireWidth / TableLayout.UnitsInWorld);
        var fire = new SceneObject(MeldGame.Fire)
        {
            Tag = MeldGame.Fire,
            Layer = CardTable.StackLayer,
            Transform = { LocalPosition = CardTable.At(places.Fire) },
            Components =
            {
                new BoxCollider { Size = size },
                new StackMarkerBounds(),
                layout,
                drawnBy,
            },
        };
        var all = new SceneObject("Fire");
        if (places.FireWidth > 0)
            all.Children.Add(
                new SceneObject("Tray")
                {
                    Transform = { LocalPosition = CardTable.At(places.Fire), Size = size + new Vector2(Tray) },
                    Components =
                    {
                        new RoundedImage
                        {
                            Color = trayColor,
                            Radius = 0.12f,
                            TakesRays = false,
                        },
                    },
                }
            );
        all.Children.Add(fire);
        all.Children.Add(ClickArea(new FireStackClick { stack = fire }, places.Fire, size));
        return all;
    }

    static SceneObject ClickArea(StackClick click, Vector2 place, Vector2 size) =>
        new("ClickArea")
        {
            Transform = { LocalPosition = CardTable.At(place) },
            Components =
            {
                new BoxCollider { Size = size },
                click,
            },
        };
}
