using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.SocialGifting.GiftsRoadRewardClaimPopup>(Quorzel.SocialGifting.GiftsRoadRewardClaimPopup.Path)]

namespace Quorzel.SocialGifting;

public sealed class GiftsRoadRewardClaimPopupParameters
{
    public RewardBundle Reward { get; set; } = new();

    /// <summary>The least chest is 0.</summary>
    public int ChestIndex { get; set; }

    /// <summary>Seconds until the screen darkens.</summary>
    public float Delay { get; set; }
}

/// <summary>The chest of a milestone, whose rewards come out one by one.</summary>
sealed class GiftsRoadRewardClaimPopup : PopupRenderer<GiftsRoadRewardClaimPopupParameters>, ITemplate
{
    public const string Path = "SocialGifting/GiftsRoad/GiftsRoadRewardClaimPopup";

    const string Turn = "gifts_road_claim_popup";
    const float Darkness = 0.85f;
    const double FadeTime = 0.3;

    public required Image backgroundImage { get; init; }
    public required RewardChest Chest { get; init; }
    public required ChestEnd End { get; init; }

    public static SceneObject Build()
    {
        var (chest, end, background) = (RewardChest.Build(), ChestEnd.Build(), new Image { Color = Theme.Night.WithAlpha(0) });
        chest.ActiveSelf = false;
        var popup = new SceneObject("GiftsRoadRewardClaimPopup")
        {
            Components =
            {
                background,
                new GiftsRoadRewardClaimPopup
                {
                    backgroundImage = background,
                    Chest = chest.Get<RewardChest>()!,
                    End = end.Get<ChestEnd>()!,
                },
            },
            Children = { chest, end },
        };
        popup.Transform.Fill();
        return popup;
    }

    /// <summary>Comes after what shows the points rise. At a table it waits for the end of the game, and holds up nothing until then.</summary>
    /// <param name="after">The key under which that is served.</param>
    public static void Serve(RewardBundle reward, int chestIndex, string after)
    {
        var popup = new BasePopup<GiftsRoadRewardClaimPopupParameters>($"{Turn}_{Guid.NewGuid()}")
        {
            TemplatePath = Path,
            BlurBackground = true,
            BackgroundColor = SkiaSharp.SKColors.Transparent,
            CloseBackground = false,
            CloseButton = false,
            OpenAnimation = new(),
            SnoozeOptions = new(),
            Parameters = new() { Reward = reward, ChestIndex = chestIndex },
        };
        PopupButler.ServePopup(
            () =>
            {
                PopupsScheduler.Enqueue(popup);
                if (popup.SceneObject is null)
                    PopupButler.UnServePopup(Turn);
            },
            Turn,
            shouldShowAfterKey: after
        );
    }

    public override void OnPopupLoaded(GiftsRoadRewardClaimPopupParameters parameters) =>
        backgroundImage
            .FadeTo(Darkness, FadeTime)
            .After(parameters.Delay)
            .OnComplete(() =>
            {
                if (parameters.Reward.CountNumberOfRewardsInBundle() == 0)
                {
                    ShowEnd();
                    return;
                }
                Chest.Object.SetActive(true);
                Chest.Fill(parameters.Reward, parameters.ChestIndex, countsUp: false, ShowEnd);

                // It heads the queue as long as it is on screen.
                void ShowEnd() => End.Show(parameters.Reward, () => PopupsScheduler.Dequeue());
            });

    /// <summary>A game may have interrupted it: then it comes once more, and holds up nothing until then.</summary>
    protected override void WhenDestroyed() => PopupButler.UnServePopup(Turn);
}
