namespace Quorzel.Models;

public static partial class SocialGiftingModels
{
    /// <summary>A gift shown as a bubble in a chat.</summary>
    public class ChatSocialGiftBubble
    {
        public string? sender;
        public string? receiver;
        public int count;
        public int value;
        public Gift? gift;

        /// <summary>Sent to several people at once.</summary>
        public bool bulk;

        public ChatSocialGiftBubble Clone() => (ChatSocialGiftBubble)MemberwiseClone();
    }

    /// <summary>A gift sent at a table.</summary>
    public class InGameGiftingEvent
    {
        public long game_id;
        public long sender;
        public long[]? receivers;
        public Gift? gift;
    }

    /// <summary>A gift about to be sent.</summary>
    public class SendableGiftOptions
    {
        public List<IPlayer>? recipients;
        public int giftId;

        /// <summary>Where it is sent from.</summary>
        public string? context;
        public long? gameId;
        public long? clubId;
        public int giftQuantity = 1;
    }
}
