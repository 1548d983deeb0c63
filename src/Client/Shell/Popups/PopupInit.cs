/*
 * Ties the popup queue to the life of the application. While enabled it follows the shared state
 * for resets, routes and waiting tables; from its start until it is destroyed it also listens to
 * scene changes and to the event that dismisses a screen's popups. It takes the next popup from
 * the queue only while none from there is on screen.
 */
namespace Quorzel.Shared.UI.Popups.Core;

/// <summary>Offers queued popups at every change of screen, clears all when the application starts again, and opens those that a route names.</summary>
public sealed class PopupInit : Component
{
    static readonly PerRun<bool> isQueueLoaded = new(() => false);

    string currentScene = "";

    protected override void WhenEnabled()
    {
        UniduxWrapper.SubscribeToField(
            this,
            state => state.GetState<RoutesManagementState>().IsSplashReseting,
            HandleSplashResetting,
            skipInitialTrigger: true
        );
        UniduxWrapper.SubscribeToField(
            this,
            state => state.GetState<RoutesManagementState>().RouteConfig,
            HandlePopupData,
            skipInitialTrigger: true
        );
        UniduxWrapper.Follow(
            this,
            _ => PopupsScheduler.IsTableWaiting,
            isWaiting =>
            {
                // A waiting table goes first; the queue moves on once the wait is over.
                if (isWaiting)
                    PopupsScheduler.LetGoToTable();
                else if (!PopupsScheduler.IsPopupFromQueueOnScreen())
                    PopupsScheduler.Dequeue();
            }
        );
    }

    protected override void WhenStarted()
    {
        PopupsScheduler.ForgetLost();
        // The flag belongs to the run and not to the component, so a second instance does not load
        // the queue again.
        if (!isQueueLoaded.Value)
            PopupsScheduler.LoadQueue();
        isQueueLoaded.Value = true;
        OurSceneManager.AddListenOnSceneChanged(OnSceneChanged);
        // The present scene is handled by hand, after the queue is loaded. Since currentScene is
        // still empty, it counts as a change and can bring up the first popup.
        OnSceneChanged(OurSceneManager.GetActiveScene());
        SharedEvents.DismissScreenPopups.Add(LeaveScreen);
    }

    protected override void WhenDestroyed()
    {
        OurSceneManager.RemoveListenOnSceneChanged(OnSceneChanged);
        SharedEvents.DismissScreenPopups.Remove(LeaveScreen);
    }

    void OnSceneChanged(string newScene)
    {
        // One table may have led to the next.
        PopupsScheduler.ClearScreen();
        // A scene that follows itself is cleared, but takes nothing from the queue.
        if (newScene != currentScene && !PopupsScheduler.IsPopupFromQueueOnScreen())
            PopupsScheduler.Dequeue();
        currentScene = newScene;
    }

    static void LeaveScreen()
    {
        PopupsScheduler.DismissAll();
        PopupsScheduler.LeaveScreen();
    }

    static void HandleSplashResetting(bool isResetting)
    {
        // Only the turn to true clears; the turn back does nothing.
        if (!isResetting)
            return;
        PopupsScheduler.DismissAll();
        PopupsScheduler.ClearQueue();
    }

    static void HandlePopupData(RouteUIConfiguration? config)
    {
        // The ID is made from the path, so the same link gives the same ID each time.
        if (config?.UrlParameters is { } values && values.TryGetValue("popup", out var path))
            LinkedPopup.Show("popup_link_" + path, path, values!);
    }
}
