namespace Quorzel;

// The club's chat is the open conversation of the store for as long as it is seen.
sealed partial class InClubScene
{
    const double BetweenMarks = 10;

    public required Conversation chat { get; init; }

    /// <summary>In place of the line to write in, for a club that is not approved yet.</summary>
    public required SceneObject pending { get; init; }

    /// <summary>Shortens the wait.</summary>
    public required EmoteFace coffee { get; init; }

    /// <summary>In place of the chat, for guests who may not read it.</summary>
    public required SceneObject noChat { get; init; }

    string channelID = "";

    /// <summary>The club whose last message was asked for: with it the history begins.</summary>
    long chatBegun;

    static ChatState Chat => UniduxWrapper.State.GetState<ChatState>();

    bool MayChat => IamMember || IsStaff || ClubsHelper.guestCanChat(thisClub, thisUser);

    void RenderClubChat()
    {
        var isCovered = SocialViewManager.IsConversationActive;
        noChat.SetActive(!MayChat && !isCovered);
        chat.Object.SetActive(MayChat && !isCovered);
        if (thisClub is not { } club || isCovered || !Object.IsActive || !MayChat)
            return;
        var channel = ChatHelper.ResolveTargetChannel(ChatHelper.CLUB_CHAT, club.id);
        if (chatBegun != club.id)
        {
            chatBegun = club.id;
            ChatActions.ClearChat(ChatHelper.CLUB_CHAT, club.id);
            ChatActions.GetMUCLastMessage(channel);
        }
        if (page is not null || Chat.channelID == channel)
            return;
        channelID = channel;
        UniduxWrapper.Dispatch(ChatReducer.ActionCreator.SetChannelID(channel));
        QuorzelHandlers.VarduneLog(new InterfaceEvent(new("open_club_chat_scene", InterfaceEvent.ComponentType.in_club)));
        CancelCalls(MarkAgain);
        MarkAgain();
    }

    /// <summary>Closes no other conversation that has been opened since.</summary>
    void UnloadClubChat()
    {
        CancelCalls(MarkAgain);
        if (channelID != "" && Chat.channelID == channelID)
            UniduxWrapper.Dispatch(ChatReducer.ActionCreator.SetChannelID(""));
        channelID = "";
    }

    /// <summary>Another conversation has opened above the club's, or is gone.</summary>
    void GiveWay()
    {
        UnloadClubChat();
        if (thisClub is not null && IsInside)
            RenderClubChat();
    }

    /// <summary>Nobody writes in a club that is not approved yet.</summary>
    void RenderPendingState(bool approved)
    {
        if (!approved && !pending.ActiveSelf)
        {
            coffee.Show("Coffee");
            // Whether or not the player has it.
            (coffee.emoteImage.Sprite, coffee.emoteImage.Color) = (Resources.Load<Sprite>("Emotes/Coffee"), SkiaSharp.SKColors.White);
        }
        pending.SetActive(!approved);
        chat.Input.Object.SetActive(approved);
    }

    /// <summary>What is on the screen counts as read.</summary>
    void MarkAgain()
    {
        if (UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts is not { enable_mark_seen_worker: true })
            return;
        ChatActions.ClearUnreadCount(channelID);
        CallLater(MarkAgain, BetweenMarks);
    }

    void MarkSeen()
    {
        if (!IamMember || channelID == "")
            return;
        ChatActions.ClearUnreadCount(channelID);
        ChatActions.ClearLocalChatCount(channelID);
    }
}

/// <summary>Nobody tells that a club has been approved, so as long as the player waits for it he asks again.</summary>
sealed class ApprovalNews : Component
{
    const double Pause = 15;

    protected override void WhenEnabled() => StartRoutine(Ask());

    static IEnumerator<Wait> Ask()
    {
        while (true)
        {
            yield return Wait.UnscaledSeconds(Pause);
            ClubsActions.AskIfApproved();
        }
    }
}
