using Quorzel.Games.Common.Scripts;
using Quorzel.Interface;
using Quorzel.Shared.UI.Popups.Core;

[assembly: AtLoad<Quorzel.LoadGamePopup>]
[assembly: Template<Quorzel.LoadGamePopup>("Popups/LoadGamePopup")]

namespace Quorzel;

/// <summary>
/// Turns the request for a game into its table on screen. Under the newer router the state comes first, behind a
/// popup; under the older one the table's screen fetches it by itself.
/// </summary>
abstract class LoadGamePopup : IAtLoad, ITemplate
{
    public static void AtLoad()
    {
        Events.RequestGameState.Add(RequestGame);
        Events.LoadGame.Add(GoToGameScene);
    }

    /// <summary>What is seen of it meanwhile.</summary>
    public static SceneObject Build()
    {
        var picture = new SceneObject("LoadGamePopup")
        {
            Components = { new Image { Color = Theme.Night } },
            Children = { TableLoading.Build(TableLayout.Current) },
        };
        picture.Transform.Fill();
        return picture;
    }

    public static void RequestGame(long gameId)
    {
        if (GameStore.changingOrientation)
        {
            GoToGameScene();
            GameStore.changingOrientation = false;
        }
        else if (UniduxWrapper.State.GetState<GameListState>().isRecording == true)
        {
            GameStore.GetGsCompetitionJSON(gameId);
        }
        else
        {
            GameStore.RequestGame(gameId);
        }
    }

    public static void GoToGameScene()
    {
        if (GameStore.IsEmpty() || GameStore.GetGameModuleName() == "" || !RoutesManagerHelper.ShouldUseNewRouteManager())
            return;
        var screen = GamesHelper.IsPortraitMode(GameStore.GetGameModuleName()) ? "InGame" : "InGameLandscape";
        var isThere = OurSceneManager.GetActiveScene() == screen;
        // The whole state was all that its table needed.
        if (isThere && Scenes.FindFirst<InGameData>() is { } table && table.Game == GameStore.GameID)
        {
            PopupsScheduler.Dismiss(GamesHelper.Loading);
            return;
        }
        Routines.Start(Open(screen, isThere, GameStore.GameID));
    }

    /// <summary>Builds the table on display again from its state, as for a window that has another shape now.</summary>
    internal static void Renew()
    {
        if (!GameStore.IsEmpty())
            Routines.Start(Open(OurSceneManager.GetActiveScene(), isThere: true, GameStore.GameID));
    }

    static IEnumerator<Wait> Open(string screen, bool isThere, long? game)
    {
        while (OurSceneManager.loadingScene)
            yield return Wait.NextFrame;
        if (GameStore.GameID != game)
            yield break;
        // The state belongs to the table to come, not to the one that goes.
        GameStore.changingOrientation = true;
        SharedEvents.DismissScreenPopups.Raise();
        if (isThere && RoutesManagerHelper.ShouldUseNewRouteManager())
            RoutesManager.ReloadCurrentRoute();
        else if (isThere)
            OurSceneManager.ReloadScene();
        else
            OurSceneManager.GoToScene(screen);
        GameStore.changingOrientation = false;
        GameEventManager.TriggerEvent("change:gs");
    }
}
