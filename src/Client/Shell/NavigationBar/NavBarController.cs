using Quorzel.Interface;
using Utilities.Patterns;

namespace Quorzel;

/// <summary>The bar at the bottom with the tabs of the application. It comes with home and the tabs' screens, and goes with all others.</summary>
public sealed partial class NavBarController : Singleton<NavBarController>
{
    const float ShownAt = 185,
        HiddenAt = -120;
    const double SlideTime = 0.5,
        BeforeShowing = 0.25;

    public required SceneObject container { get; init; }
    public required Canvas canvas { get; init; }
    public required IReadOnlyList<NavBarTab> tabs { get; init; }

    /// <summary>On short screens the bar stands lower, without the room below its words.</summary>
    static float Raised => UprightCanvas.Between(ShownAt - 24, ShownAt);

    List<TabCount> counts = [];
    bool isActive;

    public bool isBarActive() => isActive;

    /// <summary>Brings the bar in, or takes it away, unless it is so already.</summary>
    public void Show(bool isShown)
    {
        if (isShown && !isActive)
            StartNavBar();
        else if (!isShown && isActive)
            CloseNavBar();
    }

    public void StartNavBar()
    {
        shouldShowAllGamesTooltip = IsTipDue();
        container.SetActive(true);
        SlideTo(Raised).Ease(Ease.InOutBack).After(BeforeShowing).OnComplete(() => RenderAllGamesToolTip(OurSceneManager.GetActiveScene()));
        isActive = true;
        ShowCounts();
        foreach (var tab in tabs)
        {
            if (tab != current && IsLocked(tab.Screen))
                tab.Lock();
        }
    }

    public void CloseNavBar()
    {
        SlideTo(HiddenAt);
        RenderAllGamesToolTip("Closed");
        isActive = false;
    }

    /// <summary>Puts the bar above the light boxes, until <see cref="RestoreOriginalSortingLayer"/>.</summary>
    public void ApplyLightboxSortingLayer() => (canvas.SortingLayer, canvas.SortingOrder) = (SortingLayer.Lightbox, 2);

    public void RestoreOriginalSortingLayer() => (canvas.SortingLayer, canvas.SortingOrder) = (SortingLayer.SideBar, 0);

    /// <summary>A tab, to be lifted above a light box; none for a screen without one.</summary>
    public NavBarButton? FindButton(string screen)
    {
        if (Find(screen) is not { } tab)
            return null;
        var button = tab.Object.GetOrAdd<NavBarButton>();
        button.button = tab.Object;
        return button;
    }

    protected override void WhenEnabled() =>
        UniduxWrapper.SubscribeToField(
            this,
            state => state.GetState<RoutesManagementState>().RouteConfig,
            Render,
            skipInitialTrigger: true
        );

    protected override void WhenResized()
    {
        if (isActive)
            SlideTo(Raised);
    }

    protected override void WhenStarted() => SettingsReducer.On(this, _ => ShowCounts());

    /// <summary>The screen itself says whether the bar belongs to it.</summary>
    void Render(RouteUIConfiguration? configuration)
    {
        if (configuration is null)
            return;
        Show(configuration.ShowNavbar);
        // The older router marks the tab itself: it may be asked for silence.
        if (RoutesManagerHelper.ShouldUseNewRouteManager())
            SetButtonState(configuration.Name, muteNavButtonSound: false);
    }

    /// <summary>Ends the way that the bar may still be on.</summary>
    Tween SlideTo(float height)
    {
        Tweens.Kill(container.Transform);
        return container.Transform.AnchoredMoveYTo(height, SlideTime);
    }

    void ShowCounts()
    {
        foreach (var tab in tabs)
        {
            var offered = counts.Where(count => count.Tab == tab.Screen && count.IsOffered);
            tab.ShowCount(IsLocked(tab.Screen) ? 0 : offered.Sum(count => count.Count));
        }
    }

    NavBarTab? Find(string screen) => tabs.FirstOrDefault(tab => tab.Screen == screen);
}
