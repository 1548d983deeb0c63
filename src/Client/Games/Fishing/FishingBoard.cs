using System.Numerics;

[assembly: Template<Quorzel.BasraBoard>("InGame/Boards/BasraBoard")]
[assembly: Template<Quorzel.RondaBoard>("InGame/Boards/RondaBoard")]

namespace Quorzel;

/// <summary>Open cards in rows, the deck beside them, and what each player has taken.</summary>
static class FishingBoard
{
    /// <summary>Neighbours, where there is room.</summary>
    public const float Between = 14;

    /// <summary>The piles at the sides stay free.</summary>
    static float RowWidth => TableLayout.Current.IsWide ? 860 : TableLayout.Between(540, 820);

    /// <summary>On the cloth, as far as possible from what the players have taken.</summary>
    static Vector2 Deck => TableLayout.Current.Dealer;

    /// <param name="cardWidth">Of those on the table.</param>
    /// <param name="rows">How high each row lies.</param>
    public static SceneObject Build(string name, float cardWidth, params ReadOnlySpan<float> rows)
    {
        var board = CardTable.Build(new StackUI(), static _ => new StackUI());
        board.Name = name;
        var scale = CardTable.ScaleFor(cardWidth);
        for (var row = 0; row < rows.Length; row++)
        {
            board.Children.Add(
                new SceneObject($"stack_t_{row}")
                {
                    Transform = { LocalPosition = CardTable.At(new(0, rows[row])) },
                    Components =
                    {
                        new BoxCollider { Size = new Vector2(RowWidth, 0) / TableLayout.UnitsInWorld },
                        new StackMarkerBounds(),
                        new StackSortingController
                        {
                            stackType = StacksType.HorizontalCenter,
                            cardScale = scale,
                            spacing = Between / TableLayout.UnitsInWorld,
                        },
                        new FlushableTableStack(),
                    },
                }
            );
        }
        var pool = board.Children.First(part => part.Get<CardsController>() is not null);
        pool.Transform.LocalPosition = CardTable.At(Deck);
        board.Children.Add(ClosedPile.Build("Deck", Deck, static () => GameStore.GetStack("stack_deck").Count));
        board.Children.Add(ClosedPile.Build("stack_e_0", new(-Deck.X, Deck.Y), static () => TakenBy(0)));
        board.Children.Add(ClosedPile.Build("stack_e_2", new(-Deck.X, TableLayout.OnCloth(478)), static () => TakenBy(2)));
        var left = CardsLeft.Build();
        left.Transform.LocalPosition = CardTable.At(Deck + new Vector2(40, 56));
        left.Transform.LocalScale = new(1 / TableLayout.UnitsInWorld);
        board.Children.Add(left);
        return board;
    }

    static int TakenBy(int screenSeat) => (int)GameStore.ReadFromArray($"hs.num_eaten.{GameStore.MapIndexToRealIndex(screenSeat)}", 0)!;
}

abstract class BasraBoard : ITemplate
{
    public static SceneObject Build() =>
        FishingBoard.Build("BasraBoard", TableLayout.Between(138, 176), TableLayout.Between(216, 292), TableLayout.Between(14, 20));
}

abstract class RondaBoard : ITemplate
{
    public static SceneObject Build()
    {
        var board = FishingBoard.Build(
            "RondaBoard",
            TableLayout.Between(114, 150),
            TableLayout.Between(266, 318),
            96,
            TableLayout.Between(-74, -126)
        );
        board.Children.Add(Darba.Build());
        return board;
    }
}
