/*
 * Builds the whole scene of a match: the field with its things, the header with seats, clocks and
 * goals, and the components that run them. The new match is set first, because components such as
 * ShootItGameManager and ShootItUIController take ShootIt.Match while they are constructed. The
 * parts are made before the table, so that the same objects can be placed in the tree and handed
 * to the components that write to them. Pucks are not built here; their empty parent is given to
 * the game manager, which fills it.
 */
using System.Numerics;
using Quorzel.Interface;
using Quorzel.TransformManipulation;

[assembly: Template<Quorzel.Games.ShootIt.ShootItTable>("Scenes/Games/ShootIt")]

namespace Quorzel.Games.ShootIt;

/// <summary>The field below a header with both players. Things on it are measured in units of the field.</summary>
abstract class ShootItTable : ITemplate
{
    /// <summary>Canvas units in one of the field, and its middle, below the header. What plays a recording needs room below it.</summary>
    static (float Unit, Vector2 Middle) Place => GameStore.recording ? (84, new(0, 4)) : (99, new(0, -62));

    /// <summary>
    /// In units of the field. At 99 canvas units each the picture is 2079 wide and 950.4 high, and
    /// at 84, while recording, 1764 by 806.4.
    /// </summary>
    static readonly Vector2 picture = new(21, 9.6f),
        pictureMiddle = new(0, -0.1f);

    public static SceneObject Build()
    {
        // Whatever is built below takes it.
        ShootIt.Match = new();
        var field = new SceneObject("Picture")
        {
            Transform = { LocalPosition = new(pictureMiddle, 0) },
            Components = { FieldOrder.Picture("field", picture, FieldOrder.Field) },
        };
        // Stays empty until ShootItGameManager.SetupScene adds the pucks, so they take this place
        // in the order of children.
        var pucks = new SceneObject("Pucks");
        var coin = ShootItCoinToss.Build();
        // The trail is placed beside the ball, not in it, so the ball's own position and scale do
        // not carry over to it.
        var (ball, trail) = ShootItBall.Build();
        // The scale turns field units into canvas units: a child at x = 2 stands 198 canvas units
        // right of the middle when the unit is 99.
        var world = new SceneObject("Field")
        {
            Transform = { AnchoredPosition = Place.Middle, LocalScale = new(Place.Unit) },
            Children =
            {
                field,
                pucks,
                ball,
                trail,
                ShootItAnimatedGoal.Build(isRightGoal: false),
                ShootItAnimatedGoal.Build(isRightGoal: true),
                RadialAimVisualizer.Build("Aim"),
                ShootItOpponentControllerSync.Build(),
                coin,
            },
        };
        // One instance in two roles: a component of the table, and the player that
        // ShootItSimulationPlaybackController is given.
        var playback = new TransformPlaybackController();
        var events = new ShootItEventsHandler();
        // The order counts. The first two belong to the two forms of the left seat and the third
        // to the right one, as the slices further down expect.
        Label[] clocks = [Clock(), Clock(), Clock()];
        // Both are seat 0, one for watching and one for playing. The UI controller gets both, and
        // their clocks are written alike.
        var (watched, played) = (
            HeaderSeat.Build(0, details: clocks[0].Object),
            HeaderSeat.Build(0, isPlaying: true, details: clocks[1].Object)
        );
        var (mine, theirs) = (Theme.Display3.Label(Theme.BrassLight, "0"), Theme.Display3.Label(Theme.Ivory, "0"));
        var table = new SceneObject("ShootIt")
        {
            Components =
            {
                new ShootItGameManager
                {
                    // The transform inside the scaled field, so positions from the state can be
                    // used for the pucks as they are.
                    pucksParentTransform = pucks.Transform,
                    shootItCoinToss = coin.Get<ShootItCoinToss>()!,
                    eventsHandler = events,
                },
                events,
                playback,
                new ShootItSimulationPlaybackController { transformPlaybackController = playback },
                new InGameData(),
                new ShootItUIController
                {
                    player0 = watched,
                    player0Playing = played,
                    playerScoreText = mine,
                    opponentScoreText = theirs,
                    playerTimerTexts = clocks[..2],
                    opponentTimerText = clocks[2],
                },
            },
            Children =
            {
                world,
                watched,
                played,
                HeaderSeat.Build(2, details: clocks[2].Object),
                Scores(mine, theirs),
                ShootItTooltips.Build(),
                ShootItMomentsRenderer.Build(),
                ShootItAudioController.Build(),
            },
        };
        table.Transform.Fill();
        return table;
    }

    static Label Clock()
    {
        var text = Theme.Title1.Label(Theme.Ivory);
        text.Wraps = false;
        // The result is not kept, but the call is needed: it puts the label on an object, which
        // Build then reaches through the label's Object.
        _ = new Words("Clock", text);
        return text;
    }

    /// <summary>In the order in which the players sit, whatever the language.</summary>
    static SceneObject Scores(Label mine, Label theirs)
    {
        // Boxes 96 wide with their middles 52 from the centre leave 4 on each side for the line,
        // and 10 to either end of the panel, which is 220 wide.
        static SceneObject Half(Label number) => new Words("Goals", number) { Transform = { Size = new(96) } };
        var (left, right) = (Half(mine), Half(theirs));
        (left.Transform.AnchoredPosition, right.Transform.AnchoredPosition) = (new(-52, 0), new(52, 0));
        return new("Scores")
        {
            Transform = { AnchoredPosition = new(0, HeaderSeat.Height), Size = new(220, 100) },
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.Dusk,
                    Radius = Theme.Radius.Button,
                    OutlineColor = Theme.Line,
                    OutlineWidth = Theme.Hairline,
                    TakesRays = false,
                },
            },
            Children =
            {
                left,
                right,
                new SceneObject("Line")
                {
                    Transform = { Size = new(Theme.Hairline, 52) },
                    Components =
                    {
                        new Image { Color = Theme.Line, TakesRays = false },
                    },
                },
            },
        };
    }
}
