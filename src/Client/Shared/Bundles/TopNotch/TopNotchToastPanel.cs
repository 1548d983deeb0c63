using System.Globalization;
using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel;

/// <summary>Slides down from the upper edge, counts what the player has, and leaves again unless it is kept.</summary>
sealed partial class TopNotchToastPanel : Component
{
    const float Overshoot = 30,
        Recoil = 5;
    const double Coming = 1.4,
        Leaving = 0.55,
        Staying = 1,
        BeforeCounting = 1.25,
        Counting = 0.65;

    public required SceneObject barPanel { get; init; }
    public required SceneObject itemPanel { get; init; }
    public required SceneObject levelImage { get; init; }
    public required Image barImage { get; init; }
    public required Image itemImage { get; init; }
    public required TextLabel barText { get; init; }
    public required Label levelText { get; init; }
    public required TextLabel itemName { get; init; }
    public required SceneObject barTitle { get; init; }

    static float FromTop => UprightCanvas.Between(16, 40);

    static User? Player => SignedIn.User;

    public void RenderTokens(int amount, UpdateType updateType, bool autoDismiss = true, bool showBarTitle = false)
    {
        barTitle.SetActive(showBarTitle);
        Count(QuorzelBundleHelper.TokensIcon, Player?.game_tokens ?? 0, amount, updateType);
        Animate(autoDismiss);
    }

    /// <summary>Counts within the player's level. The last one has no end to count to.</summary>
    public void RenderXPs(int amount, UpdateType updateType)
    {
        var level = Player?.level ?? 1;
        var progress = LevelProgress.Of(level, Player?.total_exp_points ?? 0);
        levelImage.SetActive(updateType != UpdateType.FromZero);
        levelText.Text = level.ToString(CultureInfo.InvariantCulture);
        Count(QuorzelBundleHelper.XpsIcon, progress.Points, amount, updateType, updateType == UpdateType.FromZero ? null : progress.Needed);
        Animate(autoDismiss: true);
    }

    public void RenderZorva(int days, UpdateType updateType)
    {
        Count(QuorzelBundleHelper.ZorvaIcon, Player?.zorva_left ?? 0, days, updateType);
        Animate(autoDismiss: true);
    }

    public void RenderItem(Item item)
    {
        itemPanel.SetActive(true);
        itemName.Text = item.GetName();
        ImageLoader.LoadSpriteToTarget(string.IsNullOrEmpty(item.avatar) ? item.supplementary_avatar : item.avatar, itemImage);
        Animate(autoDismiss: true);
    }

    public SceneObject RenderTemplate(string templatePath) => Resources.Load<Template>(templatePath)!.Create(Object);

    public void ShowTopNotch() => Animate(autoDismiss: false);

    public void Animate(bool autoDismiss) => Move(-FromTop - Overshoot, -FromTop, Coming, 0, () =>
        {
            if (autoDismiss)
                HideTopNotch((float)Staying);
        });

    /// <param name="duration">Seconds until it leaves.</param>
    public void HideTopNotch(float duration, Action? callback = null) =>
        Move(-FromTop - Recoil, Transform.Size.Y + FromTop, Leaving, duration, () =>
        {
            callback?.Invoke();
            Object.Destroy();
        });

    void Move(float first, float then, double seconds, double delay, Action onComplete) =>
        Tweens
            .Sequence()
            .Interval(delay)
            .Append(Transform.AnchoredMoveYTo(first, seconds * 0.75))
            .Append(Transform.AnchoredMoveYTo(then, seconds * 0.25))
            .OnComplete(onComplete);

    /// <param name="now">What the player's record says.</param>
    /// <param name="end">Shown behind the number.</param>
    void Count(string icon, int now, int amount, UpdateType updateType, int? end = null)
    {
        var (from, to) = updateType switch
        {
            UpdateType.Before => (now, now + amount),
            UpdateType.After => (now - amount, now),
            _ => (0, amount),
        };
        barPanel.SetActive(true);
        barImage.Sprite = Resources.Load<Sprite>(icon);
        barText.Text = Write(from);
        if (from != to)
            barText.DOTextInt(from, to, Counting, Write).Ease(Ease.Linear).After(BeforeCounting);

        string Write(int number) =>
            end is { } all
                ? $"{StringHelpers.NumberFormat(number)}/{StringHelpers.NumberFormat(all)}"
                : number.ToString(CultureInfo.InvariantCulture);
    }
}
