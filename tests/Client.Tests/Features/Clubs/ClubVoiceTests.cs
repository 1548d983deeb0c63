/*
 * Checks the voice room of a club from both sides: the toolbar inside the club, the bubble outside
 * it, and whether the microphone and the channel agree with them. Most tests start a local server,
 * run the player in a PlayingHost and let a TestClient act as the second player over HTTP. Found
 * makes a club with both in it, and OpenRoom goes on until the player is in the channel, so tests
 * call one of them before they touch Club or the toolbar. The state is global and changes while
 * the host runs, which is why steps wait with host.Until before the next one reads what they
 * brought.
 */
using System.Numerics;
using Newtonsoft.Json.Linq;
using Quorzel.Interface;
using Quorzel.LocalServer;
using Quorzel.LocalServer.Tests;
using Quorzel.Models;
using Quorzel.Shared.UI.DesignSystem.Buttons;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Client.Tests.Clubs;

/// <summary>The voice room of a club, where one player speaks by mouse and another one comes and goes.</summary>
public sealed class ClubVoiceTests
{
    const string Api = "/en/api/v4/clubs/";

    /// <summary>
    /// Read from the store at each use, so a wait on it sees what the server has pushed since. It
    /// holds a club only after one has been founded or opened.
    /// </summary>
    static Group Club => UniduxWrapper.State.GetState<ClubsState>().currentGroup!;

    /// <summary>
    /// Comparing with true makes a missing club scene count as a bar that isn't seen, so waits can
    /// ask before the scene exists.
    /// </summary>
    static bool IsBarSeen => InClubVoice.ins?.voiceToolbar.IsActive == true;

    static bool IsBubbleSeen => VoiceBubbleManager.Instance is { isVoiceChatPopupVisible: true };

    /// <summary>
    /// The same walk with both values of the route setting: out with the bubble, back through it,
    /// out in silence, back by a link, and in again by the button.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task Who_speaks_takes_the_room_along_and_comes_back(bool isNewer)
    {
        // The with expression makes a copy, so the settings that other tests share stay as they
        // are.
        await using var server = await LocalServerHost.StartAsync(
            FastServer.Usual with
            {
                Settings = new() { ["use_new_routes_management"] = isNewer },
            }
        );
        using var host = new PlayingHost(server, new MemoryDisk(), language: "English");
        using var other = new TestClient(server.Address);
        host.ComeHome();
        // Becomes true as soon as one look through Watched finds an open microphone with neither
        // bar nor bubble on the screen, and stays true.
        var wasUnseen = false;
        Found(host, other);
        ClubsActions.CreateVoice();
        host.Until(() => Watched(() => VoiceChat.IsMicrophoneOpen), "that the founder is heard", 20);
        PopupsScheduler.DismissAll();
        // Kept for the link further down, which is built when the player has already left the
        // club.
        var club = Club.id;

        Wait(
            host,
            other.Post(
                $"{Api}{Club.id}/group_voice_platform_users",
                new() { ["group_voice_platform_id"] = Club.group_voice!.id, ["user_type"] = "listener" }
            )
        );
        // The pattern wants exactly one listener with his hand down. The next request takes its id
        // from this list, so the entry has to be in the store first.
        host.Until(() => Club.group_voice!.users!.listeners is [{ raised_hand: false }], "the listener");
        // The address ends in the id of the listener's entry in the room, not in the id of the
        // user.
        Wait(
            host,
            other.Post(
                $"{Api}{Club.id}/group_voice_platform_users/{Club.group_voice.users!.listeners![0].id}",
                new() { ["raised_hand"] = true },
                "PUT"
            )
        );
        host.Until(() => Scenes.Find("RaiseHand") is { IsActive: true }, "the raised hand");

        host.Seconds(1);
        host.Click("BackArrow");
        // The first button keeps the talk going: home must then show the bubble in place of the
        // bar, with the microphone still open.
        Answer(host, "continue_voice_chat", first: true);
        host.Until(() => Watched(() => OurSceneManager.GetActiveScene() == "Home" && !OurSceneManager.loadingScene), "home");
        host.Until(() => IsBubbleSeen && !IsBarSeen, "the bubble");
        Assert.True(VoiceChat.IsMicrophoneOpen);
        host.Seconds(1.5);
        host.Click("Bubble");
        host.Until(() => Watched(() => IsBarSeen && !IsBubbleSeen), "the club");

        host.Seconds(1);
        host.Click("BackArrow");
        // The second button ends the talk, so the microphone has to close and the channel has to
        // be left, without any bubble.
        Answer(host, "continue_voice_chat", first: false);
        host.Until(() => Watched(() => !VoiceChat.IsMicrophoneOpen && !VoiceChat.IsPlayerInsideVoiceChannel()), "silence");
        // Judges the waits that went through Watched up to here. Those below call host.Until
        // directly and add nothing to it.
        Assert.False(wasUnseen);

        host.Until(() => OurSceneManager.GetActiveScene() == "Home" && !OurSceneManager.loadingScene, "home again");
        // Opening the club again by its link is enough to be back in the room; JoinVoice is
        // pressed only after the player has been taken out below.
        DeepLinking.GoTo($"quorzel://clubs/{club}");
        host.Until(() => IsBarSeen && VoiceChat.IsMicrophoneOpen, "the room", 20);
        // As after a long absence.
        ClubsActions.LeaveVoice(Club.group_voice!.GetUserPlatformId(SignedIn.User!.id));
        host.Until(() => Scenes.Find("JoinVoice") is { IsActive: true }, "that he is out");
        host.Click("JoinVoice");
        host.Until(() => VoiceChat.IsMicrophoneOpen, "that the founder is heard again", 20);

        // Looks for an open microphone without a sign of it, then gives back the result of the
        // condition itself, so wrapping a condition doesn't change what is waited for. Microphone
        // open, bar and bubble both hidden: wasUnseen turns true even if the wait goes on and
        // succeeds.
        bool Watched(Func<bool> holds)
        {
            wasUnseen |= VoiceChat.IsMicrophoneOpen && !IsBarSeen && !IsBubbleSeen;
            return holds();
        }
    }

    [Fact]
    public async Task A_room_that_stays_in_its_club_is_left_with_it()
    {
        // With this setting off the room may not follow the player out, so going to club 5 has to
        // end it without a question and without a bubble.
        await using var server = await LocalServerHost.StartAsync(
            FastServer.Usual with
            {
                Settings = new() { ["club_voice_chat_outside_club"] = false },
            }
        );
        using var host = new PlayingHost(server, new MemoryDisk(), language: "English");
        using var other = new TestClient(server.Address);
        OpenRoom(host, other);
        DeepLinking.GoTo("quorzel://clubs/5");
        host.Until(() => ClubsActions.IsOpen(5) && !VoiceChat.IsPlayerInsideVoiceChannel(), "another club, and silence");
        Assert.False(IsBarSeen || IsBubbleSeen);
    }

    [Fact]
    public async Task A_bubble_leads_to_the_room_that_is_heard()
    {
        await using var server = await LocalServerHost.StartAsync(FastServer.Usual);
        using var host = new PlayingHost(server, new MemoryDisk(), language: "English");
        using var other = new TestClient(server.Address);
        OpenRoom(host, other);
        // As the player had one in a club that he has left since.
        VoiceBubbleManager.Get().EnableVoiceChatPopup(5);
        VoiceBubbleManager.Get().DisableVoiceChatPopup();
        // Raised by hand so that whatever listens to the connection looks again at once. The
        // player is still in his own club, so the bar must stay and the bubble must not come up
        // for club 5.
        VoiceChat.OnConnectionStatusUpdated.Raise();
        Assert.True(IsBarSeen);
        Assert.False(IsBubbleSeen);
    }

    [Fact]
    public void A_bubble_that_nobody_has_moved_finds_its_place_in_a_turned_window()
    {
        using var host = new ClientHost(Platform.InMemory(1080, 1920));
        var (button, bubble) = VoiceBubble.Make();
        Scenes.Place(new SceneObject("Canvas") { Components = { new Canvas(), UprightCanvas.Scaler() }, Children = { button.Object } });
        button.Object.SetActive(true);
        // Measured before the window turns. After the resize the bubble is read without being sent
        // to the corner again, so it must have moved by itself.
        var upright = Come();
        host.Window.Resize(new(1280, 800));
        host.Seconds(1);
        var turned = bubble.Transform.AnchoredPosition;
        Assert.NotEqual(upright.Y, turned.Y, 1f);
        // Sending it to the corner now gives the place to compare with. The position in turned was
        // read before this call, so the call can't help the check to pass.
        Assert.Equal(Come().Y, turned.Y, 1f);

        // The move is animated, so a second goes by before the position is read.
        Vector2 Come()
        {
            bubble.AnimateToRightCorner();
            host.Seconds(1);
            return bubble.Transform.AnchoredPosition;
        }
    }

    [Fact]
    public async Task Who_has_muted_himself_is_not_heard_while_or_after_the_window_was_out_of_sight()
    {
        await using var server = await LocalServerHost.StartAsync(FastServer.Usual);
        using var host = new PlayingHost(server, new MemoryDisk(), language: "English");
        using var other = new TestClient(server.Address);
        OpenRoom(host, other);
        host.Until(() => VoiceChat.IsMicrophoneOpen, "that the founder is heard");
        InClubVoice.ins!.ToggleMicMute();
        host.Window.Raise(new WindowEvent.Hidden());
        host.Until(() => !VoiceChat.IsPlayerInsideVoiceChannel(), "silence");
        // A change of the room arrives while the window is hidden. The five seconds after it give
        // the client time to go back in, which it must not do.
        Wait(host, other.Post($"{Api}{Club.id}/group_voice_platform_users", new() { ["user_type"] = "listener" }));
        host.Until(() => Club.group_voice!.users!.listeners is [_], "the listener");
        host.Seconds(5);
        Assert.False(VoiceChat.IsPlayerInsideVoiceChannel());

        host.Window.Raise(new WindowEvent.Shown());
        host.Until(VoiceChat.IsPlayerInsideVoiceChannel, "the room", 20);
        // Coming back joins the channel anew, and the mute chosen before the window was hidden has
        // to hold there too.
        Assert.True(VoiceChat.IsInputDeviceMuted);
    }

    [Fact]
    public async Task Whoever_raises_his_hand_or_has_spoken_is_asked_again_and_the_lists_go_with_the_room()
    {
        const string invitation = "voice_invitation_popup";
        await using var server = await LocalServerHost.StartAsync(FastServer.Usual);
        using var host = new PlayingHost(server, new MemoryDisk(), language: "English");
        using var other = new TestClient(server.Address);
        OpenRoom(host, other);
        Listen(raisesHand: false);
        Invite(1);
        host.Until(() => PopupsScheduler.ContainsPopup(invitation), "the invitation");
        PopupsScheduler.DismissAll();

        // No ids push an empty list, which takes the former invitation away before the next one
        // comes.
        Invite();
        Listen(raisesHand: true);
        Invite(2);
        host.Until(() => PopupsScheduler.ContainsPopup(invitation), "the next one");
        PopupsScheduler.DismissAll();

        Invite();
        // The player is a speaker and then in neither list, which is how being sent out looks to
        // the client. Invitation 3 must show after that.
        Push("users", People(speaker: Me()));
        Push("users", People());
        Invite(3);
        host.Until(() => PopupsScheduler.ContainsPopup(invitation), "the one after he was sent out");
        PopupsScheduler.DismissAll();

        InClubScene.ins!.OpenVoiceList();
        Assert.NotNull(Scenes.Find("Listeners"));
        // Sent while the list of listeners is open: the list has to go with the room and leave the
        // chat of the club in view.
        server.Control.Push(["destroyGroupVoicePlatform", new JObject()]);
        host.Until(() => Scenes.FindFirst<ClubVoiceListenersList>() == null && Scenes.Find("ClubChat") is { IsActive: true }, "the club");

        void Listen(bool raisesHand)
        {
            var me = Me();
            me["raised_hand"] = raisesHand;
            Push("users", People(listener: me));
        }

        // Builds a new object at each call, so the raised hand that Listen adds doesn't reach
        // later pushes.
        static JObject Me() =>
            new()
            {
                ["id"] = 1,
                ["user"] = new JObject { ["id"] = SignedIn.User!.id },
            };

        static JObject People(JObject? speaker = null, JObject? listener = null) =>
            new() { ["speakers"] = ListOf(speaker), ["listeners"] = ListOf(listener) };

        // Nobody becomes an empty array, not a null entry: People() gives empty lists of speakers
        // and listeners.
        static JArray ListOf(JObject? person) => person is null ? [] : new(person);

        void Invite(params int[] ids) =>
            Push("invitations", new JArray(ids.Select(id => new JObject { ["id"] = id, ["user_id"] = SignedIn.User!.id })));

        // Builds both names from one word: "users" gives the event updateGroupVoicePlatformUsers
        // and the key group_voice_platform_users. The second that passes lets the client take in
        // one push before the next.
        void Push(string what, JToken now)
        {
            server.Control.Push([
                $"updateGroupVoicePlatform{char.ToUpperInvariant(what[0])}{what[1..]}",
                new JObject { [$"group_voice_platform_{what}"] = now },
            ]);
            host.Seconds(1);
        }
    }

    /// <summary>In a club that the player has just founded.</summary>
    static void OpenRoom(PlayingHost host, TestClient other)
    {
        host.ComeHome();
        Found(host, other);
        ClubsActions.CreateVoice();
        // Being in the channel is enough here. A test that needs the open microphone waits for
        // that itself.
        host.Until(VoiceChat.IsPlayerInsideVoiceChannel, "the room", 20);
    }

    static void Found(PlayingHost host, TestClient other)
    {
        ClubsActions.CreateClub("River Card Players", "", "open");
        host.Until(() => PopupsScheduler.ContainsPopup("waiting_for_club_approval"), "the club");
        PopupsScheduler.DismissAll();
        Wait(host, other.SignIn("another"));
        Wait(host, other.Post($"{Api}{Club.id}/group_users"));
        // Returns when the store counts both members, so callers can go on to what needs the
        // second one.
        host.Until(() => ClubsHelper.GetClubMembersSize(Club) == 2, "the other member");
    }

    /// <summary>
    /// A request that failed or was cancelled doesn't satisfy this either, so it shows as a wait
    /// that ran out.
    /// </summary>
    static void Wait(PlayingHost host, Task task) => host.Until(() => task.IsCompletedSuccessfully, "the other player", 30);

    static void Answer(PlayingHost host, string popup, bool first)
    {
        // A popup can be in the list before its scene object is there, and the buttons are looked
        // up in that object.
        host.Until(() => PopupsScheduler.GetPopupFromList(popup)?.SceneObject is not null, popup);
        host.Seconds(0.6);
        // Buttons are told apart by their order in the scene tree, counting active ones alone, so
        // an added or moved button changes which one is pressed.
        var buttons = PopupsScheduler
            .GetPopupFromList(popup)!
            .SceneObject!.SelfAndDescendants()
            .Where(part => part.IsActive && part.Get<UIButton>() is not null)
            .ToList();
        host.Click(buttons[first ? 0 : 1]);
    }
}
