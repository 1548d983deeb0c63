namespace Quorzel;

/// <summary>For screens that say nothing of the header and the bars.</summary>
sealed class PlainRouteRenderer(string name) : QuorzelRouteRenderer
{
    public override RouteUIConfiguration UIConfiguration { get; } =
        new()
        {
            Name = name,
            ShowBackArrow = HeaderTitle.HasBackArrow(name),
            ShowMenuButton = ScreenStack.IsGame(name),
            ShowInfoBar = InfoBarController.HasInfoBar(name),
            ShowAvatarInsideInfoBar = InfoBarController.ShouldShowWithAvatar(),
            ShowNavbar = OurSceneManager.HasNavBar(name),
        };

    protected override string Title => I18n.Written(HeaderTitle.GetSceneName(), HeaderTitle.LettersInLine);
}
