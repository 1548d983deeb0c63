using Quorzel.Parties.Scripts.Controllers;

[assembly: Quorzel.Entry<Quorzel.Parties.PartyActivitiesButton>(order: 3)]

namespace Quorzel.Parties;

/// <summary>From a party's chat to its competitions.</summary>
sealed class PartyActivitiesButton : ChatInputButton
{
    public override string Icon => "trophy";

    public override bool IsOffered => ChatHelper.IsCurrentChatOfType(ChatHelper.PARTY_CHAT);

    public override void Press() => PartyPopupsController.ShowActivities();
}
