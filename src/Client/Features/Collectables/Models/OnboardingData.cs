using Quorzel.Models;

namespace Quorzel.Collectables;

/// <summary>What the first visit is played with.</summary>
public class OnboardingData
{
    public long loot_box_user_item_id;
    public List<TimedLootBoxSlot>? loot_box_slots;

    /// <summary>What each box gives, by its item.</summary>
    public Dictionary<int, QuorzelBundle>? loot_box_contents;
    public ItemCollection? item_collection;
    public string? onboarding_image;
}
