using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.Client.Tests.Games;
using Quorzel.LocalServer;
using Quorzel.LocalServer.Log;
using Quorzel.LocalServer.Tests;
using Quorzel.Models;
using Quorzel.Shared.UI.DesignSystem.Menus;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.SocialGifting;
using static Quorzel.Models.SocialGiftingModels;

[assembly: FrameExample(
    "sendInGameGifting",
    """[{"game_id": 4711, "sender": 1001, "receivers": [11, 12], "gift": {"id": 2001, "image": "https://pictures.example/coffee.png"}}]"""
)]

namespace Quorzel.Client.Tests.Gifts;

/// <summary>A player gives things to residents of the stand-in server.</summary>
public sealed class SendingGiftsTests : PlayerAtHome
{
    const long Friend = 11,
        Other = 12;

    private protected override LocalServerOptions Options => base.Options with { DealsAfter = null };

    static GiftsSendDeck Deck => Scenes.FindFirst<GiftsSendDeck>()!;

    static IEnumerable<SendableGiftItem> Gifts => Scenes.FindAll<SendableGiftItem>();

    static int Tokens => SignedIn.User!.game_tokens;

    static int Price => int.Parse(Deck.deductionAmount.Text, NumberStyles.AllowThousands, CultureInfo.InvariantCulture);

    int Orders =>
        Server.Log.Entries.Count(entry =>
            entry.Kind == TrafficKind.Request
            && entry.Name.Contains("send_", StringComparison.Ordinal)
            && entry.Name.Contains("gift", StringComparison.Ordinal)
        );

    void Open(string context)
    {
        GiftsLBHelper.OpenSendGiftsPopUp(context);
        Host.Until(() => Gifts.Any(), "the first gifts");
        Host.Seconds(0.5);
    }

    void Choose(string gift, int receivers)
    {
        Host.Until(() => Gifts.Any(item => item.Gift.name == gift), gift);
        Host.Frames(2);
        Host.Click(Gifts.Single(item => item.Gift.name == gift).Object);
        foreach (var player in Deck.playerSelector.avatars.Children.Take(receivers))
            Host.Click(player);
        Host.Frames(2);
    }

    [Fact]
    public void At_a_table_a_gift_to_all_costs_what_the_button_says_once_and_is_seen_once_at_each_seat()
    {
        Host.Frames();
        new VavaderPlayer(Host).SitDown();
        Host.Click("SocialGiftingBtnInGame");
        Choose("Coffee", receivers: 3);
        Host.Click("More");
        var (before, price) = (Tokens, Price);
        Assert.Equal(3 * 2 * 50, price);
        Host.Click("Send");
        Host.ClickAgain();
        // On a busy machine the first may have gone before the last comes.
        var seen = new HashSet<AnimatableGiftItem>();
        Host.Until(
            () =>
            {
                seen.UnionWith(Scenes.FindAll<AnimatableGiftItem>());
                return seen.Count == 3;
            },
            "three gifts"
        );
        Assert.False(PopupsScheduler.ContainsPopup("send_gifts_popup"));
        Host.Until(() => Scenes.Find("InGameGiftingAnimation") == null, "their end", 20);
        Assert.Equal((before - price, 1), (Tokens, Orders));
    }

    [Fact]
    public void What_is_too_dear_or_lacks_in_the_bag_is_not_sent()
    {
        Host.Frames();
        Open(GiftsHelper.MyProfileContext);
        Assert.False(Scenes.Find("Send") is { IsActive: true });
        Choose("Tea", receivers: 1);
        UniduxWrapper.Dispatch(
            SettingsReducer.ActionCreator.UpdateUser(
                new()
                {
                    user = new() { id = SignedIn.User!.id, game_tokens = 49 },
                    user_settings = SignedIn.Settings,
                }
            )
        );
        Host.Click("Send");
        Assert.True(PopupsScheduler.ContainsPopup("instant_purchase_popup"));
        PopupsScheduler.Dismiss("instant_purchase_popup");

        Host.Click("Bag");
        Host.Until(() => Gifts.Any(item => item.IsBagGift), "the bag");
        Choose("Rose", receivers: 0);
        Host.Click(Deck.playerSelector.avatars.Children[1]);
        Assert.Equal((2, 0), (Deck.Recipients.Count, Price));
        Host.Click("Send");
        Host.Seconds(0.5);
        Assert.Equal(0, Orders);

        Host.Click(Deck.playerSelector.avatars.Children[1]);
        Host.Click("Send");
        Host.Until(() => Gifts.Any() && Gifts.All(item => item.Gift.name != "Rose"), "the rose to be gone");
        Assert.Equal((1, 0), (Orders, Deck.Recipients.Count));
    }

    [Fact]
    public void All_friends_are_found_by_name_and_news_of_them_leaves_the_choice_as_it_is()
    {
        Host.Frames();
        Open(GiftsHelper.MyProfileContext);
        Choose("Tea", receivers: 1);
        var first = Deck.Recipients[0].Id;
        Host.Click("Members");
        Host.Seconds(1);
        Host.Click("Search");
        Host.Type("omar");
        Host.Frames(3);
        Host.Click(Scenes.FindFirst<SocialGiftingMembersList>()!.List.VisibleRows.Single().Root);
        Host.Click("Select");
        Host.Frames(2);
        Assert.Equal([first, 16], Deck.Recipients.Select(player => player.Id));
        UniduxWrapper.Dispatch(FriendsReducer.ActionCreator.SetCoplayers([.. UniduxWrapper.State.GetState<FriendsState>().Coplayers]));
        Host.Frames(2);
        Assert.Equal(2, Deck.Recipients.Count);
        Assert.Equal(
            2,
            Deck.playerSelector.avatars.Children.Count(slot => slot.ActiveSelf && slot.Get<AvatarSocialGifting>()!.checkmark.ActiveSelf)
        );
    }

    [Fact]
    public void Friends_and_members_can_be_given_something_as_soon_as_they_are_known()
    {
        Host.Frames();
        Open(GiftsHelper.MyProfileContext);
        var friends = UniduxWrapper.State.GetState<FriendsState>().Coplayers;
        foreach (var now in new[] { [], friends })
        {
            UniduxWrapper.Dispatch(FriendsReducer.ActionCreator.SetCoplayers(now));
            Assert.Equal(now.Count > 0, Deck.playerSelector.avatars.Children[0].ActiveSelf);
        }
        GiftsLBHelper.DismissGiftSendDeck();
        Host.Seconds(1);

        ClubsActions.GetClub(1);
        Host.Until(() => UniduxWrapper.State.GetState<ClubsState>().currentGroup is { group_users.Count: > 1 }, "the club");
        UniduxWrapper.Dispatch(ClubsReducer.ActionCreator.UpdateMembersList([]));
        GiftsLBHelper.OpenSendGiftsPopUp(GiftsHelper.ClubContext);
        Host.Until(() => Deck.playerSelector.avatars.Children[0].ActiveSelf, "the members");
    }

    [Fact]
    public void A_wall_shows_at_once_what_was_sent_and_what_its_owner_hides()
    {
        Host.Frames();
        var friend = new User { id = Friend, login = "Salma" };
        GiftsLBHelper.OpenGiftsWall(friend, isMyProfile: false);
        Host.Until(() => Scenes.FindFirst<ReceivedGifts>()!.Grid.Tiles.ChildCount > 0, "the wall");
        Host.Seconds(0.5);
        var before = Scenes.FindFirst<ReceivedGifts>()!.Shown[0];
        Host.Click(Scenes.FindFirst<ReceivedGifts>()!.Grid.Tiles.Children[0]);
        Host.Seconds(1);
        Host.Click("SendGift");
        Host.Seconds(1);
        Host.Click("PrimaryButton");
        Host.Until(() => Scenes.FindFirst<ReceivedGifts>()!.Shown[0].total_count == before.total_count + 1, "one more on the wall");
        GiftsLBHelper.DismissGiftsWall();
        Host.Seconds(0.5);

        GiftsLBHelper.OpenGiftsWall(SignedIn.User!, isMyProfile: true);
        Host.Until(() => Scenes.FindFirst<ReceivedGifts>()!.Grid.Tiles.ChildCount > 0, "the own wall");
        Host.Seconds(0.5);
        Host.Click(Scenes.FindFirst<ReceivedGifts>()!.Grid.Tiles.Children[0]);
        Host.Seconds(1);
        Host.Click(Scenes.FindFirst<GiftDetails>()!.hideGiftToggle.Object);
        Host.Until(() => Scenes.FindFirst<ReceivedGifts>()!.Shown[^1].hidden, "the hidden gift at the end");
    }

    [Fact]
    public void From_whoever_gave_something_one_comes_back_to_the_wall()
    {
        Host.Frames();
        LookAt(Friend);
        Host.Click("GiftsWall");
        Host.Seconds(1);
        Host.Click("tab_topgifters");
        Host.Until(() => Scenes.FindFirst<GifterDetailsItem>() != null, "who gave most");
        Host.Seconds(0.5);
        var wall = PopupsScheduler.TopPopupId;
        Host.Click(Scenes.FindFirst<GifterDetailsItem>()!.Object);
        Host.Until(() => PopupsScheduler.TopPopupId != wall, "his page");
        Host.Seconds(1);
        Host.PressKey(Key.Escape);
        Assert.Equal(wall, PopupsScheduler.TopPopupId);
    }

    [Fact]
    public void What_is_opened_from_a_page_is_about_its_player_whoever_was_looked_at_since()
    {
        Host.Frames();
        LookAt(Friend);
        LookAt(Other);
        PopupsScheduler.Dismiss($"profile_{Other}");
        Host.Seconds(1);
        var page = PopupsScheduler.GetPopupFromList($"profile_{Friend}")!.SceneObject!;
        Host.Click(page.FindDeepChild(nameof(SendGiftButton))!);
        Host.Until(() => Gifts.Any(), "the gifts");
        Host.Seconds(0.5);
        Assert.Equal([Friend], Deck.Recipients.Select(player => player.Id));
        Assert.Equal(
            RunTimeTextFixer.Fix(Deck.Recipients[0].Login!),
            Deck.onlyReceiver.GetInChildren<AvatarSocialGifting>()!.avatarName.Text
        );
        GiftsLBHelper.DismissGiftSendDeck();
        Host.Seconds(0.5);

        Host.Click(page.FindDeepChild("SideMenu")!.FindDeepChild("Open")!);
        Host.Seconds(0.5);
        Host.Click(page.GetAllInChildren<SideMenuOption>().Single(option => option.text!.Text == "Report").Object);
        Host.ClickIn("report_user", "Report");
        Host.Until(() => Sent("support/player/report").Any(), "the report");
        Assert.Equal(Friend, (long)Sent("support/player/report").Single()["offender_id"]!);
    }

    [Fact]
    public void Who_sees_the_players_gifts_is_asked_before_it_is_shown()
    {
        Host.Frames();
        GiftsActions.UpdatePrivacySettings(newRecentGiftersPrivacyValue: true, newTopGiftersPrivacyValue: false);
        Host.Until(() => Sent("gifting/settings").Any(), "the wish");
        LookAt(Friend);
        PopupsScheduler.DismissAll();
        GiftsLBHelper.OpenGiftsWall(SignedIn.User!, isMyProfile: true);
        Host.Seconds(1);
        Host.Click("Privacy");
        Host.Until(() => Scenes.FindFirst<GiftsPrivacySettings>() != null, "the form");
        var form = Scenes.FindFirst<GiftsPrivacySettings>()!;
        Assert.Equal((true, false), (form.recentGiftersToggle.Component.isOn, form.topGiftersToggle.Component.isOn));
    }

    void LookAt(long player)
    {
        CoplayersHelper.GetUser(player);
        Host.Until(() => UniduxWrapper.State.GetState<GlobalState>().PlayerProfile?.id == player, "the page");
        Host.Seconds(1);
    }

    IEnumerable<JToken> Sent(string path) =>
        Server
            .Log.Entries.Where(entry => entry.Kind == TrafficKind.Request && entry.Name.EndsWith(path, StringComparison.Ordinal))
            .Select(entry => entry.Content!);

    [Fact]
    public void The_profile_counts_no_gifts_whose_giver_is_hidden()
    {
        Host.Frames();
        var (me, newest) = (SignedIn.User!.id, new GiftReceived());
        GiftsActions.GetLastReceivedGiftsForUser(me, 1, (_, gifts) => newest = gifts![0]);
        Host.Until(() => newest.gift is not null, "the newest gift");
        using var other = new TestClient(Server.Address);
        Host.Await(other.SignIn("another"), "the other player", 30);
        Host.Await(
            other.Post(
                $"/en/api/v4/gifts/{newest.gift!.id}/send_gift",
                new()
                {
                    ["receiver_id"] = new JArray(me),
                    ["context"] = "profile",
                    ["count"] = 2,
                }
            ),
            "two more of it",
            30
        );
        var isHidden = false;
        GiftsActions.UpdateGiftShownStatus(1002, newest.gift.id, false, isDone => isHidden = isDone);
        Host.Until(() => isHidden, "the server to hide them");

        CoplayersHelper.GetUser(me);
        Host.Until(() => Scenes.Find("TopFourGifts") is { ChildCount: > 0 }, "the gifts");
        Assert.Equal(
            $"×{newest.total_count}",
            Scenes.Find("TopFourGifts")!.Children[0].FindDeepChild("Count")!.GetInChildren<Label>()!.Text
        );
    }
}
