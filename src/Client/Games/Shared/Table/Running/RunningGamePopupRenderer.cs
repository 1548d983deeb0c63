using Newtonsoft.Json.Linq;
using Quorzel.Interface;

namespace Quorzel.RunningGamePopup;

/// <summary>The bar that leads back to the table at which the player still sits.</summary>
public sealed partial class RunningGamePopupRenderer : Component
{
    bool inGameScene;

    public required SceneObject popup { get; init; }

    /// <summary>Darkens the screen below the bar.</summary>
    public required SceneObject gradientBackground { get; init; }
    public required LocalizedText gameNameLocalize { get; init; }
    public required Button popupButton { get; init; }
    public required AvatarNewUI avatar { get; init; }
    public required StateController stateController { get; init; }

    public void RenderGame(GameListState? gameListState)
    {
        ScreenStage.Floating =
            (long?)gameListState?.currentGame?["id"] > 0 ? Height + Theme.Space.BetweenBlocks + Theme.Space.BetweenTargets : 0;
        var game = inGameScene ? null : gameListState?.currentGame;
        var isShown = (long?)game?["id"] > 0;
        var wasShown = popup.ActiveSelf;
        popup.SetActive(isShown);
        gradientBackground.SetActive(isShown);
        if (!isShown)
            return;
        gameNameLocalize.Term = "games." + game!["module"].ToText().Split("::")[^1];
        if (!wasShown && SignedIn.User is { } user)
            avatar.SetUser(user);
        stateController.RenderState(game);
    }

    public void SceneChanged(string sceneName)
    {
        inGameScene = sceneName == "Splash" || sceneName.Contains("InGame", StringComparison.Ordinal);
        Render();
    }

    protected override void WhenEnabled() =>
        UniduxWrapper.SubscribeToField(
            this,
            state => state.GetState<RoutesManagementState>().RouteConfig,
            screen =>
                Transform.AnchoredPosition = new(
                    0,
                    Theme.Space.BetweenBlocks + Height / 2 + (screen?.ShowNavbar == true ? ScreenFrame.NavigationBar : 0)
                )
        );

    protected override void WhenStarted()
    {
        popupButton.Clicked.AddListener(GoToTable);
        UniduxWrapper.SubscribeToField(this, state => state.GetState<GameListState>().currentGame, _ => Render(), skipInitialTrigger: true);
        OurSceneManager.AddListenOnSceneChanged(SceneChanged);
        SceneChanged(OurSceneManager.GetActiveScene());
    }

    protected override void WhenDestroyed() => OurSceneManager.RemoveListenOnSceneChanged(SceneChanged);

    void Render() => RenderGame(UniduxWrapper.State.GetState<GameListState>());

    static void GoToTable()
    {
        if (UniduxWrapper.State.GetState<GameListState>().currentGame is JObject game)
            GamesHelper.RedirectToGame((long)game["id"]!, recording: false);
    }
}
