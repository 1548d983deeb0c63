namespace Quorzel;

public sealed partial class OurSceneManager
{
    /// <summary>The screen before is home, or there is none.</summary>
    public static bool LeadsHome =>
        (IsNewer ? RoutesManager.LastRoute()?.Name : routesArray.ElementAtOrDefault(routesArray.Count - 2)) is null or Home;

    /// <param name="callback">Called once the screen before is on display.</param>
    public static void GetBack(Action? callback = null)
    {
        if (IsNewer)
            RoutesManager.GoBackFromRoute(fromBackButton: false, force: false, callback);
        else if (routesArray.Count < 2)
            return;
        else if (QuorzelRouteRenderer.Current?.LeadsBackTo is { } screen)
            GoBackTo(screen, QuorzelRouteRenderer.Current!.LeadsBackToId);
        else if (ScreenStage.Find<IStepsBack>()?.StepBack(Leave) != true)
            Leave();

        void Leave() => GoToScene(routesArray[^2], callback, getBack: true);
    }

    /// <param name="id">What the screen is to show. One that was left on the way to the table may do so already, or show another.</param>
    static void GoBackTo(string screen, long id) => GoToScene(screen, () =>
        {
            RemoveInGameScenes();
            if (id > 0 && QuorzelRouteRenderer.Current is { } shown && shown.PlaceId != id)
                shown.OnRouteLoad(id, null);
        });

    public static void GoToHome() => GoToScene(Home);

    /// <param name="popupName">The section to open, or "default".</param>
    public static void GoToStore(string popupName)
    {
        if (GetActiveScene() != Store)
            GoToScene(Store);
        SharedEvents.StoreSectionChosen.Raise(popupName);
    }

    public static void GoToStore(string activeTab, string windowName) => GoToStore(windowName);

    /// <summary>Forgets the tables that the player came through.</summary>
    public static void RemoveInGameScenes()
    {
        Now.Stack.Remove(ScreenStack.IsGame);
        ScreenStage.Drop(ScreenStack.IsGame);
    }

    public static void CreateLoadingRankedGameAnimation()
    {
        const string Name = "CanvasWaitingRankedGame";
        if (Scenes.Find("LightBoxCanvas") is { } canvas && canvas.FindDeepChild(Name) is null)
            Resources.Load<Template>("Loading/" + Name)!.Create(canvas).Name = Name;
    }
}
