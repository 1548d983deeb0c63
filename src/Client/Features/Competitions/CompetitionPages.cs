using Quorzel.Models;

namespace Quorzel;

/// <summary>Where competitions are listed. Games with rooms have the platform's, the players' and all others under the first three.</summary>
enum CompetitionPage
{
    New,
    InProgress,
    Finished,
    Mine,

    /// <summary>The player's own, of all games.</summary>
    MineEverywhere,
}

static class CompetitionPages
{
    /// <summary>The id of what is no competition, but the heading of those that are over.</summary>
    const long Heading = -2;

    static readonly Competition heading = new() { id = Heading };

    public static bool IsHeading(Competition competition) => competition.id == Heading;

    public static bool HasRooms(State state) =>
        SignedIn.Settings?.shown_rooms_game_modules?.Contains(state.GetState<CompetitionState>().gameModule ?? "") == true;

    /// <summary>The player holds it, plays in it, or wants to.</summary>
    public static bool IsMine(Competition competition) =>
        competition.mine == true || SignedIn.Is(competition.user) || CompetitionsHelper.MyCompetitionUser(competition) is not null;

    /// <summary>What stays the same when a competition changes. Quick ones have no number yet.</summary>
    public static (long, long) Identify(Competition competition) =>
        (competition.duvaEvent?.id ?? 0, competition.rapid_competition == true ? -competition.rapid_competition_id - 10 : competition.id);

    /// <summary>Filtered and sorted as the player wants them.</summary>
    public static List<Competition> Fill(CompetitionPage page, State state)
    {
        if (state.GetState<CompetitionState>().Competitions is not { Length: > 0 } all)
            return [];
        var hasRooms = HasRooms(state);
        return page switch
        {
            CompetitionPage.New =>
            [
                .. Events(state),
                .. Choose(competition => IsNew(competition) && (!hasRooms || CompetitionsHelper.IsSystemCompetition(competition))),
            ],
            CompetitionPage.InProgress when hasRooms => Choose(competition =>
                IsNew(competition) && !CompetitionsHelper.IsSystemCompetition(competition)
            ),
            CompetitionPage.InProgress => Choose(HasBegun),
            CompetitionPage.Finished when hasRooms && Choose(IsOver, "Finished") is { Count: > 0 } over =>
            [
                .. Choose(HasBegun),
                heading,
                .. over,
            ],
            CompetitionPage.Finished when hasRooms => Choose(HasBegun),
            CompetitionPage.Finished => Choose(IsOver, "Finished"),
            _ => Choose(competition => competition.mine == true),
        };

        List<Competition> Choose(Func<Competition, bool> belongs, string tab = "New") =>
            CompetitionsHelper.SortComps(state, tab, CompetitionsHelper.FilterComps(state, [.. all.Where(belongs)]));
    }

    static bool IsNew(Competition competition) => competition.round == 0;

    static bool HasBegun(Competition competition) => competition.round >= 1;

    static bool IsOver(Competition competition) => competition.round == -1;

    /// <summary>The last one first.</summary>
    static IEnumerable<Competition> Events(State state) =>
        SignedIn.Settings is { competition_duva_event: true }
            ? Enumerable
                .Reverse(state.GetState<CompetitionState>().CompetitionsDuva ?? [])
                .Select(found => new Competition { duvaEvent = found })
            : [];
}
