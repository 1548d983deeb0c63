namespace Quorzel;

public static partial class GiftsHelper
{
    const string BagBadgeKey = "sg_show_gifts_bag_badge";

    /// <summary>Something new lies in the player's bag of gifts.</summary>
    public static bool GetGiftBagBadgeState() => StorageHelper.ES3_Load(BagBadgeKey, false);

    /// <summary>Gifts are sent in the chats of clubs.</summary>
    public static bool IsClubsTriggerActive() => SignedIn.Settings is { social_gifting_clubs: true };

    public static void UpdateGiftBagBadge(bool state) => StorageHelper.ES3_Save(BagBadgeKey, state);
}
