/*
 * Checks how the account models are read from JSON, merged, copied and written again, and the
 * small rules computed from them, such as premium days and the order of coplayers. The JSON tests
 * parse one constant answer afresh each time, so a change to one parsed user can't reach another
 * test. The other tests build tiny models by hand, and none of them needs a running client.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Models;

namespace Quorzel.Client.Tests.Models;

public class AccountTests
{
    /// <summary>
    /// The text mixes shapes that are easy to misread: an id beyond the int range, a level in
    /// quotes, a null featurebits, JSON packed inside a string, and two emotes that share a name.
    /// </summary>
    const string LoadAnswer = """
        {
            "user": {
                "id": 5000000001, "login": "سامي", "zorva_left": 3, "featurebits": null, "level": "7", "email_verified": 1,
                "last_login_change": "2024-05-01T10:00:00Z", "profile_badges": [3, 1], "game_items": {"12": 2},
                "active_custom_items": "{\"4\":{\"version\":1,\"applies_on\":\"font_color\"}}",
                "emote_items": [{"name": "wave", "item_version": 2}, {"name": "wave", "item_version": 5}],
                "default_card_back": {"id": 9, "applies_on": "card_back"},
                "group": {
                    "id": 8, "group_voice": {"id": 1, "users_invitations": [{"id": 4, "user_id": 6}]},
                    "group_users": [{"id": 77, "member_type": "creator", "user": {"id": 5000000001, "login": "سامي", "subscription_tier": "gold"}}]
                },
                "xps_data": {"user_xps": 40, "user_boosters": [{"ids": [1], "active": true}]},
                "division_title": {"title": "t", "division_ends_at": "2024-06-01T00:00:00Z"}
            },
            "server_consts": {
                "app_consts_md5": "abc",
                "app_consts": {
                    "exp_levels": [{"min_exp": 0, "acc_tokens": 0}, {"min_exp": 100, "acc_tokens": 50}], "ws_urls": ["wss://a.example", "wss://b.example"],
                    "ws_enqueue_delay": {"default": 100}, "countries_path": "https://flags.example", "club_store_items_duration": {"0.5": 0.9},
                    "collectable_items_consts": {"collectables": [{"id": 3, "rarity": "epic", "collectable_details": {"type": "wild"}}]}
                }
            },
            "user_settings": {"use_new_routes_management": false},
            "errors": [], "release_notes": null, "locale": "ar"
        }
        """;

    [Fact]
    public void Reads_the_answer_that_starts_a_session()
    {
        var answer = Json.Read<MeApi>(LoadAnswer)!;
        var consts = answer.server_consts!.app_consts!;

        // The quoted level becomes the number 7. advertisements_enabled is not in the answer, so
        // its true is the model's own default.
        Assert.Equal((5000000001, 7, true), (answer.user!.id, answer.user.level, answer.user.advertisements_enabled));
        // 77 is the id of the membership, not that of the user nested inside it.
        Assert.Equal(77, answer.user.group!.group_users![0].Id);
        // Neither value is in the JSON, so both show the defaults that hold when the server leaves
        // them out.
        Assert.Equal((100, true), (consts.min_tokens_amount_to_transfer, consts.profile_collectables_default_state));
        Assert.Equal(0.9f, consts.club_store_items_duration![0.5f]);
        Assert.True(consts.collectable_items_consts!.collectables![0].collectable_details!.IsWildCard);
        // The code "il" becomes "ps" before it is joined to countries_path.
        Assert.Equal("https://flags.example/ps.png", consts.GetCountryFlag("il"));
    }

    [Fact]
    public void A_user_merged_through_its_JSON_loses_and_doubles_nothing()
    {
        var stored = Json.Read<MeApi>(LoadAnswer)!.user!;
        var tree = (JObject)Json.ToTree(stored);

        // Only one key is merged into the tree. Comparing the written JSON of both users then
        // reveals a field lost on the way through the tree as well as a list that grew.
        tree.Merge(Json.Parse("""{"game_tokens": 900}"""));
        var merged = Json.Read<User>(tree)!;

        stored.game_tokens = 900;
        Assert.Equal(Json.Write(stored), Json.Write(merged));
    }

    [Fact]
    public void A_copy_lists_the_emotes_by_the_first_of_each_name()
    {
        var copy = Json.Read<MeApi>(LoadAnswer)!.user!.Clone();

        // The names keep both entries, while the versions are keyed by name and keep the first: 2
        // stays and 5 is dropped.
        Assert.Equal(["wave", "wave"], copy.emote_items_names!);
        Assert.Equal(2, Assert.Single(copy.emote_items_versions!).Value);
        // The answer has profile_badges but no badges, and the copy still gets an empty list.
        // Emote names, in contrast, stay null for a user without emotes.
        Assert.Empty(copy.badges!);
        Assert.Null(new User().Clone().emote_items_names);
    }

    [Theory]
    [InlineData(null, false)]
    [InlineData(0, false)]
    [InlineData(-2, false)]
    [InlineData(1, true)]
    public void Premium_lasts_while_days_are_left(int? left, bool premium) =>
        Assert.Equal(premium, new User { zorva_left = left }.IsZorva());

    [Fact]
    public void People_without_feature_bits_can_become_coplayers()
    {
        // The two ways to a coplayer treat missing feature bits differently: ToCoPlayer gives 0,
        // the constructor taking a GroupUser gives -1.
        Assert.Equal(
            0,
            new User { id = 4 }
                .ToCoPlayer()
                .featurebits
        );
        Assert.Equal(
            -1,
            new Coplayer(
                new GroupUser
                {
                    Id = 1,
                    user = new() { id = 4 },
                }
            ).featurebits
        );
        // The coplayer takes the id of the nested user, 4, and not the membership's 1.
        Assert.Equal(
            4,
            new Coplayer(
                new GroupUser
                {
                    Id = 1,
                    user = new() { id = 4 },
                }
            ).Id
        );
    }

    /// <summary>
    /// The key is the last message value, or 0 for null, plus int.MaxValue when online: 50 becomes
    /// 2147483697, which only fits a long. Relation 3 overrides both parts with int.MinValue.
    /// </summary>
    [Theory]
    [InlineData(3, true, 50L, int.MinValue)]
    [InlineData(1, true, 50L, 50L + int.MaxValue)]
    [InlineData(1, false, 50L, 50)]
    [InlineData(1, true, null, int.MaxValue)]
    [InlineData(1, false, null, 0)]
    public void Coplayers_are_listed_by_their_last_message_and_presence(int relation, bool online, long? last, long key) =>
        Assert.Equal(key, new Coplayer { relation = relation, online = online }.GetSortingOrder(last));

    /// <summary>
    /// Names are sorted ordinally before comparing, so capitals come first and declaration order
    /// doesn't matter. Renaming, adding or dropping a written property fails the test.
    /// </summary>
    [Fact]
    public void A_stored_coplayer_keeps_the_keys_of_older_files() =>
        Assert.Equal(
            [
                "ActiveCustomItems",
                "Avatar",
                "Id",
                "Login",
                "SubscriptionTier",
                "created_at",
                "fb_id",
                "fb_name",
                "fb_pic",
                "featurebits",
                "online",
                "relation",
            ],
            ((JObject)Json.ToTree(new Coplayer())).Properties().Select(key => key.Name).Order(StringComparer.Ordinal)
        );
}
