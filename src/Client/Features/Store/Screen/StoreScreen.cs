/*
 * Builds the store's scene: a frame with info bar and navigation bar around an empty page.
 * StoreTabManager holds the same page and fills it with the tabs when it is created, so no content
 * is added here. StoreRouteRenderer sits on the root beside it and tells the router which bars and
 * buttons go with the screen.
 */
using Quorzel.Interface;

[assembly: Template<Quorzel.Store.StoreScreen>("Scenes/Store")]

namespace Quorzel.Store;

abstract class StoreScreen : ITemplate
{
    public static SceneObject Build()
    {
        // Made before the tree because the manager and the frame must share it; the flexible
        // height lets it take the room that is left.
        var page = new Column("Page") { ExpandsWidth = true, Components = { new LayoutElement { FlexibleHeight = 1 } } };
        var screen = new SceneObject("Store")
        {
            Components =
            {
                new StoreRouteRenderer(),
                new StoreTabManager { Page = page },
            },
            Children =
            {
                new ScreenFrame("Panel")
                {
                    HasInfoBar = true,
                    HasNavigationBar = true,
                    Content = { page },
                },
            },
        };
        screen.Transform.Fill();
        return screen;
    }
}

/// <summary>The store as the newer router sees it.</summary>
sealed class StoreRouteRenderer : QuorzelRouteRenderer
{
    public override RouteUIConfiguration UIConfiguration { get; } =
        new()
        {
            Name = "Store",
            ShowBackArrow = false,
            ShowMenuButton = false,
            ShowAvatarInsideInfoBar = true,
            ShowNavbar = true,
        };
}
