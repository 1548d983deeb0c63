using System.Globalization;
using System.Numerics;
using Quorzel.Interface;
using Quorzel.Rules.Tonj;

[assembly: Template<Quorzel.TonjBoard>("InGame/Boards/TonjBoard")]

namespace Quorzel;

/// <summary>
/// Each player's piles lie beside the picture. Between them are the foundations in one row, and two rows of houses on
/// either side of it.
/// </summary>
abstract class TonjBoard : ITemplate
{
    const float Middle = 108;

    /// <summary>Slow enough to see what the other player does.</summary>
    const float Glide = 0.2f;

    const float FoundationWidth = 108,
        FoundationDistance = 118;
    const float HouseWidth = 150,
        HouseArea = 472,
        HouseDistance = 486,
        Showing = 46,
        FirstHouses = 192,
        LastHouses = 408;
    const float PileWidth = 150,
        PileDistance = 160,
        FirstPile = 226,
        CountBelow = 92;

    /// <summary>The mark of the player's turn stands beside the picture.</summary>
    const float OwnPilesBelow = 176;

    /// <summary>The names of a player's piles, by their place beside the picture.</summary>
    static readonly (string Name, float X, string Mark)[] piles =
    [
        ("starter", -FirstPile, "card-place"),
        ("fire", FirstPile, "fire-place"),
        ("deck", FirstPile + PileDistance, "deck-place"),
    ];

    public static SceneObject Build()
    {
        var cards = CardTable.World("Cards", CardTable.Pool());
        cards.Components.Add(new RaycastInputController { cardScaleOutOfStack = CardTable.ScaleFor(HouseWidth) });
        var board = new SceneObject("TonjBoard");
        for (var number = 0; number < TonjRules.Foundations; number++)
        {
            var place = new Vector2((number - (TonjRules.Foundations - 1) / 2f) * FoundationDistance, Middle);
            board.Children.Add(Mark(place, FoundationWidth, suit: number % 4));
            cards.Children.Add(Pile(string.Create(CultureInfo.InvariantCulture, $"stack_t_{number}"), place, FoundationWidth));
        }
        for (var number = 0; number < TonjRules.Houses; number++)
        {
            var (row, side) = (number / 2, number % 2 == 0 ? -1 : 1);
            var height = row switch
            {
                0 => LastHouses,
                1 => FirstHouses,
                2 => -FirstHouses,
                _ => -LastHouses,
            };
            var place = new Vector2(side * HouseDistance / 2, Middle + height);
            board.Children.Add(Mark(place - new Vector2((HouseArea - HouseWidth) / 2, 0), HouseWidth));
            cards.Children.Add(House(number, place));
        }
        foreach (var seat in new[] { 0, 2 })
        {
            foreach (var (name, x, mark) in piles)
            {
                var (stack, place) = (
                    $"stack_p_{seat}_{name}",
                    new Vector2(x, TableLayout.Current.Seats[seat].Middle.Y - (seat == 0 ? OwnPilesBelow : 0))
                );
                board.Children.Add(Mark(place, PileWidth, mark));
                cards.Children.Add(Pile(stack, place, PileWidth));
                var count = StackCardsCounter.Build(stack);
                count.Transform.AnchoredPosition = place - new Vector2(0, CountBelow);
                board.Children.Add(count);
            }
        }
        board.Children.Add(cards);
        board.Children.Add(TonjStamps.Build());
        board.Children.Add(PlayCardHint.Build("tonj.hint.open", "TonjOpenHint", static () => !Tonj.PlaysDeck));
        board.Children.Add(PlayCardHint.Build("tonj.hint.discard", "TonjDiscardHint", static () => Tonj.PlaysDeck));
        return board;
    }

    /// <summary>Nobody holds a hand, so the table reaches down to the buttons, and its rail beyond the screen.</summary>
    public static TableLayout Arrange(TableLayout usual) =>
        usual with
        {
            Cloth = new(0, 50, 1300, 1840),
            Dealer = new(0, Middle),
            Hint = new(0, -908),
            Seats =
            [
                .. usual.Seats.Select(
                    (seat, screenSeat) =>
                        screenSeat switch
                        {
                            0 => seat with { Middle = new(0, Middle - 622) },
                            2 => seat with { Middle = new(0, Middle + 660) },
                            _ => seat,
                        }
                ),
            ],
        };

    static SceneObject Pile(string name, Vector2 place, float width) =>
        Stack(name, place, width, CardSize(width), new StackUI(), new() { stackType = StacksType.Zero });

    static SceneObject House(int number, Vector2 place) =>
        Stack(
            string.Create(CultureInfo.InvariantCulture, $"stack_h_{number}"),
            place,
            HouseWidth,
            new(HouseArea, CardSize(HouseWidth).Y),
            new HouseStackUI(),
            new() { stackType = StacksType.HorizontaLeft, spacing = (Showing - HouseWidth) / TableLayout.UnitsInWorld }
        );

    static SceneObject Stack(string name, Vector2 place, float cardWidth, Vector2 size, StackUI drawnBy, StackSortingController sorting)
    {
        (sorting.cardScale, sorting.useStackScaling, sorting.cardSpeedTime) = (CardTable.ScaleFor(cardWidth), true, Glide);
        return new(name)
        {
            Layer = CardTable.StackLayer,
            Transform = { LocalPosition = CardTable.At(place) },
            Components =
            {
                new BoxCollider { Size = size / TableLayout.UnitsInWorld },
                new StackMarkerBounds(),
                sorting,
                drawnBy,
            },
        };
    }

    /// <summary>Where a pile lies, also while it is empty.</summary>
    /// <param name="suit">The one that grows there, if any.</param>
    static SceneObject Mark(Vector2 place, float width, string picture = "card-place", int? suit = null)
    {
        var mark = new Artwork("Marks/" + picture, CardSize(width))
        {
            Image = { KeepsProportions = false },
            Transform = { AnchoredPosition = place },
        };
        if (suit is { } grown)
        {
            var sign = new Artwork(null, width * 0.45f);
            HandPictures.Show(sign.Image, grown.ToString(CultureInfo.InvariantCulture));
            sign.Image.Color = Theme.BrassLight;
            mark.Children.Add(sign);
        }
        return mark;
    }

    static Vector2 CardSize(float width) => CardDesign.Current.Size * width / CardDesign.Current.Size.X;
}
