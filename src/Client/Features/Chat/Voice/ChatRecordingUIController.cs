using Quorzel.Interface;
using static Quorzel.ChatEventsManager.EventName;

namespace Quorzel.Shared.UI.Chat;

/// <summary>Lies over the line to write while a voice message is recorded, and until it is sent or thrown away.</summary>
sealed class ChatRecordingUIController : Component
{
    public required RecordingIndicatorSection recordingIndicatorSection { get; init; }
    public required SubmitRecordingSection submitRecordingSection { get; init; }

    public bool IsOverLine => recordingIndicatorSection.Object.ActiveSelf || submitRecordingSection.Object.ActiveSelf;

    public static SceneObject Build()
    {
        var (indicator, submit) = (RecordingIndicatorSection.Build(), SubmitRecordingSection.Build());
        foreach (var section in (ReadOnlySpan<SceneObject>)[indicator.Object, submit.Object])
        {
            section.Components.Add(new ClosedByBackKey { Close = ThrowAway });
            section.Components.Add(new InColumn());
        }
        var recording = new SceneObject("Recording")
        {
            Components =
            {
                new LayoutElement { IgnoresLayout = true },
                new ChatRecordingUIController { recordingIndicatorSection = indicator, submitRecordingSection = submit },
            },
            Children = { indicator.Object, submit.Object },
        };
        recording.Transform.Fill();
        return recording;
    }

    protected override void WhenEnabled()
    {
        Listen(ChatEventsManager.GetEvent<VoiceTake>(StartRecording), ShowRecordingIndicator);
        Listen(ChatEventsManager.GetEvent<VoiceTake>(ChatEventsManager.EventName.FinishRecording), FinishRecording);
        Listen(ChatEventsManager.GetEvent(ChatEventsManager.EventName.CancelRecording), CancelRecording);
        Listen(ChatEventsManager.GetEvent(ChatEventsManager.EventName.ShowRecordingButtonTooltip), ShowRecordingButtonTooltip);
        Listen(AppInit.applicationFocusEvent, CancelRecording);
        UniduxWrapper.Follow(this, state => state.GetState<ChatState>().channelID, _ => CancelRecording());
    }

    protected override void WhenDisabled() => CancelRecording();

    void ShowRecordingIndicator(VoiceTake take)
    {
        submitRecordingSection.Object.SetActive(false);
        recordingIndicatorSection.Show(take);
    }

    void FinishRecording(VoiceTake take)
    {
        recordingIndicatorSection.Object.SetActive(false);
        submitRecordingSection.SetAudioRecording(take);
    }

    static void ThrowAway() => ChatEventsManager.GetEvent(ChatEventsManager.EventName.CancelRecording).Raise();

    void CancelRecording()
    {
        recordingIndicatorSection.Object.SetActive(false);
        submitRecordingSection.Object.SetActive(false);
    }

    static void ShowRecordingButtonTooltip() => ToastMessage.ShowText(I18n.T("chat.recording_button_tooltip"));
}
