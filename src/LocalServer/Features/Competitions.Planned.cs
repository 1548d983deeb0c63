namespace Quorzel.LocalServer.Features;

// Those planned for a later hour outlive the server, until they begin.
sealed partial class Competitions
{
    bool hasTakenUp;

    PlannedCompetitions Planned => FileOf<PlannedCompetitions>("planned");

    void KeepIfPlanned(Competition competition)
    {
        var isPlanned = competition is { Plan.StartsAt: not null, State: Competition.Organizing };
        if (Planned.All.RemoveAll(kept => kept.Id == competition.Id) == 0 && !isPlanned)
            return;
        if (isPlanned)
            Planned.All.Add(PlannedCompetition.Of(competition));
        Save(Planned);
    }

    /// <summary>Those of the last run of the server. Where the hour has passed, everybody gets back what he has paid when he comes.</summary>
    void TakeUpPlanned()
    {
        if (hasTakenUp)
            return;
        hasTakenUp = true;
        foreach (var kept in Planned.All.ToList())
        {
            if (Restore(kept) is not { } competition)
            {
                Planned.All.Remove(kept);
                Save(Planned);
                continue;
            }
            all.Add(competition);
            if (competition.Plan.StartsAt <= State.Time.GetUtcNow())
            {
                Enter(competition, Competition.Cancelled);
                continue;
            }
            foreach (var player in Concerns(competition).ToList())
                Stakes.Renew(player, competition.Id);
            Organize(competition);
        }
    }

    /// <summary>
    /// Null if whoever held it is gone, or those it was for. An earlier version of the server, which knows nothing of it, gives
    /// back what was paid to everybody who comes: he has no part in it any more.
    /// </summary>
    Competition? Restore(PlannedCompetition kept)
    {
        if (State.Accounts.Find(kept.Organizer) is not { } organizer || !Stakes.Holds(organizer, kept.Id))
            return null;
        var (party, club) = (State.Features.Get<Parties>().PartyOf(organizer, kept.Group), State.Features.Get<Clubs>().Find(kept.Group));
        if (kept.Group != "" && party is null && club is null)
            return null;
        var competition = new Competition(
            kept.Id,
            kept.Plan with
            {
                Organizer = organizer,
                Party = party,
                Club = party is null ? club : null,
            }
        )
        {
            LastId = kept.LastId,
        };
        foreach (var place in kept.Places)
        {
            if (State.Accounts.Find(place.Player) is not { } player || !(player.IsResident || Stakes.Holds(player, kept.Id)))
                continue;
            var entrant = new Entrant(place.Id, player, place.At)
            {
                Status = place.Status,
                Ticket = place.Ticket,
                Source = place.Source,
                SourceId = place.SourceId,
            };
            (place.Seat is null ? competition.Requests : competition.Players).Add(entrant);
            if (competition.Bracket.FirstSeats.FirstOrDefault(seat => seat.Id == place.Seat) is { } seat)
                seat.Entrant = entrant;
        }
        return competition;
    }
}

sealed class PlannedCompetitions
{
    public List<PlannedCompetition> All { get; set; } = [];
}

/// <summary>A competition as it is kept.</summary>
/// <param name="Plan">Without those whom it names.</param>
/// <param name="Group">The club or party that it is for, if any.</param>
sealed record PlannedCompetition(
    long Id,
    CompetitionPlan Plan,
    long Organizer,
    string Group,
    long LastId,
    IReadOnlyList<PlannedPlace> Places
)
{
    public static PlannedCompetition Of(Competition competition) =>
        new(
            competition.Id,
            competition.Plan with
            {
                Organizer = null,
                Club = null,
                Party = null,
            },
            competition.Plan.Organizer!.Id,
            $"{competition.Plan.Party?.Id ?? competition.Plan.Club?.Id}",
            competition.LastId,
            [
                .. competition
                    .Players.Concat(competition.Requests)
                    .Select(entrant => new PlannedPlace(
                        entrant.Id,
                        entrant.Player.Id,
                        entrant.At,
                        entrant.Status,
                        competition.Bracket.FirstSeats.FirstOrDefault(seat => seat.Entrant == entrant)?.Id,
                        entrant.Ticket,
                        entrant.Source,
                        entrant.SourceId
                    )),
            ]
        );
}

/// <param name="Seat">None for whoever has only asked for one.</param>
sealed record PlannedPlace(long Id, long Player, DateTimeOffset At, string Status, long? Seat, int? Ticket, string? Source, long? SourceId);
