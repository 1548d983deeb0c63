/*
 * Opens the menus, pause dialogs, settings and other popups that belong to a game table. Each
 * action first opens a table, mostly through the Table helper, and then triggers the menu or popup
 * on top of it. Open, Settings and Pause wrap that order for their kinds, with the signed-in user
 * adjusted just before the click where the dialog depends on it.
 */
using Quorzel.Look;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Samples<MenuSamples>]

namespace Quorzel.Look;

/// <summary>The menus of a table, open, and the dialogs to which they lead.</summary>
sealed class MenuSamples : ISamples
{
    public static Dictionary<string, Action> All =>
        new()
        {
            ["menu_open"] = () => Open<BurgerGameListMenu>(isWide: false),
            ["menu_open_wide"] = () => Open<BurgerGameListMenu>(isWide: true),
            ["more_actions"] = () => Open<ActionsPanel>(isWide: false),
            ["more_actions_wide"] = () => Open<ThreeDotsGameButton>(isWide: true),
            ["pause_popup"] = () => Pause(new GamePauseButton(), isWide: false),
            ["pause_popup_wide"] = () => Pause(new GamePauseButton(), isWide: true),
            ["pause_popup_list"] = () => Pause(new PauseAction(), isWide: false),
            ["pause_popup_without_zorva"] = () => Pause(new GamePauseButton(), isWide: false, days: 0),
            ["paused"] = () => Table(isWide: false, """{"state":"paused","game_options":{"pause_until":4102444800}}"""),
            ["idle"] = () => Table(isWide: false, """{"players_idle":[true]}"""),
            ["idle_wide"] = () => Table(isWide: true, """{"players_idle":[true]}"""),
            ["info_popup_wide"] = () =>
            {
                Table(isWide: true, """{"password":"2846","by_level":3}""");
                // The button is created on the spot and not looked up in the scene, so its handler
                // runs without a visible button being pressed.
                new GameInfoButton().ButtonClicked();
            },
            ["table_settings"] = () => Settings(isWide: false),
            ["table_settings_wide"] = () => Settings(isWide: true),
            // It leaves in the player's own turn.
            ["cards_style"] = () =>
            {
                new TableSample { Hand = """{"player_turn":1}""" }.Open();
                PopupsScheduler.Show(
                    new BasePopup("cards_style") { TemplatePath = "Prefabs/Popups/Games/ChooseCardStylePopup", CloseButton = false }
                );
            },
            ["password_popup"] = () =>
            {
                Table(isWide: false);
                PopupsScheduler.Show(new BasePopup("password_popup") { TemplatePath = "Prefabs/Popups/Games/OldPopups/PasswordWarning" });
            },
        };

    /// <summary>
    /// The width also picks the game: Brazilian for a wide table, Vavader for a narrow one.
    /// </summary>
    static void Table(bool isWide, string state = "{}") =>
        new TableSample
        {
            Module = isWide ? "Brazilian" : "Vavader",
            IsWide = isWide,
            State = state,
        }.Open();

    /// <summary>
    /// T is a preference: if no active menu has that type, the last active one is opened. With no
    /// active menu at all, Last throws.
    /// </summary>
    static void Open<T>(bool isWide)
        where T : MenuListClicker
    {
        Table(isWide, """{"watchers_info":{"8":{"login":"Salma"}}}""");
        // Run one frame before searching, so that the table has had a chance to create and
        // activate its menus.
        GameHost.Current.Frame();
        // In a broad window other buttons open the same.
        var menus = Scenes.FindAll<MenuListClicker>().Where(menu => menu.Object.IsActive).ToList();
        (menus.Find(menu => menu is T) ?? menus.Last()).List();
    }

    static void Settings(bool isWide)
    {
        Table(
            isWide,
            """{"game_type":"normal","password":"2846","by_level":3,"changeable_params":["password","min_level","play_timeout"]}"""
        );
        // Set after the table is opened but before the click, so the dialog finds a player at
        // level 12, above the table's by_level of 3.
        SignedIn.User!.level = 12;
        new GameSettingsButton().ButtonClicked();
    }

    /// <summary>
    /// The table must allow pausing before the button is clicked. Passing 0 days gives the case
    /// without zorva; otherwise the user has 30.
    /// </summary>
    static void Pause(GamePauseButton button, bool isWide, int days = 30)
    {
        Table(isWide, """{"allow_pausing":true}""");
        SignedIn.User!.zorva_left = days;
        button.ButtonClicked();
    }
}
