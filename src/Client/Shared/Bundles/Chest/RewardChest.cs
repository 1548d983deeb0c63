using Quorzel.Models;

namespace Quorzel;

/// <summary>
/// A chest that hands out a bundle, one reward a tap: `RewardChest.Build()`, then <see cref="Fill"/>. Items come first, then
/// what is counted.
/// </summary>
sealed partial class RewardChest : Component
{
    const string Opened = "GameEvent/open_claim",
        LastOpened = "GameEvent/open_claim_last_level";
    static readonly string[] kinds = ["small", "middle", "large", "grand"];

    readonly List<Reward> rewards = [];
    readonly List<Tween> motions = [];
    string kind = kinds[0];
    int shown;
    bool isKnown,
        isWaitedFor,
        isEmpty;
    Action? emptied;

    /// <summary>Of a chest in one of its states: "closed", "ajar", "open" or "emptied".</summary>
    /// <param name="index">Which of the chests, the least first. They begin again after the last.</param>
    public static Sprite? Picture(int index, string state) =>
        Resources.Load<Sprite>($"Chests/{kinds[Math.Abs(index) % kinds.Length]}-{state}");

    /// <param name="countsUp">Experience that was multiplied is counted up through what has multiplied it.</param>
    /// <param name="whenEmptied">Called after the last tap, when the chest has settled down.</param>
    public void Fill(RewardBundle bundle, int index, bool countsUp, Action whenEmptied)
    {
        (kind, emptied) = (kinds[Math.Abs(index) % kinds.Length], whenEmptied);
        ShowChest("closed");
        SoundManager.Prepare(Opened, LastOpened);
        foreach (var state in new[] { "ajar", "open", "emptied" })
            chest.Prepare(Picture(index, state));
        reward.SetActive(false);
        Breathe();
        Invite();
        bundle.GetItems(items =>
        {
            if (this == null)
                return;
            rewards.AddRange(
                items.Select(item => new Reward(
                    item.applies_on == ItemsHelpers.AppliesOn.Emote ? I18n.T("store.tabs.my_emote") : item.GetName(),
                    () => picture.Show(item)
                ))
            );
            if (bundle.ContainsTokens())
                Add(RewardBundleHelper.GetTokenRewardInfo(bundle.tokens));
            if (bundle.ContainsZorva())
                Add(RewardBundleHelper.GetZorvaRewardInfo(bundle.zorva_days));
            if (bundle.ContainsXPs())
                Add(RewardBundleHelper.GetXpsRewardInfo(bundle, bundle.xps), countsUp && bundle.HasMultipliers() ? bundle : null);
            isKnown = true;
            if (isWaitedFor)
                Next();
        });
    }

    protected override void WhenDisabled() => Rest();

    void Add(VitalsRenderInfo vital, RewardBundle? multiplied = null) =>
        rewards.Add(new(vital.textInfo.itemName, () => picture.Show(vital.itemSprite)) { Multiplied = multiplied });

    /// <summary>Whoever taps before the items are known gets the first as soon as they are.</summary>
    void Next()
    {
        isWaitedFor = true;
        if (!isKnown || isEmpty)
            return;
        hint.Object.SetActive(false);
        if (shown < rewards.Count)
            Reveal(rewards[shown++]);
        else
            Finish();
    }

    void Reveal(Reward next)
    {
        SoundManager.PlaySound(Opened);
        points.Stop();
        next.Show();
        title.Text = next.Title;
        // Hides the reward before, which would end the counting.
        Open();
        if (next.Multiplied is { } bundle)
            points.Count(title, bundle.xps ?? 0, bundle.xps_multipliers!, Celebrate);
        else if (next == rewards[^1])
            CallLater(() => sparks.Play(), Leap);
    }

    void Celebrate()
    {
        sparks.Play();
        SoundManager.PlaySound("GameEvent/claim_last_level");
    }

    void Finish()
    {
        isEmpty = true;
        tap.SetActive(false);
        if (rewards.Count > 0)
            SoundManager.PlaySound(LastOpened);
        points.Stop();
        reward.SetActive(false);
        Settle();
        emptied?.Invoke();
    }

    sealed record Reward(string Title, Action Show)
    {
        /// <summary>Whose experience is counted up.</summary>
        public RewardBundle? Multiplied { get; init; }
    }
}
