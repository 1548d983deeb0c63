/*
 * Sends actions through the store and checks the state they leave behind. Each test gets its own
 * host, which is created before anything is dispatched and disposed afterwards. A dispatch has
 * taken effect by the time it returns, so the checks follow directly. Many tests hold on to the
 * objects they put into the store, because the reducers change some of these in place and replace
 * others.
 */
using Quorzel.Models;

namespace Quorzel.Client.Tests.Store;

public class ReducerTests : IDisposable
{
    readonly ClientHost host = new();

    public void Dispose() => host.Dispose();

    /// <summary>
    /// Hands out the live state object and not a copy, so a test can also write to the store
    /// through it.
    /// </summary>
    static T Slice<T>()
        where T : StateElement => UniduxWrapper.State.GetState<T>();

    [Fact]
    public void Actions_on_what_is_absent_change_nothing()
    {
        // Looping over the enum values sends each action without its payload, and covers values
        // added later. A reducer that throws on a missing payload, user or club fails here.
        foreach (var type in Enum.GetValues<SettingsReducer.ActionType>())
            UniduxWrapper.Dispatch(new SettingsReducer.Action { ActionType = type });
        foreach (var type in Enum.GetValues<ClubsReducer.ActionType>())
            UniduxWrapper.Dispatch(new ClubsReducer.Action { ActionType = type });
        foreach (var type in Enum.GetValues<ChatReducer.ActionType>())
            UniduxWrapper.Dispatch(new ChatReducer.Action { ActionType = type });
        foreach (var type in Enum.GetValues<StoreReducer.ActionType>())
            UniduxWrapper.Dispatch(new StoreReducer.Action { ActionType = type });
        UniduxWrapper.Dispatch(GlobalReducer.ActionCreator.UpdateClaimedUntil(3));
        UniduxWrapper.Dispatch(SocialGiftingReducer.ActionCreator.MergeClaimedPoints([1]));
        UniduxWrapper.Dispatch(GameEventReducer.ActionCreator.UpdatePrize(1, 2));
        Assert.Null(Slice<SettingsState>().user);
        Assert.Null(Slice<ClubsState>().currentGroup);

        // Now settings exist but hold no safe. Updating its tokens must not create one.
        UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.MergeUserSettings(new()));
        UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateSafeTokens(5));
        Assert.Null(SignedIn.Settings!.safe);
    }

    [Fact]
    public void The_player_arrives_with_the_emotes_listed()
    {
        // Both emotes share a name on purpose of the check below: the name list keeps two entries,
        // while the version stored under "wink" is the first one, 2.
        var emotes = new List<MiniEmote>
        {
            new() { name = "wink", item_version = 2 },
            new() { name = "wink", item_version = 3 },
        };
        UniduxWrapper.Dispatch(
            SettingsReducer.ActionCreator.UpdateUser(
                new()
                {
                    user = new() { id = 7, emote_items = emotes },
                }
            )
        );
        Assert.Equal(7, SignedIn.User!.id);
        Assert.Equal(["wink", "wink"], SignedIn.User.emote_items_names!);
        Assert.Equal(2, SignedIn.User.emote_items_versions!["wink"]);
    }

    /// <summary>
    /// "2" names a style. The number 9 and the unreadable "{" both end in Default, and neither may
    /// throw out of the dispatch.
    /// </summary>
    [Theory]
    [InlineData("2", LocalConsts.CardStyle.Classic)]
    [InlineData("9", LocalConsts.CardStyle.Default)]
    [InlineData("{", LocalConsts.CardStyle.Default)]
    public void A_damaged_card_style_is_ignored(string stored, LocalConsts.CardStyle expected)
    {
        UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateCardStyle("1"));
        UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateCardStyle(stored));
        Assert.Equal(expected, Slice<SettingsState>().cardStyle);
    }

    [Fact]
    public void Posts_count_what_is_added_and_removed()
    {
        // The store keeps this very object, so its counters can be read directly after each
        // action.
        var post = new GroupAnnouncement
        {
            id = 3,
            num_likes = 1,
            num_comments = 1,
            comments = [new() { id = 8 }],
        };
        UniduxWrapper.Dispatch(ClubsReducer.ActionCreator.UpdateCurrentClub(new() { id = 1, group_announcements = [post] }));
        UniduxWrapper.Dispatch(ClubsReducer.ActionCreator.AddGroupAnnouncementLike(new() { id = 5, group_announcement_id = 3 }));
        // No post has id 4, so this like is dropped. The one for post 3 raises num_likes from 1 to
        // 2, while the list, absent before, holds only the new like.
        UniduxWrapper.Dispatch(ClubsReducer.ActionCreator.AddGroupAnnouncementLike(new() { id = 5, group_announcement_id = 4 }));
        Assert.Equal((2, 1), (post.num_likes, post.likes!.Count));
        // Comment 9 is not on the post, so the counter must stay at 1. Removing comment 8 lowers
        // the counter and empties the list together.
        UniduxWrapper.Dispatch(ClubsReducer.ActionCreator.RemoveGroupAnnouncementComment(3, 9));
        Assert.Equal(1, post.num_comments);
        UniduxWrapper.Dispatch(ClubsReducer.ActionCreator.RemoveGroupAnnouncementComment(3, 8));
        Assert.Equal((0, 0), (post.num_comments, post.comments.Count));
    }

    [Fact]
    public void Whoever_has_spoken_in_a_club_is_remembered_once()
    {
        var asked = 0;
        // A counter takes the place of the request for the voice room, so the test can see when
        // the reducer wants one.
        ClubsReducer.AskForVoiceRoom = () => asked++;
        // The signed-in user must be known first: the reducer judges by this user's own entry in
        // the club, found here under id 7.
        UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.MergeUser(new() { id = 7 }));
        var club = new Group
        {
            group_users =
            [
                new()
                {
                    Id = 1,
                    member_type = "request",
                    user = new() { id = 7 },
                },
            ],
        };
        UniduxWrapper.Dispatch(ClubsReducer.ActionCreator.UpdateCurrentClub(club));
        var speakers = new GroupVoiceUsersApi { speakers = [new() { id = 1 }, new() { id = 2 }] };
        UniduxWrapper.Dispatch(ClubsReducer.ActionCreator.UpdateVoiceUsers(speakers));
        Assert.Equal(0, asked);
        // The club in the store is the same object, so this edit is enough to turn the pending
        // request into a membership. The same speakers then cause one request, where before they
        // caused none.
        club.group_users[0].member_type = "member";
        UniduxWrapper.Dispatch(ClubsReducer.ActionCreator.UpdateVoiceUsers(speakers));
        Assert.Equal(1, asked);

        // With voice info in place, speaker lists are gathered into the history. The lists 1, 2
        // and 2, 3 give 1, 2, 3: each speaker once, in order of first appearance.
        UniduxWrapper.Dispatch(ClubsReducer.ActionCreator.UpdateVoiceInfo(new() { id = 4, users = new() }));
        UniduxWrapper.Dispatch(ClubsReducer.ActionCreator.UpdateVoiceUsers(speakers));
        UniduxWrapper.Dispatch(ClubsReducer.ActionCreator.UpdateVoiceUsers(new() { speakers = [new() { id = 2 }, new() { id = 3 }] }));
        Assert.Equal([1, 2, 3], club.voice_platform_speakers_history!.Select(speaker => speaker.id));
        // Clearing is tied to the id of the voice info. 5 doesn't match the current 4, so the
        // history stays; 4 empties it.
        UniduxWrapper.Dispatch(ClubsReducer.ActionCreator.ClearCachedVoiceSpeakers(5));
        Assert.Equal(3, club.voice_platform_speakers_history!.Count);
        UniduxWrapper.Dispatch(ClubsReducer.ActionCreator.ClearCachedVoiceSpeakers(4));
        Assert.Empty(club.voice_platform_speakers_history);
    }

    [Fact]
    public void A_gift_is_replaced_in_a_new_list()
    {
        var gifts = new List<SocialGiftingModels.GiftReceived>
        {
            new() { gift = new() { id = 1 } },
            new() { gift = new() { id = 2 } },
        };
        UniduxWrapper.Dispatch(SocialGiftingReducer.ActionType.UpdateReceivedGifts, gifts);
        var changed = new SocialGiftingModels.GiftReceived
        {
            gift = new() { id = 2 },
            hidden = true,
        };
        // The gift to replace is found by the id of the nested gift, here 2, not by object
        // identity.
        UniduxWrapper.Dispatch(SocialGiftingReducer.ActionType.UpdateReceivedGift, changed);
        // The update must leave a different list object in the state, with the changed gift at the
        // old one's position.
        Assert.NotSame(gifts, Slice<SocialGiftingState>().receivedGifts);
        Assert.Same(changed, Slice<SocialGiftingState>().receivedGifts![1]);
    }

    [Fact]
    public void Clearing_leaves_what_must_stay()
    {
        // This reference is kept across the clear, so the checks pass only if the reducer resets
        // the state object in place.
        var clubs = Slice<ClubsState>();
        clubs.currentWeekGameLeaders = [];
        clubs.clubsList = [];
        UniduxWrapper.Dispatch(ClubsReducer.ActionCreator.ClearReducer());
        // The cleared values are -1 and an empty string, not 0 and null. The leaders set above
        // survive, while the club list goes.
        Assert.Equal((-1L, ""), (clubs.myClubID, clubs.gameModule));
        Assert.Null(clubs.clubsList);
        Assert.NotNull(clubs.currentWeekGameLeaders);

        var competitions = Slice<CompetitionState>();
        competitions.organizersLeaderboards = new();
        // Moving away from "Vavader" first proves that the value seen after the clear was reset
        // and not merely left alone.
        UniduxWrapper.Dispatch(CompetitionReducer.ActionCreator.UpdateGameModule("Dama"));
        UniduxWrapper.Dispatch(CompetitionReducer.ActionCreator.ClearReducer());
        Assert.Equal(("Vavader", "New", ""), (competitions.gameModule, competitions.listCompetitionState, competitions.sortType));
        Assert.NotNull(competitions.organizersLeaderboards);
    }
}
