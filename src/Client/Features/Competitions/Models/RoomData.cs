/*
 * Groups the images, texts and items for a room's card, index and info popup as plain data. Each
 * field may be null, so readers must cope with missing ones.
 */
namespace Quorzel.Models;

/// <summary>How a room competition presents itself.</summary>
public class RoomData
{
    public string? card_image;
    public string? card_title_en_image;
    public string? card_title_ar_image;
    public string? index_image;
    public string? index_name;
    public List<string>? card_descriptions;
    public string? lock_info_term;
    public string? info_message_2;
    public string? info_message_1;
    public string? info_popup_title_2;
    public string? info_popup_title_1;
    public List<MiniItem>? possible_cues_to_win_min_items;
}
