/*
 * Assembles the whole pool scene in code: cloth and frame, balls, cue, pockets, target, controls
 * and the components that run them. Build makes the pieces first, then wires them by handing the
 * same instances to several components, and at last hangs everything under one root. Whatever lies
 * on the table is a child of the plane, whose scale turns table units into canvas units, so
 * positions from the physics can be used as they are. The controls stay outside the plane and keep
 * canvas units.
 */
using System.Numerics;
using Quorzel.Interface;
using Quorzel.Rules.Physics.Pool;

[assembly: Template<Quorzel.Games.Pool.PoolTable>("Scenes/Games/Pool")]

namespace Quorzel.Games.Pool;

/// <summary>What lies over what.</summary>
static class PoolOrder
{
    /// <summary>
    /// Higher numbers are drawn over lower ones, so a ball at Falling passes beneath the Frame
    /// while one at Ball lies above it. Lights and Area share a number, which leaves their order
    /// among themselves open here.
    /// </summary>
    public const int Bed = 0,
        Falling = 1,
        Frame = 3,
        Lights = 4,
        Area = 4,
        Shadow = 5,
        Lines = 6,
        Ball = 8,
        Light = 9,
        Ghost = 10,
        Pocket = 11,
        Hand = 13,
        CueShadow = 14,
        Cue = 15,
        Controls = 40;
}

/// <summary>
/// The table with its balls, and the controls beside it. What lies on it is measured as the server does: a table is one
/// wide and two long, and its middle is 0, 0.
/// </summary>
abstract partial class PoolTable : ITemplate
{
    /// <summary>Canvas units in one of the table.</summary>
    public const float Unit = 740;

    /// <summary>
    /// In table widths, like all that lies on the plane; the physics' own value is taken so that
    /// drawn and simulated balls are equally large.
    /// </summary>
    public const float Radius = (float)PoolBall.BallRadius;

    /// <summary>The kitchen ends here, and there a cue ball lies that nobody has put anywhere.</summary>
    public const float HeadLine = -0.4755f;

    /// <summary>The middle of the cloth, below the header.</summary>
    static readonly Vector2 middle = new(0, -64);

    /// <summary>With the rail round it.</summary>
    static readonly Vector2 picture = new Vector2(1668, 928) / Unit;

    /// <summary>
    /// Size is in the units of the parent: table units for whatever hangs on the plane. Part
    /// divides by Unit for drawings measured in pixels, so 74 pixels become 0.1.
    /// </summary>
    public static SpriteRenderer Picture(string name, Vector2 size, int order) =>
        new()
        {
            Sprite = Resources.Load<Sprite>("Sprites/Pool/" + name),
            Size = size,
            SortingLayer = SortingLayer.InGame,
            SortingOrder = order,
        };

    /// <param name="size">In pixels of the drawings.</param>
    static SceneObject Part(string name, string drawing, Vector2 size, int order) =>
        new(name) { Components = { Picture(drawing, size / Unit, order) } };

    /// <summary>
    /// The order matters where a piece needs another one: the cue ball comes before the aim that
    /// targets it, the spawner before the cue controller, and the controls before the lessons.
    /// </summary>
    public static SceneObject Build()
    {
        var table = new SceneObject("Pool");
        // With a scale of 740, the cloth of 2 by 1 covers 1480 by 740 canvas units, running from
        // -1 to 1 along x and from -0.5 to 0.5 along y.
        var plane = new SceneObject("Plane") { Transform = { AnchoredPosition = middle, LocalScale = new(Unit) } };
        // What plays a recording needs room below the table.
        if (GameStore.recording)
            (plane.Transform.AnchoredPosition, plane.Transform.LocalScale) = (default, new(0.86f * Unit));
        // Part divides by Unit, so the size is multiplied back first. The drawings are 1668 by
        // 928, which leaves 94 on each side of the cloth for the rail.
        var (bed, frame) = (
            Part("Bed", "table-bed", picture * Unit, PoolOrder.Bed),
            Part("Frame", "table-frame", picture * Unit, PoolOrder.Frame)
        );
        plane.Children.Add(bed);
        plane.Children.Add(frame);
        // Transparent until a theme brings a colour, and deaf to touches because it fills the
        // whole screen.
        var background = new Image { Color = SkiaSharp.SKColors.Transparent, TakesRays = false };
        var rack = Part("Rack", "rack", new(72, 728), PoolOrder.Lights);
        rack.Transform.AnchoredPosition = BallController3D.RackMiddle;
        plane.Children.Add(rack);

        var (cueBall, lines) = (BallController3D.Build(0), TargetLinesRenderer.Build());
        // The aim sits on the pivot and the stick hangs below it, so the stick follows the pivot's
        // turns while its own transform stays free for other movement.
        var (stick, aim) = (ShotAnimationController.Build(), new CalculatedRotationController { targetPoint = cueBall.Transform });
        aim.cue = stick.Transform;
        cueBall.Transform.AnchoredPosition = new(HeadLine, 0);
        var pivot = new SceneObject("Cue") { Components = { aim }, Children = { stick } };
        var balls = new SceneObject("Balls");
        // Balls that are spawned get their own parent; the cue ball is made here and handed over,
        // as the aim, the hand and the interaction hold on to it.
        var spawner = new BallsSpawner { cueBall = cueBall.Get<BallController3D>()!, parent = balls };
        var cue = new CueController
        {
            cue = pivot,
            lines = lines.Get<TargetLinesRenderer>()!,
            ballsSpawner = spawner,
            aim = aim,
        };
        cueBall.Components.Add(cue);
        var (hand, handController) = BallInHandController.Build(cueBall.Transform);
        var interaction = new Interaction { cueController = cue, cueBall = cueBall.Transform };
        // One for each position except None. They are built into an array at once because they are
        // used twice, as children of the plane and in the controller's list; a lazy query would
        // build a second set.
        SceneObject[] pockets =
        [
            .. Enum.GetValues<PocketPosition>().Where(pocket => pocket != PocketPosition.None).Select(CallPocketController.Build),
        ];
        foreach (var part in new[] { cueBall, balls, lines, pivot, hand }.Concat(pockets))
            plane.Children.Add(part);

        // Starts invisible and hangs on the plane, so that a resting place from the other player's
        // scene fits without conversion. The controls receive the renderer itself.
        var opponentBall = Picture("balls/lit-1", new(2 * Radius), PoolOrder.Ball);
        opponentBall.Color = opponentBall.Color.WithAlpha(0);
        var target = PoolTrickShot.Build();
        plane.Children.Add(target);
        plane.Children.Add(new SceneObject("OpponentBall") { Components = { opponentBall } });
        var controls = BuildControls(opponentBall);
        var boarding = BuildLessons(controls, interaction);
        var cueSprite = stick.Get<ShotAnimationController>()!.sr;
        // The default is read from the renderer now, while it still shows the sprite it was built
        // with. The theme manager's default table is taken the same way.
        var cues = new CuesLoad
        {
            cueSprite = cueSprite,
            defaultCueSprite = cueSprite.Sprite!,
            ballsSpawner = spawner,
        };
        plane.Components.Add(interaction);
        plane.Children.Add(PoolCushionHighlights.Build(spawner, picture));
        table.Components.Add(
            new PoolThemeManager
            {
                tableSpriteRenderer = bed.Get<SpriteRenderer>()!,
                frame = frame.Get<SpriteRenderer>()!,
                background = background,
                defaultTableSprite = bed.Get<SpriteRenderer>()!.Sprite!,
            }
        );
        table.Components.Add(new InGameData());
        var touches = new MobileTelemetryCollector();
        table.Components.Add(touches);
        // Must get the very instances that hang in the scene; a second copy of any would be
        // steered without being seen.
        table.Components.Add(
            new PoolGameController
            {
                cueController = cue,
                ballInHandController = handController,
                calculatedRotationController = aim,
                shotAnimationController = stick.Get<ShotAnimationController>()!,
                ballsSpawner = spawner,
                powerBarController = controls.Power,
                precision = controls.Wheel,
                messageController = controls.Messages,
                gameUIController = controls.Interface,
                banner = controls.Banner,
                pocketsList = [.. pockets.Select(pocket => pocket.Get<CallPocketController>()!)],
                targetLine = lines,
                interaction = interaction,
                SpinController = controls.Spin,
                MasseShotController = controls.Masse,
                TrickShot = target.Get<PoolTrickShot>()!,
                CuesLoad = cues,
                OnBoarding = boarding,
                touches = touches,
            }
        );
        table.Components.Add(cues);
        table.Components.Add(spawner);
        table.Components.Add(new PoolSimulationHandler { ballsSpawner = spawner });
        // Background, table and controls are added from back to front.
        table.Children.Add(new Filling("Background", background));
        table.Children.Add(plane);
        table.Children.Add(controls.Object);
        table.Transform.Fill();
        return table;
    }
}
