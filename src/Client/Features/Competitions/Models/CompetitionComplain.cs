/*
 * Plain data that ties a user to a game, with optional pins.
 */
namespace Quorzel.Models;

public class CompetitionComplain
{
    public long id;
    public long user_id;
    public long game_id;
    public bool partnering;
    public bool enable_select_one_user;
    public List<int>? pin_range;
}
