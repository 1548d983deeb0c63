using System.Numerics;
using Quorzel.Interface;

[assembly: Template<Quorzel.UnoTable>("Scenes/Games/Uno")]
[assembly: Template<Quorzel.UnoTable>("Scenes/Games/UnoPlus")]

namespace Quorzel;

abstract class UnoTable : ITemplate
{
    const float ColorWidth = 488,
        LeftWidth = 488,
        AbovePicture = 32;

    /// <summary>More closed cards than these lie on one place.</summary>
    const int SeenOfHand = 9;

    public static float CardWidth => TableLayout.Between(138, 160);

    static Vector2 FromMiddle => new(TableLayout.Between(90, 106), 0);

    /// <summary>Of the ring around both piles.</summary>
    public static Vector2 Middle => new(0, TableLayout.OnCloth(215));

    public static Vector2 Deck => Middle - FromMiddle;

    public static SceneObject Build()
    {
        var cards = CardTable.Build(new UnoStacker(), static _ => new TarneebCircleStacker());
        foreach (
            var fan in cards
                .GetAllInChildren<StackSortingController>(includeInactive: true)
                .Where(stack => stack.stackType == StacksType.CircleStack)
        )
            fan.maxDeckCards = SeenOfHand;
        cards.Children.First(part => part.Get<CardsController>() is not null).Transform.LocalPosition = CardTable.At(Deck);
        cards.Children.Add(ClosedPile.Build("Deck", Deck, static () => GameStore.GetStack("stack_deck").Count, CardWidth));
        var discards = DiscardPile.Build(
            Middle + FromMiddle,
            TableLayout.Current.Trick.Area,
            new UnoDiscards { CardScale = CardTable.ScaleFor(CardWidth) }
        );
        cards.Children.Add(discards);

        var popups = new SceneObject("Questions")
        {
            Components =
            {
                new Canvas { OverridesSorting = true, SortingLayer = SortingLayer.InGameLightbox },
                new RayTester(),
            },
        };
        popups.Transform.Fill();
        var controller = new UnoGameUI { Discards = discards, PopupsParent = popups };
        var corners = TableCorners.Build((UnoColorInfo.Build(), ColorWidth), (CardsLeftPanel(), LeftWidth));
        var table = SeatedTable.Build("Uno", cards, controller, UnoAnimations.Build(), corners, UnoDrawCard.Build(CardWidth));
        controller.TurnMark = controller.player0Playing!.FindDeepChild("YourTurn")!.GetInChildren<LocalizedText>(includeInactive: true)!;
        // What the player says stands above the picture: the calls lie beside it.
        foreach (
            var phrases in table
                .GetAllInChildren<PlayerUI>(includeInactive: true)
                .Where(static seat => seat.Index == 0)
                .Select(static seat => seat.Object.FindDeepChild("PhraseParent")!.Transform)
        )
            (phrases.AnchoredPosition, phrases.Pivot) = (new(0, TableLayout.Current.Seats[0].Radius + AbovePicture), new(0.5f, 0));
        table.Children.Add(UnoCalls.Build());
        table.Children.Add(PenaltyButton.Build());
        table.Children.Add(UnoSeat.BuildAll());
        table.Children.Add(popups);
        return table;
    }

    static SceneObject CardsLeftPanel()
    {
        var left = CardsLeft.Build();
        left.Components.Add(new LayoutElement { MinWidth = 52 });
        return new Row("Left", Theme.Space.Inside, Alignment.MiddleCenter)
        {
            Components = { Theme.Panel.Image(Theme.Radius.Panel) },
            Children =
            {
                new Words("Label", Theme.Body2, Theme.Mist, wraps: true) { Term = "ingame.uno.cards_left" },
                left,
            },
        };
    }
}
