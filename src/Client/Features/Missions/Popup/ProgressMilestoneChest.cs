using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel.Missions;

/// <summary>The chest of a milestone: closed, waiting to be taken, or empty. A press tells what is in it.</summary>
sealed class ProgressMilestoneChest : Component
{
    const int Columns = 3;
    const float Glowing = 1.7f;

    Tween? pulse;

    public required Image targetImage { get; init; }

    /// <summary>Moves while the chest can be taken.</summary>
    public required SceneObject Moving { get; init; }
    public required SceneObject glow { get; init; }
    public required Button button { get; init; }

    public static SceneObject Build(float size)
    {
        var (image, button) = (new Image { KeepsProportions = true, TakesRays = false }, new Button { Tints = Tints.None });
        var (moving, glow) = (
            new SceneObject("Moving"),
            new Artwork("Marks/gift-glow", size * Glowing, name: "Glow") { Object = { ActiveSelf = false } }
        );
        var picture = new SceneObject("Picture") { Components = { image, new Upright() } };
        moving.Children.Add(picture);
        foreach (var part in new[] { moving, picture })
            part.Transform.Fill();
        return new("Chest")
        {
            Transform = { Size = new(size) },
            Components =
            {
                new Image { Color = SkiaSharp.SKColors.Transparent },
                button,
                new ProgressMilestoneChest
                {
                    targetImage = image,
                    Moving = moving,
                    glow = glow,
                    button = button,
                },
            },
            Children = { glow, moving },
        };
    }

    public void RenderChest(MissionsProgressionDetails details, int index, RewardBundleTooltip tooltip)
    {
        var (road, user) = (details.progression!, details.progression_user);
        var (isFinished, isClaimed) = (road.FinishedMilestone(user, index), road.ClaimedMilestone(user, index));
        var isWaiting = isFinished && !isClaimed;
        pulse?.Kill();
        Moving.Transform.LocalScale = new(1);
        glow.SetActive(isWaiting);
        if (isWaiting)
            pulse = Moving.Transform.ScaleTo(1.1f, 0.6).Ease(Ease.InOutSine).Loop(thereAndBack: true);
        targetImage.Sprite = RewardChest.Picture(
            index,
            isWaiting ? "ajar"
                : isFinished ? "emptied"
                : "closed"
        );
        button.Clicked.RemoveAll();
        button.Interactable = isWaiting || !isFinished;
        if (road.milestones[index].reward_bundle is { } reward)
            button.Clicked.AddListener(() => tooltip.Show(reward, Object, Columns));
    }
}
