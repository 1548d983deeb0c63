using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups;

namespace Quorzel.Shared.UI.Chat;

/// <summary>Lets the player hear a recording before it is sent.</summary>
sealed class SubmitRecordingSection : Component
{
    const float Margin = 40,
        Inset = 16;

    /// <summary>Seconds after which the server's leave to upload is not waited for any more.</summary>
    const double Patience = 10;

    Task<byte[]>? encoded;
    MediaMessageMetadata? leave;

    public required SoundTrackUI track { get; init; }
    public required IconButton deleteButton { get; init; }
    public required IconButton sendButton { get; init; }
    public required ClipPlayer player { get; init; }

    static string Channel => UniduxWrapper.State.GetState<ChatState>().channelID ?? "";

    bool IsBusy
    {
        set => sendButton.Object.GetOrAdd<BusyDots>().IsBusy = value;
    }

    public static SubmitRecordingSection Build()
    {
        var track = new SoundTrack("Track", new(Theme.Ivory, Theme.Ink), Theme.Ivory);
        track.Components.Add(new LayoutElement { FlexibleWidth = 1, LayoutPriority = 2 });
        var section = new SubmitRecordingSection
        {
            track = track.Component,
            deleteButton = new IconButton("Delete", "remove") { IconColor = Theme.Coral },
            sendButton = new IconButton("Send", "send") { Surface = new(Theme.Brass, Theme.Ink), Radius = Corners.Pill },
            player = new(),
        };
        _ = new Row("SubmitRecording", Theme.Space.BetweenTargets)
        {
            Object = { ActiveSelf = false },
            Padding = new(Margin, 0),
            Components =
            {
                new Image { Color = Theme.Night },
                section,
                section.player,
            },
            Children =
            {
                section.deleteButton,
                new SceneObject("Take")
                {
                    Components =
                    {
                        Theme.Row.Image(Corners.Pill),
                        new HorizontalGroup { Alignment = Alignment.MiddleLeft, Padding = new(1.5f * Inset, 0) },
                        new LayoutElement { FlexibleWidth = 1 },
                    },
                    Children = { track },
                },
                section.sendButton,
            },
        };
        section.Transform.Fill();
        return section;
    }

    public void SetAudioRecording(VoiceTake take)
    {
        Object.SetActive(true);
        encoded = take.Encode();
        player.Clip = take.ToClip();
        track.Player = player;
        AskForLeave();
    }

    protected override void WhenEnabled()
    {
        track.playButton.Component.OnClickWithNoThrottle(player.Toggle);
        deleteButton.Component.OnClick(Close);
        sendButton.Component.OnClick(Send);
        Listen(ChatEventsManager.GetEvent<string?>(ChatEventsManager.EventName.EnableAudioSending), EnableAudioSending);
    }

    protected override void WhenDisabled()
    {
        CancelCalls(GiveUp);
        (encoded, leave, player.Clip) = (null, null, null);
    }

    void Close() => Object.SetActive(false);

    void AskForLeave()
    {
        leave = null;
        IsBusy = true;
        CallLater(GiveUp, Patience);
        ChatActions.GenerateUploadMediaMessageUrl(Channel, ChatMessageType.VOICE);
    }

    /// <summary>The next press asks again.</summary>
    void GiveUp()
    {
        IsBusy = false;
        ToastMessage.ShowText(I18n.T("chat.media_sending_failed"));
    }

    /// <param name="channel">Of the leave; the player may have gone on to another one.</param>
    void EnableAudioSending(string? channel)
    {
        if (channel != Channel)
            return;
        CancelCalls(GiveUp);
        leave = UniduxWrapper.State.GetState<ChatState>().mediaMessageMetadata;
        IsBusy = false;
    }

    void Send()
    {
        if (leave is { } given && encoded is { } content)
            Upload(given, content).Forget();
        else
            AskForLeave();
    }

    async Task Upload(MediaMessageMetadata given, Task<byte[]> content)
    {
        IsBusy = true;
        player.Pause();
        await ChatActions.UploadChatMedia(given.url ?? "", await content, "audio/ogg", response =>
        {
            // It was thrown away, or the conversation was left.
            if (this == null || encoded != content)
                return;
            if (response is { StatusCode: 200 })
            {
                Close();
                var channel = given.channel_id ?? "";
                ChatActions.SendMessage(
                    given.object_key ?? "",
                    ChatHelper.GetChatKey(channel),
                    ChatHelper.GetChatTarget(channel),
                    ChatMessageType.VOICE
                );
                return;
            }
            CommonPopupsHelper.ShowSomethingWentWrongPopup();
            AskForLeave();
        });
    }
}
