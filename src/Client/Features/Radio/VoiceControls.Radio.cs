using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

// Whoever talks at a table does not send the radio along.
sealed partial class VoiceControls
{
    const string Question = "radio_or_microphone";

    /// <returns>False while the radio is silent, or the player has chosen already.</returns>
    static bool AsksToStopRadio()
    {
        if (QuorzelRadio.Instance is not { IsOn: true } radio)
            return false;
        if (radio.showAlertVoiceChat)
            PopupsScheduler.Show(new BasePopup(Question)
            {
                Header = I18n.T("radio.enable_mic"),
                Message = I18n.T("radio.turn_off"),
                Buttons =
                [
                    new() { Title = I18n.T("ingame.popups.back"), Callback = static () => PopupsScheduler.Dismiss(Question) },
                    new() { Title = I18n.T("friends.requests.accept"), Callback = StopRadio },
                ],
            });
        else
            StopRadio();
        return true;
    }

    static void StopRadio()
    {
        PopupsScheduler.Dismiss(Question);
        if (QuorzelRadio.Instance is { } radio)
        {
            radio.showAlertVoiceChat = false;
            radio.StopRadio();
        }
        MicButtonCallback();
    }
}
