using Quorzel.Models;

namespace Quorzel;

/// <summary>
/// The voice room of the club on display: who speaks there, and the ways into it and out. While the player is in the room
/// he is connected to its channel; without this bar in sight he is not, unless he may take the room along.
/// </summary>
sealed partial class InClubVoice : Component
{
    static readonly PerRun<InClubVoice?> instance = new(() => null);

    /// <summary>The club whose room the player was last in.</summary>
    static readonly PerRun<long> roomOf = new(() => 0);

    public static long RoomOf => roomOf.Value;

    [ReturnsAlive]
    public static InClubVoice? ins => instance.Value.OrNull();

    /// <summary>The player listens without being seen.</summary>
    public bool ghost { get; set; }

    Group? thisClub;
    User? thisUser;

    /// <summary>The club that all is known of, and the rooms whose invitations were asked for and answered.</summary>
    long begun;
    int invitationsOf = -1,
        responedToInvitationVoice = -1;
    bool isConnected;

    static bool IsStaff => SignedIn.Settings is { can_ghost_groups: true };

    static bool StaysOutside => SignedIn.Settings is { club_voice_chat_outside_club: true };

    GroupVoice? Room => thisClub?.group_voice;

    bool IsInside => ghost || Room is { } room && (room.IamListener() || room.IamSpeaker());

    public bool IamVoiceCreator() => ClubsHelper.IamVoiceCreator(thisClub, thisUser);

    /// <summary>Takes somebody out of the room.</summary>
    /// <param name="realUser">-1 for the player.</param>
    public void LeaveVoice(long realUser, Action? onLeaveSuccess)
    {
        if (Room is not { } room || thisUser is not { } player)
            return;
        if (room.GetUserPlatformId(realUser == -1 ? player.id : realUser) is { } entry)
            LeaveVoiceMode(entry, onLeaveSuccess);
        else if (IsStaff)
        {
            ghost = false;
            onLeaveSuccess?.Invoke();
            VoiceChatHandler();
        }
    }

    /// <param name="userId">Of the entry in the room.</param>
    public static void LeaveVoiceMode(long userId, Action? onLeaveSuccess) => ClubsActions.LeaveVoice(userId, onLeaveSuccess);

    /// <summary>Brings the player into the room's channel or out of it, and shows the buttons that he has there.</summary>
    public void VoiceChatHandler()
    {
        ShowToggles(microphone: false, speaker: false);
        clubVoiceSeatsManager.RenderSeats();
        if (Room is not { } room)
        {
            isConnected = false;
            loadingVoice.SetActive(false);
            if (thisClub is { id: var club } && club == roomOf.Value)
                VoiceChat.ExitAllChannelsAndLogout();
            else
                LeaveClubVoiceChannel();
            return;
        }
        voiceDisableButton.Object.SetActive(IamVoiceCreator());
        voiceJoinButton.Object.SetActive(!IsInside);
        voiceLeaveButton.Object.SetActive(IsInside && !IamVoiceCreator());
        var isThere = VoiceChat.IsConnectedToChannel && VoiceChat.IsInClubChannel(room.id);
        loadingVoice.SetActive(IsInside && !isThere);
        if (!IsInside)
        {
            isConnected = false;
            LeaveClubVoiceChannel();
        }
        else if (!isThere)
        {
            isConnected = false;
            roomOf.Value = thisClub!.id;
            VoiceChat.JoinClubVoiceChannel(room.id);
        }
        else
        {
            isConnected = true;
            if (!room.IamSpeaker() && !VoiceChat.IsInputDeviceMuted)
                VoiceChat.MuteInputDevice();
            ShowToggles(microphone: room.IamSpeaker(), speaker: true);
        }
    }

    /// <summary>Speakers are heard at once, all others only listen.</summary>
    public void OnConnectedToChannel()
    {
        if (Room is not { } room)
        {
            VoiceChat.ExitAllChannelsAndLogout();
            return;
        }
        loadingVoice.SetActive(false);
        if (!VoiceChat.IsComingBack)
            VoiceChat.UnmuteOutputDevice();
        if (room.IamSpeaker())
        {
            if (!VoiceChat.IsComingBack)
                VoiceChat.UnmuteInputDevice();
            // Whoever has turned the sound off wants to turn it on again.
            ShowToggles(microphone: true, speaker: VoiceChat.IsComingBack);
            return;
        }
        if (!IsInside)
        {
            VoiceChat.ExitAllChannelsAndLogout();
            return;
        }
        VoiceChat.MuteInputDevice();
        ShowToggles(microphone: false, speaker: true);
    }

    public static void LeaveClubVoiceChannel()
    {
        if (!StaysOutside && VoiceChat.IsBoundForClub)
            VoiceChat.ExitAllChannelsAndLogout();
    }

    protected override void WhenCreated()
    {
        instance.Value = this;
        BindButtons();
        if (InClubScene.ins is { } screen)
            screen.onInClubDestroy += Clear;
    }

    protected override void WhenEnabled()
    {
        instance.Value = this;
        Listen(VoiceChat.OnConnectionStatusUpdated, FollowConnection);
        Listen(VoiceChat.OnConnectionFailsToRecover, () => loadingVoice.SetActive(false));
        Listen(VoiceChat.OnChannelSpeakersAudioEnergyChanged, clubVoiceSeatsManager.OnSpeaking);
        Listen(VoiceChat.OnInputDeviceMutedStatusChanged, DrawToggles);
        Listen(VoiceChat.OnOutputDeviceMutedStatusChanged, DrawToggles);
        UniduxWrapper.Subscribe(this, ["Settings", ClubsReducer.name], Render, useTakeUntilDisable: true);
    }

    protected override void WhenDisabled() => LeaveClubVoiceChannel();

    void Render(State state)
    {
        if (thisClub is { } before && !ClubsActions.IsOpen(before.id))
            Clear();
        (thisClub, thisUser) = (state.GetState<ClubsState>().currentGroup, SignedIn.User);
        if (thisClub is not { } club || thisUser is not { } player)
        {
            voiceToolbar.SetActive(false);
            return;
        }
        if (begun != club.id)
            (begun, ghost, invitationsOf, responedToInvitationVoice, isConnected) = (0, false, -1, -1, false);
        if (!ClubsHelper.IsMember(club, player) && !IsStaff)
        {
            voiceToolbar.SetActive(false);
            return;
        }
        if (begun != club.id)
        {
            begun = club.id;
            ClubsActions.GetVoiceInfo();
        }
        voiceToolbar.SetActive(Room is not null);
        reportButton.Object.SetActive(
            SignedIn.Settings is { enable_rudori_reporting: true }
                && club.voice_platform_speakers_history?.Exists(speaker => !SignedIn.Is(speaker.user)) == true
        );
        VoiceChatHandler();
        AskIfInvited();
    }

    /// <summary>Once for each room, and again whenever he has raised his hand or spoken.</summary>
    void AskIfInvited()
    {
        if (Room is not { } room)
            return;
        if (invitationsOf != room.id)
        {
            invitationsOf = room.id;
            ClubsActions.GetVoiceInvitations();
        }
        if (!room.IamInvitedToSpeak() && (room.IamSpeaker() || room.GetListener(SignedIn.User?.id ?? 0) is { raised_hand: true }))
            responedToInvitationVoice = -1;
        if (room.IamSpeaker() || responedToInvitationVoice == room.id || !room.IamInvitedToSpeak())
            return;
        responedToInvitationVoice = room.id;
        InClubLBHelper.ShowVoiceInvitationPopUp(room.GetInviteId(-1));
    }

    void FollowConnection()
    {
        var isThere = VoiceChat.IsConnectedToChannel && Room is { } room && VoiceChat.IsInClubChannel(room.id);
        if (isThere && !isConnected)
            OnConnectedToChannel();
        isConnected = isThere;
    }

    /// <summary>The club goes out of sight for good: its room goes along in the bubble, or is left.</summary>
    void Clear()
    {
        LeaveClubVoiceChannel();
        if (StaysOutside && thisClub is { id: var left } && left == roomOf.Value)
            VoiceBubbleManager.Get().EnableVoiceChatPopup(left);
        if (
            !StaysOutside
            && !IamVoiceCreator()
            && thisClub is { group_voice: { } room } club
            && thisUser is { } player
            && room.GetUserPlatformId(player.id) is { } entry
        )
            ClubsActions.LeaveVoiceOf(club.id, entry);
        thisClub = null;
    }
}
