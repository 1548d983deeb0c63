using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Tables;

namespace Quorzel.LocalServer.Features;

/// <summary>The tables of a competition, round by round. Half of the players of each go on to the next.</summary>
sealed class Bracket
{
    readonly BracketGame[] games;

    /// <param name="firstId">Ids of games and seats count from it.</param>
    public Bracket(long firstId, int rounds, int seatsPerGame)
    {
        games =
        [
            .. Enumerable
                .Range(0, rounds)
                .SelectMany(round => Enumerable.Range(0, 1 << (rounds - 1 - round)).Select(index => (round, index)))
                .Select(
                    (place, i) =>
                        new BracketGame(
                            firstId + i,
                            place.round,
                            place.index,
                            [.. Enumerable.Range(0, seatsPerGame).Select(seat => new BracketSeat((firstId + i) * 10 + seat, seat))]
                        )
                ),
        ];
    }

    public IReadOnlyList<BracketGame> Games => games;

    public BracketGame Final => games[^1];

    /// <summary>Where players sit down as they join.</summary>
    public IEnumerable<BracketSeat> FirstSeats => Round(0).SelectMany(game => game.Seats);

    public BracketSeat? FreeSeat => FirstSeats.FirstOrDefault(seat => seat.Entrant is null);

    public IEnumerable<BracketGame> Round(int round) => games.Where(game => game.Round == round);

    /// <summary>Puts those who have won into the next round: partners stay partners, since they sit two seats apart.</summary>
    public void Advance(BracketGame game, IReadOnlyList<Entrant> winners)
    {
        game.Winners = winners;
        if (Round(game.Round + 1).ElementAtOrDefault(game.Index / 2) is not { } next)
            return;
        for (var i = 0; i < winners.Count; i++)
            next.Seats[2 * i + game.Index % 2].Entrant = winners[i];
    }

    public void Shuffle(Random random)
    {
        var seats = FirstSeats.ToList();
        Entrant?[] entrants = [.. seats.Select(seat => seat.Entrant)];
        random.Shuffle(entrants);
        foreach (var (seat, entrant) in seats.Zip(entrants))
            seat.Entrant = entrant;
    }
}

/// <summary>A table of the bracket, at which a drawn game is played again.</summary>
sealed record BracketGame(long Id, int Round, int Index, IReadOnlyList<BracketSeat> Seats)
{
    /// <summary>None before its round.</summary>
    public Table? Table { get; set; }

    /// <summary>Null until somebody has won.</summary>
    public IReadOnlyList<Entrant>? Winners { get; set; }

    /// <summary>How each game ended that was played here, by the id of its table.</summary>
    public List<(long Table, GameResult Result)> Played { get; } = [];

    public string State =>
        Winners is not null ? "finished"
        : Table is not null ? "running"
        : "not_created";

    public BracketSeat? SeatOf(Account player) => Seats.FirstOrDefault(seat => seat.Entrant?.Player == player);
}

sealed record BracketSeat(long Id, int Index)
{
    public Entrant? Entrant { get; set; }
}
