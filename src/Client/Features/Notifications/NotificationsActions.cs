namespace Quorzel;

public static class NotificationsActions
{
    /// <summary>What each of the two counts of unseen notifications covers.</summary>
    public static readonly string[] DEFAULT_CATEGORIES = ["generic", "alerts"], COMPETITION_CATEGORY = ["competitions"];

    public static readonly string[] Categories = [.. DEFAULT_CATEGORIES, .. COMPETITION_CATEGORY];
}
