using System.Numerics;
using Quorzel.Interface;

[assembly: Template<Quorzel.QuorzelBundleClaimingPopup>("Prefabs/Popups/QuorzelBundleClaimingPopup")]

namespace Quorzel;

public sealed partial class QuorzelBundleClaimingPopup : ITemplate
{
    const float TitleRoom = 260,
        FootRoom = 320,
        CardHeight = 960,
        Below = 400;

    /// <summary>Cards bring a margin of their own, in which rows and neighbours overlap.</summary>
    const float FewCards = 600,
        ManyCards = 400,
        OverlapShare = 0.21f,
        MostGrown = 1.4f;

    /// <summary>Texts of smaller cards would be hard to read.</summary>
    const float MostShrunk = 0.75f;

    Image background = null!;
    TextLabel titleText = null!,
        rewardsCountText = null!;
    SceneObject animationPanel = null!,
        rewardsPanel = null!,
        containers = null!;
    SkeletonPlayer cardAnimation = null!;
    QuorzelBundleClaimingCardRenderer previewCard = null!;
    ParticleEmitter sparks = null!,
        lines = null!;
    QuorzelGenericButton claimButton = null!,
        skipButton = null!;
    Button tapContinueButton = null!;
    ReceivingPlayer player = null!;

    public static SceneObject Build()
    {
        var popup = new QuorzelBundleClaimingPopup();
        popup.background = new Image { Color = Theme.Night };
        popup.titleText = Theme.Display2.Label(Theme.BrassLight);
        // A second line would lie under the button above.
        (popup.titleText.Wraps, popup.titleText.LargestSize, popup.titleText.SmallestSize) = (
            false,
            Theme.Display2.Size,
            Theme.Title2.Size
        );
        popup.lines = RewardSparks.Rising();
        var screen = new SceneObject("QuorzelBundleClaimingPopup")
        {
            Components = { popup.background, popup },
            Children =
            {
                new SceneObject("Lines")
                {
                    Transform = { AnchorMin = new(0.5f, 0), AnchorMax = new(0.5f, 0) },
                    Components = { popup.lines },
                },
                popup.BuildCard(),
                popup.BuildRewards(),
                popup.BuildAvatar(),
                popup.BuildTap(),
                popup.BuildSkip(),
                new Words("Title", popup.titleText)
                {
                    Transform =
                    {
                        AnchorMin = new(0, 1),
                        AnchorMax = new(1, 1),
                        SizeDelta = new(-2 * Theme.Space.ScreenMargin, 110),
                        AnchoredPosition = new(0, -TitleRoom / 2 - Theme.Space.InsideWide),
                    },
                },
            },
        };
        screen.Transform.Fill();
        return screen;
    }

    /// <summary>It comes from below.</summary>
    SceneObject BuildCard()
    {
        cardAnimation = new SkeletonPlayer { Skeleton = Resources.Load<Skeleton>("Skeletons/RewardCard") };
        sparks = RewardSparks.Burst();
        rewardsCountText = Theme.Title1.Label(Theme.Ivory);
        var preview = QuorzelBundleClaimingCardRenderer.Build(isPreview: true);
        preview.ActiveSelf = false;
        previewCard = preview.Get<QuorzelBundleClaimingCardRenderer>()!;
        return animationPanel = new SceneObject("AnimationPanel")
        {
            ActiveSelf = false,
            Transform = { Size = new(900, CardHeight), LocalPosition = new(0, -Below, 0) },
            Children =
            {
                new SceneObject("Card")
                {
                    Transform = { Size = new(900, CardHeight) },
                    Components =
                    {
                        new Image { TakesRays = false },
                        cardAnimation,
                    },
                },
                new SceneObject("Sparks") { Components = { sparks } },
                preview,
                new SceneObject("Count")
                {
                    Transform = { Size = new(104), LocalPosition = new(288, 404, 0) },
                    Components =
                    {
                        new RoundedImage
                        {
                            Color = Theme.Buttons.Red.Top,
                            Radius = Corners.Pill,
                            OutlineColor = Theme.Night,
                            OutlineWidth = 6,
                            TakesRays = false,
                        },
                    },
                    Children = { new Words("Number", rewardsCountText) { Transform = { Size = new(104) } } },
                },
            },
        };
    }

    SceneObject BuildRewards()
    {
        containers = new Column("Rewards", alignment: Alignment.MiddleCenter)
        {
            Components =
            {
                new ContentFitter { Height = Fit.Preferred, Width = Fit.Preferred },
            },
        };
        var view = new SceneObject("View")
        {
            Components =
            {
                new Image { Color = SkiaSharp.SKColors.Transparent },
                new RectangleMask { Enabled = false },
                new ScrollView { Content = containers.Transform, Horizontal = false },
            },
            Children = { containers },
        };
        view.Transform.Fill();
        (view.Transform.OffsetMin, view.Transform.OffsetMax) = (new(0, FootRoom), new(0, -TitleRoom));
        var claim = new GenericButton("Claim")
        {
            Surface = Theme.Buttons.Play,
            Type = Theme.Headline2,
            Term = "rewards.claim",
            Clicked = { Claim },
        };
        claim.Transform.AnchorMin = claim.Transform.AnchorMax = new(0.5f, 0);
        claim.Transform.Size = new(760, Theme.ButtonHeight.Large);
        claim.Transform.AnchoredPosition = new(0, FootRoom / 2);
        claimButton = claim.Component;
        rewardsPanel = new SceneObject("RewardsPanel") { ActiveSelf = false, Children = { view, claim } };
        rewardsPanel.Transform.Fill();
        return rewardsPanel;
    }

    SceneObject BuildAvatar()
    {
        var avatar = ReceivingPlayer.Build();
        (avatar.Transform.AnchorMin, avatar.Transform.AnchorMax, avatar.Transform.AnchoredPosition) = (
            new(0.5f, 0),
            new(0.5f, 0),
            new(0, FootRoom / 2 + 20)
        );
        player = avatar.Get<ReceivingPlayer>()!;
        return avatar;
    }

    SceneObject BuildTap()
    {
        var tap = new SceneObject("TapContinue")
        {
            ActiveSelf = false,
            Components = { new Image { Color = SkiaSharp.SKColors.Transparent } },
            Children =
            {
                new Words("Hint", Theme.Body1, Theme.Mist, wraps: true)
                {
                    Transform =
                    {
                        AnchorMin = new(0, 0),
                        AnchorMax = new(1, 0),
                        SizeDelta = new(0, 60),
                        AnchoredPosition = new(0, FootRoom / 2),
                    },
                    Term = "rewards.tap_to_continue",
                },
            },
        };
        tap.Transform.Fill();
        tap.Components.Add(tapContinueButton = new Button { Clicked = { TapContinue } });
        return tap;
    }

    SceneObject BuildSkip()
    {
        var skip = new GenericButton("Skip")
        {
            Surface = Theme.Buttons.SolidGrey,
            Type = Theme.ButtonM,
            Height = Theme.ButtonHeight.Small,
            Term = "rewards.skip",
            Clicked = { RenderAllRewards },
        };
        skip.Object.ActiveSelf = false;
        // Where reading ends.
        var side = I18n.IsCurrentLangRTL() ? 0 : 1;
        skip.Transform.AnchorMin = skip.Transform.AnchorMax = new(0.5f, 1);
        skip.Transform.Pivot = new(side, 1);
        skip.Transform.Size = new(200, Theme.ButtonHeight.Small);
        skip.Transform.AnchoredPosition = new(
            (side == 0 ? -1 : 1) * (Theme.CanvasWidth / 2 - Theme.Space.ScreenMargin),
            -Theme.Space.ScreenMargin
        );
        skipButton = skip.Component;
        return skip;
    }

    /// <summary>In as many rows as there are rewards for, as large as the screen has room for them. Very many scroll.</summary>
    void LayOutRewards()
    {
        var inRow = rewards.Count < 5 ? 2 : 3;
        var size = rewards.Count <= 2 ? FewCards : ManyCards;
        var overlap = -OverlapShare * size;
        containers.Get<VerticalGroup>()!.Spacing = overlap;
        foreach (var line in rewards.Chunk(inRow))
        {
            var row = new Row("Row", overlap, Alignment.MiddleCenter);
            foreach (var render in line)
            {
                var card = QuorzelBundleClaimingCardRenderer.Build(isPreview: false);
                card.Components.Add(new LayoutElement { PreferredWidth = size, PreferredHeight = size });
                row.Children.Add(card);
                var renderer = card.Get<QuorzelBundleClaimingCardRenderer>()!;
                renderer.PopIn(cards.Count);
                render(renderer);
                cards.Add(renderer);
            }
            containers.Children.Add(row);
        }
        var (rows, columns) = ((rewards.Count + inRow - 1) / inRow, Math.Min(rewards.Count, inRow));
        var room = Transform.Size - new Vector2(0, TitleRoom + FootRoom);
        var fit = Vector2.Min(room / (new Vector2(columns, rows) * (size + overlap)), new(MostGrown));
        var scrolls = fit.Y < MostShrunk;
        containers.Transform.LocalScale = new(MathF.Min(fit.X, MathF.Max(fit.Y, MostShrunk)));
        containers.Transform.Parent!.Object.Get<RectangleMask>()!.Enabled = scrolls;
        if (scrolls)
            containers.Transform.AnchorMin = containers.Transform.AnchorMax = containers.Transform.Pivot = new(0.5f, 1);
    }
}
