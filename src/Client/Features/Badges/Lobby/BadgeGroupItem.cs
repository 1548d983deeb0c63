using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel.Achievements;

/// <summary>A ladder of badges, with the player's place on it.</summary>
sealed class BadgeGroupItem : Component
{
    const float Width = Theme.CanvasWidth - 2 * Theme.Space.ScreenMargin,
        Inside = 36,
        CheckSize = 48;

    readonly List<AchievementsProgressItem> items = [];

    public required LocalizedText title { get; init; }
    public required LocalizedText description { get; init; }
    public required SceneObject newTag { get; init; }

    /// <summary>The whole ladder is done.</summary>
    public required CheckMark Check { get; init; }
    public required SceneObject Steps { get; init; }

    public static SceneObject Build()
    {
        var (title, description, line, check) = (
            new LocalizedText(),
            new LocalizedText(),
            Theme.Body2.Label(Theme.Mist),
            CheckMark.Build(CheckSize)
        );
        (line.Wraps, line.LargestSize, line.SmallestSize) = (false, Theme.Body2.Size, 22);
        var tag = NewTagAnimatedBadge.Build("New", 64);
        (tag.ActiveSelf, tag.Transform.AnchorMin, tag.Transform.AnchorMax, tag.Transform.AnchoredPosition) = (
            false,
            new(1),
            new(1),
            new(-48, 0)
        );
        var steps = new Row("Steps", alignment: Alignment.MiddleCenter);
        return new Column("BadgeGroup", 16)
        {
            Padding = new(Inside, 24),
            ExpandsWidth = true,
            Components =
            {
                Theme.Panel.Image(Theme.Radius.Panel),
                new BadgeGroupItem
                {
                    title = title,
                    description = description,
                    newTag = tag,
                    Check = check.Get<CheckMark>()!,
                    Steps = steps,
                },
            },
            Children =
            {
                new Row("Head", 16)
                {
                    Components = { new LayoutElement { MinHeight = CheckSize + 8 } },
                    Children =
                    {
                        new Words("Title", Theme.Title1, Theme.BrassLight) { Component = title },
                        new Words("Description", line, atStart: true)
                        {
                            Component = description,
                            Width = 0,
                            Grows = true,
                        },
                        check,
                    },
                },
                steps,
                tag,
            },
        };
    }

    public int AllBadges => items.Count;

    public int CollectedBadges { get; private set; }

    public void SetBadgeGroup(BadgeGroup group)
    {
        (title.Term, description.Term) = (group.title ?? "", group.description ?? "");
        newTag.SetActive(group.show_as_new);
        var badges = group.badges ?? [];
        foreach (var badge in badges)
        {
            var step = AchievementsProgressItem.Build((Width - 2 * Inside) / badges.Count);
            Steps.Children.Add(step);
            items.Add(step.Get<AchievementsProgressItem>()!);
            items[^1].SetBadge(group, badge);
            items[^1].SetState(items.Count == 1 && !group.lock_when_empty ? StepState.Current : StepState.Locked);
        }
    }

    public void RenderProgression(int score)
    {
        CollectedBadges = items.Count(item => item.Threshold <= score);
        for (var i = 0; i < items.Count; i++)
        {
            items[i].SetScore(score);
            items[i]
                .SetState(
                    items[i].Threshold <= score ? StepState.Finished
                    : i == 0 || items[i - 1].Threshold <= score ? StepState.Current
                    : StepState.Locked
                );
        }
        ShowWhetherComplete(isComplete: items.Count > 0 && CollectedBadges == items.Count);
    }

    /// <summary>Plays once more how the badge was won.</summary>
    public void AnimateClaiming(int claimedBadge, double delay)
    {
        if (items.FindIndex(item => item.ID == claimedBadge) is var index and >= 0)
            StartRoutine(Claim(index, delay));
    }

    void ShowWhetherComplete(bool isComplete)
    {
        (isComplete ? Theme.Panel with { Rim = Theme.Brass, RimWidth = 3 } : Theme.Panel).Cover(Object.Get<RoundedImage>()!);
        if (isComplete)
            Check.Show();
    }

    IEnumerator<Wait> Claim(int index, double delay)
    {
        var (claimed, next) = (items[index], items.ElementAtOrDefault(index + 1));
        claimed.SetScore(0);
        claimed.SetState(StepState.Current);
        next.OrNull()?.SetState(StepState.Locked);
        Check.Object.SetActive(false);
        yield return Wait.Seconds(delay + 1);
        claimed.AnimateClaimed();
        yield return Wait.Seconds(2.2);
        if (next != null)
        {
            next.SetState(StepState.Current, 1);
            next.AnimateUnlocked();
            yield break;
        }
        foreach (var (scale, seconds, wait) in new[] { (0.9f, 0.25, 0.3), (1f, 0.25, 0.3) })
        {
            Transform.ScaleTo(scale, seconds);
            yield return Wait.Seconds(wait);
        }
        items.ForEach(item => item.DoJumpAnimation());
        yield return Wait.Seconds(1);
        foreach (var scale in new[] { 0.98f, 1 })
        {
            Transform.ScaleTo(scale, 0.1);
            yield return Wait.Seconds(0.15);
        }
        items.ForEach(item => item.AnimateUnlocked());
        yield return Wait.Seconds(0.4);
        Check.Reveal();
    }
}
