using Quorzel.Models;

namespace Quorzel.Client.Tests.Store;

/// <summary>Friends, notifications, the store and the league.</summary>
public sealed class SocialReducerTests : IDisposable
{
    readonly ClientHost host = new();

    public void Dispose() => host.Dispose();

    static T Slice<T>()
        where T : StateElement => UniduxWrapper.State.GetState<T>();

    static Coplayer Player(long id, int relation) => new() { Id = id, relation = relation };

    [Fact]
    public void A_partial_update_keeps_the_order_of_friends_and_counts_who_waits()
    {
        UniduxWrapper.Dispatch(FriendsReducer.ActionCreator.UpdateCoplayers([Player(3, 4)]));
        Assert.False(Slice<FriendsState>().coplayersLoaded);
        UniduxWrapper.Dispatch(FriendsReducer.ActionCreator.SetCoplayers([Player(1, 4), Player(2, 1), Player(3, 4)]));
        UniduxWrapper.Dispatch(FriendsReducer.ActionCreator.UpdateCoplayers([Player(9, 4), Player(1, 1), Player(1, 5)]));
        var friends = Slice<FriendsState>();
        Assert.Equal([(1, 1), (2, 1), (3, 4), (9, 4)], friends.Coplayers.Select(player => (player.Id, player.relation)));
        Assert.Equal((2, true), (friends.RequestsCount, friends.coplayersLoaded));
        Assert.Equal([3, 9], friends.CoPlayerWaiting.Keys.Order());
    }

    [Fact]
    public void The_next_player_sees_nothing_of_the_last()
    {
        UniduxWrapper.Dispatch(FriendsReducer.ActionCreator.SetCoplayers([Player(1, 1)]));
        UniduxWrapper.Dispatch(ChatReducer.ActionCreator.UpdateLastTypedMessage("k_5", "secret"));
        UniduxWrapper.Dispatch(NotificationsReducer.ActionCreator.AddNotification(new()));
        UniduxWrapper.Dispatch(StoreReducer.ActionCreator.SetMyItems([new()]));
        UniduxWrapper.State.ForgetAccount();
        Assert.Empty(Slice<FriendsState>().Coplayers);
        Assert.True(Slice<FriendsState>().coplayersLoaded);
        Assert.Empty(Slice<ChatState>().lastTypedMessages);
        Assert.Empty(Slice<NotificationState>().Notifications);
        Assert.Null(Slice<StoreState>().myItems);
    }

    [Fact]
    public void Notifications_are_replaced_by_category_and_counted_on_request()
    {
        static Notification News(int id, string category) => new() { id = id, category = category };
        UniduxWrapper.Dispatch(
            NotificationsReducer.ActionCreator.SetNotifications(
                [News(1, "alerts"), News(2, "competitions"), News(3, "other")],
                ["alerts", "competitions", "other"],
                updateCount: true
            )
        );
        var slice = Slice<NotificationState>();
        Assert.Equal((1, 1), (slice.unreadGenericAlertsCount, slice.unreadCompAlertsCount));
        UniduxWrapper.Dispatch(
            NotificationsReducer.ActionCreator.SetNotifications(
                [News(4, "generic")],
                NotificationsActions.DEFAULT_CATEGORIES,
                updateCount: false
            )
        );
        Assert.Equal([2, 3, 4], slice.Notifications.Select(notification => notification.id));
        UniduxWrapper.Dispatch(NotificationsReducer.ActionCreator.MarkSeen([2, 77]));
        Assert.Equal((1, 0), (slice.unreadGenericAlertsCount, slice.unreadCompAlertsCount));
    }

    [Fact]
    public void Wearing_an_item_takes_off_others_of_its_kind_until_it_is_undone()
    {
        UserItem Item(long id, string kind, bool active) =>
            new()
            {
                id = id,
                applies_on = kind,
                active = active,
            };
        static string Worn() => string.Join(' ', Slice<StoreState>().myItems!.Where(item => item.active).Select(item => item.id));
        UniduxWrapper.Dispatch(
            StoreReducer.ActionCreator.SetMyItems([Item(9, "hat", true), Item(2, "badge", true), Item(5, "hat", false)])
        );
        Assert.Equal([2, 9], Slice<StoreState>().originalActiveItems!);
        UniduxWrapper.Dispatch(StoreReducer.ActionCreator.ActivateItem(Slice<StoreState>().myItems![2]));
        Assert.Equal("2 5", Worn());
        UniduxWrapper.Dispatch(StoreReducer.ActionCreator.ActivateItem(Slice<StoreState>().myItems![2]));
        Assert.Equal("2", Worn());
        UniduxWrapper.Dispatch(StoreReducer.ActionCreator.ResetActiveItemsToOrigin());
        Assert.Equal("9 2", Worn());
    }

    [Fact]
    public void Offers_change_inside_the_catalogue()
    {
        var catalogue = new StoreItems
        {
            super_offers =
            [
                new()
                {
                    id = 3,
                    offers =
                    [
                        new()
                        {
                            id = 1,
                            super_offer_id = 3,
                            price = 5,
                        },
                    ],
                },
            ],
        };
        UniduxWrapper.Dispatch(StoreReducer.ActionType.SetStoreItems, catalogue);
        UniduxWrapper.Dispatch(
            StoreReducer.ActionCreator.UpdateOffer(
                new()
                {
                    id = 1,
                    super_offer_id = 3,
                    price = 4,
                }
            )
        );
        UniduxWrapper.Dispatch(StoreReducer.ActionCreator.AddOffer(new() { id = 2, super_offer_id = 3 }));
        UniduxWrapper.Dispatch(StoreReducer.ActionCreator.MergeOffer(new() { id = 1, super_offer_id = 8 }));
        Assert.Equal([(1, 4), (2, 0)], catalogue.allOffers!.Select(offer => (offer.id, offer.price)));
        UniduxWrapper.Dispatch(StoreReducer.ActionCreator.UpdateOffers([]));
        UniduxWrapper.Dispatch(StoreReducer.ActionCreator.ChangeCurrentTab("tokens"));
        Assert.Equal(("tokens", 2), (Slice<NotificationState>().currentTabName, catalogue.allOffers!.Count));
    }

    [Fact]
    public void A_season_is_found_until_an_answer_has_none()
    {
        UniduxWrapper.Dispatch(LeagueReducer.ActionCreator.UpdateLeague(new() { id = 2 }));
        UniduxWrapper.Dispatch(LeagueReducer.ActionCreator.ChangeFound(false));
        Assert.Equal((null, false), (Slice<LeagueState>().league, Slice<LeagueState>().found));
        UniduxWrapper.Dispatch(LeagueReducer.ActionCreator.UpdateZozuraCountdown(["x", 7, 30, true]));
        Assert.Equal(
            (7, 30, true),
            Slice<LeagueState>().zozuraCountdown is { } countdown
                ? (countdown.leagueId, countdown.findingMatchEstTime, countdown.isHighRanked)
                : default
        );
        UniduxWrapper.Dispatch(LeagueReducer.ActionCreator.ClearReducer());
        Assert.Equal((true, false), (Slice<LeagueState>().found, Slice<LeagueState>().Country));
    }
}
