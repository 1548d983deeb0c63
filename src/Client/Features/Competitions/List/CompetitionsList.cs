using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel;

/// <summary>One page of a game's competitions. Pulled down, it asks for news.</summary>
sealed class CompetitionsList : Component
{
    public required CompetitionPage Page { get; init; }
    public required ItemList<Competition, CompetitionBox> Rows { get; init; }

    /// <summary>Seconds after which the server has closed what was to begin.</summary>
    const int UntilClosed = 2;

    /// <summary>Those whose time was up when the list was last asked for.</summary>
    readonly HashSet<long> late = [];

    (string? Sort, bool Shuffle, bool Start) order;

    public static ListView Build(CompetitionPage page)
    {
        var rows = Cards(page);
        var list = new CompetitionsList { Page = page, Rows = rows };
        return new ListView($"{page}Content", rows)
        {
            Empty = new NothingHere("trophy", "competitions.none"),
            Pulled = { list.ThrottleGettingCompetitions },
            Components = { list },
        };
    }

    public static ItemList<Competition, CompetitionBox> Cards(CompetitionPage page)
    {
        var rows = new ItemList<Competition, CompetitionBox>();
        rows.Parameters.NewRowsAFrame = 2;
        rows.Parameters.Template!.Get<CompetitionBox>()!.Page = page;
        return rows;
    }

    protected override void WhenEnabled()
    {
        UniduxWrapper.Subscribe(this, [CompetitionReducer.name], UpdateList, useTakeUntilDisable: true);
        CallLater(AskOnceLate, 1, every: 1);
    }

    protected override void WhenDisabled() => CancelCalls(AskOnceLate);

    void AskOnceLate()
    {
        var isNews = false;
        foreach (var competition in Rows.Data)
            isNews |= CompetitionBox.SecondsUntil(competition) <= -UntilClosed && late.Add(competition.id);
        if (isNews)
            CompetitionActions.GetCompetitions(onFailure: null, onSuccess: null);
    }

    void UpdateList(State state)
    {
        var list = state.GetState<CompetitionState>();
        if (list.Competitions is null)
        {
            if (Rows.Data.Count > 0)
                Rows.Data.Reset([]);
            Object.Get<ListState>()!.IsLoading = true;
            return;
        }
        var (competitions, now) = (CompetitionPages.Fill(Page, state), (list.sortType, list.autoShuffleFilter, list.autoStartFilter));
        if (order == now)
            Rows.Data.Update(competitions, CompetitionPages.Identify);
        else
            Rows.Data.Reset(competitions);
        order = now;
    }

    void ThrottleGettingCompetitions()
    {
        var (note, isAsked) = (Object.Get<PullToRefresh>()!, false);
        EventsManager.CompetitionsThrottleInit();
        EventsManager.competitionsListThrotller.OnNext(() =>
        {
            isAsked = true;
            CompetitionActions.GetCompetitions(onFailure: note.End, onSuccess: null);
        });
        if (!isAsked)
            note.End();
    }
}
