using System.Collections.Frozen;

namespace Quorzel.Games.Core;

/// <summary>What the client knows of each game by itself, and the ways into a game and out of it.</summary>
public static partial class GamesHelper
{
    static readonly PerRun<FrozenDictionary<string, GamesOrientationInfo>> infos = new(static () =>
        Models
            .LocalConsts.localGames.Where(static name => GameStore.GetGame(name) is not null)
            .ToFrozenDictionary(static name => name, static name => GameStore.GetGame(name)!.Orientation(name))
    );

    /// <summary>By the names of the games.</summary>
    public static FrozenDictionary<string, GamesOrientationInfo> gamesOrientationInfo => infos.Value;

    /// <summary>The table is upright now.</summary>
    public static bool IsPortraitMode(string gameName)
    {
        var way = InfoOf(GameStore.gameModuleName)?.SupportedOrientations;
        // Hand lies as chosen in all its forms, also in the one that has no button to turn it.
        if (way == OrientationMode.Both || GameStore.IsHandGame())
            return IsHandgameFtue() || InfoOf(gameName)?.GetSavedOrientation() == OrientationMode.Portrait;
        return way != OrientationMode.Landscape;
    }

    /// <summary>The table can be upright.</summary>
    public static bool IsPortraitGame(string gameName) =>
        IsInTestNewGames(gameName)
        || UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts?.portrait_only_games?.Contains(gameName) == true;

    /// <summary>The table can be wide.</summary>
    public static bool IsLandscapeGame(string gameName) => InfoOf(gameName) is { SupportedOrientations: not OrientationMode.Portrait };

    public static bool IsInTestNewGames(string gameName, bool add = false) =>
        InfoOf(gameName) is { SupportedOrientations: not OrientationMode.Landscape };

    public static bool IsInTestNewLandscapeGames(string gameName, bool add = false) => IsLandscapeGame(gameName);

    /// <summary>The player may turn the table.</summary>
    public static bool ShouldHaveSwitchButton(string? gameModule) =>
        InfoOf(gameModule) is { SupportedOrientations: OrientationMode.Both } && !IsHandgameFtue();

    public static bool IsSwitchButtonEnable() =>
        GameStore.IAmPlaying() && InfoOf(GameStore.gameModuleName) is { SupportedOrientations: OrientationMode.Both };

    public static bool IsNewGameSystem() => InfoOf(GameStore.gameModuleName) is { IsInNewSystem: true } || Present is { IsRenewed: true };

    /// <summary>Stores the other way for the table to lie, and opens it that way.</summary>
    public static void ToggleGameScene(string gameName)
    {
        var wasPortrait = IsPortraitMode(gameName);
        InfoOf(gameName)?.ToggleOrientation();
        ShowTurned(wasPortrait);
    }

    /// <summary>The window lies otherwise now than the table on display, which may follow it.</summary>
    public static bool HasToFollowWindow =>
        Quorzel.ToggleGameScene.IsOffered
        && !GameStore.recording
        && !GameStore.IsFakeTurn()
        && InfoOf(GameStore.GetGameModuleName()) is { HasToFollowWindow: true };

    /// <summary>From now on the table on display does, however it was turned before.</summary>
    public static void FollowAgain() => InfoOf(GameStore.GetGameModuleName())?.FollowAgain();

    public static void FollowWindow()
    {
        var wasPortrait = IsPortraitMode(GameStore.GetGameModuleName());
        InfoOf(GameStore.GetGameModuleName())?.FollowWindow();
        ShowTurned(wasPortrait);
    }

    static void ShowTurned(bool wasPortrait)
    {
        if (RoutesManagerHelper.ShouldUseNewRouteManager())
            RoutesManager.ToggleGameScene();
        else
            OurSceneManager.GoToScene(wasPortrait ? "InGameLandscape" : "InGame");
    }

    static GamesOrientationInfo? InfoOf(string? gameName) => gameName is null ? null : gamesOrientationInfo.GetValueOrDefault(gameName);
}
