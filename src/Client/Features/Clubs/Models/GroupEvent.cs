/*
 * An event of a club, whose Clone is shallow: the copy and its source share one guests object.
 */
using Newtonsoft.Json.Linq;

namespace Quorzel.Models;

public class GroupEvent
{
    public int id;
    public long group_id;
    public string? name;
    public DateTime starts_at;
    public int num_guests;
    public string? description;
    public string? state;
    public JObject? guests;

    public GroupEvent Clone() => (GroupEvent)MemberwiseClone();
}
