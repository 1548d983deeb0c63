[assembly: AtLoad<Quorzel.EventLinks>]

namespace Quorzel;

sealed class AllEventsRouteRenderer : QuorzelRouteRenderer
{
    public override RouteUIConfiguration UIConfiguration { get; } =
        new()
        {
            Name = "AllEvents",
            ShowBackArrow = false,
            ShowMenuButton = false,
        };
}

/// <summary>An event by the number in its route.</summary>
class InEventRouteRenderer : QuorzelRouteRenderer
{
    public override RouteUIConfiguration UIConfiguration { get; } =
        new()
        {
            Name = "InEvent",
            ShowInfoBar = false,
            ShowAvatarInsideInfoBar = false,
            ShowNavbar = false,
            ShowMenuButton = false,
        };

    public override void OnRouteLoad(long? moduleId, Dictionary<string, string>? parameters)
    {
        if (moduleId is { } id)
            GameEventActions.GetGameEvent(id);
    }
}

abstract class EventLinks : IAtLoad
{
    public static void AtLoad()
    {
        Routes.Answer("game_events/expandable_list", (_, _) =>
            Routes.OpenThen("AllEvents", () => AllEvents.Instance?.EnableExpandableList(true))
        );
        Routes.Answer("competition_road/:id", (_, id) =>
        {
            if (long.TryParse(id, System.Globalization.CultureInfo.InvariantCulture, out var hunt))
                TreasureHunts.TreasureHuntActions.GetTreasureHunt(hunt, static () =>
                    Routes.OpenThen("InTreasureHunt", () => TreasureHunts.InTreasureHunt.Instance?.Render())
                );
            else
                OurSceneManager.GoToScene("AllEvents");
        });
        Routes.Answer("game_events/:id", (_, id) =>
        {
            if (int.TryParse(id, System.Globalization.CultureInfo.InvariantCulture, out var number))
                Routes.OpenThen("InEvent", () => GameEventActions.GetGameEvent(number));
            else
                OurSceneManager.GoToScene("AllEvents");
        });
    }
}
