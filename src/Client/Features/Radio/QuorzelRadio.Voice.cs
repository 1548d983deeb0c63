using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

// Whoever talks at a table does not send the radio along.
public sealed partial class QuorzelRadio
{
    const string Question = "radio_or_microphone";

    /// <returns>False while the radio is silent.</returns>
    bool AsksToStop()
    {
        if (!IsOn)
            return false;
        if (showAlertVoiceChat)
            PopupsScheduler.Show(
                new BasePopup(Question)
                {
                    Header = I18n.T("radio.enable_mic"),
                    Message = I18n.T("radio.turn_off"),
                    Buttons =
                    [
                        new() { Title = I18n.T("ingame.popups.back"), Callback = static () => PopupsScheduler.Dismiss(Question) },
                        new() { Title = I18n.T("friends.requests.accept"), Callback = StopForMicrophone },
                    ],
                }
            );
        else
            StopForMicrophone();
        return true;
    }

    void StopForMicrophone()
    {
        PopupsScheduler.Dismiss(Question);
        showAlertVoiceChat = false;
        StopRadio();
        VoiceControls.MicButtonCallback();
    }
}
