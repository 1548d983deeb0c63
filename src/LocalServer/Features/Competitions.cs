using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Features;
using Quorzel.LocalServer.Http;

[assembly: Feature<Competitions>]

namespace Quorzel.LocalServer.Features;

/// <summary>Tournaments, held by the platform or by players. Those that have begun end with the server, which then gives back what was paid.</summary>
sealed partial class Competitions : Feature
{
    const int MostOver = 40;

    const string Channel = "m_";

    static readonly string[] modules = ["Vavader", "Baloot", "TrixComplex", "Basra", "KoutBo6", "Pool", "Brazilian"];

    /// <summary>Those in which players may hold some behind a code.</summary>
    static readonly string[] codeModules = ["Vavader", "Baloot"];

    static readonly Account nobody = new();

    readonly List<Competition> all = [];
    bool isFilled;

    long NextId() => State.Files.NextNumber("competitions", after: 81_000);

    /// <summary>The newest first. Nothing is on before anybody asks.</summary>
    List<Competition> All
    {
        get
        {
            TakeUpPlanned();
            if (isFilled)
                return all;
            isFilled = true;
            Fill();
            return all;
        }
    }

    public override JObject Constants(Uri server) =>
        new()
        {
            ["events_unlock_level"] = 5,
            ["engine_competition_game_modules"] = new JArray("Vavader", "Baloot", "TrixComplex"),
            ["client_competition_game_modules"] = modules.ToJson(),
            ["join_code_competition_game_modules"] = codeModules.ToJson(),
            ["join_code_length"] = CodeLength,
            ["comps_list_throttle"] = 1000,
            ["comps_play_timeouts"] = new JArray(8, 15, 20, 30, 45),
            ["comps_bulk_create_max_count"] = MostAtOnce,
        };

    public override JObject Settings(ApiRequest visit) =>
        new()
        {
            ["shown_competitions_game_modules"] = modules.ToJson(),
            ["quick_access_carousel_competitions"] = true,
            ["shown_rooms_game_modules"] = new JArray("Brazilian"),
            ["competitions_button_animation"] = true,
            ["use_comp_matchmaking_animated_suits_layout"] = NewerScreens,
            ["comps_matchmaking_sfx"] = true,
            ["competition_new_tree_scene"] = NewerScreens,
            ["find_competition_button"] = true,
            ["find_competition_popup"] = true,
            ["show_competition_tickets"] = true,
            ["competitions_list_button"] = true,
            ["new_start_invite_popup"] = NewerScreens,
            ["games_with_new_start_invite_popup"] = modules.ToJson(),
            ["competitions_game_background"] = true,
            ["competition_wining_animation"] = true,
            ["competition_replay_button"] = true,
            ["create_competition_with_code"] = true,
            ["new_competitions_game_speed"] = NewerScreens,
            ["trix_close_doubled_cards_competitions"] = true,
            ["enable_count_selection_for_club_comps_creation"] = true,
            ["save_club_comps_creation_settings"] = true,
            ["show_new_club_competition_creation_popup"] = true,
            ["hide_competitions_navbar"] = true,
            ["hide_deduction_popup_for_free_comps"] = true,
            ["celebration_comps"] = true,
            ["celebration_comps_level"] = 3,
        };

    public override JObject Profile(Account player, Uri server) =>
        new()
        {
            ["competition_tickets"] = new JArray(
                State
                    .Belongings.Of(player, TicketKind)
                    .GroupBy(entry => entry.Item)
                    .Select(kind => new JObject(kind.Key.Reference()) { ["name"] = kind.Key.Name, ["count"] = kind.Count() })
            ),
            ["comps_ban_till"] = BannedUntil(player) is { } end ? Time(end) : "",
            ["comps_with_active_games"] = GamesOf(player),
        };

    /// <summary>Players and the organizer talk to each other, if he allows it.</summary>
    public override IEnumerable<long>? MembersOf(string channel)
    {
        if (!channel.StartsWith(Channel, StringComparison.Ordinal))
            return null;
        return Find(channel[Channel.Length..]) is { Plan.HasChat: true } competition
            ? competition
                .Players.Select(entrant => entrant.Player)
                .Append(competition.Plan.Organizer)
                .OfType<Account>()
                .Select(player => player.Id)
                .Distinct()
            : [];
    }
}
