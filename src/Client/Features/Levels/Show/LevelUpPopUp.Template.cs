using Quorzel.Interface;
using Quorzel.Skia;

[assembly: Template<Quorzel.LevelUp.LevelUpPopUp>(Quorzel.LevelUp.LevelUpPopUp.Path)]

namespace Quorzel.LevelUp;

sealed partial class LevelUpPopUp : ITemplate
{
    public const string Path = "Prefabs/Popups/LevelUpPopUp";

    const float PlateWidth = 475,
        LaurelWidth = 610,
        RibbonWidth = 760,
        RaysWidth = 1500;
    const int NumbersSize = 480;

    TransparencyGroup whole = null!;
    Label hint = null!,
        rewardText = null!;

    /// <summary>Rays, laurel, plate, numbers and ribbon.</summary>
    public required SceneObject Crest { get; init; }
    public required SceneObject Laurel { get; init; }
    public required SceneObject Plate { get; init; }
    public required SceneObject Ribbon { get; init; }
    public required SceneObject Glow { get; init; }
    public required LottieAnimationController Animations { get; init; }
    public required LevelUpAllRewards AllRewards { get; init; }
    public required ReceivingPlayer Player { get; init; }
    public required Button Skip { get; init; }
    public required SceneObject Exit { get; init; }
    public required QuorzelGenericButton Collect { get; init; }

    /// <summary>Where the crest makes room for the rewards.</summary>
    static float CrestHeight => UprightCanvas.Between(400, 610);

    public static SceneObject Build()
    {
        var (laurel, plate, ribbon, glow) = (
            Art("Laurel", "laurel", LaurelWidth, 460, 420),
            Art("Plate", "plate", PlateWidth, 320, 330),
            Art("Ribbon", "ribbon", RibbonWidth, 560, 130),
            Art("Glow", "rays", RaysWidth, 800, 800)
        );
        ribbon.Transform.AnchoredPosition = new(0, -300);
        ribbon.Children.Add(Strip("Word", Theme.Display3.Label(Theme.Ivory), "level_up.new", 12));
        var (numbers, line) = (Animated("Numbers", NumbersSize, NumbersSize), Animated("Line", 640, 48));
        plate.Children.Add(numbers);
        line.ActiveSelf = false;
        var crest = new SceneObject("Crest") { Children = { glow, laurel, plate, ribbon } };

        var (title, hint) = (Theme.Headline1.Label(Theme.Ivory), Theme.Body1.Label(Theme.Ivory.WithAlpha(0)));
        var (rewards, player) = (LevelUpAllRewards.Build(), ReceivingPlayer.Build());
        var below = UprightCanvas.Between(-40, 100);
        var heading = Strip("Title", title, "level_up.rewards", below);
        heading.ActiveSelf = false;
        line.Transform.AnchoredPosition = new(0, below - 56);
        rewards.Transform.AnchoredPosition = new(0, below - 100);
        rewards.Transform.Pivot = new(0.5f, 1);
        rewards.Transform.Size = new(Theme.CanvasWidth, 500);
        var collect = new GenericButton("Collect")
        {
            Surface = Theme.Buttons.Play,
            Type = Theme.Headline1,
            Term = "level_up.collect",
        };
        var exit = new SceneObject("Exit")
        {
            ActiveSelf = false,
            Components =
            {
                new TransparencyGroup(),
                new HorizontalGroup { ExpandsWidth = true },
            },
            Children = { collect },
        };
        AtFoot(exit, Theme.ButtonHeight.Large, 104);
        AtFoot(player, 260, 170);
        var tapHint = Strip("Hint", hint, "rewards.tap_to_continue", 0);
        AtFoot(tapHint, 60, 80);
        var skip = new Button { Tints = Tints.None };
        var skipping = new SceneObject("Skip")
        {
            ActiveSelf = false,
            Components =
            {
                new Image { Color = SkiaSharp.SKColors.Transparent },
                skip,
            },
        };
        skipping.Transform.Fill();

        var animations = new LottieAnimationController
        {
            skottiePlayers = new Dictionary<string, SkottiePlayer>
            {
                [Numbers] = numbers.Get<SkottiePlayer>()!,
                [Line] = line.Get<SkottiePlayer>()!,
            },
        };
        var whole = new TransparencyGroup();
        var popup = new SceneObject("LevelUpPopUp")
        {
            Components =
            {
                whole,
                new RoundedImage { Gradient = new(Theme.Cloth, Theme.Night) },
                animations,
                new LevelUpPopUp
                {
                    whole = whole,
                    hint = hint,
                    rewardText = title,
                    Crest = crest,
                    Laurel = laurel,
                    Plate = plate,
                    Ribbon = ribbon,
                    Glow = glow,
                    Animations = animations,
                    AllRewards = rewards.Get<LevelUpAllRewards>()!,
                    Player = player.Get<ReceivingPlayer>()!,
                    Skip = skip,
                    Exit = exit,
                    Collect = collect.Component,
                },
            },
            Children = { crest, heading, line, rewards, player, tapHint, skipping, exit },
        };
        popup.Transform.Fill();
        return popup;
    }

    /// <summary>The plate first, then the laurel opens and the ribbon unrolls.</summary>
    void ShowCrest()
    {
        foreach (var part in new[] { Plate, Laurel, Ribbon })
            part.SetActive(true);
        Plate.Transform.LocalScale = new(0);
        Plate.Transform.ScaleTo(1, 0.4).Ease(Ease.OutBack);
        Laurel.Transform.LocalScale = new(0.3f);
        Laurel.Transform.ScaleTo(1, 0.4).Ease(Ease.OutBack).After(0.2);
        Ribbon.Transform.LocalScale = new(0, 1, 1);
        Ribbon.Transform.ScaleXTo(1, 0.3).Ease(Ease.OutCubic).After(0.3);
    }

    static SceneObject Art(string name, string picture, float width, float drawnWidth, float drawnHeight) =>
        new Artwork("Levels/" + picture, width, width * drawnHeight / drawnWidth, name: name) { Object = { ActiveSelf = false } };

    static SceneObject Animated(string name, int width, int height) =>
        new(name)
        {
            Transform = { Size = new(width, height) },
            Components =
            {
                new Image { TakesRays = false, Color = SkiaSharp.SKColors.White },
                new SkottiePlayer { resWidth = width, resHeight = height },
            },
        };

    static SceneObject Strip(string name, Label label, string term, float y) =>
        new(name)
        {
            Transform = { Size = new(Theme.CanvasWidth - 2 * Theme.Space.ScreenMargin, 90), AnchoredPosition = new(0, y) },
            Components =
            {
                label,
                new LocalizedText { Term = term },
            },
        };

    static void AtFoot(SceneObject part, float height, float y)
    {
        (part.Transform.AnchorMin, part.Transform.AnchorMax) = (new(0.5f, 0), new(0.5f, 0));
        (part.Transform.Size, part.Transform.AnchoredPosition) = (new(Theme.CanvasWidth - 2 * Theme.Space.ScreenMargin, height), new(0, y));
    }
}
