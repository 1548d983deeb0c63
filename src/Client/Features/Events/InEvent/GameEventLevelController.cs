using System.Globalization;
using Quorzel.Interface;
using SkiaSharp;
using static Quorzel.GameEventsHelper;

namespace Quorzel;

/// <summary>A level on the road of an event: won, the player's own, or still locked.</summary>
sealed class GameEventLevelController : Component
{
    public const float Distance = 350,
        Rise = 50;

    const float Size = 190,
        OwnSize = 236,
        PrizeSize = 96,
        AboveLevel = 214;
    const double Turning = 0.4;

    static readonly SKColor won = new(0xFF1F7A55),
        locked = new(0xFF23474A);

    public int Number { get; private init; }
    public required StarPlate Plate { get; init; }
    public required Label text { get; init; }
    public required SceneObject Check { get; init; }
    public required SceneObject glowCurrentObject { get; init; }
    public required SceneObject levelLock { get; init; }
    public required SkeletonPlayer levelLockSpine { get; init; }
    public required SceneObject Prizes { get; init; }
    public required ParticleEmitter Burst { get; init; }

    /// <param name="level">From 1.</param>
    public static SceneObject Build(int level, bool isLast, Action<int> preview)
    {
        var number = Theme.Display3.Label(Theme.Ivory, level.ToString(CultureInfo.InvariantCulture));
        var padlock = new SkeletonPlayer { Skeleton = Resources.Load<Skeleton>("Skeletons/Lock"), FirstAnimation = "idle" };
        var controller = new GameEventLevelController
        {
            Number = level,
            Plate = new() { RimWidth = 6 },
            text = number,
            Check = Corner("Check", new Icon("check", Theme.Ink, 36), Theme.Mint),
            glowCurrentObject = new("Glow")
            {
                Transform = { Size = new(OwnSize + 90) },
                Components =
                {
                    new RoundedImage
                    {
                        Color = Theme.BrassLight.WithAlpha(50),
                        Radius = Corners.Pill,
                        TakesRays = false,
                    },
                },
            },
            levelLock = new("Lock")
            {
                Transform = { Size = new(72, 96), LocalPosition = new(66, 74, 0) },
                Components =
                {
                    new Image { TakesRays = false, KeepsProportions = true },
                    padlock,
                },
            },
            levelLockSpine = padlock,
            Prizes = new("Prizes") { ActiveSelf = false, Transform = { LocalPosition = new(0, AboveLevel, 0) } },
            Burst = RoadBurst.Of("leaf", SKColors.White),
        };
        var button = new Button { Tints = Tints.None };
        button.Clicked.AddListener(() => controller.Press(preview));
        return new("Level" + level)
        {
            Transform =
            {
                AnchorMin = new(0, 0.36f),
                AnchorMax = new(0, 0.36f),
                AnchoredPosition = new((level - 0.5f) * Distance, level % 2 == 0 ? Rise : -Rise),
                Size = new(Size),
            },
            Components =
            {
                controller,
                new Upright(),
                new Image { Color = SKColors.Transparent },
                button,
            },
            Children =
            {
                controller.glowCurrentObject,
                new SceneObject("Star") { Transform = { Size = new(Size) }, Components = { controller.Plate } },
                new SceneObject("Number")
                {
                    Transform = { Size = new(Size) },
                    Components = { number },
                    ActiveSelf = !isLast,
                },
                new SceneObject("Flag") { ActiveSelf = isLast, Children = { new Icon("flag", Theme.Ivory, 84) } },
                controller.Check,
                controller.levelLock,
                controller.Prizes,
                new SceneObject("Burst") { Components = { controller.Burst } },
            },
        };
    }

    public void InitLevel(LevelState state)
    {
        Plate.Color = state switch
        {
            LevelState.Won => won,
            LevelState.Own => Theme.Brass,
            _ => locked,
        };
        Plate.RimColor = state switch
        {
            LevelState.Won => Theme.Mint,
            LevelState.Own => Theme.Ivory,
            _ => Theme.Line,
        };
        text.Color = state switch
        {
            LevelState.Own => Theme.Ink,
            LevelState.Won => Theme.Ivory,
            _ => Theme.Mist,
        };
        Plate.Transform.LocalScale = new(state == LevelState.Own ? OwnSize / Size : 1);
        Check.SetActive(state == LevelState.Won);
        glowCurrentObject.SetActive(state == LevelState.Own);
        levelLock.SetActive(state == LevelState.Locked);
        ShowPrizes();
    }

    /// <summary>The star turns green.</summary>
    public void Complete(Action then)
    {
        glowCurrentObject.SetActive(false);
        Burst.Play();
        Plate.ColorTo(won, Turning);
        Plate
            .Transform.ScaleTo(1, Turning)
            .Ease(Ease.InOutSine)
            .OnComplete(() =>
            {
                InitLevel(LevelState.Won);
                then();
            });
    }

    public void OpenNewLevel()
    {
        levelLockSpine.Play("unlock");
        SoundManager.PlaySound("GameEvent/unlock_level");
        CallLater(Open, 0.6);
    }

    void Open()
    {
        InitLevel(LevelState.Own);
        Plate.Transform.LocalScale = new(0.8f);
        Plate.Transform.ScaleTo(OwnSize / Size, Turning).Ease(Ease.OutBack);
    }

    void Press(Action<int> preview)
    {
        if (levelLock.ActiveSelf)
            levelLockSpine.Play("nudge");
        if (PrizeExists(Number))
            preview(Number);
    }

    /// <summary>A single prize itself, a chest for several; two bundles side by side, of which one may be taken.</summary>
    void ShowPrizes()
    {
        Prizes.SetActive(PrizeExists(Number));
        if (!PrizeExists(Number) || Prizes.Children.Count > 0)
            return;
        var icons = new Row("Icons", 12, Alignment.MiddleCenter)
        {
            Padding = new(Theme.Space.BetweenTargets, 12),
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.Night.WithAlpha(230),
                    Radius = Theme.Radius.Panel,
                    OutlineColor = Theme.Brass,
                    OutlineWidth = 3,
                },
                new ContentFitter { Width = Fit.Preferred, Height = Fit.Preferred },
            },
        };
        var count = GetRewardBundleCount(Number);
        for (var bundle = 0; bundle < count; bundle++)
        {
            if (bundle > 0)
                icons.Children.Add(
                    new("Or")
                    {
                        Components =
                        {
                            Theme.Body2_Bold.Label(Theme.Ivory),
                            new LocalizedText { Term = "game_event.or" },
                        },
                    }
                );
            var picture = new Image { KeepsProportions = true, TakesRays = false };
            icons.Children.Add(new Artwork("Prize", picture, PrizeSize));
            var prizes = GetPrizesListInRewardBundle(Number, bundle);
            RenderIcon(picture, prizes.Count == 1 || count > 1 ? prizes[0] : (PrizesTypes.Chest, -1));
        }
        Prizes.Children.Add(icons);
    }

    static SceneObject Corner(string name, Icon icon, SKColor colour) =>
        new(name)
        {
            Transform = { Size = new(56), LocalPosition = new(66, 70, 0) },
            Components =
            {
                new RoundedImage
                {
                    Color = colour,
                    Radius = Corners.Pill,
                    OutlineColor = Theme.Night,
                    OutlineWidth = 4,
                    TakesRays = false,
                },
            },
            Children = { icon },
        };
}

enum LevelState
{
    Won,
    Own,
    Locked,
}
