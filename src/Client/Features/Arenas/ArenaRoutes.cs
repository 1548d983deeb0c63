/*
 * Connects the arenas' screen to navigation and to the server's channels. An arena's details can
 * be reached by route parameters or by a "zirovav" link, and both end in GoToArenaDetails.
 * ArenaPlace names the channel to listen to, from the state of ZirovavArena or GameStore.
 */
using System.Globalization;

[assembly: AtLoad<Quorzel.ArenaLinks>]
[assembly: Quorzel.Entry<Quorzel.ArenaPlace>]

namespace Quorzel;

sealed class ZirovavRouteRenderer : QuorzelRouteRenderer
{
    public override RouteUIConfiguration UIConfiguration { get; } =
        new()
        {
            Name = ZirovavArena.Screen,
            ShowNavbar = false,
            ShowMenuButton = false,
        };

    /// <summary>The way back leads through the screen's own pages first.</summary>
    public override bool ShouldLeaveRoute(string from, string to, bool fromBackButton) =>
        to != RoutesManager.LastRoute()?.Name || ZirovavArena.Instance?.UseBackButtonEvent(backToList: false) != true;

    /// <summary>
    /// A missing, unreadable, zero or negative id is ignored, and the screen opens without going to
    /// any details.
    /// </summary>
    public override void OnRouteLoad(long? moduleId, Dictionary<string, string>? parameters)
    {
        if (long.TryParse(parameters?.GetValueOrDefault("id"), CultureInfo.InvariantCulture, out var arena) && arena > 0)
            ZirovavArena.GoToArenaDetails(arena);
    }
}

abstract class ArenaLinks : IAtLoad
{
    public static void AtLoad() => Routes.Answer("zirovav", (queries, _) =>
        {
            // A link without an id opens the screen itself; one whose id is not a number does
            // nothing.
            if (queries["id"] is not { } id)
                OurSceneManager.GoToScene(ZirovavArena.Screen);
            else if (int.TryParse(id, CultureInfo.InvariantCulture, out var arena))
                ZirovavArena.GoToArenaDetails(arena);
        });
}

/// <summary>Whoever plays in an arena, or looks at the own one, is told of all that happens in it.</summary>
sealed class ArenaPlace : ScreenSubject
{
    /// <summary>The games that are played in arenas.</summary>
    static readonly string[] ArenaScenes = [ZirovavArena.GameModuleName];

    /// <summary>
    /// For active arena 57 this gives "arena/57" on the arenas' screen. In a game it takes the id
    /// from GameStore instead, and only until the local player has finished; null means no channel.
    /// </summary>
    public override string? ChannelOn(string screen) =>
        screen switch
        {
            ZirovavArena.Screen when ZirovavArena.IsInActiveArena => $"arena/{ZirovavArena.ArenaGame?.active_arena_id}",
            "InGame"
                when GameStore.IsArena() && ArenaScenes.Contains(GameStore.GetGameModuleName()) && !ZirovavArena.IsLocalPlayerFinished() =>
                $"arena/{GameStore.GetArenaId()}",
            _ => null,
        };
}
