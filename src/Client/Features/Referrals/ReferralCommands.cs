using Quorzel.Shared.UI.Popups.Core.Helpers;
using Quorzel.Shared.UI.Popups.ReferralProgression.Models;
using Quorzel.Shared.UI.Popups.ReferralProgression.Scripts;

[assembly: AtLoad<Quorzel.Referrals.ReferralCommands>]

namespace Quorzel.Referrals;

abstract class ReferralCommands : IAtLoad
{
    public static void AtLoad()
    {
        Routes.Answer("referral_progression", static (_, _) => ReferralProgressionPopupsHelper.ShowMainPopup());
        MuxReceiver.Handle("ReferralProgressionPopup", frame =>
            MuxPopupsHelper.EnqueueReferralProgressionPopup(Json.Read<ReferralProgressionDetails>(frame[1])!)
        );
    }
}
