namespace Quorzel.Models;

/// <summary>What travels between the server and the gifting features.</summary>
public static partial class SocialGiftingModels
{
    /// <summary>A gift of the catalogue.</summary>
    public class Gift
    {
        public int id;
        public string? name;
        public int price;

        /// <summary>What it adds to the gifters' rankings.</summary>
        public int value;
        public string? image;
        public string? asset_name;
        public bool auto_play;
        public bool? can_be_hidden;
    }

    /// <summary>A gift on somebody's wall.</summary>
    public class GiftReceived
    {
        public Gift? gift;
        public int total_count;
        public int? total_shown_count;
        public int total_value;
        public bool hidden;
    }

    public class BagGift
    {
        public Gift? gift;
        public int count;
    }

    public class ReceivedGiftDetails
    {
        public Gift? gift;
        public RecentGifter[]? recent_gifters;
        public int gift_total_count;
    }

    /// <summary>A tab of the deck that gifts are sent from.</summary>
    public class GiftCategory
    {
        public int id;
        public string? name;
    }

    /// <summary>What the gifts wall shows to others.</summary>
    public class GiftsSettings
    {
        public bool show_top_gifters;
        public bool show_recent_gifters;
    }
}
