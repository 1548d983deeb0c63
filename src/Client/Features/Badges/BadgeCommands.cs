using Quorzel.Models;

[assembly: AtLoad<Quorzel.BadgeCommands>]

namespace Quorzel;

abstract class BadgeCommands : IAtLoad
{
    public static void AtLoad()
    {
        MuxReceiver.Handle("badges_details", frame => UniduxWrapper.Dispatch(AchievementsReducer.ActionCreator.UpdateStructure(Json.Read<List<BadgeGroup>>(frame[1])!)));
        MuxReceiver.Handle("unlocked_badge", frame => CoplayersHelper.OpenBadgeClaimPopup(Json.Read<BadgeClaimed>(frame[1])!));
    }
}
