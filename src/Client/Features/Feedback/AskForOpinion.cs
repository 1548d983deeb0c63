/*
 * Shows the recommendation popup after sign-in if the settings say show_nps; without settings it
 * does nothing. NPSPopUp dismisses itself by the name nps_popup, so both must use the same one.
 */
using Quorzel.Shared.UI.Popups.Core;

[assembly: Quorzel.Entry<Quorzel.AskForOpinion>(order: 50)]

namespace Quorzel;

/// <summary>Whether the player would recommend us.</summary>
sealed class AskForOpinion : AfterSignIn
{
    public override void Run()
    {
        if (SignedIn.Settings is { show_nps: true })
            PopupsScheduler.Show(
                new BasePopup("nps_popup")
                {
                    TemplatePath = "NPSPopup",
                    CloseBackground = false,
                    CloseButton = false,
                }
            );
    }
}
