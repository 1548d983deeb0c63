/*
 * Shows the gift popups, the gifts road and gifts flying over a table, against a scripted server.
 * Nearly everything goes through Show, which installs Answer as the web handler, prepares assets,
 * opens a table if one is given, switches the gifting settings on, signs in the sample user and
 * then runs the given action. Button names passed to it are pressed in turn afterwards. TellOfRoad
 * adds the road's data between those settings and the popup, while Describe, Received and Player
 * make the records that both the actions and the web replies use.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Look;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.SocialGifting;
using SkiaSharp;
using static Quorzel.Models.SocialGiftingModels;

[assembly: Samples<GiftSamples>]

namespace Quorzel.Look;

/// <summary>Gifts, as a server would tell of them.</summary>
sealed class GiftSamples : ISamples
{
    /// <summary>
    /// Order matters, as other code picks gifts by position: index 1, the lantern, is used for
    /// details and flying, index 6, the jasmine, is the hidden one, and the first four fill the
    /// "gifts" reply. Name also forms the picture address and the path of the drawn picture.
    /// </summary>
    static readonly (string Name, string English, string Arabic, int Price)[] gifts =
    [
        ("pearl", "Pearl", "لؤلؤة", 500),
        ("lantern", "Lantern", "فانوس", 750),
        ("oud", "Oud", "عود", 1200),
        ("dhow", "Dhow", "سفينة", 2000),
        ("rose", "Rose", "وردة", 100),
        ("coffee", "Coffee", "قهوة", 50),
        ("jasmine", "Jasmine", "ياسمين", 150),
        ("baklava", "Baklava", "بقلاوة", 150),
        ("tea", "Tea", "شاي", 50),
    ];

    /// <summary>
    /// One for each milestone in TellOfRoad, taken by index; a fifth milestone would need a fifth
    /// name here or the lookup throws.
    /// </summary>
    static readonly string[] chests = ["small", "middle", "large", "grand"];

    /// <summary>
    /// One instance serves as signed-in user, as viewed profile and as owner of the wall, so a
    /// change made to it carries over to later samples.
    /// </summary>
    static readonly User me = new()
    {
        id = 1,
        login = "يوسف",
        game_tokens = 12450,
        gifting_settings = new(),
    };

    public static Dictionary<string, Action> All =>
        new()
        {
            ["gift_deck"] = () => Show(new(), () => GiftsLBHelper.OpenSendGiftsPopUp("ingame"), "Receiver", "Gift"),
            ["gift_deck_wide"] = () =>
                Show(new() { Module = "Brazilian", IsWide = true }, () => GiftsLBHelper.OpenSendGiftsPopUp("ingame")),
            ["gift_deck_alone"] = () => Show(null, () => GiftsLBHelper.OpenSendGiftsPopUp("my_profile")),
            ["gift_deck_profile"] = () =>
                Show(null, () => GiftsLBHelper.OpenSendGiftsPopUp("profile", receiver: new() { id = 5, login = "Huda" })),
            ["gift_receivers"] = () =>
                Show(
                    null,
                    () =>
                    {
                        // Ids 2 to 31, so that none equals the signed-in user's id 1. They are
                        // dispatched before the popup opens, and "Members" is pressed once it is
                        // there.
                        UniduxWrapper.Dispatch(
                            FriendsReducer.ActionCreator.SetCoplayers([
                                .. Enumerable
                                    .Range(2, 30)
                                    .Select(id => new Coplayer
                                    {
                                        Id = id,
                                        Login = $"Friend{id}",
                                        relation = 1,
                                    }),
                            ])
                        );
                        GiftsLBHelper.OpenSendGiftsPopUp("my_profile");
                    },
                    "Members"
                ),
            ["gifts_fly"] = () => Fly(new()),
            ["gifts_fly_wide"] = () => Fly(new() { Module = "Brazilian", IsWide = true }),
            ["gift_wall"] = () => Show(null, () => GiftsLBHelper.OpenGiftsWall(me, isMyProfile: true)),
            ["gift_top_givers"] = () => Show(null, () => GiftsLBHelper.OpenGiftsWall(me, isMyProfile: true), "tab_topgifters"),
            ["gift_details"] = () => Show(null, () => GiftsLBHelper.OpenGiftDetails(me, Received(1), hideSendGiftsButton: true)),
            ["gift_details_of_others"] = () =>
                Show(null, () =>
                    GiftsLBHelper.OpenGiftDetails(new() { id = 5, login = "Huda" }, Received(1), hideSendGiftsButton: false, _ => { })
                ),
            ["gifts_road"] = () => Show(null, () => TellOfRoad(isNew: true, GiftsLBHelper.OpenGiftRoadHomePopup)),
            ["gifts_road_elder"] = () => Show(null, () => TellOfRoad(isNew: false, GiftsLBHelper.OpenGiftRoadHomePopup)),
            ["gifts_road_tip"] = () => Show(null, () => TellOfRoad(isNew: false, GiftsLBHelper.OpenGiftRoadHomePopup), "Milestone"),
            ["gifts_road_info"] = () =>
                Show(null, () => TellOfRoad(isNew: true, () => GiftsLBHelper.ShowGiftsRoadMoreInfo(GiftsRoadPlan.Road!))),
            ["gifts_road_above_wall"] = () =>
                Show(null, () => TellOfRoad(isNew: true, () => GiftsLBHelper.OpenGiftsWall(me, isMyProfile: true))),
            ["gifts_road_notch"] = () => Show(null, () => TellOfRoad(isNew: true, () => GiftRoadActions.RenderGiftTopNotch(270, 470))),
            ["gifts_road_chest"] = () =>
                Show(
                    null,
                    () =>
                        PopupsScheduler.Show(
                            new BasePopup<GiftsRoadRewardClaimPopupParameters>("chest")
                            {
                                TemplatePath = GiftsRoadRewardClaimPopup.Path,
                                CloseButton = false,
                                OpenAnimation = new(),
                                Parameters = new()
                                {
                                    Reward = new() { tokens = 200, zorva_days = 2 },
                                    ChestIndex = 1,
                                },
                            }
                        ),
                    "Tap"
                ),
            ["gift_privacy"] = () => Show(null, () => GiftsLBHelper.OpenGiftsPrivacySettings(me)),
            ["gift_ranking"] = () => Show(null, () =>
                {
                    GiftsLBHelper.ShowSocialGiftingLeaderBoards();
                    // Integer division makes the scores fall with the place: 18400, 9200, 6133 and
                    // so on down to 920 at place 20. The player's own rank 23 with 300 points
                    // therefore fits below the listed entries.
                    UniduxWrapper.Dispatch(
                        SocialGiftingReducer.ActionCreator.UpdateSocialGiftingSentLeaderboards(
                            new()
                            {
                                current_week =
                                [
                                    .. Enumerable
                                        .Range(1, 20)
                                        .Select(place => new LeaderboardEntry
                                        {
                                            rank = place,
                                            score = 18400 / place,
                                            user = Player(place),
                                        }),
                                ],
                                player_current = new() { rank = 23, score = 300 },
                            }
                        )
                    );
                }),
        };

    /// <summary>
    /// The id is one higher than the number in the login, so Player(1) has id 2 and does not
    /// collide with the signed-in user.
    /// </summary>
    static MinUser Player(int id) =>
        new()
        {
            id = id + 1,
            login = $"Player{id}",
            avatar = "q:guest",
        };

    /// <summary>
    /// Takes an index into gifts, not a gift id, and throws outside 0 to 8. Index 1 in English
    /// gives id 2002, "Lantern", price 750, value 75 and asset_name "gift_lantern"; gifts other
    /// than lantern, dhow and coffee get an empty asset_name.
    /// </summary>
    static Gift Describe(int i) =>
        new()
        {
            id = 2001 + i,
            name = I18n.IsCurrentLangRTL() ? gifts[i].Arabic : gifts[i].English,
            price = gifts[i].Price,
            value = gifts[i].Price / 10,
            image = $"https://pictures.example/{gifts[i].Name}.png",
            asset_name = gifts[i].Name is "lantern" or "dhow" or "coffee" ? "gift_" + gifts[i].Name : "",
            can_be_hidden = true,
        };

    /// <summary>
    /// Shown counts never exceed the totals: index 0 gives 1 of 1, index 1 gives 3 of 4. The counts
    /// for index 1 agree with the "user_recent_gifters" reply, which lists four gifters of one gift
    /// each and hides one of them.
    /// </summary>
    static GiftReceived Received(int i) =>
        new()
        {
            gift = Describe(i),
            total_count = 3 * i + 1,
            total_shown_count = 2 * i + 1,
            hidden = i == 6,
        };

    /// <summary>
    /// Being async void, it returns to the caller at the first unfinished await and cannot be
    /// waited for; the popup may appear only some frames later. A null table means that the popup
    /// opens without one.
    /// </summary>
    static async void Show(TableSample? table, Action open, params string[] presses)
    {
        ((ScriptedWeb)GameHost.Current.Platform.Web).Answer = Answer;
        await AddressableHelper.InitializeAsync();
        table?.Open();
        // Needs signed-in settings, or the assignments below throw. The switches are written to
        // this object first and then dispatched together with the user, so they are in force when
        // the action opens its popup.
        var settings = SignedIn.Settings!;
        settings.social_gifting_categories =
            settings.social_gifting_bag =
            settings.social_gifting_bulk_sending =
            settings.social_gifting_ingame_bulk_sending =
                true;
        settings.social_gifting_keep_send_section_on_screen =
            settings.enable_social_gifting_animated_gifts =
            settings.enable_social_gifting_in_game_animated_gifts =
                true;
        settings.enable_social_gifting_hide_gift_from_wall =
            settings.enable_social_gifting_hide_recent_gifters =
            settings.social_gifting_privacy_preference =
                true;
        (settings.gift_allowed_sending_quantities, settings.social_gifting_ingame_animation_duration) = ([1, 2, 5], 5);
        UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateUser(new() { user = me, user_settings = settings }));
        UniduxWrapper.Dispatch(GlobalReducer.ActionCreator.UpdatePlayerProfile(me));
        open();
        foreach (var press in presses)
        {
            // Waits frame by frame until an active button of that name exists under a Canvas.
            // There is no time limit, so a misspelt name keeps this waiting for good and later
            // presses never come.
            while (
                Scenes.FindAll<Button>().FirstOrDefault(button => button.Name == press && button.Object.IsActive) is not { } button
                || button.Object.GetInParents<Canvas>() is null
            )
                await Wait.NextFrame;
            await Wait.Seconds(0.5);
            // Searched for again, because the button found before the pause may have been replaced
            // or hidden meanwhile; First throws if no active one is left.
            Scenes.FindAll<Button>().First(button => button.Name == press && button.Object.IsActive).Clicked.Raise();
        }
        if (table is not null)
            TableSample.ShowPictures(Scenes.Find("LightBoxCanvas")!);
    }

    /// <summary>
    /// Must run inside the action given to Show, after the settings are in place. The follow-up
    /// comes as a delegate so that it runs after the dispatch: the info sample reads
    /// GiftsRoadPlan.Road only then.
    /// </summary>
    static void TellOfRoad(bool isNew, Action then)
    {
        SignedIn.Settings!.new_gift_roads = isNew;
        SignedIn.Settings.social_gifting_show_gift_road_inside_gifts_wall = true;
        // With 470 points the user has passed the milestones at 50 and 300 but not those at 750
        // and 1500, so the road shows both kinds. Each milestone rewards as many tokens as it
        // needs points, and zorva_days equal to its index, from 0 to 3.
        UniduxWrapper.Dispatch(
            SocialGiftingReducer.ActionCreator.UpdateGiftRoad(
                new()
                {
                    ends_in = 300_000,
                    user_points = 470,
                    sending_points_multiplier = 1,
                    receiving_points_multiplier = 0.5f,
                    milestones =
                    [
                        .. new[] { 50, 300, 750, 1500 }.Select(
                            (points, i) =>
                                new GiftsRoadMileStoneDetails
                                {
                                    id = i,
                                    points_needed = points,
                                    reward = new() { tokens = points, zorva_days = i },
                                    image = SamplePictures.Address($"Chests/{chests[i]}-closed"),
                                }
                        ),
                    ],
                },
                (float)Time.SinceStart
            )
        );
        then();
    }

    /// <summary>
    /// The sender is the sample user, id 1, and the receivers are three other ids. Describe(1) is
    /// the lantern, one of the gifts with an asset_name.
    /// </summary>
    static void Fly(TableSample table) => Show(table, () => SocialGiftingAnimationHelper.PlayInGameGiftingEvent(
                new()
                {
                    game_id = 4711,
                    sender = 1,
                    receivers = [2, 3, 4],
                    gift = Describe(1),
                }
            ));

    /// <summary>
    /// Replies to every request with status 200. Picture paths are settled first; what remains is
    /// told apart by the last segment of the path, and an unknown one gets an empty JSON object.
    /// </summary>
    static WebAnswer Answer(WebRequest request)
    {
        var path = request.Address.AbsolutePath;
        if (path.StartsWith("/Chests/", StringComparison.Ordinal))
            return new(200, SamplePictures.Draw(path.Trim('/')), []);
        // Cutting the last four characters turns "/pearl.png" into "Gifts/pearl". Any other png,
        // such as an avatar, gets the same game icon.
        if (path.EndsWith(".png", StringComparison.Ordinal))
            return new(
                200,
                Samples.Picture(
                    gifts.Any(gift => path == $"/{gift.Name}.png") ? "Gifts" + path[..^4] : "GameIcons/Vavader",
                    SKColors.Transparent
                ),
                []
            );
        // The replies ignore the query, so each category lists the same four gifts. Top gifters
        // have totals of 900 / id, from 900 down to 150. Recent gifters lie 40,000 seconds apart,
        // about 11 hours, counted back from now so that they stay recent whenever the sample runs.
        object answer = path.Split('/')[^1] switch
        {
            "gift_categories" => new[] { (1, "Treats", "ضيافة"), (2, "Scents", "عطور"), (3, "Treasures", "نفائس") }.Select(
                category => new GiftCategory { id = category.Item1, name = I18n.IsCurrentLangRTL() ? category.Item3 : category.Item2 }
            ),
            "gifts" => Enumerable.Range(0, 4).Select(Describe),
            "user_gifts" => Enumerable.Range(0, gifts.Length).Select(Received),
            "user_top_gifters" => Enumerable.Range(1, 6).Select(id => new TopGifter { user = Player(id), total_value = 900 / id }),
            "user_recent_gifters" => new ReceivedGiftDetails
            {
                gift = Describe(1),
                gift_total_count = 4,
                recent_gifters =
                [
                    .. Enumerable
                        .Range(1, 4)
                        .Select(id => new RecentGifter
                        {
                            user = Player(id),
                            total_count = 1,
                            shown = id != 2,
                            timestamp = new DateTimeOffset(Time.UtcNow).ToUnixTimeSeconds() - id * 40_000,
                        }),
                ],
            },
            _ => new JObject(),
        };
        return ScriptedWeb.Text(Json.Write(answer));
    }
}
