/*
 * Lists the requests to join and sends the organizer's answer to each. RequestsRenderer follows
 * the competition in the store and updates the list's data, from which JoinRequestItem fills one
 * row per request. A press on a row goes back to the static HandlePlayer, which marks matching
 * notifications as seen and then sends "accept" or "reject". The row leaves when the store's
 * requests no longer hold it.
 */
using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel;

/// <summary>Those who have asked to join, for the organizer to let in, the first to ask above.</summary>
sealed class RequestsRenderer : Component
{
    const string NewRequest = "competition_admin_new_request";

    public required ItemList<CompetitionUser, JoinRequestItem> List { get; init; }

    public static SceneObject Build()
    {
        // The view and the renderer must share this one list: what the renderer writes into it is
        // what the view shows.
        var list = new ItemList<CompetitionUser, JoinRequestItem>();
        return new ListView("Requests", list)
        {
            Empty = new NothingHere("raise-hand", "in_competition.requests.none"),
            Components = { new RequestsRenderer { List = list } },
        };
    }

    /// <summary>His notifications of that player's request have done their work, whatever is decided.</summary>
    public static void HandlePlayer(string trigger, CompetitionUser request)
    {
        // Notifications are matched by the id of the user, whereas the answer below goes out under
        // the id of the request itself.
        var notes = UniduxWrapper
            .State.GetState<NotificationState>()
            .Notifications.Where(note => note.sub_category == NewRequest && note.data?.id == request.user?.id)
            .ToList();
        if (notes is { Count: > 0 })
            NotificationsActions.SetAllSeen(notes, NotificationsActions.COMPETITION_CATEGORY);
        CompetitionActions.HandlePlayer(trigger, request.competition_id, request.id);
    }

    protected override void WhenEnabled() =>
        UniduxWrapper.Follow(
            this,
            state => state.GetState<CompetitionState>().CurrentCompetition,
            competition =>
            {
                // Rows of those who still wait stay as they are: a press must not meet another one.
                var known = List.Data.ToDictionary(request => request.id);
                // Sorted by id, with known requests kept as the objects they were: if 3 and 5 are
                // listed and 7, 5, 3 arrive, the result is the old 3, the old 5 and the new 7. New
                // details of a known request are thus not taken over. Ids must be unique, or
                // ToDictionary throws. Without a competition the list empties.
                List.Data.Update(
                    [
                        .. (competition?.join_requests ?? [])
                            .OrderBy(request => request.id)
                            .Select(request => known.GetValueOrDefault(request.id, request)),
                    ],
                    request => request.id
                );
            }
        );
}

sealed class JoinRequestItem : Component, IRow<CompetitionUser>
{
    const float PictureSize = 108;
    const int BetweenPresses = 5000;

    public required PlayerName login { get; init; }
    public required PlayerPicture avatar { get; init; }
    public required IconButton accept { get; init; }
    public required IconButton reject { get; init; }

    public static SceneObject Build()
    {
        // The parts are made with the component and then placed in the row, so Show fills the very
        // objects that are seen.
        var item = new JoinRequestItem
        {
            login = new(Theme.Title3, alignment: Alignment.MiddleLeft),
            avatar = new(PictureSize),
            accept = new("Accept", "check") { Surface = Theme.Buttons.Green },
            reject = new("Reject", "close") { Surface = Theme.Buttons.SolidGrey },
        };
        return new ListRow("Request")
        {
            Height = ListRow.TwoLines,
            Start = item.avatar,
            Texts = { item.login },
            End = { item.reject, item.accept },
            Components = { item },
        };
    }

    /// <summary>
    /// Binds the row to one request, whose user must be present. Both handlers hold on to this
    /// request, so a press answers the player shown in the row.
    /// </summary>
    public void Show(CompetitionUser request)
    {
        login.Component.SetUser(request.user!, ItemsHelpers.DARK_BACKGROUND);
        avatar.Component.SetUser(request.user!);
        // The throttle keeps a quick second press from sending the same answer twice.
        accept.Component.OnClick(() => RequestsRenderer.HandlePlayer("accept", request), throttleDuration: BetweenPresses);
        reject.Component.OnClick(() => RequestsRenderer.HandlePlayer("reject", request), throttleDuration: BetweenPresses);
    }
}
