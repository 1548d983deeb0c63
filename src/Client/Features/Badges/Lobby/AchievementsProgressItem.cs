using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;
using SkiaSharp;
using Badge = Quorzel.Models.Badge;

namespace Quorzel.Achievements;

enum StepState
{
    Finished = 1,
    Current,
    Locked,
}

/// <summary>A step of a ladder: the badge, and how far it is to it.</summary>
sealed partial class AchievementsProgressItem : Component
{
    const float LineHeight = 44,
        BarHeight = 14,
        CheckSize = 30,
        LockSize = 44;

    static readonly SKColor finishedText = SKColors.White.WithAlpha(200);

    BadgeGroup group = new();
    Badge badge = new();
    StepState state = StepState.Locked;
    int score;

    public int ID => badge.id;

    public int Threshold => badge.threshold;

    public required BadgeItem Picture { get; init; }
    public required RichLabel currentText { get; init; }
    public required Label thresholdText { get; init; }
    public required CheckMark Check { get; init; }
    public required TransparencyGroup lockedOverlay { get; init; }
    public required TransparencyGroup currentBackground { get; init; }
    public required SceneObject BarBackground { get; init; }
    public required Image BarFill { get; init; }

    public static SceneObject Build(float width)
    {
        var size = MathF.Min(158, width - 8);
        var picture = BadgeItem.Build(size);
        var (current, threshold, check) = (
            Theme.Caption2.RichLabel(Theme.Ivory),
            Theme.Caption1.Label(Theme.Ivory),
            CheckMark.Build(CheckSize)
        );
        (current.IsBold, current.Wraps, current.LargestSize, current.SmallestSize, threshold.Wraps) = (true, false, 30, 18, false);
        var (locked, glow) = (new TransparencyGroup { Alpha = 0 }, new TransparencyGroup { Alpha = 0 });
        var fill = new RoundedImage
        {
            Gradient = new(Theme.BrassLight, Theme.Brass),
            Radius = Corners.Pill,
            FillAmount = 0,
            TakesRays = false,
        };
        var (filled, shining) = (
            new SceneObject("Fill") { Components = { fill } },
            new SceneObject("Glow")
            {
                Components =
                {
                    glow,
                    new Image { Sprite = Resources.Load<Sprite>("Marks/gift-glow"), TakesRays = false },
                },
            }
        );
        filled.Transform.Fill(2);
        shining.Transform.Fill(-size * 0.25f);
        var place = new SceneObject("Place")
        {
            Components = { new LayoutElement { PreferredHeight = size } },
            Children =
            {
                shining,
                picture,
                new SceneObject("Lock") { Components = { locked }, Children = { new Icon("lock", Theme.Ivory, LockSize) } },
            },
        };
        var bar = new SceneObject("Bar")
        {
            ActiveSelf = false,
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.Night,
                    Radius = Corners.Pill,
                    TakesRays = false,
                },
            },
            Children = { filled },
        };
        bar.Transform.Fill();
        var texts = new Row("Texts", 4, Alignment.MiddleCenter)
        {
            Components = { new LayoutElement { Height = LineHeight } },
            Children =
            {
                check,
                new Words("Threshold", threshold),
                new Words("Current", current)
                {
                    Components =
                    {
                        new LayoutElement { MinWidth = 0, PreferredWidth = width - 8 },
                    },
                },
            },
        };
        var item = new AchievementsProgressItem
        {
            Picture = picture.Get<BadgeItem>()!,
            currentText = current,
            thresholdText = threshold,
            Check = check.Get<CheckMark>()!,
            lockedOverlay = locked,
            currentBackground = glow,
            BarBackground = bar,
            BarFill = fill,
        };
        return new Column("Step", 8)
        {
            ExpandsWidth = true,
            Components =
            {
                new Image { Color = SKColors.Transparent },
                new Button { Tints = Tints.None, Clicked = { item.OpenDescriptionPopup } },
                new LayoutElement { PreferredWidth = width },
                item,
            },
            Children =
            {
                place,
                new SceneObject("BarPlace") { Components = { new LayoutElement { Height = BarHeight } }, Children = { bar } },
                texts,
            },
        };
    }

    public void SetBadge(BadgeGroup group, Badge badge)
    {
        (this.group, this.badge) = (group, badge);
        Picture.SetBadgeImage(badge.image);
        SetScore(0);
    }

    public void SetScore(int score)
    {
        this.score = score;
        currentText.Text = $"<color=#F8D989>{score.Grouped()}</color>/{Threshold.Grouped()}";
        thresholdText.Text = Threshold.Grouped();
        BarFill.FillAmount = Math.Clamp((float)score / Math.Max(1, Threshold), 0, 1);
    }

    /// <param name="seconds">Of which the fades take a part.</param>
    public void SetState(StepState state, double seconds = 0)
    {
        this.state = state;
        var (isCurrent, isLocked, fade) = (state == StepState.Current, state == StepState.Locked, seconds * 0.4);
        lockedOverlay.FadeTo(isLocked ? 0.6f : 0, fade);
        currentBackground.FadeTo(isCurrent ? 1 : 0, fade);
        BarBackground.SetActive(isCurrent);
        currentText.Object.SetActive(isCurrent);
        thresholdText.Object.SetActive(!isCurrent);
        thresholdText.Color = isLocked ? BadgeItem.Locked : finishedText;
        if (state == StepState.Finished)
            Check.Show();
        else
            Check.Object.SetActive(false);
        Picture.DisableAllAnimationLoops();
        Picture.SetAsDisabled(isLocked);
        if (isCurrent)
            Picture.StartIdleAnimationLoop();
    }

    void OpenDescriptionPopup()
    {
        Dictionary<string, string> parameters = new()
        {
            ["MAX"] = Threshold.Grouped(),
            ["RANK"] = I18n.T("badges.ranks." + badge.rank, applyRTL: false),
        };
        var text = I18n.T(group.popup_term ?? "", parameters, maxLineLength: 60, count: Threshold);
        PopupsScheduler.Show(
            new BasePopup("badge_info")
            {
                Header = I18n.T(group.title ?? ""),
                Message =
                    state == StepState.Current
                        ? $"{text}\n{StringHelpers.NumberFormat(score)}/{StringHelpers.NumberFormat(Threshold)}"
                        : text,
                BlurBackground = true,
            }
        );
    }
}
