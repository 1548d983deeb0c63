using Quorzel.Look;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Samples<NewTableSamples>]

namespace Quorzel.Look;

/// <summary>What leads to a table of one's own.</summary>
sealed class NewTableSamples : ISamples
{
    public static Dictionary<string, Action> All => new()
    {
        ["new_game_popup"] = () => Choose("Vavader", CommonPopupsHelper.ShowCreateGamePopup),
        ["new_game_popup_trix"] = () => Choose("Trix", CommonPopupsHelper.ShowCreateGamePopup),
        ["new_game_popup_brazilian"] = () => Choose("Brazilian", CommonPopupsHelper.ShowCreateGamePopup),
        ["play_now_popup"] = () => Choose("Vavader", PlayNow),
        ["play_now_popup_baloot"] = () => Choose("Baloot", PlayNow),
    };

    static void PlayNow() => PopupsScheduler.Show(new BasePopup("play_now_popup") { TemplatePath = "Games/PlayNowPopup" });

    static void Choose(string game, Action open)
    {
        UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateUser(new()
        {
            user = new() { login = "Yousef", level = 12, zorva_left = 30 },
            user_settings = new() { trix_close_doubled_cards_friendly = true, quick_access_competitions = true },
        }));
        UniduxWrapper.State.GetState<GameListState>().gameName = game;
        open();
    }
}
