using System.Numerics;
using Newtonsoft.Json.Linq;
using Quorzel.Interface;
using Quorzel.Rules.Ludo;

[assembly: Template<Quorzel.LudoTable>("Scenes/Games/Ludo")]

namespace Quorzel;

/// <summary>The table of Ludo: a board that turns in its frame, the pawns, and the dice of all players.</summary>
abstract class LudoTable : ITemplate
{
    /// <summary>Of the board with its frame.</summary>
    public const float Width = 1048,
        Height = 1056;

    const float Cell = 66,
        TrayOpened = 288,
        PawnFoot = 0.13f;
    const int PawnLayer = 9;

    static readonly string[] colours = ["red", "blue", "yellow", "green"];

    /// <summary>Where each colour's pawns wait, in the first one's corner and counted from the middle of the board.</summary>
    static readonly Vector2[] yard = [new(-357, -237), new(-237, -237), new(-357, -357), new(-237, -357)];

    /// <summary>Of what lies beside the seats: a row above the board and one below it are lower than the corners of a tall screen.</summary>
    static float Size => TableLayout.Current.IsWide ? 1 : TableLayout.Between(0.57f, 1);

    /// <summary>Of the bubble with another player's die, which stands in those rows too.</summary>
    public static float BubbleSize => TableLayout.Current.IsWide ? 1 : TableLayout.Between(0.72f, 1);

    /// <summary>The middle of the player's own die.</summary>
    static Vector2 Die => TableLayout.Current.IsWide ? new(-720, -394) : new(0, TableLayout.Between(-588, -730));

    public static SceneObject Build()
    {
        var (watched, played) = (BoardSeat.Build(0), BoardSeat.Build(0, isPlaying: true));
        var stacks = Stacks();
        var table = new SceneObject("Ludo")
        {
            Components =
            {
                new InGameData(),
                new LudoUIController
                {
                    player0 = watched,
                    player0Playing = played,
                    playersDicesStack = [.. stacks.Select(stack => stack.Get<StackedDicesController>()!)],
                },
            },
            Children = { watched, played, BoardSeat.Build(1), BoardSeat.Build(2), BoardSeat.Build(3), BuildBoard(stacks) },
        };
        table.Children.Add(
            PlayCardHint.Build("ingame.ludo.hint.throw", "LudoThrowHint", static () =>
                GameStore.Read("valid_roll") is JValue { Value: true }
            )
        );
        table.Children.Add(
            PlayCardHint.Build("ingame.ludo.hint.move", "LudoMoveHint", static () => GameStore.Read("valid_moves") is JArray { Count: > 0 })
        );
        table.Transform.Fill();
        return table;
    }

    public static SpriteRenderer Picture(string name, Vector2 size, int order) =>
        new()
        {
            Sprite = Resources.Load<Sprite>("Ludo/" + name),
            Size = size,
            SortingLayer = SortingLayer.InGame,
            SortingOrder = order,
        };

    static Vector2 At(float x, float y) => new Vector2(x, y) / TableLayout.UnitsInWorld;

    /// <summary>From a place on the screen to the board's own units.</summary>
    static Vector2 OnBoard(Vector2 place) => (place - TableLayout.Current.Cloth.Middle) / TableLayout.UnitsInWorld;

    static SceneObject BuildBoard(SceneObject[] stacks)
    {
        var turning = new SceneObject("BoardBG") { Components = { Picture("board", At(990, 990), 1) } };
        foreach (var cell in Enumerable.Range(0, LudoBoard.HomeOf(LudoBoard.Colours - 1) + 1))
            turning.Children.Add(LudoCell.Build(cell, PlaceOf(cell)));
        SceneObject[] pawns = [.. Enumerable.Range(0, LudoBoard.Pawns).Select(Pawn)];
        var options = LudoOptionsTooltip.Build();
        var world = CardTable.World(
            "Board",
            new SceneObject("Frame")
            {
                Transform = { AnchoredPosition = At(0, -4) },
                Components = { Picture("frame", At(Width, Height), 0) },
            },
            turning,
            new SceneObject("Pawns"),
            Dice(),
            LudoDiceTooltip.Build([.. TableLayout.Current.Seats.Select(BesideSeat)], Stars(0.6f)),
            options
        );
        world.Transform.AnchoredPosition = TableLayout.Current.Cloth.Middle;
        foreach (var pawn in pawns)
            world.Find("Pawns")!.Children.Add(pawn);
        foreach (var stack in stacks)
            world.Children.Add(stack);
        world.Components.Add(
            new LudoBoardController
            {
                cells = [.. turning.Children.Select(cell => cell.Get<LudoCell>()!)],
                pawns = [.. pawns.Select(pawn => pawn.Get<LudoPawn>()!)],
                boardBG = turning,
                optionsTooltip = options.Get<LudoOptionsTooltip>()!,
            }
        );
        return world;
    }

    /// <summary>Each colour's quarter is that of the one before it, turned with the clock.</summary>
    static Vector2 PlaceOf(int cell)
    {
        var (colour, place) = cell < LudoBoard.FirstOfTrack ? (LudoBoard.ColourOf(cell), yard[cell % LudoBoard.PawnsEach]) : OnTrack(cell);
        return Vector2.Transform(place, Matrix3x2.CreateRotation(-MathF.PI / 2 * colour)) / TableLayout.UnitsInWorld;
    }

    static (int Colour, Vector2 Place) OnTrack(int cell)
    {
        for (var colour = 0; ; colour++)
        {
            for (var steps = 0; steps <= LudoBoard.WayHome; steps++)
            {
                if (LudoBoard.CellAt(colour, steps) == cell && (steps <= 12 || steps > LudoBoard.LastOnTrack))
                    return (colour, Cell * GridPlace(steps));
            }
        }
    }

    /// <summary>In cells from the middle of the board: up one arm, out along the next, round its end, and at last up the lane.</summary>
    static Vector2 GridPlace(int steps) =>
        steps switch
        {
            < 5 => new(-1, -6 + steps),
            < 11 => new(3 - steps, -1),
            11 => new(-7, 0),
            12 => new(-7, 1),
            LudoBoard.WayHome => new(0, -0.95f),
            _ => new(0, -6 + steps - LudoBoard.LastOnTrack - 1),
        };

    static SceneObject Pawn(int id)
    {
        var picture = Picture("pawn-" + colours[LudoBoard.ColourOf(id)], At(78, 100), 0);
        var ring = Picture("pawn-ring", At(84, 84), 4);
        var collider = new BoxCollider
        {
            Size = At(92, 110),
            Offset = new(0, PawnFoot),
            Enabled = false,
        };
        ParticleEmitter home = Stars(0.5f),
            capture = Stars(0.9f);
        var area = new SceneObject("Area")
        {
            Transform = { AnchoredPosition = new(0, PawnFoot) },
            Children = { new SceneObject("Picture") { Components = { picture } } },
        };
        var highlight = new SceneObject("Highlight") { ActiveSelf = false, Components = { ring } };
        var body = new SceneObject("Body") { Children = { highlight, area } };
        return new SceneObject($"Pawn{id}")
        {
            Layer = PawnLayer,
            Components =
            {
                collider,
                new LudoPawn
                {
                    pawnID = id,
                    sprite = picture,
                    body = body,
                    highlight = ring,
                    selectableArea = area,
                    collider2D = collider,
                    homeParticle = home,
                    captureParticle = capture,
                },
            },
            Children =
            {
                body,
                new SceneObject("Home") { Components = { home } },
                new SceneObject("Capture") { Components = { capture } },
            },
        };
    }

    static ParticleEmitter Stars(float reach) =>
        new()
        {
            Sprite = Resources.Load<Sprite>("Ludo/trail"),
            PlayWhenEnabled = false,
            Burst = 14,
            Lifetime = new(0.4f, 0.8f),
            Speed = new(reach, 3 * reach),
            Size = new(0.1f, 0.24f),
            SizeOverLife = [1, 0.6f],
            ColorOverLife = [Theme.BrassLight, Theme.Brass, Theme.Brass.WithAlpha(0)],
            Spin = new(-120, 120),
            SortingLayer = SortingLayer.InGame,
            SortingOrder = 250,
        };

    static SceneObject Dice()
    {
        SceneObject face = DieFace.Build("Face", 0.8f, 220),
            tumbling = TumblingDie.Build(0.8f, 220);
        tumbling.ActiveSelf = false;
        var stars = Stars(1);
        var holder = new SceneObject("Holder")
        {
            Children =
            {
                face,
                tumbling,
                new SceneObject("Stars") { Components = { stars } },
            },
        };
        var tray = new SceneObject("Tray") { Components = { Picture("dice-tray", At(192, 192), 5) }, Children = { holder } };
        var button = new Button { Tints = Tints.None, Interactable = false };
        return new SceneObject("MyDice")
        {
            Transform = { AnchoredPosition = OnBoard(Die), LocalScale = new(Size / TableLayout.UnitsInWorld) },
            // Held, it goes over the board.
            Components =
            {
                new Canvas
                {
                    OverridesSorting = true,
                    SortingLayer = SortingLayer.InGame,
                    SortingOrder = 220,
                },
                new RayTester(),
            },
            Children =
            {
                new SceneObject("Die")
                {
                    Transform = { Size = new(TrayOpened) },
                    // The keyboard reaches it too.
                    Components =
                    {
                        new Image { Color = SkiaSharp.SKColors.Transparent },
                        button,
                        new LudoDiceController
                        {
                            button = button,
                            tooltip = tray,
                            holder = holder,
                            diceAnimation = tumbling,
                            diceAnimationSprite = face.Get<DieFace>()!,
                            stars = stars,
                        },
                    },
                    Children =
                    {
                        new SceneObject("InWorld") { Transform = { LocalScale = new(TableLayout.UnitsInWorld) }, Children = { tray } },
                    },
                },
            },
        };
    }

    static SceneObject[] Stacks()
    {
        var table = TableLayout.Current;
        // Beside a wide table's seats there is room below the names only.
        var (others, own) = table.IsWide
            ? (new Vector2(-54, -170), new Vector2(-720, -224))
            : (new(TableLayout.Between(415, 160), TableLayout.Between(0, -110)), Die + new Vector2(TableLayout.Between(133, 308), 0));
        return
        [
            .. table.Seats.Select(
                (seat, place) =>
                    StackedDicesController.Build(
                        $"Dices{place}",
                        OnBoard(Inwards(seat, others)),
                        TableLayout.Between(0.38f, 0.46f),
                        -MathF.Sign(seat.Middle.X)
                    )
            ),
            StackedDicesController.Build("MyDices", OnBoard(own), table.IsWide ? 0.5f : TableLayout.Between(0.32f, 0.66f), isOwn: true),
        ];
    }

    static Vector2 BesideSeat(SeatPlace seat) =>
        OnBoard(Inwards(seat, new(TableLayout.Current.IsWide ? 190 : TableLayout.Between(338, 190), 0)));

    /// <param name="way">From the picture towards the middle, and upwards.</param>
    static Vector2 Inwards(SeatPlace seat, Vector2 way) => seat.Middle + way * new Vector2(-MathF.Sign(seat.Middle.X), 1);
}
