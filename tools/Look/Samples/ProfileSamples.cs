/*
 * Opens player profiles, new and older, own and others', full and nearly empty, along with the
 * popups reached from them. Prepare does the groundwork: it builds the viewed user, signs in a
 * player, caches items and scripts the web's answers, after which the page can load as if from a
 * server. An Action<JObject> decides how much the user has; HasEverything is the rich case and an
 * empty lambda the poor one. Press then clicks a button once the page has appeared. Web answers,
 * store and item cache are shared, so Prepare must run before a page is opened.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Look;
using Quorzel.Models;
using Quorzel.Shared.UI.UserProfile;

[assembly: Samples<ProfileSamples>]

namespace Quorzel.Look;

/// <summary>Players' pages, of who has everything and of who has nothing.</summary>
sealed class ProfileSamples : ISamples
{
    /// <summary>
    /// Me is signed in for all samples, so opening that id shows the player's own page and opening
    /// Other shows somebody else's.
    /// </summary>
    const long Me = 1,
        Other = 2;

    public static Dictionary<string, Action> All =>
        new()
        {
            ["profile"] = () => Open(Other, HasEverything),
            ["profile_own"] = () => Open(Me, HasEverything),
            ["profile_guest"] = () => Open(Other, _ => { }),
            ["profile_own_guest"] = () => Open(Me, _ => { }),
            ["profile_wide"] = () => OpenWide(Other),
            ["profile_wide_own"] = () => OpenWide(Me),
            ["collectables_wall"] = () =>
            {
                // Prepare alone is enough here, as the wall is opened directly and not from a
                // profile page.
                Prepare(Other, HasEverything);
                PlayerProfileHelper.ShowCollectableWallPopup(Other);
            },
            ["picture_enlarged"] = () =>
            {
                Open(Other, HasEverything);
                // The page loads over several frames and a sample's action cannot wait, so the
                // press is left to finish by itself.
                Press("Face", "EnlargeAvatar").Forget();
            },
            ["profile_editor"] = () =>
            {
                Open(Me, HasEverything);
                Press("End", "EditProfile").Forget();
            },
            ["profile_covers"] = () =>
            {
                Prepare(Me, HasEverything);
                ProfileCover.OpenChoice();
            },
            ["profile_older"] = () => OpenOlder(Other),
            ["profile_older_own"] = () => OpenOlder(Me),
            ["profile_older_wide"] = () =>
            {
                // The wide table is opened before the page, so the profile comes up over it.
                new TableSample { Module = "Brazilian", IsWide = true }.Open();
                OpenOlder(Other);
            },
            ["profile_older_editor"] = () =>
            {
                Prepare(Me, HasEverything);
                PlayerProfileHelper.ShowEditProfilePopup(null!);
            },
            ["profile_menu"] = () =>
            {
                Open(Other, HasEverything);
                Press("SideMenu", "Open").Forget();
            },
        };

    static void Open(long id, Action<JObject> fill)
    {
        Prepare(id, fill);
        UserProfilePage.LoadProfilePage(id);
    }

    static void OpenOlder(long id)
    {
        // The order counts: Prepare dispatches settings with the new page turned on, so the flag
        // can be turned off only after it.
        Prepare(id, HasEverything);
        SignedIn.Settings!.use_new_profile_page = false;
        CoplayersHelper.GetUser(id);
    }

    static void OpenWide(long id)
    {
        // Same order as in the older wide sample: table first, then profile.
        new TableSample { Module = "Brazilian", IsWide = true }.Open();
        Open(id, HasEverything);
    }

    /// <summary>
    /// At the end the web's answers are replaced. Paths are matched by their ending from top to
    /// bottom, and one that matches nothing gets a drawn picture with status 200, so requests for
    /// images succeed. The JSON is written at each request from the objects made here.
    /// </summary>
    static void Prepare(long id, Action<JObject> fill)
    {
        var isArabic = I18n.IsCurrentLangRTL();
        // The least a user has: level 1 and a default picture. With the empty fill this is the
        // whole guest.
        var user = new JObject
        {
            ["id"] = id,
            ["login"] = isArabic ? "سلمى" : "Salma",
            ["avatar"] = "q:default",
            ["level"] = 1,
        };
        // Runs before the web answers are set, and changes the very object they send.
        fill(user);
        // Signs in Me whichever id is viewed. Each call turns the new page on again, undoing what
        // OpenOlder changed.
        UniduxWrapper.Dispatch(
            SettingsReducer.ActionCreator.UpdateUser(
                new()
                {
                    user = new User
                    {
                        id = Me,
                        login = "Yousef",
                        player_number = "48201137",
                        game_tokens = 5000,
                    },
                    user_settings = new()
                    {
                        enable_request_badges = true,
                        badges_blog_link = "https://quorzel.example/badges",
                        edit_player_profile_enabled = true,
                        use_new_profile_page = true,
                    },
                }
            )
        );
        UniduxWrapper.Dispatch(
            SettingsReducer.ActionCreator.UpdateConsts(
                new() { app_consts = new() { countries_path = SamplePictures.Address("countries") } }
            )
        );
        // Of three levels, the five collections have reached 1, 2, 3, 0 and 1, so there is a
        // complete one and an untouched one. They are sent only if fill equals HasEverything; the
        // same method wrapped in a lambda would compare as different and yield an empty list.
        var collections = new JArray(
            Enumerable
                .Range(1, 5)
                .Select(i => new JObject
                {
                    ["id"] = i,
                    ["number_of_levels"] = 3,
                    ["current_level_number"] = i % 4,
                    ["levels"] = new JArray(Enumerable.Range(0, 3).Select(_ => new JObject { ["item"] = new JObject { ["id"] = i } })),
                })
        );
        // Ids 1 to 5 are those the collections refer to, so their items are found in the cache.
        for (var i = 1; i <= 5; i++)
        {
            // Picked by remainder: item 1 is "rare", 3 is "legendary", 4 wraps to "common" and 5
            // is "rare" again.
            string[] rarities = ["common", "rare", "epic", "legendary"];
            StorageHelper.UpdateCachedItemValue(
                new Item
                {
                    id = i,
                    avatar = SamplePictures.Address("Items/Chest"),
                    rarity = rarities[i % 4],
                },
                "{}",
                useIdAsKey: true
            );
        }
        ((ScriptedWeb)GameHost.Current.Platform.Web).Answer = request =>
            request.Address.AbsolutePath switch
            {
                var path when path.EndsWith($"users/{id}", StringComparison.Ordinal) => ScriptedWeb.Text(
                    Json.Write(new JObject { ["user"] = user })
                ),
                var path when path.EndsWith("my_items", StringComparison.Ordinal) => ScriptedWeb.Text(
                    Json.Write(new JObject { ["my_items"] = MakeCovers() })
                ),
                var path when path.EndsWith("item_collections", StringComparison.Ordinal) => ScriptedWeb.Text(
                    Json.Write(new JObject { ["item_collections"] = fill == HasEverything ? collections : [] })
                ),
                var path when path.EndsWith("badges_data", StringComparison.Ordinal) => ScriptedWeb.Text(
                    Json.Write(
                        new JObject
                        {
                            ["badges_data"] = new JArray(
                                new JObject
                                {
                                    ["badges"] = new JArray(
                                        Enumerable
                                            .Range(1, 6)
                                            .Select(badge => new JObject
                                            {
                                                ["id"] = badge,
                                                ["image"] = SamplePictures.Address(
                                                    badge % 2 == 0 ? "Marks/badge-gold" : "Marks/badge-silver"
                                                ),
                                            })
                                    ),
                                }
                            ),
                        }
                    )
                ),
                var path => new(200, SamplePictures.Draw(path.Trim('/')), []),
            };
    }

    static void HasEverything(JObject user)
    {
        var isArabic = I18n.IsCurrentLangRTL();
        // Called for its effect on the item cache, with the result dropped: cover 700, named among
        // the active items below, has to be there.
        MakeCovers();
        // Replaces the picture and level that Prepare set and adds the rest. Badges 1 to 5 are
        // among the six that the web answer lists.
        user.Merge(
            new JObject
            {
                ["avatar"] = "custom:" + SamplePictures.Address("Avatars/salma"),
                ["level"] = 38,
                ["country"] = "Jordan",
                ["ar_country"] = "الأردن",
                ["country_code"] = "jo",
                ["bio"] = isArabic
                    ? "ألعب فافادر منذ أيام الجامعة، والقهوة قبل الورق دائمًا."
                    : "Playing Vavader since my days at university, and coffee always comes before cards.",
                ["active_custom_items"] =
                    """{"9":{"version":1,"applies_on":"seat_name"},"700":{"version":0,"applies_on":"profile_cover"}}""",
                ["profile_badges"] = new JArray(1, 2, 3, 4, 5),
                ["profile_settings"] = Json.Parse(
                    """{"badges":{"order":0,"enabled":true},"gifts":{"order":1,"enabled":true},"collectables":{"order":2,"enabled":true},"show_bio":true,"allow_enlarge_avatar":true}"""
                ),
                ["group"] = new JObject
                {
                    ["id"] = 4,
                    ["name"] = isArabic ? "نادي الياسمين" : "Jasmine",
                    ["members_count"] = 38,
                },
                ["division_title"] = new JObject
                {
                    ["id"] = 7,
                    ["title"] = "profile.badges",
                    ["game_module"] = "Vavader",
                },
            }
        );
    }

    /// <summary>
    /// Caches three covers and returns the player's ownership of them. It is called here and again
    /// for each "my_items" request; the ids come out the same, so the same entries are written
    /// again.
    /// </summary>
    static JArray MakeCovers()
    {
        var covers = new JArray();
        foreach (var (name, moving) in new[] { ("caravan", "cover_caravan"), ("lanterns", "cover_lanterns"), ("mosaic", "") })
        {
            // The count grows with each cover added, giving 700, 701 and 702.
            var id = 700 + covers.Count;
            StorageHelper.UpdateCachedItemValue(
                new Item
                {
                    id = id,
                    name = name,
                    asset_name = moving,
                    avatar = SamplePictures.Address("Covers/" + name),
                },
                "{}",
                useIdAsKey: true
            );
            // One id stands for the owned item, the item and its short form. Only 700, the
            // caravan, is active, in agreement with HasEverything.
            covers.Add(
                new JObject
                {
                    ["id"] = id,
                    ["item_id"] = id,
                    ["mini_item"] = new JObject { ["id"] = id },
                    ["applies_on"] = "profile_cover",
                    ["active"] = id == 700,
                }
            );
        }
        return covers;
    }

    /// <summary>
    /// Finds the button by the object around it and then by its own name, since a name alone might
    /// occur elsewhere in the scene.
    /// </summary>
    static async Task Press(string around, string name)
    {
        // The badges section serves as the sign that the page is ready. The test holds both while
        // it is missing and while it is inactive, and there is no time limit, so on a page that
        // never shows it the wait does not end.
        while (Scenes.Find("BadgesSection") is not { IsActive: true })
            await Wait.NextFrame;
        // Raises the click directly, without a pointer. Either name missing from the scene ends in
        // a failure here.
        Scenes.Find(around)!.FindDeepChild(name)!.Get<Button>()!.Clicked.Raise();
    }
}
