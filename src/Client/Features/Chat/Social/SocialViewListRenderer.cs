using Quorzel.Chat;
using Quorzel.Models;
using Quorzel.Shared.UI.ChatBot;

namespace Quorzel.Shared.UI.Chat;

/// <summary>The player's conversations: the bot, parties and friends online first, then others by their last message, and requests at the end.</summary>
sealed class SocialViewListRenderer : RecyclingList<GLParamsChatFriendsList, GLIVHChatFriendsList>
{
    readonly ListData<SocialViewEntry> data;
    SocialChatBot? chatBot;

    public SocialViewListRenderer()
    {
        data = new(this);
        Parameters.Template = FriendsListItemUI.Build();
        Parameters.ChatBotBanner = ChatBotBanner.Build();
    }

    public IReadOnlyList<SocialViewEntry> Data => data;

    /// <summary>The entries in their order.</summary>
    public List<SocialViewEntry> FetchSocialViewItemsList()
    {
        var state = UniduxWrapper.State;
        var last = state.GetState<ChatState>().lastMessages;
        if (chatBot is null || chatBot.user?.id != SignedIn.User?.id)
            chatBot = new(SignedIn.User);
        IEnumerable<ISocialViewListItem> items = state.GetState<FriendsState>().Coplayers.Where(player => player.IsFriendOrPending());
        if (chatBot.ShouldShowBanner())
            items = items.Append(chatBot);
        return
        [
            .. items
                .Concat(state.GetState<PartyState>().parties.Values)
                .OrderByDescending(item => item.GetSortingOrder(last.GetValueOrDefault(SocialViewEntry.ChannelOf(item))?.msg_timestamp))
                .Select(SocialViewEntry.Of),
        ];
    }

    protected override SceneObject? TemplateOf(int itemIndex) =>
        data[itemIndex].Item is SocialChatBot ? Parameters.ChatBotBanner : Parameters.Template;

    protected override void UpdateViewsHolder(GLIVHChatFriendsList holder) =>
        holder.friendItemUI.OrNull()?.SetSocialViewItem(data[holder.ItemIndex]);

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        UniduxWrapper.Subscribe(this, ["Chat", "Friends"], _ => RenderPlayersList(), useTakeUntilDisable: true);
        UniduxWrapper.SubscribeToField(
            this,
            state => state.GetState<PartyState>().parties,
            _ => RenderPlayersList(),
            skipInitialTrigger: true
        );
    }

    void RenderPlayersList()
    {
        if (UniduxWrapper.State.GetState<FriendsState>().coplayersLoaded || chatBot?.ShouldShowBanner() == true)
            data.Update(FetchSocialViewItemsList(), entry => entry.Channel);
    }
}

sealed class GLParamsChatFriendsList : ListParameters
{
    /// <summary>The bot's row.</summary>
    public SceneObject? ChatBotBanner { get; set; }
}

sealed class GLIVHChatFriendsList : RowHolder
{
    /// <summary>None on the bot's row, which shows itself.</summary>
    public FriendsListItemUI? friendItemUI { get; private set; }

    protected override void CollectViews() => friendItemUI = Root.Get<FriendsListItemUI>();
}
