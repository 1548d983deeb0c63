[assembly: Quorzel.Entry<Quorzel.ClubActivitiesButton>(order: 3)]

namespace Quorzel;

/// <summary>From the club's chat to its tables, on the club's own screen only.</summary>
sealed class ClubActivitiesButton : ChatInputButton
{
    public override string Icon => "table";

    public override bool IsOffered =>
        ChatHelper.IsCurrentChatOfType(ChatHelper.CLUB_CHAT) && OurSceneManager.IsActive("InClub") && !SocialViewManager.IsSocialViewActive;

    public override void Press() => ClubsEventsManager.GetEvent(ClubsEventsManager.EventName.OpenActivitiesList).Raise();
}
