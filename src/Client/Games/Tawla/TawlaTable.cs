using System.Numerics;
using Newtonsoft.Json.Linq;

[assembly: Template<Quorzel.TawlaTable>("Scenes/Games/Tawla")]

namespace Quorzel;

/// <summary>Nothing at this table but the seat depends on whether one plays.</summary>
public sealed class TawlaUIController : TableUIController;

/// <summary>The table of all Tawla games. Measures are taken from the picture of the board, counted from its upper left corner.</summary>
abstract partial class TawlaTable : ITemplate
{
    /// <summary>As wide as an upright screen.</summary>
    public const float Width = 1080,
        Height = 1400;

    /// <summary>The rows of points: their outer ends, and how far apart they lie.</summary>
    const float PointEdge = 58,
        PointLength = 500,
        PointWidth = 76.7f,
        FirstPoint = 987.7f,
        SeventhPoint = 475.7f;

    /// <summary>The boxes, which slide out by as much.</summary>
    const float BoxX = 882,
        BoxOut = 40,
        BoxIn = 56,
        FirstInBox = 140;

    const int CellLayer = 9,
        Pawns = 30;

    const int UnderBoard = -2,
        OnBoard = 1,
        OverPawns = 70;

    public static SceneObject Build()
    {
        var board = BuildBoard();
        // The box slides out at the right.
        var (watched, played) = (BoardSeat.Build(0), BoardSeat.Build(0, isPlaying: true, turnMarkAt: -1));
        var table = new SceneObject("Tawla")
        {
            Components =
            {
                new InGameData(),
                new TawlaUIController { player0 = watched, player0Playing = played },
            },
            Children =
            {
                watched,
                played,
                BoardSeat.Build(2),
                board,
                PlayCardHint.Build("ingame.tawla.hint.move", "TawlaMoveHint", static () =>
                    TawlaBoardController.CanMove && GameStore.Read("valid_moves") is JArray { Count: > 0 }
                ),
            },
        };
        table.Transform.Fill();
        return table;
    }

    /// <summary>From a point of the picture to the board's own units.</summary>
    static Vector2 At(float x, float y) => new Vector2(x - Width / 2, Height / 2 - y) / TableLayout.UnitsInWorld;

    static SceneObject BuildBoard()
    {
        SceneObject[] pawns = [.. Enumerable.Range(0, Pawns).Select(Pawn)],
            places = [.. Enumerable.Range(0, 26).Select(Place)];
        SceneObject[] graveyards = [Graveyard(766), Graveyard(634)];
        SceneObject ring = Mark("Ring", "ring", 0.86f),
            wrong = Mark("Wrong", "ring-wrong", 0.86f),
            from = Mark("LastFrom", "last-from", 0.75f),
            to = Mark("LastTo", "last-to", 0.83f);
        wrong.Components.Add(new TawlaWrongPawnSelectedAnimation());
        from.Get<SpriteRenderer>()!.SortingOrder = OnBoard + 1;
        var board = CardTable.World(
            "Board",
            new SceneObject("Picture") { Components = { Picture("board", new Vector2(Width, Height) / TableLayout.UnitsInWorld, 0) } },
            new SceneObject("Cells"),
            new SceneObject("Pawns"),
            ring,
            wrong,
            from,
            to,
            graveyards[0],
            graveyards[1]
        );
        board.Transform.AnchoredPosition = TableLayout.Current.Cloth.Middle;
        foreach (var place in places)
            board.Find("Cells")!.Children.Add(place);
        foreach (var pawn in pawns)
            board.Find("Pawns")!.Children.Add(pawn);
        board.Components.Add(
            new TawlaBoardController
            {
                pawns = [.. pawns.Select(pawn => pawn.Get<TawlaPawnController>()!)],
                places = [.. places.Select(place => place.Get<TawlaCellController>()!)],
                graveyard = [.. graveyards.Select(graveyard => graveyard.Get<TawlaSheeshbeeshGraveyard>()!)],
                pawnRing = ring,
                wrongPawnObj = wrong,
            }
        );
        board.Components.Add(new TawlaRaycastInputController { cellLayer = CellLayer });
        board.Children.Add(
            new SceneObject("Last")
            {
                Components =
                {
                    new TawlaLastMove { from = from, to = to },
                },
            }
        );
        board.Children.Add(Dice());
        return board;
    }

    static SceneObject Pawn(int id)
    {
        var picture = Picture("pawn-white", TawlaPawnController.Large, 0);
        return new($"Pawn{id}")
        {
            Components =
            {
                picture,
                new TawlaPawnController { ID = id, SpriteRenderer = picture },
            },
        };
    }

    static SceneObject Place(int place) => place is 0 or 25 ? Box(isUpper: place == 0) : Point(place);

    static SceneObject Point(int place)
    {
        var isUpper = place <= 12;
        var column = isUpper ? place - 1 : 24 - place;
        var x = column < 6 ? FirstPoint - column * PointWidth : SeventhPoint - (column - 6) * PointWidth;
        var y = PointEdge + PointLength / 2;
        // Drawn as the upper row has them.
        var turn = isUpper ? 0 : 180;
        var line = new SceneObject("TawlaValidCellLine")
        {
            ActiveSelf = false,
            Transform = { Angle = turn },
            Components = { Picture("cell-line", new Vector2(84, 516) / TableLayout.UnitsInWorld, OnBoard), Pulse() },
        };
        var landing = new SceneObject("Landing")
        {
            Components =
            {
                Picture("landing", TawlaPawnController.Large, OverPawns),
                new TawlaScaleAnimation { scaleTo = 1 },
            },
        };
        var highlight = new SceneObject("CellHighlight")
        {
            ActiveSelf = false,
            Children =
            {
                new SceneObject("Light")
                {
                    Transform = { Angle = turn },
                    Components = { Picture("cell-highlight", new Vector2(80, 508) / TableLayout.UnitsInWorld, OnBoard) },
                },
                landing,
            },
        };
        var counter = TawlaBoxCounter.Build(new(0, (isUpper ? -1 : 1) * CounterFromMiddle));
        var arrow =
            place == 1
                ? new SceneObject("ArrowTurn")
                {
                    ActiveSelf = false,
                    Transform = { AnchoredPosition = At(FirstPoint - 99, 474) - At(FirstPoint, y) },
                    Components = { Picture("arrow-turn", new Vector2(210, 84) / TableLayout.UnitsInWorld, OverPawns) },
                }
                : null;
        var tapped = new BoxCollider { Size = new Vector2(PointWidth, PointLength) / TableLayout.UnitsInWorld };
        var point = new SceneObject($"Place{place}")
        {
            Layer = CellLayer,
            Transform = { AnchoredPosition = At(x, isUpper ? y : Height - y) },
            Components =
            {
                tapped,
                new TawlaCellController
                {
                    boxCollider2D = tapped,
                    boxCounter = counter.Get<TawlaBoxCounter>(),
                    validCellSprite = line.Get<SpriteRenderer>(),
                    validCellAnimator = line.Get<Animator>(),
                    arrowTurn = arrow,
                    cellHighlightParticle = highlight,
                    landing = landing,
                },
            },
            Children = { line, highlight, counter },
        };
        if (arrow is not null)
            point.Children.Add(arrow);
        return point;
    }

    /// <summary>Just behind a column that is as long as it gets.</summary>
    const float CounterFromMiddle = 0.75f;

    static SceneObject Box(bool isUpper)
    {
        var size = new Vector2(332, 112) / TableLayout.UnitsInWorld;
        float Y(float y) => At(0, isUpper ? y : Height - y).Y;
        var first = new SceneObject("FirstPawnPos")
        {
            Transform = { AnchoredPosition = new(FirstInBox / TableLayout.UnitsInWorld, (isUpper ? 4 : -4) / TableLayout.UnitsInWorld) },
        };
        var light = new SceneObject("CellHighlight") { ActiveSelf = false, Components = { Picture("drawer-lit", size, UnderBoard + 1) } };
        var tapped = new BoxCollider { Size = size };
        var cell = new TawlaCellController
        {
            boxCollider2D = tapped,
            firstPawnPos = first.Transform,
            cellHighlightParticle = light,
        };
        return new(isUpper ? "Place0" : "Place25")
        {
            Layer = CellLayer,
            Transform = { AnchoredPosition = new(At(BoxX, 0).X, Y(-BoxOut)) },
            Components =
            {
                Picture("drawer", size, UnderBoard),
                tapped,
                cell,
                new TawlaCellContainerPos
                {
                    cellController = cell,
                    hideY = Y(BoxIn),
                    showY = Y(-BoxOut),
                },
            },
            Children = { first, light },
        };
    }

    static SceneObject Graveyard(float y)
    {
        var size = new Vector2(118) / TableLayout.UnitsInWorld;
        var light = new SceneObject("Light") { ActiveSelf = false, Components = { Picture("graveyard-lit", size, OnBoard + 1), Pulse() } };
        var counter = TawlaBoxCounter.Build(new(0.42f, 0.3f), showCount: 1);
        return new("Graveyard")
        {
            ActiveSelf = false,
            Layer = CellLayer,
            Transform = { AnchoredPosition = At(Width / 2, y) },
            Components =
            {
                Picture("graveyard", size, OnBoard),
                new BoxCollider { Size = size },
                new TawlaSheeshbeeshGraveyard
                {
                    boxCounter = counter.Get<TawlaBoxCounter>()!,
                    validCellSprite = light.Get<SpriteRenderer>()!,
                    validCellAnimator = light.Get<Animator>()!,
                },
            },
            Children = { light, counter },
        };
    }

    static SceneObject Mark(string name, string picture, float size) =>
        new(name) { ActiveSelf = false, Components = { Picture(picture, new(size), OnBoard) } };

    static SpriteRenderer Picture(string name, Vector2 size, int order) =>
        new()
        {
            Sprite = TawlaBoardController.Picture(name),
            Size = size,
            SortingLayer = SortingLayer.InGame,
            SortingOrder = order,
        };

    /// <summary>A source breathes, a destination does not.</summary>
    static Animator Pulse() =>
        new()
        {
            States =
            {
                new("scale_down_up", true, static animator =>
                    animator.Object.Get<SpriteRenderer>()!.FadeTo(0.35f, 0.7).Ease(Ease.InOutSine).Loop(thereAndBack: true)
                ),
                new(static animator => animator.Object.Get<SpriteRenderer>()!.FadeTo(1, 0.1)),
            },
        };
}
