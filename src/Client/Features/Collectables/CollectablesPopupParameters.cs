using Quorzel.Models;

namespace Quorzel.Collectables;

/// <summary>One of the three is given.</summary>
public class ItemCollectionPopupParameters
{
    public int CollectionId { get; set; }
    public ItemCollection? Collection { get; set; }
    public CollectableOffer? Offer { get; set; }
}

public class LootBoxesDrawerParameters
{
    /// <summary>None to go on with a drawer that was interrupted.</summary>
    public LootBoxDrawer? LootBoxDrawer { get; set; }
    public bool SlotsAreFull { get; set; }

    /// <summary>The box that comes in when all slots are full.</summary>
    public Sprite? FullSprite { get; set; }
}

public class CollectablesLootBoxPopupParameters
{
    public LootBoxInfo? LootBoxInfo { get; set; }

    /// <summary>What is in the box; none to have the server open it.</summary>
    public QuorzelBundle? QuorzelBundle { get; set; }

    /// <summary>What the server has found in it. It opens a box only once, but a game may interrupt the show.</summary>
    internal QuorzelBundle? Found { get; set; }
    public Action? DismissAction { get; set; }
    public string PopupId { get; set; } = "";
}

public class LootboxDetailsPopupParameters
{
    public TimedLootBoxSlot? TimedLootBoxSlot { get; set; }
    public Action<TimedLootBoxSlot>? CompleteAction { get; set; }
    public string? Price { get; set; }

    /// <summary>The price is in tokens.</summary>
    public bool Tokens { get; set; }
    public bool CollectablesScene { get; set; }
    public bool PreviewOnly { get; set; }
}

public class ItemCollectionClaimingPopupParameters
{
    public MiniItem? Item { get; set; }

    /// <summary>A term.</summary>
    public string? CollectionName { get; set; }
    public string? Rarity { get; set; }
    public Action? DismissAction { get; set; }
}

public class CollectablesInfoPopupParameters
{
    /// <summary>Seconds to count down from.</summary>
    public float TimeLeft { get; set; }
    public Helpers.CollectablesPopupsHelper.InfoPopupType Type { get; set; }
}

public class CollectablesDetailPopupParameters
{
    public Collectable? Collectable { get; set; }
}

public class WildCardsConvertPopupParameters
{
    public int NeededShardId { get; set; }
    public Collectable? WildCard { get; set; }
    public int WildCardCount { get; set; }
    public int WildCardCap { get; set; }
    public int MissingShards { get; set; }
}

public class InstantSilverTokensBuyPopupParameters
{
    public string? MissingTokens { get; set; }
    public SuperOffer? SuperOffer { get; set; }
    public Action? DismissAction { get; set; }
}
