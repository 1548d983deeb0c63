/*
 * Tells Item.DisplayAsset, through Covers, whether an item that has content is loaded as a picture
 * instead.
 */
namespace Quorzel.Models;

/// <summary>Which kinds of items are drawn as plain pictures instead of their content assets.</summary>
public class LoadAsSpriteManager
{
    /// <summary>
    /// Each read builds a new object, so flags set on one result do not reach other callers.
    /// </summary>
    public static LoadAsSpriteManager Default => new();

    public bool Emote { get; set; }
    public bool CardBack { get; set; }
    public bool LootBox { get; set; } = true;
    public bool GameTable { get; set; } = true;
    public bool SeatSpecial { get; set; }
    public bool ProfileCover { get; set; }

    /// <summary>
    /// Kinds without a flag, null included, give false.
    /// </summary>
    public bool Covers(string? appliesOn) =>
        appliesOn switch
        {
            "emote" => Emote,
            "card_back" => CardBack,
            "loot_box" => LootBox,
            "game_table" => GameTable,
            "seat_special" => SeatSpecial,
            "profile_cover" => ProfileCover,
            _ => false,
        };
}
