using Quorzel.Home;
using Quorzel.Shared.UI.Popups;

namespace Quorzel;

/// <summary>The menu at the side of a table, which <see cref="SideMenuButton"/> opens.</summary>
public sealed partial class MiniSideBarController : Component
{
    const float ShownAt = 165, HiddenAt = -122;
    const double SlideTime = 0.3;

    static readonly PerRun<MiniSideBarController?> instance = new(() => null);

    [ReturnsAlive]
    public static MiniSideBarController? ins => instance.Value.OrNull();

    public required QuorzelGenericButton closeButton { get; init; }
    public required QuorzelGenericButton notifButton { get; init; }
    public required QuorzelGenericButton radioButton { get; init; }
    public required QuorzelGenericButton compButton { get; init; }
    public required Transform rectTransform { get; init; }

    /// <summary>Without any there is no way to open the menu.</summary>
    public static bool HasEntries => HasRadio || HasNotifications || RoutesManagerHelper.IsRoute("AllCompetitions");

    static bool HasRadio => QuorzelRadio.Instance?.IsAvailable() == true;

    static bool HasNotifications => Resources.HasTemplate("Notifications/FilteredNotificationView");

    public void Open()
    {
        rectTransform.Object.SetActive(true);
        SlideTo(ShownAt);
        CommonPopupsHelper.DismissNotificationsPopup();
        notifButton.Object.SetActive(HasNotifications);
        radioButton.Object.SetActive(HasRadio);
        CheckCompetitionButton();
    }

    public void Close()
    {
        if (rectTransform.Object.ActiveSelf)
            SlideTo(HiddenAt).OnComplete(() => rectTransform.Object.SetActive(false));
    }

    public void Toggle()
    {
        if (rectTransform.Object.ActiveSelf)
            Close();
        else
            OurSceneManager.OpenMiniSideBar();
    }

    /// <summary>Only games that have competitions lead to them.</summary>
    public void CheckCompetitionButton()
    {
        var modules = UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts?.engine_competition_game_modules;
        var game = UniduxWrapper.State.GetState<GameListState>().gameName;
        compButton.Object.SetActive(RoutesManagerHelper.IsRoute("AllCompetitions") && SignedIn.Settings is not { hide_competitions: true } && modules?.Contains(game!) == true);
    }

    protected override void WhenCreated() => instance.Value = this;

    protected override void WhenStarted()
    {
        closeButton.OnClick(Toggle);
        compButton.OnClick(HomeButtons.OpenCompetitionsList);
        radioButton.OnClick(() =>
        {
            Toggle();
            QuorzelRadio.Instance?.ShowPopUp();
        });
        notifButton.OnClick(() =>
        {
            CommonPopupsHelper.ShowNotificationsPopup();
            Toggle();
        });
    }

    Tween SlideTo(float place)
    {
        Tweens.Kill(rectTransform);
        return rectTransform.AnchoredMoveXTo(place, SlideTime).Ease(Ease.InCubic);
    }
}
