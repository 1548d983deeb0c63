using Quorzel.Interface;

[assembly: Template<Quorzel.GameEventsList>("GameEvents/GameEventsList")]

namespace Quorzel;

/// <summary>The elder list of events alone, by what becomes of them. <see cref="AllEvents"/> has taken its place.</summary>
sealed class GameEventsList : Component, ITemplate
{
    public required EventSections Sections { get; init; }

    public static SceneObject Build()
    {
        var sections = new EventSections("Events");
        var list = new SceneObject("GameEventsList")
        {
            Transform = { Size = new(Theme.CanvasWidth - 2 * Theme.Space.ScreenMargin, UprightCanvas.Shortest) },
            Components = { new GameEventsList { Sections = sections } },
            Children = { sections },
        };
        return list;
    }

    protected override void WhenEnabled()
    {
        GameEventActions.GetGameEventsList();
        UniduxWrapper.Follow(
            this,
            state => state.GetState<GameEventState>().eventsList,
            events =>
            {
                Sections.Clear();
                foreach (var found in events ?? [])
                {
                    var card = GameEventBox.Build();
                    Sections.Add(card, found.starts_at, found.state == "ended");
                    card.Get<GameEventBox>()!.RenderEventBox(found, "GameEventsList");
                }
            }
        );
    }

    protected override void WhenDisabled() => UniduxWrapper.Dispatch(GameEventReducer.ActionCreator.UpdateGameEventsList(null));
}
