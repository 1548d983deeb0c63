using Quorzel.Interface;
using SkiaSharp;

[assembly: Template<Quorzel.RunningGamePopup.RunningGamePopupRenderer>("Shell/RunningGame")]

namespace Quorzel.RunningGamePopup;

public sealed partial class RunningGamePopupRenderer : ITemplate
{
    const float Height = 136,
        Picture = 96,
        Ring = 116,
        RingWidth = 8,
        TurnMark = 72,
        TurnFromMiddle = 210;

    public static SceneObject Build()
    {
        var picture = new PlayerPicture(Picture);
        picture.Object.Get<Button>()!.Enabled = false;
        var (ring, glow) = (Circle(RingWidth, Theme.BrassLight), new RoundedImage { Radius = Corners.Pill, TakesRays = false });
        (ring.FillMethod, ring.FillFrom) = (FillMethod.Radial, Side.Top);
        var timer = new SceneObject("Timer")
        {
            ActiveSelf = false,
            Transform = { Size = new(Ring) },
            Components =
            {
                new LayoutElement { IgnoresLayout = true },
                new TimerCircleUI { timeImage = ring, glowImage = glow },
            },
            Children = { Sized("Glow", Ring, glow), Sized("Time", Ring, ring) },
        };
        var turn = TurnLabel();
        var name = new Words("Name", Theme.Title2, Theme.Ivory, atStart: true, wraps: true) { Term = "games.game" };
        var bar = Bar(Sized("Player", Ring), name);
        bar.Children[0].Children.Add(timer);
        bar.Children[0].Children.Add(picture);
        // Comes to rest between the name and the arrow, where it covers nothing of the screen.
        bar.Children.Add(
            new("TurnPlace")
            {
                Transform = { AnchoredPosition = new(I18n.IsCurrentLangRTL() ? -TurnFromMiddle : TurnFromMiddle, -MyTurnState.Raised) },
                Components = { new LayoutElement { IgnoresLayout = true } },
                Children = { turn },
            }
        );
        var popup = new SceneObject("RunningGame")
        {
            ActiveSelf = false,
            Transform = { Size = new(Theme.CanvasWidth - 2 * Theme.Space.ScreenMargin, Height) },
            Children = { bar },
        };
        var shade = new SceneObject("Shade")
        {
            ActiveSelf = false,
            Transform = { Size = new(Theme.CanvasWidth, 2 * Height) },
            Components =
            {
                new RoundedImage { Gradient = new(Theme.Night.WithAlpha(0), Theme.Night), TakesRays = false },
            },
        };
        var states = new StateController(new MyTurnState(turn, timer), new NotMyTurnState(turn, timer));
        return new SceneObject("RunningGameBar")
        {
            Transform = { AnchorMin = new(0.5f, 0), AnchorMax = new(0.5f, 0) },
            Components =
            {
                new RunningGamePopupRenderer
                {
                    popup = popup,
                    gradientBackground = shade,
                    gameNameLocalize = name.Component,
                    popupButton = bar.Get<Button>()!,
                    avatar = picture.Component,
                    stateController = states,
                },
            },
            Children = { shade, popup },
        };
    }

    static SceneObject Bar(SceneObject player, Words name)
    {
        var bar = new Row("BackToTable", Theme.Space.BetweenBlocks)
        {
            Padding = new(10, Theme.Space.InsideWide, 10, 10),
            Components = { (Theme.Panel with { Rim = Theme.Brass, Shadow = Theme.Lifted }).Image(Corners.Pill), new Button() },
            Children =
            {
                player,
                new Column("Texts", alignment: Alignment.MiddleCenter)
                {
                    ExpandsWidth = true,
                    Grows = true,
                    Children =
                    {
                        name,
                        new Words("Hint", Theme.Caption2, Theme.Mist, atStart: true, wraps: true) { Term = "running_game.back" },
                    },
                },
                new Icon("arrow-right", Theme.Brass),
            },
        };
        bar.Transform.Fill();
        return bar;
    }

    static SceneObject TurnLabel() =>
        new("YourTurn")
        {
            ActiveSelf = false,
            Transform = { Size = new(300, TurnMark) },
            Components = { Theme.Buttons.Play.Image(Corners.Pill) },
            Children =
            {
                new Words("Text", Theme.Body2_Bold, Theme.Ink, wraps: true)
                {
                    Transform = { Size = new(300, TurnMark) },
                    Term = "running_game.turn",
                },
            },
        };

    static RoundedImage Circle(float width, SKColor color) =>
        new()
        {
            IsHollow = true,
            OutlineWidth = width,
            OutlineColor = color,
            Radius = Corners.Pill,
            TakesRays = false,
        };

    static SceneObject Sized(string name, float size, params ReadOnlySpan<Component> components)
    {
        var item = new SceneObject(name) { Transform = { Size = new(size) } };
        foreach (var component in components)
            item.Components.Add(component);
        return item;
    }
}
