/*
 * Shows who visited the player's profile, in a scene whose rows follow one list in the shared
 * state. The answer to a request, a pushed visit and a forgotten visitor each lead to a new list,
 * which Keep dispatches to the reducer. The screen and its rows ask VisitorsActions for changes
 * and do not write the list themselves. AtLoad has to run before the first Keep, as it registers
 * the reducer and the handler of pushes.
 */
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.Visitors.VisitorsScreen>("Scenes/Visitors")]
[assembly: BeforeFirstScene<Quorzel.Visitors.VisitorsState>]
[assembly: AtLoad<Quorzel.Visitors.VisitorsActions>]

namespace Quorzel.Visitors;

/// <summary>Who has looked at the player's profile, once it is known.</summary>
public sealed class VisitorsState : Slice<VisitorsState>
{
    /// <summary>
    /// Null until the first list is kept, which the screen tells apart from an empty list.
    /// </summary>
    public List<MinUser>? Players;
}

abstract class VisitorsActions : IAtLoad
{
    enum ActionType
    {
        Keep,
    }

    const string Question = "forget_visitor";

    public static void AtLoad()
    {
        UniduxWrapper.RegisterReducer(new Reducer());
        // The frame's first element is its name, so the visitor is the second. Leaving out the
        // same id before adding puts a returning visitor in front without listing them twice.
        MuxReceiver.Handle("profile_visited", frame =>
        {
            var visitor = Json.Read<MinUser>(frame[1])!;
            Keep([visitor, .. OthersThan(visitor)]);
        });
    }

    public static void Load(Action onFailure) =>
        QuorzelAPI.Ask("get", "visitors", onSuccess: answer => Keep(Json.Read<List<MinUser>>(answer["visitors"])!), onFailure: onFailure);

    public static void AskToForget(MinUser visitor) =>
        PopupsScheduler.Show(
            new BasePopup(Question)
            {
                Header = I18n.T("visitors.forget"),
                Buttons = [new() { Title = I18n.T("yes"), Callback = () => Forget(visitor) }],
            }
        );

    static void Forget(MinUser visitor)
    {
        // The question goes at once, but the visitor leaves the list only in the success callback,
        // so a failed request keeps them.
        PopupsScheduler.Dismiss(Question);
        QuorzelAPI.Ask("delete", $"visitors/{visitor.id}", onSuccess: _ => Keep([.. OthersThan(visitor)]));
    }

    /// <summary>
    /// Visitors count as the same by id alone, and a list not yet loaded counts as empty.
    /// </summary>
    static IEnumerable<MinUser> OthersThan(MinUser visitor) =>
        (UniduxWrapper.State.GetState<VisitorsState>().Players ?? []).Where(other => other.id != visitor.id);

    static void Keep(List<MinUser> players) => UniduxWrapper.Dispatch(ActionType.Keep, players);

    sealed class Reducer : TypedReducer<ActionType>
    {
        protected override void Apply(State state, ActionType type, object? payload) =>
            state.GetState<VisitorsState>().Players = (List<MinUser>?)payload;
    }
}

sealed class VisitorRow : Component, IRow<MinUser>
{
    public required PlayerName Login { get; init; }
    public required IconButton Forget { get; init; }

    public static SceneObject Build()
    {
        var row = new VisitorRow { Login = new(Theme.Title3, alignment: Alignment.MiddleLeft), Forget = new("Forget", "close") };
        return new ListRow("Visitor")
        {
            Texts = { row.Login },
            End = { row.Forget },
            Components = { row },
        };
    }

    public void Show(MinUser visitor)
    {
        Login.Component.SetUser(visitor, ItemsHelpers.DARK_BACKGROUND);
        Forget.Component.OnClick(() => VisitorsActions.AskToForget(visitor));
    }
}

sealed class VisitorsScreen : Component, ITemplate
{
    public required ItemList<MinUser, VisitorRow> Rows { get; init; }
    public required ListState List { get; init; }

    public static SceneObject Build()
    {
        var rows = new ItemList<MinUser, VisitorRow>();
        var list = new ListView("List", rows) { Empty = new NothingHere("friends", "visitors.none") };
        return new SceneObject("Visitors")
        {
            Components =
            {
                new VisitorsScreen { Rows = rows, List = list.Component },
            },
            Children = { new ScreenFrame("Panel") { Content = { list } } },
        };
    }

    protected override void WhenEnabled()
    {
        List.IsLoading = true;
        // A failed request leaves the list as it was, so Follow has nothing new to show and the
        // loading state must be ended here.
        VisitorsActions.Load(onFailure: () => List.IsLoading = false);
        UniduxWrapper.Follow(
            this,
            state => state.GetState<VisitorsState>().Players,
            players =>
            {
                if (players is not null)
                    Rows.Data.Update(players, player => player.id);
            }
        );
    }
}
