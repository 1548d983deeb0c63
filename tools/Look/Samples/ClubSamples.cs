using Quorzel.Interface;
using Quorzel.Look;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Samples<ClubSamples>]

namespace Quorzel.Look;

/// <summary>The popups of clubs.</summary>
sealed class ClubSamples : ISamples
{
    public static Dictionary<string, Action> All =>
        new()
        {
            ["club_founding"] = () => Show("Clubs/CreateClub"),
            ["club_filter"] = () => Show("Clubs/Filter"),
            ["club_signs"] = () => Show("Clubs/IconGuide"),
            ["club_level"] = () => Show("Clubs/LevelInfo"),
            ["club_rules"] = () => Show("Clubs/ClubRules"),
            ["club_menu_older"] = () => Show("Clubs/ClubSettingsPopUpOlder"),
            ["club_card_older"] = () => ShowPage("Clubs/OverviewPanelOlder"),
            ["club_posts_older"] = () => ShowPage("Clubs/PostsTab"),
            ["club_rankings"] = () =>
            {
                Show("Clubs/ClubsGamesLeaderboards");
                Routines.Start(RankSoon());
            },
            ["club_rankings_guide"] = () => Show("Clubs/OnBoardingLeaderboard"),
            ["club_week"] = () =>
            {
                ShowPage("Clubs/Pages/members_leaderboard");
                UniduxWrapper.Dispatch(
                    ClubsReducer.ActionCreator.UpdateMembersLeaderboard(
                        new()
                        {
                            current_week =
                            [
                                .. Enumerable
                                    .Range(1, 8)
                                    .Select(i => new GroupLeaderboardUser
                                    {
                                        id = i,
                                        score = 6_900 - i * 420,
                                        min_user = new(SignedIn.User!) { id = 300 + i },
                                    }),
                            ],
                        }
                    )
                );
            },
            ["club_new_activity"] = () => Show("Clubs/CreateNewClubActivity"),
            ["club_activities"] = () =>
            {
                ShowPage("Clubs/Pages/activities");
                ShowActivities();
            },
            ["club_rights"] = () => ShowRights("Clubs/AdminsPermissionPopupNew"),
            ["club_rights_older"] = () => ShowRights("Clubs/AdminsPermissionPopup"),
            ["club_guest_settings"] = () => Show("Clubs/EnableGuestModePopup"),
            ["club_guests"] = () =>
            {
                SignedIn.Settings!.allow_group_guests = true;
                ShowPage("Clubs/Pages/guests");
                UniduxWrapper.Dispatch(
                    ClubsReducer.ActionCreator.UpdateGroupGuests(
                        new()
                        {
                            group_guests =
                            [
                                .. Enumerable
                                    .Range(1, 5)
                                    .Select(i => new GroupGuestsList
                                    {
                                        id = i,
                                        user = new(SignedIn.User!) { id = 300 + i },
                                    }),
                            ],
                        }
                    )
                );
            },
            ["club_welcome"] = () =>
            {
                Open();
                PopupsScheduler
                    .Show<ClubJoinPopup>(new BasePopup("club") { TemplatePath = "Clubs/ClubJoinPopup" })!
                    .SetClub(UniduxWrapper.State.GetState<ClubsState>().currentGroup!);
            },
        };

    static void Show(string template)
    {
        Open();
        PopupsScheduler.Show(new BasePopup("club") { TemplatePath = template });
    }

    /// <summary>What a member may do whom the creator is about to make an admin.</summary>
    static void ShowRights(string template)
    {
        var settings = SignedIn.Settings!;
        (settings.enable_super_admins, settings.enable_club_voice_platform, settings.allow_guests_permission, settings.allow_group_guests) =
            (true, true, true, true);
        Show(template);
    }

    /// <summary>The board forgets what it knew when it opens.</summary>
    static IEnumerator<Wait> RankSoon()
    {
        yield return Wait.Seconds(0.1);
        string[] names = I18n.IsCurrentLangRTL()
            ? ["لؤلؤ الخليج", "صقور عمّان", "سمر الليل", "قلعة حلب", "قوافل نجد"]
            : ["Gulf Pearls", "Amman Falcons", "Night Tales", "Aleppo Castle", "Najd Caravans"];
        GroupsLeaderboardItem[] clubs =
        [
            .. names.Select(
                (name, i) =>
                    new GroupsLeaderboardItem
                    {
                        group_id = i + 1,
                        name = name,
                        score = 48_120 - i * 3_160,
                    }
            ),
        ];
        string[] games = ["Vavader", "Baloot", "TrixComplex", "Ludo"];
        UniduxWrapper.Dispatch(ClubsReducer.ActionCreator.UpdateClubsGameLeaderboard(new() { current_week = clubs, last_week = clubs }));
        AllGamesLeaderboardItem[] leaders =
        [
            .. games.Select(
                (game, i) =>
                    new AllGamesLeaderboardItem
                    {
                        group_id = i + 1,
                        name = names[i],
                        score = clubs[i].score,
                        game_module = game,
                    }
            ),
        ];
        UniduxWrapper.Dispatch(ClubsReducer.ActionCreator.UpdateAllGameLeaderboard(new() { current_week = leaders, last_week = leaders }));
    }

    static void ShowActivities()
    {
        PublicListGameUser[] players = [new() { id = 1 }, new() { id = 2 }];
        UniduxWrapper.Dispatch(
            ClubsReducer.ActionCreator.SetClubCompetitions(
                [
                    new()
                    {
                        id = 1,
                        game_module = "Vavader",
                        user = new() { id = -1 },
                        name_term = "competitions.names.daily",
                        round = 0,
                        filled_seats = 11,
                        num_seats = 16,
                        entry_fee = 0,
                        prize = 12_000,
                    },
                ],
                [
                    new()
                    {
                        id = 2,
                        game_module = "Baloot",
                        user = new(SignedIn.User!),
                        round = 1,
                        filled_seats = 5,
                        num_seats = 8,
                        entry_fee = 200,
                        prize = 1_500,
                    },
                ]
            )
        );
        UniduxWrapper.Dispatch(
            GameListReducer.ActionType.UpdateGameList,
            new PublicListGame[]
            {
                new()
                {
                    id = 1,
                    game_module = "TrixComplex",
                    num_players = 4,
                    by_level = 5,
                    players_info = players,
                    game_options = new() { play_timeout = 20, free_chat = true },
                },
                new()
                {
                    id = 2,
                    game_module = "Chess",
                    num_players = 2,
                    voice_chat = true,
                    players_info = players[..1],
                    game_options = new() { play_timeout = 45, punishable = true },
                },
                new()
                {
                    id = 3,
                    game_module = "KoutBo6",
                    num_players = 6,
                    players_info = players,
                    game_options = new() { play_timeout = 8 },
                },
            }
        );
    }

    /// <summary>What lies on the club's screen.</summary>
    static void ShowPage(string template)
    {
        Open();
        var frame = new ScreenFrame("Page");
        frame.Content.Add(Resources.Load<Template>(template)!.Build());
        Scenes.Place(new SceneObject("Screen") { Components = { new Canvas(), UprightCanvas.Scaler() }, Children = { frame } });
    }

    static void Open()
    {
        UniduxWrapper.Dispatch(
            SettingsReducer.ActionCreator.UpdateConsts(
                new()
                {
                    app_consts = new()
                    {
                        group_level_threshold = [5, 15, 25, 50, 80],
                        group_engagement_threshold = 500,
                        group_creation_cost = 5000,
                        allow_editing_club_type = true,
                    },
                }
            )
        );
        var isArabic = I18n.IsCurrentLangRTL();
        var me = new MinUser(SignedIn.User!);
        var text = isArabic ? "بطولة الخميس في التاسعة مساءً." : "Tournament on Thursday at nine.";
        UniduxWrapper.Dispatch(
            ClubsReducer.ActionCreator.UpdateCurrentClub(
                new()
                {
                    id = 1,
                    name = isArabic ? "صقور عمّان" : "Amman Falcons",
                    group_type = "open",
                    level = 3,
                    engagement_count = 18,
                    days_to_update_level = 3,
                    approved = true,
                    current_week_game = "Vavader",
                    next_week_game = "Baloot",
                    description = isArabic ? "نلعب الورق كل مساء." : "Cards every evening.",
                    rules = isArabic ? "لا نصرخ على أحد." : "Nobody is shouted at.",
                    group_users =
                    [
                        new()
                        {
                            Id = 1,
                            user = me,
                            member_type = "creator",
                        },
                    ],
                    group_announcements =
                    [
                        new()
                        {
                            id = 1,
                            user = me,
                            content = text,
                            created_at = Time.UtcNow,
                            num_likes = 4,
                            pinned = true,
                        },
                        new()
                        {
                            id = 2,
                            user = me,
                            content = text,
                            created_at = Time.UtcNow,
                            num_comments = 2,
                        },
                    ],
                }
            )
        );
    }
}
