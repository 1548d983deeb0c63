/*
 * Shows the popups for creating or joining a game, the options of a table and a table still
 * waiting for players. The popup samples go through Choose, which prepares the user, the constants
 * and the game name in the store before running the action that opens the popup. The last two open
 * a TableSample instead.
 */
using Quorzel.Look;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Samples<NewTableSamples>]

namespace Quorzel.Look;

/// <summary>What leads to a table of one's own.</summary>
sealed class NewTableSamples : ISamples
{
    public static Dictionary<string, Action> All =>
        new()
        {
            ["new_game_popup"] = () => Choose("Vavader", CommonPopupsHelper.ShowCreateGamePopup),
            ["new_game_popup_trix"] = () => Choose("Trix", CommonPopupsHelper.ShowCreateGamePopup),
            ["new_game_popup_brazilian"] = () => Choose("Brazilian", CommonPopupsHelper.ShowCreateGamePopup),
            ["play_now_popup"] = () => Choose("Vavader", PlayNow),
            ["play_now_popup_tawla"] = () => Choose("TawlaMahboseh", PlayNow),
            ["play_now_popup_baloot"] = () => Choose("Baloot", PlayNow),
            ["new_game_popup_in_a_club"] = () =>
            {
                Choose("Vavader", CommonPopupsHelper.ShowCreateGamePopup);
                // A frame must pass before the popup is looked up, as the lines below need the
                // built object to switch on its game option and open its list.
                GameHost.Current.Frame();
                var popup = Scenes.FindFirst<NewGamePopUp>()!;
                popup.gameOption.SetActive(true);
                popup.allGames.Options = [.. Models.LocalConsts.localGames];
                popup.allGames.Open();
            },
            ["info_popup"] = () =>
            {
                // The table carries the options, so it is opened before the popup that shows them.
                new TableSample
                {
                    State =
                        """{"password":"2846","by_level":3,"game_options":{"final_score":61,"play_timeout":8,"no_kick_or_reseat":false,"punishable":false}}""",
                }.Open();
                PopupsScheduler.Show(new BasePopup("info_popup") { TemplatePath = "Prefabs/Popups/Games/GameOptionsPopUp" });
            },
            ["table_waiting"] = () =>
                new TableSample
                {
                    Seated = 2,
                    State = """{"state":"new_game"}""",
                    Hand = """{"player_turn":-1,"bid":0,"stacks":null}""",
                }.Open(),
        };

    static void PlayNow() => PopupsScheduler.Show(new BasePopup("play_now_popup") { TemplatePath = "Games/PlayNowPopup" });

    /// <summary>
    /// The open action comes last because the popup is to find the store already filled. Calling it
    /// earlier would show it with whatever user and game were there before.
    /// </summary>
    static void Choose(string game, Action open)
    {
        UniduxWrapper.Dispatch(
            SettingsReducer.ActionCreator.UpdateUser(
                new()
                {
                    user = new()
                    {
                        login = "Yousef",
                        level = 12,
                        zorva_left = 30,
                    },
                    user_settings = new() { trix_close_doubled_cards_friendly = true, quick_access_competitions = true },
                }
            )
        );
        // These two values are assigned straight on the state objects, without a dispatch, so no
        // reducer handles them. The quick games are Vavader and TawlaMahboseh; Baloot, which one
        // sample chooses, is not among them.
        UniduxWrapper.State.GetState<SettingsState>().consts = new()
        {
            app_consts = new() { quick_game_modules = ["Vavader", "TawlaMahboseh"] },
        };
        UniduxWrapper.State.GetState<GameListState>().gameName = game;
        open();
    }
}
