/*
 * Builds the scene for this game and holds the geometry of its board. Build puts together the
 * seats, popups, the board from BuildBoard and the card area from Cards; Arrange adapts the usual
 * layout to make room for them. PlaceOf turns a cell number into a position by working out its
 * place on one arm, with OnTrack for track cells, and rotating that to the right arm. Sizes are in
 * canvas units and are divided by TableLayout.UnitsInWorld for world positions.
 */
using System.Numerics;
using Quorzel.Games.Cards;
using Quorzel.Games.Zadezuza;
using Quorzel.Rules.Zadezuza;
using SkiaSharp;

[assembly: Template<ZadezuzaTable>("Scenes/Games/Zadezuza")]

namespace Quorzel.Games.Zadezuza;

/// <summary>Shows the bottom seat as players or as watchers see it.</summary>
sealed class ZadezuzaUI : TableUIController;

/// <summary>The table: a board that turns, the marbles on it, the pile in its middle, and the cards of all players.</summary>
abstract class ZadezuzaTable : ITemplate
{
    /// <summary>
    /// SeatsAbove and Held are sorting orders, not sizes. From back to front the InGame layer holds
    /// the board at 0, bases at 1, marbles at 12 or 14, the pile from 100, dealing at 150, the hand
    /// at 200, a held card at 300 and the seats at 1000.
    /// </summary>
    const float BoardSize = 1060,
        Pitch = 47,
        PileWidth = 150,
        BackWidth = 54,
        HandWidth = 200,
        SeatsAbove = 1000,
        Held = 300;

    /// <summary>From the middle of the board to the end of an arm.</summary>
    const float ArmEnd = 8 * Pitch + 3 * Step;

    /// <summary>
    /// What a diagonal step covers along each axis, 47 × 0.7071 = 33.2, so that diagonal neighbours
    /// are also one Pitch apart. An arm measures two pitches to its neighbour's side, three such
    /// steps and six pitches along its own side, hence 8 and 3 in ArmEnd.
    /// </summary>
    const float Step = Pitch * 0.70710678f;

    /// <summary>By seat.</summary>
    public static readonly string[] Colours = ["red", "yellow", "green", "blue"];

    /// <summary>
    /// Both follow the seat order of Colours, so the three lists must change together.
    /// </summary>
    public static readonly SKColor[] Plain = [new(0xFFD3243F), new(0xFFEBA92A), new(0xFF23995C), new(0xFF2C79C4)],
        Bright = [new(0xFFFF8A8F), new(0xFFFFE9A0), new(0xFF9BE8B4), new(0xFF9AD4FF)];

    public static readonly Vector2 Middle = new(0, 185);

    /// <summary>
    /// Replaces only the parts named and needs at least four seats in the usual layout. The board
    /// reaches from 185 - 530 = -345 to 715 in height, so seat 0 at -414 and seat 2 at 870 lie
    /// beyond it, while the side seats lie over it.
    /// </summary>
    public static TableLayout Arrange(TableLayout usual) =>
        usual with
        {
            Cloth = new(Middle.X, Middle.Y, BoardSize, BoardSize),
            Seats =
            [
                usual.Seats[0] with
                {
                    Middle = new(0, -414),
                },
                usual.Seats[1] with
                {
                    Middle = new(414, 265),
                },
                usual.Seats[2] with
                {
                    Middle = new(0, 870),
                },
                usual.Seats[3] with
                {
                    Middle = new(-414, 265),
                },
            ],
            Hand = usual.Hand with { Area = usual.Hand.Area with { Y = -776 } },
            // Above the hand stand the prompts.
            Hint = new(0, -922),
        };

    public static SceneObject Build()
    {
        // The bottom seat exists twice, for watching and for playing; ZadezuzaUI receives both.
        var (watched, played) = (BoardSeat.Build(0), BoardSeat.Build(0, isPlaying: true));
        SceneObject[] others = [.. Enumerable.Range(1, 3).Select(seat => BoardSeat.Build(seat))];
        var seats = new SceneObject("Seats")
        {
            Components =
            {
                new Canvas
                {
                    OverridesSorting = true,
                    SortingLayer = SortingLayer.InGame,
                    SortingOrder = (int)SeatsAbove,
                },
                new RayTester(),
            },
            Children = { watched, played },
        };
        seats.Transform.Fill();
        foreach (var other in others)
            seats.Children.Add(other);
        // Built before the board, because the marble selector on the board requires it.
        var chooser = ZadezuzaAdjacentMarblesSelector.Build();
        var background = new SceneObject("Background") { ActiveSelf = false, Components = { new Image { TakesRays = false } } };
        background.Transform.Fill();
        var board = BuildBoard(chooser.Get<ZadezuzaAdjacentMarblesSelector>()!, background.Get<Image>()!);
        // The list others begins with seat 1, so the rotator receives seats 1 and 3, the two at
        // the sides.
        var table = new SceneObject("Zadezuza")
        {
            Components =
            {
                new InGameData(),
                new ZadezuzaUI { player0 = watched, player0Playing = played },
            },
            Children =
            {
                background,
                Cards(board),
                seats,
                ZadezuzaBoardRotator.Build(others[0], others[2]),
                PlayCardHint.Build("ingame.hint.play_card", PlayCardHint.Key, static () => !ZadezuzaHelper.HasThrown),
                ZadezuzaTextPrompt.Build(),
                ZadezuzaActionsPopup.Build(),
                chooser,
            },
        };
        table.Transform.Fill();
        return table;
    }

    /// <param name="size">In units of the canvas.</param>
    public static SpriteRenderer Picture(string name, float size, int order) =>
        new()
        {
            Sprite = Resources.Load<Sprite>("Zadezuza/" + name),
            Size = new(size / TableLayout.UnitsInWorld),
            SortingLayer = SortingLayer.InGame,
            SortingOrder = order,
        };

    /// <summary>Where a cell of the track or of a lane lies, from the middle of a board that is not turned.</summary>
    public static Vector2 PlaceOf(int cell)
    {
        // Each arm has 19 track cells, and cell 0 is the fifth of the first arm, hence the shift
        // by 4. Cell 15 gives 19, the first place of arm 1; cells 72 to 75 wrap round to places 0
        // to 3 of arm 0. In a lane, offset 5 is the second cell of arm 1, two pitches in from its
        // end.
        var (arm, place) = MarbleBoard.IsLane(cell)
            ? ((cell - MarbleBoard.FirstOfLanes) / 4, new(0, (cell - MarbleBoard.FirstOfLanes) % 4 * Pitch + Pitch - ArmEnd))
            : ((cell + 4) / 19 % 4, OnTrack((cell + 4) % 19));
        // The negative angle takes the arms clockwise, from the bottom to the left.
        return Vector2.Transform(place, Matrix3x2.CreateRotation(-MathF.PI / 2 * arm)) / TableLayout.UnitsInWorld;
    }

    /// <summary>The five cells at the end of the first arm, up its side, and out to the next one.</summary>
    static Vector2 OnTrack(int cell) =>
        cell switch
        {
            < 5 => new((2 - cell) * Pitch, -ArmEnd),
            < 11 => new(-2 * Pitch, (cell - 4) * Pitch - ArmEnd),
            < 13 => new(-2 * Pitch - (cell - 10) * Step, 6 * Pitch + (cell - 10) * Step - ArmEnd),
            _ => new(-ArmEnd + (19 - cell) * Pitch, -2 * Pitch),
        };

    static SceneObject BuildBoard(ZadezuzaAdjacentMarblesSelector chooser, Image background)
    {
        var seats = ZadezuzaHelper.Seats;
        var picture = new SceneObject("Picture") { Components = { Picture("board", BoardSize, 0) } };
        SceneObject[] bases = [.. Enumerable.Range(0, seats).Select(Base)];
        // Track, lanes and bases each get a hole. The numbers must not overlap, because Holes is
        // keyed by them and ToDictionary throws on duplicates.
        int[] cells =
        [
            .. Enumerable.Range(0, MarbleBoard.Track),
            .. Enumerable.Range(0, seats).SelectMany(seat => Enumerable.Range(MarbleBoard.LaneOf(seat, seats), MarbleBoard.MarblesEach)),
            .. Enumerable.Range(0, seats * MarbleBoard.MarblesEach).Select(MarbleBoard.BaseOf),
        ];
        // Marbles are built in the order of their numbers, and the other classes index Marbles by
        // pawn id, so this order must be kept.
        SceneObject[] holes = [.. cells.Select(ZadezuzaHole.Build)],
            marbles = [.. Enumerable.Range(0, seats * MarbleBoard.MarblesEach).Select(ZadezuzaMarble.Build)];
        var board = new SceneObject("Board")
        {
            Transform = { LocalPosition = CardTable.At(Middle) },
            Components =
            {
                new ZadezuzaManager
                {
                    board = picture,
                    bases = bases,
                    Holes = holes.Select(hole => hole.Get<ZadezuzaHole>()!).ToDictionary(hole => hole.Cell),
                    Marbles = [.. marbles.Select(marble => marble.Get<ZadezuzaMarble>()!)],
                },
                new ZadezuzaMovementController(),
                new ZadezuzaPathHighlighter(),
                new ZadezuzaMarbleSelector { adjacentMarblesSelector = chooser },
                new ZadezuzaThemeManager { boardSpriteRenderer = picture.Get<SpriteRenderer>()!, background = background },
            },
            Children = { picture },
        };
        foreach (var part in (SceneObject[])[.. bases, .. holes, .. marbles])
            board.Children.Add(part);
        return board;
    }

    static SceneObject Base(int seat)
    {
        var picture = Picture("home", 150, 1);
        picture.Color = Plain[seat];
        return new($"Base{seat}") { Components = { picture } };
    }

    static SceneObject Cards(SceneObject board)
    {
        var layout = TableLayout.Current;
        // The hand and the holder for a dragged card share this scale, so that a card keeps its
        // size when it leaves the row.
        var scale = CardTable.ScaleFor(HandWidth);
        var held = new SceneObject("Held")
        {
            Transform = { LocalScale = new(scale, scale, 1) },
            Components =
            {
                new SortingGroup { SortingLayer = SortingLayer.InGame, SortingOrder = (int)Held },
            },
        };
        // Created ahead of the hand because ZadezuzaCardsController needs the same row.
        var row = new PlayableElementsController
        {
            elementWidth = 2.94f,
            elementHeight = 4,
            preferredSpacing = 0.2f,
            parentOfDisconnectedElement = held.Transform,
        };
        var cards = CardTable.World(
            "Cards",
            CardTable.Pool(),
            board,
            Fire(),
            held,
            new SceneObject("Hand")
            {
                Transform = { LocalPosition = CardTable.At(layout.Hand.Area.Middle), LocalScale = new(scale, scale, 1) },
                Components =
                {
                    new SortingGroup { SortingLayer = SortingLayer.InGame, SortingOrder = 200 },
                    row,
                },
            }
        );
        cards.Components.Add(new CardsManager());
        cards.Children.Add(
            new SceneObject("Dealing")
            {
                Components =
                {
                    new SortingGroup { SortingLayer = SortingLayer.InGame, SortingOrder = 150 },
                    new CardsDealer { cardsPerFirstDeal = 2, cardsPerDeal = 2 },
                    new ZadezuzaCardsController { controllerRow1 = row },
                },
            }
        );
        // Starts at 1, since seat 0 has the open hand instead of a stack of backs.
        for (var seat = 1; seat < layout.Seats.Length; seat++)
            cards.Children.Add(PlayerStackRenderer.Behind(seat, BackWidth));
        return cards;
    }

    /// <summary>
    /// Lies at the same Middle as the board but is an object of its own, not one of the board's
    /// children. Starting at order 100 keeps the pile above the marbles.
    /// </summary>
    static SceneObject Fire() =>
        new(CardsHelper.FireStackId)
        {
            Transform = { LocalPosition = CardTable.At(Middle) },
            Components =
            {
                new RandomPlacer { scale = CardTable.ScaleFor(PileWidth), stackRadius = 0.16f },
                new BurnStackRenderer { maxCount = 6, startSortingOrder = 100 },
            },
        };
}
