using System.Numerics;
using Quorzel.Interface;

[assembly: Template<Quorzel.DealTable>("Scenes/Games/ZevizOvev")]
[assembly: Template<Quorzel.DealTable>("Scenes/Games/VororeroVizo")]
[assembly: Template<Quorzel.DealTable>("Scenes/Games/ZodadaDeal")]

namespace Quorzel;

abstract class DealTable : ITemplate
{
    /// <summary>Above all cards, in the order in which they lie.</summary>
    const int OfSets = 900,
        OfNotice = 980,
        OfOwnSeat = 990;

    /// <summary>More closed cards than these lie on one place.</summary>
    const int SeenOfHand = 7;

    const float PlayedCard = 230,
        SmallPlayedCard = 160,
        AbovePicture = 106,
        OpenHand = 272,
        OpenCard = 100,
        OpenOverlap = 60;

    /// <summary>Closed hands on a short table: one small pile each.</summary>
    const float PileWidth = 42,
        BelowBank = -28,
        AboveBank = 24;

    public static SceneObject Build()
    {
        var discards = DiscardPile.Build(
            DealLayout.Discards,
            DealLayout.Cloth,
            new DealDiscards { CardScale = CardTable.ScaleFor(DealLayout.PileWidth) }
        );
        var cards = CardTable.Build(new DealStacker(), static _ => new TarneebCircleStacker(), discards);
        cards.Get<RaycastInputController>()!.cardScaleOutOfStack = CardTable.ScaleFor(DealLayout.PileWidth);
        for (var seat = 1; seat < TableLayout.Current.Seats.Length; seat++)
            RaiseFan(cards.Find($"Fan{seat}")!, TableLayout.Current.Seats[seat]);
        cards.Children.First(part => part.Get<CardsController>() is not null).Transform.LocalPosition = CardTable.At(DealLayout.Deck);
        cards.Children.Add(ClosedPile.Build("Deck", DealLayout.Deck, CountDeck, DealLayout.PileWidth));

        var seats = TableLayout.Current.Seats.Length;
        SceneObject[] sets = [.. Enumerable.Range(0, seats).Select(seat => Layer($"Sets{seat}", SortingLayer.InGame, OfSets))];
        foreach (var (tiles, seat) in sets.Select((tiles, seat) => (tiles, seat)))
            cards.Children.Add(DealPropertyArea.Build(seat, tiles));
        cards.Children.Add(DealBankStacker.BuildOwn(out var bank));

        var (popups, banner) = (
            Layer("Questions", SortingLayer.InGameLightbox, 0),
            Banner(out var message, out var played, out var takeBack)
        );
        var cover = Layer("Cover", SortingLayer.InGameTemp, -1);
        var tip = DealToolTip.Build(out var toolTip);
        var told = Layer("Told", SortingLayer.InGame, OfNotice);
        told.Children.Add(DealNotice.Build(out var notice));
        SceneObject?[] picks = new SceneObject?[seats];
        var controller = new DealGameUI
        {
            Areas = [.. cards.GetAllInChildren<DealPropertyArea>(includeInactive: true).OrderBy(area => area.playerID)],
            Sets = [.. sets.Select(tiles => tiles.Get<Canvas>()!)],
            Cover = cover,
            Banner = banner,
            actionMessage = message,
            PlayedCard = played,
            TakeBack = takeBack,
            Picks = picks,
            OwnSeat = new Canvas
            {
                OverridesSorting = true,
                SortingLayer = SortingLayer.InGame,
                SortingOrder = OfOwnSeat,
            },
            ToolTip = toolTip,
            Notice = notice,
            Told = told.Get<Canvas>()!,
            PopupsParent = popups,
            propertyPlaceHolder = Frame("PropertyPlace", new(DealLayout.Sets(0).First.X, DealLayout.Sets(0).First.Y, 1040, 170)),
            firePlaceHolder = Frame("FirePlace", new(DealLayout.Discards.X, DealLayout.Discards.Y, 232, 290)),
            bankPlaceHolder = Frame(
                "BankPlace",
                DealLayout.Bank with
                {
                    Width = DealLayout.Bank.Width + 24,
                    Height = DealLayout.Bank.Height + 24,
                }
            ),
            playerBankShakeObj = bank.Transform,
        };
        cover.Components.Add(new Image { Color = DealSetTile.Dim });
        cover.Components.Add(new Button { Clicked = { controller.Cancel } });
        takeBack.Components.Add(new ClosedByBackKey { Close = controller.Cancel });
        // No hint over what is to be picked.
        banner.Components.Add(new HintTurn.Pause());
        cover.ActiveSelf = false;
        popups.Children.Add(tip);
        return Assemble(cards, controller, picks, bank, [.. sets, told, cover, banner, popups]);
    }

    static SceneObject Assemble(SceneObject cards, DealGameUI controller, SceneObject?[] picks, SceneObject bank, SceneObject[] layers)
    {
        var table = SeatedTable.Build(
            "Deal",
            cards,
            controller,
            controller.propertyPlaceHolder,
            controller.firePlaceHolder,
            controller.bankPlaceHolder,
            bank,
            DealPassButton.Build()
        );
        foreach (var seat in table.GetAllInChildren<PlayerUI>(includeInactive: true))
        {
            if (seat.Index == 0)
                continue;
            cards.Children.Add(DealBankStacker.BuildAt(seat.Index, out var view));
            seat.Object.Children.Add(view);
            if (TableLayout.Current.IsShort)
            {
                seat.Object.Children.Add(CountOfHand(seat.Index));
                // Above both, whatever it says.
                var info = seat.Object.Find("HandInfo")!;
                info.Transform.AnchoredPosition += new Vector2(0, AboveBank);
                info.SetAsLastSibling();
            }
            seat.Object.Children.Add(picks[seat.Index] = Pick(seat.Index, controller));
        }
        controller.Seats = table.FindDeepChild("Others")!.Get<Canvas>()!;
        controller.player0Playing!.Components.Add(controller.OwnSeat);
        controller.player0Playing.Components.Add(new RayTester());
        // The button for passing stands beside it.
        if (controller.player0Playing.FindDeepChild("YourTurn")?.Find("Mark") is { } turn)
        {
            turn.Get<HorizontalGroup>()!.Padding = new(20, 0);
            turn.Children[0].Get<Label>()!.FontSize = Theme.ButtonS.Size;
            controller.TurnMark = turn.Children[0].Get<LocalizedText>()!;
        }
        foreach (var layer in layers)
            table.Children.Add(layer);
        return table;
    }

    /// <summary>Closed hands look out from behind their players: before them lie their sets. Open ones have a place of their own.</summary>
    static void RaiseFan(SceneObject fan, SeatPlace seat)
    {
        var isPile = TableLayout.Current.IsShort;
        foreach (var hand in fan.GetAllInChildren<StackSortingController>(includeInactive: true))
        {
            hand.maxDeckCards =
                GameStore.recording ? 0
                : isPile ? 1
                : SeenOfHand;
            if (isPile)
                hand.cardScale = CardTable.ScaleFor(PileWidth);
            hand.Transform.Angle = 0;
            (hand.cardPositionY, hand.spaceBetweenCards) = (MathF.Abs(hand.cardPositionY), MathF.Abs(hand.spaceBetweenCards));
            if (GameStore.recording)
                (hand.stackType, hand.stackBoundary, hand.spacing, hand.cardScale) = (
                    StacksType.PlayersStack,
                    OpenHand / 2 / TableLayout.UnitsInWorld,
                    -OpenOverlap / TableLayout.UnitsInWorld,
                    CardTable.ScaleFor(OpenCard)
                );
        }
        fan.Transform.LocalPosition = GameStore.recording
            ? CardTable.At(seat.Middle + DealLayout.OpenHand(seat.Side))
            : CardTable.At(seat.Middle + (isPile ? DealLayout.BesidePicture(seat, 24, BelowBank) : new(0, AbovePicture)))
                - new Vector3(0, fan.Children[0].Get<StackSortingController>()!.distance, 0);
    }

    static SceneObject CountOfHand(int screenSeat)
    {
        var count = StackCardsCounter.Build($"stack_p_{screenSeat}");
        count.Transform.AnchoredPosition = DealLayout.BesidePicture(TableLayout.Current.Seats[screenSeat], 76, BelowBank);
        return count;
    }

    /// <summary>Cards that lie nowhere else.</summary>
    static int CountDeck() => DealGame.Current.NumOfCards - DealHand.InStacks.Count();

    static SceneObject Layer(string name, SortingLayer layer, int order)
    {
        var item = new SceneObject(name)
        {
            Components =
            {
                new Canvas
                {
                    OverridesSorting = true,
                    SortingLayer = layer,
                    SortingOrder = order,
                },
                new RayTester(),
            },
        };
        item.Transform.Fill();
        return item;
    }

    /// <summary>Where a held card may go.</summary>
    static SceneObject Frame(string name, Area place)
    {
        var frame = new SceneObject(name)
        {
            ActiveSelf = false,
            Components =
            {
                new RoundedImage
                {
                    IsHollow = true,
                    Radius = Theme.Radius.Button,
                    OutlineColor = Theme.BrassLight,
                    OutlineWidth = 5,
                    TakesRays = false,
                },
            },
        };
        place.ApplyTo(frame.Transform);
        return frame;
    }

    /// <summary>Over the picture of a player who can be chosen.</summary>
    static SceneObject Pick(int screenSeat, DealGameUI controller) =>
        new($"Pick{screenSeat}")
        {
            ActiveSelf = false,
            Transform = { Size = new(2 * TableLayout.Current.Seats[screenSeat].Radius + 30) },
            Components =
            {
                new RoundedImage
                {
                    IsHollow = true,
                    Radius = Corners.Pill,
                    OutlineColor = Theme.BrassLight,
                    OutlineWidth = 8,
                },
                new Button { Clicked = { () => controller.PickPlayer(GameStore.MapIndexToRealIndex(screenSeat)) } },
            },
        };

    /// <summary>What is to be picked, over the card that asks for it.</summary>
    static SceneObject Banner(out LocalizedText message, out Image card, out SceneObject takeBack)
    {
        // Between the sets of a short table there is room for them side by side only.
        var (isShort, beside) = (TableLayout.Current.IsShort, 84 * TableLayout.AfterReading);
        var banner = Layer("Banner", SortingLayer.InGameTemp, 10);
        banner.ActiveSelf = false;
        var played = new Artwork(
            null,
            new Vector2(1, CardDesign.Current.Size.Y / CardDesign.Current.Size.X) * (isShort ? SmallPlayedCard : PlayedCard)
        )
        {
            Transform = { AnchoredPosition = isShort ? new(-2 * beside, 58) : new(0, 136) },
        };
        var words = new Words("Message", Theme.Title1, Theme.BrassLight, wraps: true)
        {
            Transform = { AnchoredPosition = isShort ? new(beside, 96) : new(0, 366), Size = new(isShort ? 330 : 430, 130) },
        };
        (message, card) = (words.Component, played.Image);
        banner.Children.Add(words);
        banner.Children.Add(played);
        banner.Children.Add(
            takeBack = new Words("TakeBack", Theme.Caption1, Theme.Ivory, wraps: true)
            {
                Transform = { AnchoredPosition = isShort ? new(beside, -10) : new(0, -64), Size = new(isShort ? 330 : 430, 90) },
                Term = "deal.take_back",
            }
        );
        return banner;
    }
}
