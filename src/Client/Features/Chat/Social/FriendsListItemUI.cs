using Quorzel.Interface;

namespace Quorzel;

/// <summary>A row of the social view: a friend or a party with the last message, or another player with what he is to the player.</summary>
sealed class FriendsListItemUI : Component, IRow<SocialViewEntry>
{
    const float PictureSize = 108;

    public required Button thisButton { get; init; }
    public required PlayerPicture avatarUI { get; init; }
    public required PlayerName login { get; init; }
    public required PartyPicture partyLogo { get; init; }
    public required LastMessageLine lastMessagePanel { get; init; }
    public required SceneObject pendingMessage { get; init; }
    public required Label lastMsgData { get; init; }
    public required SceneObject muteIcon { get; init; }
    public required Badge notificationBadge { get; init; }
    public required FriendsSearchButtonRenderer rightSectionButton { get; init; }

    SocialViewEntry? entry;

    public static SceneObject Build()
    {
        var row = new ListRow("Conversation") { Height = ListRow.TwoLines };
        var age = Theme.Caption1.Label(Theme.Mist);
        age.Wraps = false;
        var (line, pending) = (LastMessageLine.Build(Theme.Body2, Theme.Mist), Theme.Body2.Label(Theme.Mist));
        var button = FriendsSearchButtonRenderer.Build();
        var item = new FriendsListItemUI
        {
            thisButton = row.Button,
            avatarUI = new(PictureSize),
            login = new(Theme.Title3, alignment: Alignment.MiddleLeft),
            partyLogo = new(PictureSize),
            lastMessagePanel = line.Get<LastMessageLine>()!,
            pendingMessage = new Words("Pending", pending, atStart: true) { Term = "chat.request_pending" },
            lastMsgData = age,
            muteIcon = new Icon("chat-mute", Theme.Mist, Theme.IconSize.Small, "Muted"),
            notificationBadge = new("Unread"),
            rightSectionButton = button.Get<FriendsSearchButtonRenderer>()!,
        };
        row.Start = item.partyLogo;
        row.Start = item.avatarUI;
        row.Texts.Add(item.login);
        row.Texts.Add(line);
        row.Texts.Add(item.pendingMessage);
        row.End.Add(Signs(item));
        row.End.Add(button);
        row.Components.Add(item);
        return row;
    }

    /// <summary>Binds the row to a friend, another player or a party.</summary>
    public void SetSocialViewItem(SocialViewEntry item)
    {
        entry = item;
        var (isPlayer, showsChat) = (item.Player is not null, item.IsFriend || item.Party is not null);
        // Who searches for a player may take his request back.
        var isWaiting = item.IsPending && !FriendsSearchMode.searchModeActive;
        avatarUI.Object.SetActive(isPlayer);
        partyLogo.Object.SetActive(!isPlayer);
        Object.Get<ButtonFace>()!.Surface =
            !isPlayer && SignedIn.Settings is { new_party_list_item_container: true } ? Theme.Panel : Theme.Row;
        if (item.Player is { } player)
        {
            avatarUI.Component.SetUser(player);
            avatarUI.Component.SetUserStatue(player.online);
            login.Component.SetUser(player, ItemsHelpers.DARK_BACKGROUND);
        }
        else if (item.Party is { } party)
        {
            partyLogo.Component.Render(party.avatar);
            login.Component.SetUser(party.name ?? "");
        }
        lastMessagePanel.Object.SetActive(showsChat);
        if (showsChat)
            lastMessagePanel.Show(item.Sender, item.LastMessage);
        pendingMessage.SetActive(isWaiting);
        muteIcon.SetActive(showsChat && item.IsMuted);
        notificationBadge.Component.Count = showsChat ? item.Unread : 0;
        lastMsgData.Text = RunTimeTextFixer.Fix(item.Age);
        lastMsgData.Object.SetActive(isPlayer && showsChat && item.HasMessages && !item.MayBeInvited);
        var hasButton = isPlayer && !isWaiting && (!item.IsFriend || item.MayBeInvited);
        rightSectionButton.Object.SetActive(hasButton);
        if (hasButton)
            rightSectionButton.StartListening(item.Player!);
    }

    void IRow<SocialViewEntry>.Show(SocialViewEntry item) => SetSocialViewItem(item);

    protected override void WhenCreated()
    {
        EventsManager.Throttle(thisButton, Open, 500);
        avatarUI.Pressed = ShowProfile;
    }

    void Open()
    {
        if (entry is { IsFriend: true } or { Party: not null })
            SocialViewManager.ShowConversationPopup(entry.Channel);
        else
            ShowProfile();
    }

    void ShowProfile()
    {
        if (entry?.Player is { } player)
            CoplayersHelper.GetUser(player.Id, source: FriendsSearchMode.searchModeActive ? "friends_search" : null);
    }

    /// <summary>The age of the message, and below it how many are unread and whether it is muted.</summary>
    static SceneObject Signs(FriendsListItemUI item) =>
        new Column("Signs", alignment: Alignment.MiddleRight)
        {
            Children =
            {
                new Words("Age", item.lastMsgData),
                new Row("Counts", alignment: Alignment.MiddleRight) { Children = { item.notificationBadge.InRow(), item.muteIcon } },
            },
        };
}
