using System.Globalization;
using Quorzel.Models;

[assembly: AtLoad<Quorzel.BadgeCommands>]

namespace Quorzel;

abstract class BadgeCommands : IAtLoad
{
    public static void AtLoad()
    {
        Routes.Answer("profile/badges", static (queries, _) =>
        {
            if (queries["id"] is not { } id)
                CoplayersHelper.OpenAchievementsLobby();
            else if (int.TryParse(id, NumberStyles.Integer, CultureInfo.InvariantCulture, out var group))
                CoplayersHelper.OpenAchievementsLobby(group);
        });
        MuxReceiver.Handle("badges_details", frame =>
            UniduxWrapper.Dispatch(AchievementsReducer.ActionCreator.UpdateStructure(Json.Read<List<BadgeGroup>>(frame[1])!))
        );
        MuxReceiver.Handle("unlocked_badge", frame => CoplayersHelper.OpenBadgeClaimPopup(Json.Read<BadgeClaimed>(frame[1])!));
    }
}
