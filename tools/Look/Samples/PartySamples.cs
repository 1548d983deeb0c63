/*
 * Offers named samples of a party's conversation and of the popups and drawers opened from it.
 * Nearly all the work is in Open: it dispatches a signed-in user, the app constants, a party of
 * five and its paid bundles to the shared store, shows the party's conversation, and then runs the
 * follow-up it was given. The samples differ in that follow-up. The remaining methods build the
 * made-up members, bundles and weekly figures, whose user ids refer to one another.
 */
using Quorzel.Look;
using Quorzel.Parties.Scripts.Controllers;
using Quorzel.Parties.Scripts.Helpers;
using Quorzel.Parties.Scripts.Models;
using Quorzel.Parties.Scripts.State;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Samples<PartySamples>]

namespace Quorzel.Look;

/// <summary>A party of five, and what can be done with it.</summary>
sealed class PartySamples : ISamples
{
    /// <summary>
    /// Used both for the signed-in user and for the first member, which is what makes the player
    /// the party's creator.
    /// </summary>
    const long Me = 1001;

    /// <summary>
    /// These names serve as keys of the constants and as keys of the features in each bundle, so
    /// the two stay in step when one is added.
    /// </summary>
    static readonly string[] features = ["pictures", "voice", "competitions"];

    public static Dictionary<string, Action> All =>
        new()
        {
            ["party_founding"] = () => Show("PartyCreationPopup"),
            ["party_welcome"] = () => Show("PartiesOnboardingPopup"),
            ["party"] = () => Open(),
            ["party_profile"] = () => Open(PartyHelper.RedirectToPartyProfile),
            ["party_edit"] = () => Show("PartyEditDrawer"),
            ["party_game"] = () => Open(() => PartyHelper.OpenChangeGamePopup(null)),
            ["party_member"] = () =>
                Open(() =>
                {
                    // The profile is opened before the drawer, so the drawer lies over it. Index 1
                    // is the member with id 2, an admin, and so someone other than the player.
                    PartyHelper.RedirectToPartyProfile();
                    PopupsScheduler.Show(
                        new BasePopup<Parties.Scripts.Views.PartyMemberDrawerParameters>("member")
                        {
                            TemplatePath = "PartyMemberDrawer",
                            Parameters = { User = Members()[1] },
                        }
                    );
                }),
            ["party_features"] = () => Open(PartyPopupsController.ShowPaidFeaturesPopup),
            ["party_features_info"] = () => Open(PartyPopupsController.ShowInfoPopup),
            ["party_features_question"] = () => Open(() => PartyPopupsController.ShowConfirmPaidFeaturesPurchasePopup(7, 3000, () => { })),
            ["party_week"] = () => Open(ShowWeek),
            ["party_week_game_by_game"] = () =>
                Open(() =>
                    PartyPopupsController.ShowUserStatsDetails(
                        [
                            new()
                            {
                                gm = "Vavader",
                                wins = 3,
                                losses = 4,
                            },
                            new()
                            {
                                gm = "Ludo",
                                wins = 0,
                                losses = 1,
                            },
                        ],
                        2
                    )
                ),
        };

    /// <summary>
    /// Goes through Open, so even a popup about founding a party is shown above the conversation of
    /// an existing one.
    /// </summary>
    static void Show(string template) => Open(() => PopupsScheduler.Show(new BasePopup("party_sample") { TemplatePath = template }));

    /// <summary>
    /// The steps run in order: user, constants, party, bundles, conversation, follow-up. The
    /// follow-up comes last because it may rely on the party being in the store and on screen.
    /// Without one the conversation itself is the sample.
    /// </summary>
    static void Open(Action? then = null)
    {
        // Turns on the settings for parties, their statistics and their subscription for the
        // player with the id Me.
        UniduxWrapper.Dispatch(
            SettingsReducer.ActionCreator.UpdateUser(
                new()
                {
                    user = new()
                    {
                        id = Me,
                        login = "يوسف",
                        game_tokens = 24850,
                    },
                    user_settings = new()
                    {
                        parties_enabled = true,
                        parties_stats = true,
                        parties_subscription = true,
                    },
                }
            )
        );
        // Each feature gets a term made from its name, so "voice" becomes "parties.feature.voice".
        UniduxWrapper.Dispatch(
            SettingsReducer.ActionCreator.UpdateConsts(
                new()
                {
                    app_consts = new()
                    {
                        party_max_size = 8,
                        parties_games_modules = ["Vavader", "Ludo"],
                        party_paid_features_consts = features.ToDictionary(
                            name => name,
                            name => new PartyPaidBundleConst { term = "parties.feature." + name }
                        ),
                    },
                }
            )
        );
        // The time of receipt is set to the present, so an age reckoned from it starts at zero
        // whenever the sample is opened. The id 7 is used again by ShowWeek.
        var party = new Party
        {
            id = 7,
            name = I18n.IsCurrentLangRTL() ? "شلّة الخميس" : "Thursday lot",
            avatar = "q:default",
            party_users = Members(),
            features_valid_until = 540000,
            response_received_at = (float)Time.SinceStart,
            stats = Week(),
        };
        // The party is added before its conversation is opened, as the popup receives a channel id
        // and not the party.
        UniduxWrapper.Dispatch(PartyReducer.ActionType.AddParty, party);
        // Bundles run from the longest to the shortest: 30, 7 and 1 days.
        UniduxWrapper.Dispatch(
            PartyReducer.ActionType.SetPartyPaidBundles,
            new List<PartyPaidBundle> { Bundle("monthly", 9000, 30), Bundle("weekly", 3000, 7), Bundle("daily", 500, 1) }
        );
        SocialViewManager.ShowConversationPopup(party.GetChannelID());
        then?.Invoke();
    }

    /// <summary>
    /// The tier forms the text keys: "weekly" gives "parties.bundle.weekly" and
    /// "parties.bundle.weekly.days". The competitions feature carries the number of days as its
    /// custom value, while the others carry null.
    /// </summary>
    static PartyPaidBundle Bundle(string tier, int price, int days) =>
        new()
        {
            tier = tier,
            price = price,
            title = "parties.bundle." + tier,
            subtitle = $"parties.bundle.{tier}.days",
            bundle_details = new() { feature_duration_days = days },
            features =
            [
                .. features.Select(name => new PartyPaidBundleFeature
                {
                    const_key = name,
                    custom_value = name == "competitions" ? days : null,
                }),
            ],
        };

    /// <summary>
    /// Builds new objects at each call, so the list held by the party and the member passed to the
    /// drawer are equal in content but not the same instances. Ids 2 to 4 also appear in the
    /// figures of Week.
    /// </summary>
    static List<PartyUser> Members() =>
        [
            Member(Me, "يوسف", "creator"),
            Member(2, "سلمى", "admin"),
            Member(3, "Omar", "member"),
            Member(4, "نور", "member"),
            Member(5, "Idris_77", "member"),
        ];

    /// <summary>
    /// One id serves for both the membership and the user inside it.
    /// </summary>
    static PartyUser Member(long id, string login, string rank) =>
        new()
        {
            id = id,
            member_type = rank,
            user = new()
            {
                id = id,
                login = login,
                avatar = "q:default",
            },
        };

    static void ShowWeek()
    {
        // The popup is opened under an id and at once looked up by it, so the two texts must match
        // and the popup's scene object must exist by then. The figures are then handed straight to
        // its controller.
        PopupsScheduler.Show(new BasePopup("party_stats") { TemplatePath = "PartyStats" });
        PopupsScheduler.GetPopupFromList("party_stats")!.SceneObject!.GetInChildren<PartyStatsController>()!.DispatchStatsData(7, Week());
    }

    /// <summary>
    /// Figures for the party as a whole and for the player. Users are named by id alone, so each id
    /// here has to be one of those in Members for a name to be found.
    /// </summary>
    static PartyStatsResponse Week() =>
        new()
        {
            week_ends_in = 190000,
            party_stats = new()
            {
                total_competitions = 16,
                consecutive_wins = new() { best_consecutive_wins = 5, users_ids = [4] },
                top_players = [Top(3, 12, 1), Top(2, 9, 2), Top(4, 6, 3)],
                best_partners =
                [
                    new()
                    {
                        // The pair are members 3 and 2, who are also first and second among the
                        // top players.
                        user_id = 3,
                        partner_id = 2,
                        wins = 7,
                    },
                ],
            },
            user_stats = new()
            {
                played_games = 12,
                wins_percentage = 42,
                best_consecutive_wins = 0,
                opponent_records = [Duel(3, 3, 5), Duel(2, 4, 2), Duel(4, 2, 2)],
            },
        };

    /// <summary>
    /// All wins are put down to a single game, so the breakdown adds up to the total: Top(3, 12, 1)
    /// gives 12 wins in all and 12 in "Vavader".
    /// </summary>
    static TopPlayer Top(long player, int wins, int rank) =>
        new()
        {
            user_id = player,
            total_competition_wins = wins,
            rank = rank,
            competition_game_stats = [new() { gm = "Vavader", wins = wins }],
        };

    /// <summary>
    /// As in Top, one game holds the whole record: Duel(3, 3, 5) gives 3 won and 5 lost both
    /// overall and in that game.
    /// </summary>
    static OpponentRecord Duel(long opponent, int won, int lost) =>
        new()
        {
            opponent_id = opponent,
            wins_against = won,
            losses_against = lost,
            game_stats =
            [
                new()
                {
                    gm = "Vavader",
                    wins = won,
                    losses = lost,
                },
            ],
        };
}
