/*
 * Shows popups that a player meets at the start, on reaching a level, or at the end of a year.
 * Most samples first write what the popup is to display into the shared SettingsState and then
 * schedule a popup by its template path; that order matters, as the popup finds only what is
 * already there. The values stay in the state afterwards, so a later sample starts from them.
 */
using Quorzel.Look;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Samples<FirstStepSamples>]

namespace Quorzel.Look;

/// <summary>What a new player sees once, and what levels open.</summary>
sealed class FirstStepSamples : ISamples
{
    public static Dictionary<string, Action> All =>
        new()
        {
            ["first_steps"] = AppOnBoarding02.Show,
            ["opened_clubs"] = () => Open("Clubs/ClubsOnboarding"),
            ["opened_events"] = () => Open("Events/EventsOnboarding"),
            ["locked_clubs"] = () => Open("Clubs/LockedClubsScenePopup"),
            ["level_up"] = ShowLevel,
            ["year"] = ShowYear,
        };

    static void Open(string path)
    {
        // Replaces consts as a whole, so constants set earlier, such as the exp_levels of
        // ShowLevel, are gone after this.
        UniduxWrapper.State.GetState<SettingsState>().consts = new()
        {
            app_consts = new() { clubs_unlock_level = 5, events_unlock_level = 3 },
        };
        PopupsScheduler.Show(new BasePopup("opening") { TemplatePath = path, BlurBackground = true });
    }

    static void ShowYear()
    {
        // The partnering and solo shares add up to 1, and fav_games has as many entries as
        // fav_games_win_rate.
        UniduxWrapper.State.GetState<SettingsState>().summary_page = new()
        {
            games_played = 1284,
            win_rate = 0.58f,
            partering_games = 0.72f,
            solo_games = 0.28f,
            fav_games = ["Vavader", "Baloot", "Ludo"],
            fav_games_win_rate = [0.63f, 0.54f, 0.47f],
            game_events_finished = 46,
            xps = 128_400,
            tokens = 612_000,
            comps_won = 37,
            collected_emotes = 18,
            total_emotes = 40,
            friends_this_year = 24,
            top_3_friends = [new() { id = 2, login = "سلمى" }, new() { id = 3, login = "عمر" }],
        };
        PopupsScheduler.Show(new BasePopup("summary_page") { TemplatePath = "SummaryPage2020" });
    }

    static void ShowLevel()
    {
        // A user must already be in the state, or the next line throws.
        var state = UniduxWrapper.State.GetState<SettingsState>();
        (state.user!.level, state.user.max_level) = (5, 5);
        // Eight levels, 0 to 7: level 5 gets min_exp 500 and acc_tokens 2500.
        state.consts = new()
        {
            app_consts = new()
            {
                exp_levels = [.. Enumerable.Range(0, 8).Select(level => new ExpLevel { min_exp = level * 100, acc_tokens = level * 500 })],
            },
        };
        // Integer division gives unlock levels 5, 5 and 6, so two items open at the user's level 5
        // and one lies just beyond it.
        for (var i = 0; i < 3; i++)
            StorageHelper.CachedItems[$"item_{i}"] = new Item
            {
                id = i + 1,
                name = $"item_{i}",
                unlocked_at_level = 5 + i / 2,
                avatar = $"http://pictures/{i}.png",
            };
        PopupsScheduler.Show(new BasePopup(LevelUpPopup.Id) { TemplatePath = "Prefabs/Popups/Games/InGame/LevelUpPopup" });
    }
}
