using Quorzel.Models;

namespace Quorzel.MyItems;

// Made by the client for its own use.
public static partial class MyItemsModels
{
    public class EmoteItemInfo
    {
        public string? emoteName;
        public bool autoLoad;
        public float emoteYPos;
        public float emoteSpineScaler;
        public float emoteImageScaler;
    }

    /// <summary>What a preview tells of a tile.</summary>
    public class ItemPreviewInfo
    {
        public bool active;
        public string? name;
        public string? imageUrl;
        public float? durationDays;
        public int? remainingSeconds;
        public string? expiryDate;
        public bool transferable;
        public int? quantity;
        public string? appliesOn;
        public bool useAddressable;
        public bool fullScreenPreview;
        public bool permanent;
    }

    /// <summary>An item that is tried on before it is saved.</summary>
    public class ItemActivationState
    {
        public ActiveItem? activeItem;
        public int itemId;
        public bool activeState;
        public string? itemName;
        public long userItemId;
    }
}
