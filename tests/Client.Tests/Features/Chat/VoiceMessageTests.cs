/*
 * Drives voice recording in a conversation with a scripted microphone, from holding the button to
 * playing the sent message. InitializeAsync starts the server, the client and a friend, and puts a
 * conversation on the popup canvas. The tests record through Record and then look at the section
 * that offers to send, at the input line or at the microphone.
 */
using Quorzel.LocalServer;
using Quorzel.LocalServer.Tests;
using Quorzel.Models;
using Quorzel.Shared.UI.Chat;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Chat;

public sealed class VoiceMessageTests : IAsyncLifetime
{
    const string Channel = "f_1001,1002";

    /// <summary>
    /// These are filled by InitializeAsync, which xUnit awaits before each test, so the tests can
    /// use them without null checks.
    /// </summary>
    LocalServerHost server = null!;
    PlayingHost host = null!;
    TestClient other = null!;
    Conversation conversation = null!;

    /// <summary>
    /// The upload metadata now in the store, or null when there is none; AwaitLeave compares it
    /// with an earlier value to notice a new one.
    /// </summary>
    static MediaMessageMetadata? Leave => UniduxWrapper.State.GetState<ChatState>().mediaMessageMetadata;

    ScriptedMicrophone Microphone => (ScriptedMicrophone)host.Engine.Platform.Microphone;

    public async Task InitializeAsync()
    {
        server = await LocalServerHost.StartAsync(FastServer.Usual);
        host = new(server, new MemoryDisk());
        other = new(server.Address);
        TwoPlayersTests.BecomeFriends(host, other);
        conversation = new();
        UniduxWrapper.Dispatch(ChatReducer.ActionCreator.SetChannelID(Channel));
        PopupsScheduler.LBCanvas.Object.Children.Add(conversation);
        host.Frames(3);
    }

    public async Task DisposeAsync()
    {
        // Both clients go before the server they are connected to.
        host.Dispose();
        other.Dispose();
        await server.DisposeAsync();
    }

    [Fact]
    public void What_is_said_while_the_button_is_held_is_heard_sent_and_played()
    {
        host.Frames();
        Record(seconds: 2.5);
        Assert.False(Microphone.IsOpen);
        var submit = conversation.Object.GetInChildren<SubmitRecordingSection>()!;
        // The length may differ by 0.2, so holding for 2.5 seconds passes from 2.3 to 2.7.
        Assert.Equal(2.5, submit.player.Length, 0.2);
        host.Click(submit.track.playButton.Object);
        host.Until(() => submit.player.Share > 0.3, "that it plays");

        // Nothing is lost when the upload fails.
        AwaitLeave(after: null);
        // Kept so that the second attempt waits for metadata other than that of the failed upload.
        var refused = Leave;
        server.Control.Fail("chat_media", 500);
        host.Click(submit.sendButton.Object);
        host.Until(() => !PopupsScheduler.IsListEmpty(), "word of it", 30);
        PopupsScheduler.DismissAll();
        AwaitLeave(refused);
        host.Seconds(0.5);
        host.Click(submit.sendButton.Object);
        // Arguments are evaluated from left to right, so the object key is read before the wait
        // for the message, while the store still holds the one this upload uses.
        Assert.EndsWith(
            Leave!.object_key!,
            (string?)host.Await(other.Receive("updateChat"), "the message", 30)[2]["bubble_data"]!["voice"]!["url"]
        );

        host.Until(() => conversation.List.VisibleRows.Any(holder => holder.Row is VoiceChatMessage), "its row");
        var row = (VoiceChatMessage)conversation.List.VisibleRows[^1].Row;
        host.Click(row.Track.playButton.Object);
        host.Until(() => row.Track.slider.Value > 0.3, "that it plays", 30);
        host.Click(row.Track.playButton.Object);
        // The second press pauses: the slider must stand still for a second, and the third press
        // plays on to the end, where it returns to 0.
        var halted = row.Track.slider.Value;
        host.Seconds(1);
        Assert.Equal(halted, row.Track.slider.Value);
        host.Click(row.Track.playButton.Object);
        host.Until(() => row.Track.slider.Value == 0, "its end");

        // The button alone may also offer to ask again.
        void AwaitLeave(MediaMessageMetadata? after) =>
            host.Until(() => Leave != after && submit.sendButton.Interactable, "leave to upload", 30);
    }

    [Fact]
    public void The_line_takes_the_keys_whatever_was_pressed_but_not_while_a_recording_lies_over_it()
    {
        var line = conversation.Input.Component.nativeInput;
        host.Frames();
        Record(seconds: 2.5);
        host.Frames(3);
        host.Type("unseen");
        Assert.Equal("", line.Text);

        host.Click(conversation.Object.GetInChildren<SubmitRecordingSection>()!.Object.FindDeepChild("Delete")!);
        host.Frames(3);
        // This press lands outside the line, which must take the keys all the same. Reading "seen"
        // and not "unseenseen" shows that the earlier keys were dropped, not kept for later.
        host.Click(conversation.Object.FindDeepChild("Messages")!);
        host.Frames(3);
        host.Type("seen");
        Assert.Equal("seen", line.Text);
    }

    [Fact]
    public void Escape_leaves_a_recording_or_an_answer_before_the_conversation()
    {
        host.Frames();
        Record(seconds: 2.5);
        host.Frames(3);
        host.PressKey(Key.Escape);
        Assert.Null(conversation.Object.GetInChildren<SubmitRecordingSection>());

        // Reply mode is entered through its event with an empty message, which is enough to bring
        // up the container that Escape should close.
        ChatEventsManager.GetEvent<ChatMessage>(ChatEventsManager.EventName.InvokeReplyMode).Raise(new());
        host.Frames(3);
        Assert.NotNull(conversation.Object.GetInChildren<ReplyContainer>());
        host.PressKey(Key.Escape);
        Assert.Null(conversation.Object.GetInChildren<ReplyContainer>());
    }

    [Fact]
    public void The_microphone_closes_whatever_ends_a_recording()
    {
        host.Frames();
        // 0.8 seconds is too short to be offered for sending, while the 2.5 of the other tests is
        // enough. The section exists but is hidden, hence includeInactive.
        Record(seconds: 0.8);
        Assert.False(Microphone.IsOpen);
        Assert.False(conversation.Object.GetInChildren<SubmitRecordingSection>(includeInactive: true)!.Object.IsActive);

        var button = conversation.Object.FindDeepChild("Microphone")!;
        host.Press(button);
        // Moving off the button while it is held must close the microphone, so this is checked
        // before the release.
        host.PointAt(conversation.Object.FindDeepChild("Emotes")!);
        Assert.False(Microphone.IsOpen);
        host.Release();

        host.Press(button);
        Assert.True(Microphone.IsOpen);
        // The conversation is destroyed in the middle of a recording, with the button still held;
        // the release afterwards only ends the press.
        conversation.Object.DestroyNow();
        Assert.False(Microphone.IsOpen);
        host.Release();
    }

    /// <summary>
    /// Recording lasts as long as the button is held, and the microphone must be open right after
    /// the press. What follows the release depends on the length, so checking it is left to the
    /// caller.
    /// </summary>
    void Record(double seconds)
    {
        host.Press(conversation.Object.FindDeepChild("Microphone")!);
        Assert.True(Microphone.IsOpen);
        host.Seconds(seconds);
        host.Release();
    }
}
