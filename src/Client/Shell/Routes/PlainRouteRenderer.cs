namespace Quorzel;

/// <summary>For screens that say nothing of the header and the bars: they are framed as by the older router.</summary>
sealed class PlainRouteRenderer(string name) : QuorzelRouteRenderer
{
    public override RouteUIConfiguration UIConfiguration { get; } = new()
    {
        Name = name,
        ShowBackArrow = HeaderTitle.HasBackArrow(name),
        ShowMenuButton = ScreenStack.IsGame(name),
        ShowInfoBar = InfoBarController.HasInfoBar(name),
        ShowAvatarInsideInfoBar = InfoBarController.ShouldShowWithAvatar(),
        ShowNavbar = VisitedRoutes.OrderedNavbarScenes.Contains(name),
    };

    protected override void WhenEnabled()
    {
        base.WhenEnabled();
        UIConfiguration.Title = I18n.RTL(HeaderTitle.GetSceneName());
    }
}
