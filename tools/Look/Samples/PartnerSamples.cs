/*
 * Offers named samples of competitions with a computer partner, and of the organizers'
 * leaderboard. The partner samples run through Enter, which writes characters and bidding styles
 * into the signed-in player's settings; Join then adds a stored partner choice and opens the
 * payment popup for a made-up cup. Settings and storage are shared state, so both are written
 * before a popup opens.
 */
using Quorzel.Look;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Shared.UI.Popups.Core.Helpers;

[assembly: Samples<PartnerSamples>]

namespace Quorzel.Look;

/// <summary>Competitions with a computer partner, and who holds them.</summary>
sealed class PartnerSamples : ISamples
{
    /// <summary>
    /// Position matters: Enter numbers these from 1, and Join's cup refers to them by those
    /// numbers.
    /// </summary>
    static readonly string[] characters = ["Shahin", "Hakima", "Makkar", "Sabir", "Lulu", "Dalil"];

    public static Dictionary<string, Action> All =>
        new()
        {
            ["partner_join"] = () => Join(isKnown: true),
            ["partner_join_first"] = () => Join(isKnown: false),
            ["partner_bidding"] = () =>
            {
                // The popup is found in the scene after one frame has run, which gives it time to
                // be put there before a choice is made in it.
                Join(isKnown: true);
                GameHost.Current.Frame();
                Scenes.FindFirst<CompetitionAiJoinPopup>()!.SelectAIIndex(1, 2);
            },
            ["partner_info"] = () =>
            {
                Enter();
                CompetitionAIInfo.Show("Vavader");
            },
            ["comp_organizers"] = () =>
            {
                // Names repeat by remainder: place 1 takes index 1, "Hakima", and place 6 wraps to
                // index 0, "Shahin". Scores fall by 30 a place, from 870 to 300, so the order
                // agrees with the ranks.
                var players = Enumerable
                    .Range(1, 20)
                    .Select(place => new LeaderboardUser
                    {
                        user_id = place,
                        login = characters[place % characters.Length],
                        rank = $"{place}",
                        score = 900 - 30 * place,
                    })
                    .ToArray();
                // The player's own row is sent apart from the list, since rank 34 lies outside the
                // twenty places and its score of 20 is below the last one's 300.
                UniduxWrapper.Dispatch(
                    CompetitionReducer.ActionCreator.UpdateOrganizersLeaderboards(
                        new()
                        {
                            current_week = [.. players],
                            me_current = new()
                            {
                                user_id = 99,
                                rank = "34",
                                score = 20,
                            },
                        }
                    )
                );
                CompetitionOrganizerLeaderboard.Open();
            },
            ["report_player"] = () =>
                PopupsScheduler.Show(new BasePopup<User>("report_user") { TemplatePath = "Report/NewReportingPopup" }),
        };

    static void Enter()
    {
        // Changes the live settings object in place, so a player must be signed in and the changes
        // remain after the sample.
        var settings = SignedIn.Settings!;
        settings.ai_characters =
        [
            .. characters.Select(
                (name, i) =>
                    new QuorzelAIUser
                    {
                        id = i + 1,
                        login = name,
                        avatar = $"qcontent:{name}.png",
                    }
            ),
        ];
        // Exactly one style, "usual", is the default. The term is put together from the style, so
        // "bold" gives "ai_partner.bidding.bold".
        settings.ai_partner_bid_options =
        [
            .. new[] { "bold", "usual", "careful" }.Select(style => new AiCharacterOption
            {
                value = style,
                term = "ai_partner.bidding." + style,
                type = "bidding",
                is_default = style == "usual",
            }),
        ];
        settings.tarneeb_ai_options_popup = true;
    }

    static void Join(bool isKnown)
    {
        Enter();
        // Written before the popup opens; this stored value is all that differs between the two
        // join samples.
        StorageHelper.ES3_Save(StorageHelper.WithAiPartner, isKnown ? "saved" : "");
        // The character ids 1 to 4 are the first four names, "Shahin" to "Sabir"; the other two
        // are in the settings but not in this cup.
        var cup = new Competition
        {
            id = 1,
            game_module = "Vavader",
            entry_fee = 250,
            prize = 900,
            num_seats = 4,
            with_ai_partnering = true,
            ai_character_ids = [1, 2, 3, 4],
            quick = true,
        };
        CompetitionPopupsHelper.ShowSelectAIPaymentPopup(cup, compTicket: null, gameTicket: null, hideTokens: false, "look", null);
    }
}
