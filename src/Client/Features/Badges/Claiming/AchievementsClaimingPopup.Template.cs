using Quorzel.Interface;
using Badge = Quorzel.Models.Badge;

[assembly: Template<Quorzel.Achievements.AchievementsClaimingPopup>("Prefabs/Popups/AchievementsClaimPopup")]

namespace Quorzel.Achievements;

sealed partial class AchievementsClaimingPopup : ITemplate
{
    const float LargeSize = 620,
        RaysSize = 1500,
        PanelWidth = Theme.CanvasWidth - 2 * Theme.Space.ScreenMargin,
        PanelHeight = 260;

    public required Label title { get; init; }
    public required Label nameText { get; init; }
    public required Label descriptionText { get; init; }
    public required Label tierText { get; init; }
    public required Image rays { get; init; }
    public required BadgeItem Large { get; init; }
    public required SceneObject Ladder { get; init; }
    public required TransparencyGroup Places { get; init; }
    public required QuorzelGenericButton continueButton { get; init; }

    /// <summary>Of the middle of the badge, above that of the screen.</summary>
    static float Middle => UprightCanvas.Between(270, 360);

    public static SceneObject Build()
    {
        var (title, name, description, tier) = (
            Theme.Headline1.Label(Theme.BrassLight.WithAlpha(0)),
            Theme.Display2.Label(Theme.Ivory.WithAlpha(0)),
            Theme.Title2.Label(Theme.Mist.WithAlpha(0)),
            Theme.Title1.Label(Theme.BrassLight.WithAlpha(0))
        );
        var rays = new Image
        {
            Sprite = Resources.Load<Sprite>("Levels/rays"),
            TakesRays = false,
            Color = SkiaSharp.SKColors.White.WithAlpha(0),
        };
        var large = BadgeItem.Build(LargeSize);
        (large.Transform.AnchoredPosition, large.Transform.LocalScale) = (new(0, Middle), new(0.8f));
        large.Components.Add(new TransparencyGroup { Alpha = 0 });
        var ladder = new Row("Ladder", alignment: Alignment.MiddleCenter);
        ladder.Transform.Fill();
        var places = new TransparencyGroup { Alpha = 0 };
        var panel = new SceneObject("Places")
        {
            Transform = { Size = new(PanelWidth, PanelHeight), AnchoredPosition = new(0, Middle - 740) },
            Components = { Theme.Panel.Image(Theme.Radius.Panel), places },
            Children = { ladder },
        };
        var go = new GenericButton("Continue")
        {
            Surface = Theme.Buttons.Play,
            Type = Theme.Headline2,
            Term = "badges.continue",
            Object = { ActiveSelf = false },
        };
        (go.Transform.AnchorMin, go.Transform.AnchorMax, go.Transform.AnchoredPosition) = (
            new(0.5f, 0),
            new(0.5f, 0),
            new(0, UprightCanvas.Between(96, 200))
        );
        go.Width = PanelWidth;
        var popup = new SceneObject("BadgeClaimed")
        {
            Components =
            {
                new RoundedImage { Gradient = new(Theme.Cloth, Theme.Night) },
                new TransparencyGroup(),
                new AchievementsClaimingPopup
                {
                    title = title,
                    nameText = name,
                    descriptionText = description,
                    tierText = tier,
                    rays = rays,
                    Large = large.Get<BadgeItem>()!,
                    Ladder = ladder,
                    Places = places,
                    continueButton = go.Component,
                },
            },
            Children =
            {
                new SceneObject("Rays") { Transform = { Size = new(RaysSize), AnchoredPosition = new(0, Middle) }, Components = { rays } },
                Line("Title", title, Middle + 410, "badges.new"),
                large,
                Line("Name", name, Middle - 390),
                Line("Description", description, Middle - 480),
                Line("Tier", tier, Middle - 480),
                panel,
                go,
            },
        };
        popup.Transform.Fill();
        return popup;
    }

    static float StepWidth(int count) => (PanelWidth - 2 * Theme.Space.Step) / count;

    static SceneObject Line(string name, Label label, float y, string term = "") =>
        new(name)
        {
            Transform = { Size = new(PanelWidth, 100), AnchoredPosition = new(0, y) },
            Components =
            {
                label,
                new LocalizedText { Term = term },
            },
        };
}

/// <summary>A badge of the ladder on which the new one stands.</summary>
sealed class ClaimStep : Component
{
    public required BadgeItem Picture { get; init; }
    public required CheckMark Check { get; init; }

    public static SceneObject Build(Badge badge, float width, bool isAbove)
    {
        var (picture, check, threshold) = (
            BadgeItem.Build(MathF.Min(140, width - 8)),
            CheckMark.Build(30),
            Theme.Caption1.Label(isAbove ? BadgeItem.Locked : Theme.Ivory, badge.threshold.Grouped())
        );
        threshold.Wraps = false;
        var item = picture.Get<BadgeItem>()!;
        item.SetAsDisabled(isAbove);
        item.SetBadgeImage(badge.image);
        return new Column("Step", 8, Alignment.MiddleCenter)
        {
            Components =
            {
                new LayoutElement { PreferredWidth = width },
                new ClaimStep { Picture = item, Check = check.Get<CheckMark>()! },
            },
            Children =
            {
                picture,
                new Row("Line", 4, Alignment.MiddleCenter) { Children = { check, new Words("Threshold", threshold) } },
            },
        };
    }
}
