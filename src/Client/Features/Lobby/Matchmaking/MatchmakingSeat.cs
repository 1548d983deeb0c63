using Quorzel.Interface;

namespace Quorzel;

/// <summary>A free seat through which faces run until somebody takes it.</summary>
sealed class MatchmakingSeat : Component
{
    const float Size = 168,
        fullyMaskedYOffset = 204;
    const double introDuration = 0.42,
        avatarLoopDuration = 0.25;

    static readonly string[] faces =
    [
        "amina",
        "faisal",
        "huda",
        "idris",
        "karim",
        "layla",
        "nour",
        "omar",
        "salma",
        "samir",
        "tala",
        "yousef",
    ];
    static readonly PerRun<Random> random = new(Randomness.Generator);

    public required Image avatar { get; init; }
    public required ParticleEmitter particle { get; init; }
    public required double InitialDelay { get; init; }

    bool isStopping;

    public static SceneObject Build(double initialDelay)
    {
        var (face, sparks) = (new Image { TakesRays = false }, RewardSparks.Burst());
        return new("Seat")
        {
            Components =
            {
                new LayoutElement { PreferredWidth = Size, PreferredHeight = Size },
                new MatchmakingSeat
                {
                    avatar = face,
                    particle = sparks,
                    InitialDelay = initialDelay,
                },
            },
            Children =
            {
                new SceneObject("Mask")
                {
                    Transform = { Size = new(Size) },
                    Components =
                    {
                        new RoundedImage
                        {
                            Color = Theme.Reef,
                            Radius = Corners.Pill,
                            TakesRays = false,
                        },
                        new ShapeMask { ShowsGraphic = true },
                    },
                    Children =
                    {
                        new SceneObject("Face")
                        {
                            ActiveSelf = false,
                            Transform = { Size = new(Size) },
                            Components = { face },
                        },
                    },
                },
                new SceneObject("Rim")
                {
                    Transform = { Size = new(Size) },
                    Components =
                    {
                        new RoundedImage
                        {
                            IsHollow = true,
                            Radius = Corners.Pill,
                            OutlineColor = Theme.Brass,
                            OutlineWidth = 6,
                            TakesRays = false,
                        },
                    },
                },
                new SceneObject("Sparks") { Components = { sparks } },
            },
        };
    }

    /// <summary>The next face stays.</summary>
    public void ShowPlayer() => isStopping = true;

    protected override void WhenStarted() => StartRoutine(Run());

    IEnumerator<Wait> Run()
    {
        yield return Wait.Seconds(introDuration + InitialDelay);
        avatar.Object.SetActive(true);
        while (!isStopping)
        {
            Enter();
            yield return Wait.Seconds(avatarLoopDuration / 2);
            avatar.Transform.LocalMoveYTo(fullyMaskedYOffset, avatarLoopDuration / 2).Ease(Ease.OutSine);
            yield return Wait.Seconds(avatarLoopDuration / 2);
        }
        particle.Play();
        Enter();
    }

    void Enter()
    {
        avatar.Sprite = Resources.Load<Sprite>("Avatars/" + faces[random.Value.Next(faces.Length)]);
        avatar.Transform.LocalPosition = new(0, -fullyMaskedYOffset, 0);
        avatar.Transform.LocalMoveYTo(0, avatarLoopDuration / 2).Ease(Ease.InCubic);
    }
}

/// <summary>How many have been found.</summary>
sealed class MatchmakingSeatCounter : Component
{
    const double countIncreaseDuration = 0.5;

    int seatCount = 1;

    public required Label seatCountLabel { get; init; }
    public required Image seatIcon { get; init; }

    public static SceneObject Build()
    {
        var (label, icon) = (Theme.Title1.Label(Theme.Mist), new Icon("friends", Theme.Mist));
        label.Wraps = false;
        return new Row("Count", Theme.Space.BetweenTargets, Alignment.MiddleCenter)
        {
            Padding = new(Theme.Space.Inside, 12),
            Components =
            {
                Theme.Panel.Image(Corners.Pill),
                new MatchmakingSeatCounter { seatCountLabel = label, seatIcon = icon.Image },
            },
            Children =
            {
                icon,
                new SceneObject("Text") { Components = { label } },
            },
        };
    }

    public void SetSeatCount(int seatCount)
    {
        this.seatCount = seatCount;
        Show(1);
    }

    public void IncreaseToFullSeatCount() => StartRoutine(CountUp());

    IEnumerator<Wait> CountUp()
    {
        for (var i = 2; i <= seatCount; i++)
        {
            Show(i);
            yield return Wait.Seconds(countIncreaseDuration / seatCount);
        }
    }

    void Show(int found)
    {
        seatCountLabel.Text = $"{found}/{seatCount}";
        seatCountLabel.Color = seatIcon.Color = found == seatCount ? Theme.BrassLight : Theme.Mist;
    }
}

/// <summary>The older look: one figure that searches, and then has found.</summary>
sealed class MatchmakingAnimator : Component
{
    const float Size = 460;
    const double Showing = 2;

    public required Skia.SkottiePlayerV2 Figure { get; init; }

    public static SceneObject Build()
    {
        var figure = new Skia.SkottiePlayerV2
        {
            lottieFile = Resources.Load<TextFile>("Animations/Searching"),
            customResolution = true,
            resWidth = (int)Size,
            resHeight = (int)Size,
        };
        var older = new Column("Older", Theme.Space.InsideWide, Alignment.MiddleCenter)
        {
            Components = { new MatchmakingAnimator { Figure = figure } },
            Children =
            {
                new SceneObject("Figure")
                {
                    Components =
                    {
                        new Image { TakesRays = false },
                        figure,
                        new LayoutElement { PreferredWidth = Size, PreferredHeight = Size },
                    },
                },
                PopupPanel.Line("Title", "matchmaking.searching", Theme.Display3, Theme.BrassLight),
            },
        };
        older.Transform.Fill();
        return older;
    }

    public void TriggerSearchingForPlayersAnimation()
    {
        if (!Object.IsActive)
            return;
        SoundManager.PlaySound("Matchmaking/step");
        Figure.loop = true;
        Figure.PlayAnimation();
    }

    public void StartPlayerFoundAnimation(Action then)
    {
        SoundManager.PlaySound("Matchmaking/end");
        Figure.lottieFile = Resources.Load<TextFile>("Animations/Win");
        Figure.loop = false;
        Figure.PlayAnimation();
        CallLater(then, Showing);
    }
}
