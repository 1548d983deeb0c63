/*
 * Switches between two forms of the bar, one plain and one with the avatar. Two ways lead to Show,
 * which does the switching: the route configuration in the store, followed from WhenEnabled on,
 * and EnableInfoBar, which goes by the screen's name. Other code reaches the bar through ins,
 * whose place is taken in WhenCreated.
 */
namespace Quorzel;

/// <summary>Shows the player's tokens under the header of those screens that have room for them.</summary>
public sealed partial class InfoBarController : Component
{
    static readonly string[] scenes =
    [
        "Home",
        "Store",
        "InCompetition",
        "InCompetitionNew",
        "AllCompetitions",
        "AllGames",
        "InClub",
        "InClubNew",
        "Clubs",
        "AllEvents",
        "Zirovav",
    ];

    static readonly PerRun<InfoBarController?> instance = new(() => null);

    /// <summary>None before the bar exists.</summary>
    public static InfoBarController? ins => instance.Value.OrNull();

    public required SceneObject infoBarObject { get; init; }
    public required SceneObject infoBarWithAvatar { get; init; }

    /// <summary>
    /// Home gets the plain bar whatever the setting says; Render makes no such exception.
    /// </summary>
    public void EnableInfoBar(string sceneName) => Show(HasInfoBar(sceneName), withAvatar: ShouldShowWithAvatar() && sceneName != "Home");

    public static bool HasInfoBar(string sceneName) => scenes.Contains(sceneName);

    public static bool ShouldShowWithAvatar() => SignedIn.Settings is { show_info_bar_with_avatar: true };

    protected override void WhenCreated() => TakePlace();

    /// <summary>
    /// The configuration already there is not rendered on subscribing, so the bar stays as it is
    /// until the next change.
    /// </summary>
    protected override void WhenEnabled() =>
        UniduxWrapper.SubscribeToField(
            this,
            state => state.GetState<RoutesManagementState>().RouteConfig,
            Render,
            skipInitialTrigger: true
        );

    protected override void WhenPaused(bool paused)
    {
        if (!paused)
            TakePlace();
    }

    void TakePlace()
    {
        // A bar that holds the place keeps it; asking again after a pause fills the place if it
        // has become empty.
        if (ins == null)
            instance.Value = this;
    }

    /// <summary>The screen itself says which bar it has; under the older router the player's settings have a say, too.</summary>
    void Render(RouteUIConfiguration? configuration) =>
        Show(
            configuration is { ShowInfoBar: true },
            configuration is { ShowAvatarInsideInfoBar: true } && (RoutesManagerHelper.ShouldUseNewRouteManager() || ShouldShowWithAvatar())
        );

    /// <summary>
    /// At most one of the two is active: with isShown false both are hidden, whatever withAvatar
    /// says.
    /// </summary>
    void Show(bool isShown, bool withAvatar)
    {
        infoBarObject.SetActive(isShown && !withAvatar);
        infoBarWithAvatar.SetActive(isShown && withAvatar);
    }
}
