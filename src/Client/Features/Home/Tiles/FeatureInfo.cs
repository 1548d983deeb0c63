using System.Globalization;
using Quorzel.Models;

namespace Quorzel.Home;

/// <summary>The button of one feature: open, locked up to a level, or not there at all.</summary>
sealed class FeatureInfo
{
    public required FeatureType Type;
    public required SceneObject Container, LockedIcon, UnlockedIcon;
    public required LocalizedText LevelText;

    public void Refresh(UserSettings settings)
    {
        var isUnlocked = IsUnlocked(settings);
        var isLocked = !isUnlocked && ShouldShowLock(settings);
        // One that opens nothing belongs to a feature still to come.
        Container.SetActive(isLocked || (isUnlocked && Container.Get<Button>()!.Clicked.Any()));
        UnlockedIcon.SetActive(isUnlocked);
        LockedIcon.SetActive(isLocked);
        if (isLocked)
            LevelText.SetParameter("VALUE", LevelFor(settings).ToString(CultureInfo.InvariantCulture));
    }

    public void TellLevel()
    {
        if (SignedIn.Settings is { } settings)
            FTUE.Helpers.TellLevel(LevelFor(settings));
    }

    bool IsUnlocked(UserSettings settings) => Type switch
    {
        FeatureType.GiftRoad => UniduxWrapper.State.GetState<SocialGiftingState>().giftsRoadDetails is not null,
        FeatureType.PiggyBank => settings.safe is not null,
        FeatureType.Packs => settings.show_item_collection_home_screen_button,
        _ => settings.mission_progression && settings.should_fetch_missions,
    };

    bool ShouldShowLock(UserSettings settings) => Type switch
    {
        FeatureType.GiftRoad => settings.show_home_gift_road_icon,
        FeatureType.PiggyBank => settings.show_home_piggy_bank_icon,
        FeatureType.Packs => settings.show_home_packs_icon,
        _ => false,
    };

    int LevelFor(UserSettings settings) => Type switch
    {
        FeatureType.GiftRoad => settings.features_gift_road_level_unlocked,
        FeatureType.PiggyBank => settings.features_piggy_bank_level_unlocked,
        FeatureType.Packs => settings.features_packs_level_unlocked,
        _ => int.MaxValue,
    };
}
