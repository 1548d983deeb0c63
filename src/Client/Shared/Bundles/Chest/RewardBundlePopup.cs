using Quorzel.Interface;
using Quorzel.LevelUp.Obsolete;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.RewardBundlePopup>(Quorzel.RewardBundlePopup.Path)]

namespace Quorzel;

public sealed class RewardBundlePopupParameters
{
    public RewardBundle Reward { get; set; } = new();
}

/// <summary>Hands a bundle out of a chest. At the end all of it lies side by side.</summary>
sealed class RewardBundlePopup : PopupRenderer<RewardBundlePopupParameters>, ITemplate
{
    public const string Path = "Prefabs/Popups/RewardBundlePopup";

    public required RewardChest Chest { get; init; }
    public required ChestEnd End { get; init; }

    public static SceneObject Build()
    {
        var (chest, end) = (RewardChest.Build(), ChestEnd.Build());
        var popup = new SceneObject("RewardBundlePopup")
        {
            Components =
            {
                new RoundedImage { Gradient = new(Theme.Dusk, Theme.Night) },
                new RewardBundlePopup { Chest = chest.Get<RewardChest>()!, End = end.Get<ChestEnd>()! },
            },
            Children = { chest, end },
        };
        popup.Transform.Fill();
        return popup;
    }

    public override void OnPopupLoaded(RewardBundlePopupParameters parameters) =>
        Chest.Fill(parameters.Reward, parameters.Reward.CountNumberOfRewardsInBundle() - 1, countsUp: true, whenEmptied: () =>
            End.Show(parameters.Reward, Close)
        );

    /// <summary>It heads the queue as long as it is on screen.</summary>
    static void Close() => PopupsScheduler.Dequeue();
}

/// <summary>What stands beside an empty chest: all rewards, and the way out.</summary>
sealed class ChestEnd : Component
{
    const float ButtonRoom = 200;

    public required LevelUpAllRewards Rewards { get; init; }
    public required QuorzelGenericButton Exit { get; init; }

    public static SceneObject Build()
    {
        var rewards = LevelUpAllRewards.Build();
        // Below the chest, and above the button. Many shrink towards the chest.
        rewards.Transform.Pivot = new(0.5f, 1);
        (rewards.Transform.AnchorMin, rewards.Transform.AnchorMax) = (new(0, 0), new(1, 0.56f));
        (rewards.Transform.OffsetMin, rewards.Transform.OffsetMax) = (
            new(Theme.Space.ScreenMargin, ButtonRoom),
            new(-Theme.Space.ScreenMargin, 0)
        );
        var exit = new GenericButton("Exit")
        {
            Surface = Theme.Buttons.Play,
            Type = Theme.Headline2,
            Term = "rewards.take",
        };
        exit.Transform.AnchorMin = exit.Transform.AnchorMax = new(0.5f, 0);
        (exit.Transform.Size, exit.Transform.AnchoredPosition) = (
            new(Theme.CanvasWidth - 2 * Theme.Space.ScreenMargin, Theme.ButtonHeight.Large),
            new(0, ButtonRoom / 2)
        );
        var end = new SceneObject("End")
        {
            ActiveSelf = false,
            Components =
            {
                new ChestEnd { Rewards = rewards.Get<LevelUpAllRewards>()!, Exit = exit.Component },
            },
            Children = { rewards, exit },
        };
        end.Transform.Fill();
        return end;
    }

    public void Show(RewardBundle bundle, Action exit)
    {
        Object.SetActive(true);
        Exit.OnClick(() => exit());
        Layouts.Rebuild(Transform);
        Rewards.Render(bundle);
    }
}
