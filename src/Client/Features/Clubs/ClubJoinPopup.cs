using Quorzel.Models;

namespace Quorzel;

/// <summary>Greets whoever has joined a club, or asked to.</summary>
public sealed partial class ClubJoinPopup : Component
{
    public void SetClub(Group group) => NotYet.Say("The welcome to a club");
}
