using System.Globalization;
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Parties.Scripts.Models;
using Quorzel.Parties.Scripts.State;
using Quorzel.Shared.UI.Chat;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Shell;

namespace Quorzel.Client.Tests.Friends;

/// <summary>What the social view and the choice of friends show of the store.</summary>
public sealed class SocialListTests : IDisposable
{
    const long Me = 1001;

    readonly TestHost host = new();
    readonly DateTimeOffset now;

    public SocialListTests()
    {
        ClientStart.Load(host.Engine);
        now = new(Time.UtcNow);
        UniduxWrapper.Dispatch(
            SettingsReducer.ActionCreator.UpdateUser(
                new()
                {
                    user = new() { id = Me, login = "Me" },
                    user_settings = new(),
                }
            )
        );
        Scenes.Place(new SceneObject("LightBoxCanvas") { Components = { new Canvas(), new CanvasScaler() } });
    }

    public void Dispose() => host.Dispose();

    static Coplayer Player(long id, int relation = CoplayersHelper.FRIENDS, bool online = false) =>
        new(id, $"P{id}", "", relation, 0, "{}", id, online, "");

    static void Know(params Coplayer[] players) => UniduxWrapper.Dispatch(FriendsReducer.ActionCreator.SetCoplayers([.. players]));

    void Write(long friend, int secondsAgo, int unread = 0)
    {
        var channel = ChatHelper.ResolveTargetChannel(ChatHelper.FRIENDS_CHAT, friend);
        var date = (now.ToUnixTimeSeconds() - secondsAgo).ToString(CultureInfo.InvariantCulture);
        UniduxWrapper.Dispatch(
            ChatReducer.ActionCreator.UpdateChat(
                channel,
                new(date, "Hi", new() { id = friend, login = $"P{friend}" }, "", friend, "text", false, $"m{date}", null, null, null, null)
            )
        );
        UniduxWrapper.Dispatch(ChatReducer.ActionCreator.UpdateChatCount(channel, unread));
    }

    [Fact]
    public void Whoever_has_blocked_nobody_is_told_so()
    {
        Know(Player(1));
        var list = Resources.Load<Template>("Settings/BlockedList")!.Create(Scenes.Find("LightBoxCanvas"));
        host.Seconds(1);
        Assert.Equal((true, false), (list.FindDeepChild("NothingHere")!.IsActive, list.FindDeepChild("Loading")!.IsActive));
    }

    [Fact]
    public void Who_is_here_comes_first_then_who_wrote_last_and_who_was_asked_at_the_end()
    {
        Know(
            Player(1, CoplayersHelper.PENDING, online: true),
            Player(2),
            Player(3),
            Player(4),
            Player(5, online: true),
            Player(6, CoplayersHelper.BLOCKED),
            Player(7, online: true)
        );
        Write(3, 500);
        Write(4, 5, unread: 120);
        Write(7, 900);
        Write(1, 1);
        UniduxWrapper.Dispatch(
            PartyReducer.ActionType.AddParty,
            new Party
            {
                id = 9,
                name = "Thursday",
                created_at = Time.UtcNow,
            }
        );
        SignedIn.Settings!.new_party_list_item_container = true;
        SocialViewManager.ToggleSocialView(true, false);
        host.Frames(3);
        var list = Scenes.FindFirst<SocialViewListRenderer>()!;
        Assert.Equal([Theme.Panel, Theme.Row], list.VisibleRows.Take(2).Select(shown => shown.Root.Get<ButtonFace>()!.Surface));
        Assert.Equal(
            "p_9 f_7,1001 f_5,1001 f_4,1001 f_3,1001 f_2,1001 f_1,1001",
            string.Join(' ', list.Data.Select(entry => entry.Channel))
        );
        var row = list.VisibleRows[3].Root;
        Assert.Equal(("99+", "P4: Hi"), (row.GetInChildren<CountBadge>()!.label!.Text, row.GetInChildren<LastMessageLine>()!.Label.Text));

        // Only what has changed is drawn anew, and what goes leaves the list.
        Know(Player(4), Player(7));
        host.Frames(2);
        Assert.Equal("p_9 f_4,1001 f_7,1001", string.Join(' ', list.Data.Select(entry => entry.Channel)));
    }

    [Fact]
    public void Chosen_friends_stay_chosen_through_a_search()
    {
        Know(Player(1), Player(2, online: true), Player(12), Player(13), Player(3, CoplayersHelper.WAITING));
        List<long>? sent = null;
        CommonPopupsHelper.ShowSharePopup(ids => sent = ids, null, excludedIDs: [13]);
        host.Frames(3);
        var popup = Scenes.FindFirst<SharingPopUp>()!;
        Assert.Equal([2, 1, 12], Ids());
        host.Click("SelectAll");
        Assert.Equal([1, 2, 12], popup.userIDs.Order());
        host.Click("SelectAll");
        popup.searchField.Text = " p1";
        host.Click("SelectAll");
        popup.searchField.Text = "(";
        Assert.Empty(Ids());
        popup.searchField.Text = "";
        host.Frames(2);
        host.Click("Send");
        Assert.Equal([1, 12], sent!.Order());
        Assert.False(PopupsScheduler.ContainsPopup("sharing"));

        IEnumerable<long> Ids() => popup.friendsList.Grid.Data.Select(item => item.Player.Id);
    }

    [Theory]
    [InlineData("f_7,1001:3 k_7:5 g_9:2", "", 3)]
    [InlineData("f_7,1001:3 p_2:4 b_1001:1", "p_2", 4)]
    [InlineData("p_2:4 b_1001:1", "", 1)]
    public void Muted_chats_and_those_of_other_places_call_nobody(string counts, string muted, int expected)
    {
        foreach (
            var (channel, count) in counts
                .Split(' ')
                .Select(part => part.Split(':'))
                .Select(part => (part[0], int.Parse(part[1], CultureInfo.InvariantCulture)))
        )
            UniduxWrapper.Dispatch(ChatReducer.ActionCreator.UpdateChatCount(channel, count));
        UniduxWrapper.Dispatch(ChatReducer.ActionCreator.UpdateMuteStatus(new() { [muted] = true }));
        Assert.Equal(expected, UnreadChats.Count());
    }

    [Theory]
    [InlineData(":quorzel-texts-2:", "Thank you")]
    [InlineData(":quorzel-texts-99999999999:", "Sticker")]
    [InlineData(":quorzel-emojis-1:", "😢")]
    [InlineData("x:quorzel-texts-2:", "x:quorzel-texts-2:")]
    public void Codes_of_phrases_are_read(string message, string seen)
    {
        I18n.ChangeLanguage("English");
        I18n.ImportCSV(File.ReadAllText(Path.Combine(Repository.Folder("assets"), "Texts/Chat.csv")));
        Assert.Equal(seen, ReplyContainer.MessageToReplyToContent(new() { content = [message] }));
    }
}
