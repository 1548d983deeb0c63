using System.Collections.Frozen;

namespace Quorzel.Games.Core;

/// <summary>What the client knows of each game by itself, and the ways into a game and out of it.</summary>
public static partial class GamesHelper
{
    static readonly string[] bothWays = ["Handgame", "HandDavov", "HandPartner", "Concan", "Banakil", "Brazilian"];

    static readonly string[] wide = ["ShootIt", "Pool"];

    static readonly string[] olderTables =
    [
        "Batak", "Basra", "Biriba", "Dama", "Dominoes", "DominoesPartner", "Zadezuza", "ZadezuzaComplex", "Kasra", "KasraPartner",
        "KoutBo6", "Ronda", "Tonj",
    ];

    public static readonly FrozenDictionary<string, GamesOrientationInfo> gamesOrientationInfo =
        Models.LocalConsts.localGames.ToFrozenDictionary(game => game, game => new GamesOrientationInfo(
            game == "HandDavovPartnerNew" ? "HandDavovPartner" : game,
            bothWays.Contains(game) ? OrientationMode.Both : wide.Contains(game) ? OrientationMode.Landscape : OrientationMode.Portrait,
            !olderTables.Contains(game)));

    /// <summary>The table is upright now.</summary>
    public static bool IsPortraitMode(string gameName)
    {
        if (GameStore.IsBrazilian() || GameStore.IsHandOrBanakil())
            return IsHandgameFtue() || InfoOf(gameName)?.GetSavedOrientation() == OrientationMode.Portrait;
        return !GameStore.IsPool() && !GameStore.IsShootIt();
    }

    /// <summary>The table can be upright.</summary>
    public static bool IsPortraitGame(string gameName) =>
        IsInTestNewGames(gameName)
        || UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts?.portrait_only_games?.Contains(gameName) == true;

    /// <summary>The table can be wide.</summary>
    public static bool IsLandscapeGame(string gameName) => InfoOf(gameName) is { SupportedOrientations: not OrientationMode.Portrait };

    public static bool IsInTestNewGames(string gameName, bool add = false) => InfoOf(gameName) is { SupportedOrientations: not OrientationMode.Landscape };

    public static bool IsInTestNewLandscapeGames(string gameName, bool add = false) => IsLandscapeGame(gameName);

    /// <summary>The player may turn the table.</summary>
    public static bool ShouldHaveSwitchButton(string? gameModule) =>
        InfoOf(gameModule) is { SupportedOrientations: OrientationMode.Both } && !IsHandgameFtue();

    public static bool IsSwitchButtonEnable() =>
        GameStore.IAmPlaying() && InfoOf(GameStore.gameModuleName) is { SupportedOrientations: OrientationMode.Both };

    public static bool IsNewGameSystem() =>
        (GameStore.IsDominoesFamily() && SignedIn.Settings is { use_new_dominoes_game: true })
        || GameStore.IsZadezuza()
        || InfoOf(GameStore.gameModuleName) is { IsInNewSystem: true };

    /// <summary>Stores the other way for the table to lie, and opens it that way.</summary>
    public static void ToggleGameScene(string gameName)
    {
        var wasPortrait = IsPortraitMode(gameName);
        InfoOf(gameName)?.ToggleOrientation();
        if (RoutesManagerHelper.ShouldUseNewRouteManager())
            RoutesManager.ToggleGameScene();
        else
            OurSceneManager.GoToScene(wasPortrait ? "InGameLandscape" : "InGame");
    }

    static GamesOrientationInfo? InfoOf(string? gameName) => gameName is null ? null : gamesOrientationInfo.GetValueOrDefault(gameName);
}
