using System.Globalization;
using Quorzel.Interface;
using Quorzel.Models;
using SkiaSharp;

namespace Quorzel.TreasureHunts;

/// <summary>A level on the chart of a hunt: the competition that is played there, and above it what else the level brings.</summary>
sealed class TreasureHuntsLevel : Component
{
    public const float Distance = 360,
        Drop = 44,
        Height = 420;

    const float Width = 316,
        StarSize = 104,
        PrizeSize = 148,
        AbovePrize = 26,
        LockWidth = 66;
    const double Turning = 0.4;

    static readonly SKColor won = new(0xFF1F7A55),
        locked = new(0xFF23474A);

    public required TreasureHuntLevel Level { get; init; }
    public required RoundedImage competitionBackground { get; init; }
    public required StarPlate levelImage { get; init; }
    public required Label levelText { get; init; }
    public required SceneObject lockImage { get; init; }
    public required SkeletonPlayer lockSpineAnimation { get; init; }
    public required TransparencyGroup dimmable { get; init; }
    public required SceneObject Fee { get; init; }
    public required LocalizedText adsText { get; init; }
    public required SceneObject WonSign { get; init; }
    public required Label costPrice { get; init; }
    public required ParticleEmitter Burst { get; init; }

    Competition? Competition => Level.system_competition_options;

    /// <param name="preview">Tells what a level brings besides.</param>
    public static SceneObject Build(TreasureHuntLevel level, Action<TreasureHuntLevel> preview)
    {
        var (competition, place) = (level.system_competition_options, level.level_number);
        var padlock = new SkeletonPlayer { Skeleton = Resources.Load<Skeleton>("Skeletons/Lock"), FirstAnimation = "idle" };
        var (face, group, ads, price) = (
            new RoundedImage
            {
                Color = Theme.Dusk,
                Radius = Theme.Radius.Panel,
                OutlineColor = Theme.Line,
                OutlineWidth = 4,
                Shadow = Theme.Rest,
            },
            new TransparencyGroup(),
            new LocalizedText(),
            Theme.Headline1.Label(Theme.Coral, "-" + Write(competition?.entry_fee))
        );
        (price.Wraps, price.Color) = (false, price.Color.WithAlpha(0));
        var isAds = competition?.ads_competition == true;
        var card = new TreasureHuntsLevel
        {
            Level = level,
            competitionBackground = face,
            dimmable = group,
            levelImage = new() { RimWidth = 5 },
            levelText = Theme.Title1.Label(Theme.Ivory, (place + 1).ToString(CultureInfo.InvariantCulture)),
            lockSpineAnimation = padlock,
            lockImage = new("Lock")
            {
                Transform =
                {
                    AnchorMin = new(0, 1),
                    AnchorMax = new(0, 1),
                    Size = new(LockWidth, LockWidth * 4 / 3),
                    AnchoredPosition = new(34, 6),
                },
                Components =
                {
                    new Image { TakesRays = false, KeepsProportions = true },
                    padlock,
                },
            },
            adsText = ads,
            Fee = isAds ? Pill("Adverts", "play", ads) : Pill("Fee", "coin", Write(competition?.entry_fee)),
            WonSign = Pill("Won", "check", new LocalizedText { Term = "treasure_hunt.won" }),
            costPrice = price,
            Burst = RoadBurst.Of("leaf", SKColors.White),
        };
        var content = new Column("Content", 10, Alignment.MiddleCenter)
        {
            Padding = new(16, 16, 64, 24),
            Components = { group },
            Children =
            {
                new Artwork("Competitions/tokens", 110, 92, name: "Tokens"),
                new Words("Prize", Theme.Display3.Label(Theme.BrassLight, Write(competition?.prize))),
                Signs(competition),
                card.Fee,
                card.WonSign,
            },
        };
        content.Transform.Fill();
        var item = new SceneObject("Level" + (place + 1))
        {
            Transform =
            {
                AnchorMin = new(0, 0.5f),
                AnchorMax = new(0, 0.5f),
                Size = new(Width, Height),
                AnchoredPosition = new((place + 0.5f) * Distance, (place % 2 == 0 ? -Drop : Drop) - 90),
            },
            Components = { card, face },
            Children =
            {
                content,
                new SceneObject("Star")
                {
                    Transform =
                    {
                        AnchorMin = new(0.5f, 1),
                        AnchorMax = new(0.5f, 1),
                        Size = new(StarSize),
                    },
                    Components = { card.levelImage },
                    Children = { new Words("Number", card.levelText) { Transform = { Size = new(StarSize) } } },
                },
                card.lockImage,
                new Words("Cost", price),
                new SceneObject("Burst") { Components = { card.Burst } },
            },
        };
        if (level.reward_bundle is { } bundle && bundle.CountNumberOfRewardsInBundle() > 0)
            item.Children.Add(Prize(bundle, level.hasMultiplePrizes, () => preview(level)));
        return item;
    }

    public void RenderLevel(LevelState state)
    {
        levelImage.Color = state switch
        {
            LevelState.Won => won,
            LevelState.Own => Theme.Brass,
            _ => locked,
        };
        levelImage.RimColor = competitionBackground.OutlineColor = state switch
        {
            LevelState.Won => Theme.Mint,
            LevelState.Own => Theme.Brass,
            _ => Theme.Line,
        };
        levelText.Color = state == LevelState.Own ? Theme.Ink : Theme.Ivory;
        dimmable.Alpha = state == LevelState.Locked ? 0.45f : 1;
        lockImage.SetActive(state == LevelState.Locked);
        Fee.SetActive(state != LevelState.Won);
        WonSign.SetActive(state == LevelState.Won);
        ShowViews();
    }

    /// <summary>How many adverts have been watched for it.</summary>
    public void ShowViews()
    {
        if (Competition?.progressive_ads_details is not { } views)
            return;
        adsText.SetParameter("current", views.current_views.ToString(CultureInfo.InvariantCulture));
        adsText.SetParameter("target", views.max_views.ToString(CultureInfo.InvariantCulture));
        adsText.Term = "treasure_hunt.adverts";
    }

    /// <summary>The card turns green.</summary>
    public void levelCompleted(Action callback)
    {
        Burst.Play();
        levelImage
            .ColorTo(won, Turning)
            .OnComplete(() =>
            {
                RenderLevel(LevelState.Won);
                callback();
            });
    }

    public void PlayUnlockAnimation()
    {
        lockSpineAnimation.Play("unlock");
        SoundManager.PlaySound("GameEvent/unlock_level");
        dimmable.FadeTo(1, 1);
        CallLater(() => RenderLevel(LevelState.Own), 0.6);
    }

    /// <summary>The fee shakes, and flies away.</summary>
    public void PlayLoseAnimation()
    {
        SoundManager.PlaySound("GameEvent/event_level_lose");
        Fee.Transform.ShakeTurn(0.6, 7);
        costPrice.Transform.LocalPosition = default;
        costPrice.Transform.LocalMoveYTo(Height / 2, 1.25);
        Tweens.Sequence().Append(costPrice.FadeTo(1, 0.25)).Interval(0.75).Append(costPrice.FadeTo(0, 0.25));
    }

    /// <summary>That a competition is quick, and how many points of the division it brings.</summary>
    static SceneObject Signs(Competition? competition)
    {
        var signs = new Row("Signs", 12, Alignment.MiddleCenter) { Height = 44 };
        if (competition is null)
            return signs;
        if (CompetitionsHelper.IsQuickCompetition(competition))
            signs.Children.Add(new Icon("quick", Theme.Mint, 40));
        signs.Children.Add(
            new Words(
                "Players",
                Theme.Caption1.Label(
                    Theme.Mist,
                    I18n.T(
                        "treasure_hunt.players",
                        "COUNT",
                        (competition.num_seats ?? 0).ToString(CultureInfo.InvariantCulture),
                        count: competition.num_seats ?? 0
                    )
                )
            )
        );
        if (Divisions.Helper.CanShowDivisionsPoint(competition) && competition.division_points > 0)
            signs.Children.Add(new Words("Points", Theme.Caption1.Label(Theme.Mint, $"+{competition.division_points}")));
        return signs;
    }

    static SceneObject Prize(RewardBundle bundle, bool isChest, Action preview)
    {
        var picture = new Image
        {
            TakesRays = false,
            KeepsProportions = true,
            Sprite = isChest ? Resources.Load<Sprite>("Roads/chest-pearl") : null,
            Color = isChest ? SKColors.White : SKColors.Transparent,
        };
        var button = new Button { Tints = Tints.None };
        button.Clicked.AddListener(preview);
        if (!isChest)
            RewardBundleHelper.RenderInfo(bundle, info =>
            {
                if (picture == null)
                    return;
                if (info is { rewardVitals: [var vital, ..] })
                    ImageLoader.RenderImage(picture, vital.itemSprite!);
                else if (info is { rewardItems: [{ applies_on: not "emote" } item, ..] })
                    ImageLoader.LoadSpriteToTarget(item.itemImageUrl, picture);
                else
                    ImageLoader.RenderImage(picture, Resources.Load<Sprite>("Roads/chest-pearl")!);
            });
        var inside = new SceneObject("Picture") { Components = { picture, new Upright() } };
        inside.Transform.Fill(24);
        return new("LevelPrize")
        {
            Transform =
            {
                AnchorMin = new(0.5f, 1),
                AnchorMax = new(0.5f, 1),
                Pivot = new(0.5f, 0),
                Size = new(PrizeSize),
                AnchoredPosition = new(0, StarSize / 2 + AbovePrize),
            },
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.CardPaper,
                    Radius = Corners.Pill,
                    OutlineColor = Theme.Brass,
                    OutlineWidth = 5,
                    Shadow = Theme.Rest,
                },
                button,
            },
            Children = { inside },
        };
    }

    static SceneObject Pill(string name, string icon, object text)
    {
        var label = Theme.Title3.Label(Theme.Ivory, text as string ?? "");
        label.Wraps = false;
        var words = new Words("Text", label);
        if (text is LocalizedText localized)
            words.Components.Add(localized);
        return new Row(name, 12, Alignment.MiddleCenter)
        {
            Padding = new(24, 10),
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.Reef,
                    Radius = Corners.Pill,
                    TakesRays = false,
                },
            },
            Children = { new Icon(icon, Theme.Brass, 36), words },
        };
    }

    internal static string Write(int? number) => (number ?? 0).Grouped();
}
