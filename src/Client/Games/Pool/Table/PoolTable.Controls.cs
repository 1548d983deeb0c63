/*
 * Builds the interface round the pool table, from the power bar and aiming wheel to the clocks,
 * scores and banner. BuildControls calls a builder for each part, gives the pieces to a
 * GameUIController and gathers them under one canvas. The builders tie controllers to their
 * pictures by handing both the same objects, and often return just the component, whose Object
 * leads back to what was built. Several parts start inactive. The Controls record gives the caller
 * the root and the components it can work with afterwards.
 */
using System.Numerics;
using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel.Games.Pool;

// What lies round the table and above it.
abstract partial class PoolTable
{
    /// <summary>Below the buttons that every table has in its corners.</summary>
    const float LeftColumn = -1070,
        RightColumn = 1074,
        PowerTop = 240,
        WheelMiddle = -196,
        SpinMiddle = 174;

    /// <summary>
    /// The scales apply to whole parts, so the sizes inside them are written unscaled: a power
    /// frame 880 high at 0.86 takes up about 757.
    /// </summary>
    const float PowerScale = 0.86f,
        WheelScale = 0.9f,
        SpinScale = 1.66f,
        Travel = 560;

    /// <summary>
    /// Object is the root that holds the other parts; the rest are components inside it, kept so
    /// that the caller need not search for them.
    /// </summary>
    sealed record Controls(
        SceneObject Object,
        GameUIController Interface,
        PowerBarController Power,
        PrecisionTargetController Wheel,
        SpinController Spin,
        MasseShotController Masse,
        GameMessageController Messages,
        PoolBanner Banner
    );

    /// <summary>
    /// The picture takes no rays, so it does not catch touches meant for something else. A caller
    /// that wants touches gets the image out and turns them on.
    /// </summary>
    static SceneObject Drawing(string name, string picture, Vector2 size, out Image image)
    {
        image = new Image { Sprite = Resources.Load<Sprite>("Sprites/Pool/" + picture), TakesRays = false };
        return new(name) { Transform = { Size = size }, Components = { image } };
    }

    static SceneObject Drawing(string name, string picture, Vector2 size) => Drawing(name, picture, size, out _);

    static Controls BuildControls(SpriteRenderer opponentBall)
    {
        var (power, wheel) = (BuildPower(), BuildWheel());
        var (spin, masse, background) = BuildSpin();
        // Three, because seat 0 is built twice, once for watching and once for playing, and each
        // version needs a ball display of its own. The third belongs to the opponent's seat.
        BallUI[] balls = [BallUI.Build(), BallUI.Build(), BallUI.Build()];
        var (watched, played) = (
            HeaderSeat.Build(0, details: balls[0].Object),
            HeaderSeat.Build(0, isPlaying: true, details: balls[1].Object)
        );
        var (racks, mine, theirs) = BuildRacks();
        var (scores, compared) = BuildScores(opponentBall);
        var clocks = BuildClocks();
        var messages = BuildMessages();
        var banner = BuildBanner();
        // Cues are sold by the store.
        var cues = Resources.Load<Template>("Store/CueCorner")!.Build();
        // Each control lies in a wrapper, and the controller is given the wrappers. They can slide
        // while the control keeps its own position inside.
        var (powerWrapper, wheelWrapper) = (
            new Filling("Power") { Children = { power.Object } },
            new Filling("Aim") { Children = { wheel.Object } }
        );
        // Beside a smaller table they would be seen even where they slide to.
        power.Object.ActiveSelf = wheel.Object.ActiveSelf = !GameStore.recording;
        // The slice keeps the order of the two seats above: index 0 goes with player0 and index 1
        // with player0Playing.
        var controller = new GameUIController
        {
            player0 = watched,
            player0Playing = played,
            playerBalls = balls[..2],
            enemyBalls = balls[2],
            roundWinningContainer = racks,
            roundWinningIndicatorsP0 = mine,
            roundWinningIndicatorsP1 = theirs,
            powerBarWrapper = powerWrapper.Transform,
            precisionBarWrapper = wheelWrapper.Transform,
            trickShotScores = compared,
        };
        // Above the cue, wherever it points.
        var controls = new Filling(
            "Controls",
            new Canvas
            {
                OverridesSorting = true,
                SortingLayer = SortingLayer.InGame,
                SortingOrder = PoolOrder.Controls,
            },
            new RayTester(),
            controller
        )
        {
            // A part built above must also be listed here, for a reference in the controller does
            // not put it in the scene. The spin background is a sibling of the masse panel and the
            // spin ball, not their parent, so hiding or moving it leaves them alone.
            Children =
            {
                powerWrapper,
                wheelWrapper,
                watched,
                played,
                HeaderSeat.Build(2, details: balls[2].Object),
                racks,
                clocks,
                cues,
                messages.Object,
                banner.Object,
                scores,
                background,
                masse.Object,
                spin.Object,
            },
        };
        return new(controls, controller, power, wheel, spin, masse, messages, banner);
    }

    static PowerBarController BuildPower()
    {
        // The picture lies flat and is 810 long, so it is turned to stand upright.
        var cue = Drawing("Cue", "cue", new(810, 35));
        cue.Transform.Angle = 90;
        // A point without size just below the top edge of the window. The controller moves this
        // point, and the cue comes along as its child.
        var slide = new SceneObject("Slide")
        {
            Transform =
            {
                AnchorMin = new(0.5f, 1),
                AnchorMax = new(0.5f, 1),
                AnchoredPosition = new(0, -13),
                Size = Vector2.Zero,
            },
            Children = { cue },
        };
        // Half the cue's length of 810, so the upper end of the upright cue lies exactly at the
        // slide's point.
        cue.Transform.AnchoredPosition = new(0, -405);
        var fill = Drawing("Fill", "power-fill", new(76, 836), out var image);
        image.Color = SKColors.White.WithAlpha(51);
        var bar = new PowerBarController
        {
            cueRectTransform = slide.Transform,
            Travel = Travel,
            powerBarImage = image,
        };
        var frame = Drawing("Frame", "power-frame", new(120, 880), out var pressed);
        // The frame takes the rays and also carries the controller, so the component sits on the
        // very object that is pressed.
        pressed.TakesRays = true;
        frame.Name = "PowerBar";
        // With the pivot at the top, PowerTop is the height of the upper edge, and a larger scale
        // lets the bar grow downwards only.
        frame.Transform.Pivot = new(0.5f, 1);
        frame.Transform.AnchoredPosition = new(LeftColumn, PowerTop);
        frame.Transform.LocalScale = new(PowerScale);
        frame.Components.Add(bar);
        frame.Children.Add(fill);
        frame.Children.Add(
            new SceneObject("Window")
            {
                Transform = { Size = new(76, 836) },
                Components = { new RectangleMask() },
                Children = { slide },
            }
        );
        // The bar's Object is the frame, which holds the fill and the window, so the component is
        // enough for the caller.
        return bar;
    }

    static PrecisionTargetController BuildWheel()
    {
        var wheel = RidgedWheel("Wheel", new(RightColumn, WheelMiddle), WheelScale, out var ridges);
        // Only the ridges are handed over. The window and the frame stay still while the strip
        // runs behind them.
        var control = new PrecisionTargetController { precisionBar = ridges };
        wheel.Components.Add(control);
        return control;
    }

    /// <summary>
    /// Serves both the aiming wheel and the masse panel. It builds the pictures alone; the caller
    /// adds the component that answers to touches and uses the ridges.
    /// </summary>
    static SceneObject RidgedWheel(string name, Vector2 place, float scale, out Transform ridges)
    {
        // An odd number puts one ridge in the exact middle: 27 / 2 drops the half and gives 13, so
        // i - 13 runs from -13 to 13.
        const int Ridges = 27;
        var bar = new SceneObject("Ridges") { Transform = { Size = Vector2.Zero } };
        for (var i = 0; i < Ridges; i++)
        {
            var ridge = Drawing("Ridge", "wheel-ridges", new(72, PrecisionTargetController.Ridge));
            ridge.Transform.AnchoredPosition = new(0, (i - Ridges / 2) * PrecisionTargetController.Ridge);
            bar.Children.Add(ridge);
        }
        ridges = bar.Transform;
        var frame = Drawing("Frame", "wheel-frame", new(112, 640), out var pressed);
        pressed.TakesRays = true;
        return new(name)
        {
            Transform =
            {
                AnchoredPosition = place,
                Size = new(112, 640),
                LocalScale = new(scale),
            },
            Children =
            {
                new SceneObject("Window")
                {
                    // Smaller than the frame by 20 on each side, so the ridges are cut off within
                    // its border.
                    Transform = { Size = new(72, 600) },
                    Components = { new RectangleMask() },
                    Children = { bar },
                },
                frame,
            },
        };
    }

    static (SpinController Spin, MasseShotController Masse, SceneObject Background) BuildSpin()
    {
        // Starts wholly transparent and takes no rays. The spin controller below holds it as its
        // background.
        var shade = new Image { Color = SKColors.Black.WithAlpha(0), TakesRays = false };
        var background = new Filling("SpinBackground", shade);
        // Built here because the spin controller needs the masse panel for its tabs.
        var masse = BuildMasse();
        var dot = Drawing("Dot", "spin-dot", new(SpinController.DotWidth));
        var ball = Drawing("SpinBall", "spin-ball", new(SpinController.Width), out var image);
        image.TakesRays = true;
        ball.Transform.AnchoredPosition = new(RightColumn, SpinMiddle);
        ball.Transform.LocalScale = new(SpinScale);
        // As a child of the ball, the dot is scaled with it and keeps its place measured from the
        // ball.
        ball.Children.Add(dot);
        var hint = Hint("SpinHint", "games.pool.spin", new(0, -430));
        background.Children.Add(hint);
        var spin = new SpinController
        {
            target = dot.Transform,
            cueBallImage = image,
            background = shade,
            tabs = masse.Object,
            hint = hint,
        };
        ball.Components.Add(spin);
        background.Components.Add(new SpinBGInteractions { spinController = spin });
        return (spin, masse, background);
    }

    /// <summary>The cue from the side, and a wheel that raises it.</summary>
    static MasseShotController BuildMasse()
    {
        const float Height = 560;
        var wheel = new Wheel { axis = Wheel.Axis.Vertical };
        var cue = Drawing("Picture", "cue", new(460, 15));
        // The cue's middle lies 272 from the turning point and half its length is 230, so the tip
        // ends 42 short of that point. The ball drawn there has a radius of 38, which leaves a gap
        // of 4.
        cue.Transform.AnchoredPosition = new(-272, 0);
        // Has no size and lies where the ball's middle is, so turning it swings the cue round the
        // ball.
        var turning = new SceneObject("Cue") { Transform = { AnchoredPosition = new(80, -120), Size = Vector2.Zero }, Children = { cue } };
        // The cue's far end lies at 80 - 272 - 230 = -422, well past the window's edge at -270, so
        // the mask keeps it from crossing the panel.
        var window = new SceneObject("Window")
        {
            Transform = { Size = new(540) },
            Components = { new RectangleMask() },
            Children = { turning },
        };
        var ball = Drawing("Ball", "balls/lit-0", new(76));
        // Copied from the turning point so that the two stay together. This holds only while the
        // window is centred in the panel, for the ball is a child of the panel and the cue is
        // inside the window.
        ball.Transform.AnchoredPosition = turning.Transform.AnchoredPosition;
        var degrees = Theme.Display3.Label(Theme.BrassLight);
        var strip = RidgedWheel("Raise", new(210, 0), 0.75f, out var ridges);
        // The same wheel is given to the masse controller below, which is how dragging this strip
        // can raise the cue.
        strip.Components.Add(wheel);
        var panel = new SceneObject("Masse")
        {
            ActiveSelf = false,
            Transform = { AnchoredPosition = new(660, 0), Size = new(560, Height) },
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.Dusk,
                    Radius = Theme.Radius.Panel,
                    OutlineColor = Theme.Line,
                    OutlineWidth = Theme.Hairline,
                },
                new MasseShotController
                {
                    cueRect = turning.Transform,
                    ridges = ridges,
                    degrees = degrees,
                    wheel = wheel,
                },
            },
            Children =
            {
                window,
                ball,
                strip,
                new SceneObject("Cloth")
                {
                    Transform = { AnchoredPosition = new(-40, -162), Size = new(400, 8) },
                    Components =
                    {
                        new RoundedImage
                        {
                            // The strip of cloth is 8 high with its middle at -162, so its top is
                            // at -158, exactly where the ball ends: -120 - 38. If one is moved,
                            // the other must follow.
                            Color = Theme.Cloth,
                            Radius = Corners.Pill,
                            TakesRays = false,
                        },
                    },
                },
                new Words("Degrees", degrees) { Transform = { AnchoredPosition = new(-40, 200), Size = new(400, 90) } },
                new Words("Name", Theme.Body2_Bold, Theme.Ivory)
                {
                    Transform = { AnchoredPosition = new(-40, -220), Size = new(400, 60) },
                    Term = "games.pool.masse",
                },
            },
        };
        return panel.Get<MasseShotController>()!;
    }

    static (SceneObject Container, RoundedImage[] Mine, RoundedImage[] Theirs) BuildRacks()
    {
        const float Size = 34;
        // Makes a new light at each call, since each of the four goes on an object of its own.
        static RoundedImage Light() =>
            new()
            {
                Color = Theme.Ink,
                Radius = Corners.Pill,
                OutlineColor = Theme.Line,
                OutlineWidth = 3,
                TakesRays = false,
            };
        RoundedImage[] mine = [Light(), Light()],
            theirs = [Light(), Light()];
        var container = new SceneObject("Racks")
        {
            Transform = { AnchoredPosition = new(0, HeaderSeat.Height), Size = new(220, 84) },
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.Dusk,
                    Radius = Theme.Radius.Panel,
                    OutlineColor = Theme.Line,
                    OutlineWidth = Theme.Hairline,
                    TakesRays = false,
                },
            },
            Children =
            {
                new SceneObject("Line")
                {
                    Transform = { Size = new(Theme.Hairline, 44) },
                    Components =
                    {
                        new Image { Color = Theme.Line, TakesRays = false },
                    },
                },
            },
        };
        // The lights go outwards in pairs, 32 and then 76 from the middle, so index 0 is next to
        // the line on both sides. The outer ones end at 76 + 17 = 93 of the 110 there is; a third
        // at 120 would leave the panel.
        for (var i = 0; i < mine.Length; i++)
        {
            container.Children.Add(
                new SceneObject("Mine")
                {
                    Transform = { AnchoredPosition = new(-32 - 44 * i, 0), Size = new(Size) },
                    Components = { mine[i] },
                }
            );
            container.Children.Add(
                new SceneObject("Theirs")
                {
                    Transform = { AnchoredPosition = new(32 + 44 * i, 0), Size = new(Size) },
                    Components = { theirs[i] },
                }
            );
        }
        return (container, mine, theirs);
    }

    /// <summary>Below the players' pictures.</summary>
    static SceneObject BuildClocks()
    {
        var (mine, theirs) = (Theme.Title3.Label(Theme.Ivory), Theme.Title3.Label(Theme.Ivory));
        static SceneObject Clock(Label text, float x) =>
            new("Clock")
            {
                ActiveSelf = false,
                Transform = { AnchoredPosition = new(x, 364), Size = new(140, 60) },
                Components = { Theme.Pill.Image(takesRays: false) },
                Children = { new Words("Time", text) { Transform = { Size = new(140, 60) } } },
            };
        // The own clock is on the left and comes first. The timer looks at index 0 to learn
        // whether the clocks are shown.
        SceneObject[] containers = [Clock(mine, -927), Clock(theirs, 927)];
        // The timer sits on the parent and not on a clock, because the clocks start inactive and
        // it is the timer that turns them on.
        return new Filling(
            "Clocks",
            new PoolCompetitionTimer
            {
                containers = containers,
                playerTimerTexts = [mine],
                opponentTimerText = theirs,
            }
        )
        {
            Children = { containers[0], containers[1] },
        };
    }

    static (SceneObject Object, TrickShotScores Scores) BuildScores(SpriteRenderer opponentBall)
    {
        // The three arrays run side by side: index 0 is the player's own side and index 1 the
        // opponent's, so they must be filled in the same order.
        var (names, labels, rims) = (new LoginTextUI[2], new Label[2], new RoundedImage[2]);
        var scores = new SceneObject("TrickShotScores")
        {
            ActiveSelf = false,
            Transform = { AnchoredPosition = middle, Size = Vector2.Zero },
        };
        for (var i = 0; i < 2; i++)
        {
            (labels[i], rims[i]) = (
                Theme.Display2.Label(Theme.Ivory),
                new RoundedImage
                {
                    Color = Theme.Dusk,
                    Radius = Theme.Radius.Panel,
                    OutlineWidth = 6,
                    Shadow = Theme.Lifted,
                    TakesRays = false,
                }
            );
            labels[i].Wraps = false;
            var name = new PlayerName(Theme.Body2_Bold) { Transform = { AnchoredPosition = new(0, 58), Size = new(480, 48) } };
            names[i] = name.Component;
            var text = new Words("Text", labels[i]) { Transform = { AnchoredPosition = new(0, -26), Size = new(520, 110) } };
            // Panels 560 wide, set 330 to either side, leave 100 free between them.
            scores.Children.Add(
                new SceneObject(i == 0 ? "Mine" : "Theirs")
                {
                    Transform = { AnchoredPosition = new(i == 0 ? -330 : 330, 0), Size = new(560, 200) },
                    Components = { rims[i] },
                    Children = { name, text },
                }
            );
        }
        scores.Components.Add(
            new TrickShotScores
            {
                names = names,
                scores = labels,
                rims = rims,
                opponentBall = opponentBall,
            }
        );
        return (scores, scores.Get<TrickShotScores>()!);
    }

    static GameMessageController BuildMessages()
    {
        var text = Theme.Title1.Label(Theme.Ivory);
        // On a single line the preferred width is that of the whole text, and the fitter below
        // makes the panel just wide enough for it.
        text.Wraps = false;
        // Anchor and pivot are both at the bottom edge, and the panel starts 120 below it. Its
        // size is left at zero because the fitter works it out.
        var panel = new SceneObject("Message")
        {
            ActiveSelf = false,
            Transform =
            {
                AnchorMin = new(0.5f, 0),
                AnchorMax = new(0.5f, 0),
                Pivot = new(0.5f, 0),
                AnchoredPosition = new(0, -120),
                Size = Vector2.Zero,
            },
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.Dusk,
                    Radius = Theme.Radius.Button,
                    OutlineColor = Theme.Brass,
                    OutlineWidth = 3,
                    Shadow = Theme.Lifted,
                    TakesRays = false,
                },
                new HorizontalGroup { Alignment = Alignment.MiddleCenter, Padding = new(56, 24) },
                new ContentFitter { Width = Fit.Preferred, Height = Fit.Preferred },
            },
            Children = { new Words("Text", text) },
        };
        var messages = new GameMessageController { messageContainer = panel.Transform, messageUI = text };
        // The result need not be kept: the Filling now owns the controller, and BuildControls
        // reaches it through messages.Object. The controller sits outside the panel, so it stays
        // active while the panel is not.
        _ = new Filling("Messages", messages) { Children = { panel } };
        return messages;
    }

    static PoolBanner BuildBanner()
    {
        var text = Theme.Display3.Label(Theme.BrassLight);
        text.Wraps = false;
        // Starts inactive, since PoolBanner.Show wakes this object and puts it out again once the
        // words have passed. Show also sets X for each run, so of the position given here only the
        // height lasts.
        return new SceneObject("Banner")
        {
            ActiveSelf = false,
            Transform = { AnchoredPosition = new(0, middle.Y), Size = new(1180, 150) },
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.Dusk.WithAlpha(235),
                    Radius = Corners.Pill,
                    OutlineColor = Theme.Brass,
                    OutlineWidth = 4,
                    Shadow = Theme.Lifted,
                    TakesRays = false,
                },
                new PoolBanner { text = text },
            },
            Children = { new Filling("Text", text) },
        }.Get<PoolBanner>()!;
    }
}
