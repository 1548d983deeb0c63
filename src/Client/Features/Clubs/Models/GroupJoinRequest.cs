namespace Quorzel.Models;

/// <summary>A request to join a club, or the club's invitation.</summary>
public class GroupJoinRequest
{
    public long user_id;
    public long group_id;
    public bool invite;
    public MinUser? user;

    public GroupJoinRequest Clone() => (GroupJoinRequest)MemberwiseClone();
}
