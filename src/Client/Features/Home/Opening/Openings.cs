[assembly: Template<Quorzel.clubsOnboarding>("Clubs/ClubsOnboarding")]
[assembly: Template<Quorzel.EventsOnboarding>("Events/EventsOnboarding")]

namespace Quorzel;

public sealed class clubsOnboarding : ScreenOpening, ITemplate
{
    protected override string Id => "clubs_onboarding";

    protected override string Screen => "Clubs";

    protected override string Sound => "unlocking_clubs";

    public static SceneObject Build() =>
        Build(
            "clubs",
            FTUE.Helpers.ClubsUnlockLevel(),
            ["clubs-1-together", "clubs-2-talk", "clubs-3-cup"],
            static parts => new clubsOnboarding
            {
                title = parts.Title,
                continueBtnCg = parts.Continue,
                continueButton = parts.Button,
                blocks = parts.Blocks,
            }
        );
}

public sealed class EventsOnboarding : ScreenOpening, ITemplate
{
    protected override string Id => "events_onboarding";

    protected override string Screen => "AllEvents";

    protected override string Sound => "unlocking_events";

    protected override string FirstSound => "trophy_road_movement";

    public static SceneObject Build() =>
        Build(
            "events",
            FTUE.Helpers.EventsUnlockLevel(),
            ["events-1-road", "events-2-season", "events-3-gifts"],
            static parts => new EventsOnboarding
            {
                title = parts.Title,
                continueBtnCg = parts.Continue,
                continueButton = parts.Button,
                blocks = parts.Blocks,
            }
        );
}
