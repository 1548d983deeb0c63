/*
 * Clone is shallow, which is enough for numbers, flags and immutable strings; GroupUser.Clone does
 * not call it, so copied memberships share one options object.
 */
namespace Quorzel.Models;

/// <summary>A member's defaults for new club competitions.</summary>
public class CompetitionCreationOptions
{
    public string? game_module;
    public int final_score;
    public int start_within_minutes;
    public int play_timeout;
    public string? allow_comp_chat;
    public bool auto_shuffle;
    public bool send_to_chat;
    public bool auto_start_and_accept;

    public CompetitionCreationOptions Clone() => (CompetitionCreationOptions)MemberwiseClone();
}
