using Quorzel.Rules.Zadezuza;

namespace Quorzel.Games.Zadezuza;

static class ZadezuzaHelper
{
    public static bool IsComplex => GameStore.gameModuleName == "ZadezuzaComplex";

    /// <summary>Whoever's turn it is has thrown a card.</summary>
    public static bool HasThrown => (bool)GameStore.Read("hs.threw", false);

    public static int Seats => GameStore.Exists("num_players") ? GameStore.GetNumPlayers() : 4;

    /// <summary>The seat to which a cell belongs; none for the common track.</summary>
    public static int? OwnerOf(int cell)
    {
        if (cell < 0)
            return MarbleBoard.SeatOf(-cell - 1);
        for (var seat = 0; seat < Seats; seat++)
        {
            var lane = MarbleBoard.LaneOf(seat, Seats);
            if (cell == MarbleBoard.StartOf(seat, Seats) || (cell >= lane && cell < lane + MarbleBoard.MarblesEach))
                return seat;
        }
        return null;
    }

    /// <summary>Whether the player's partner sits there.</summary>
    public static bool IsMineOrPartners(int seat) => Seats == 4 ? (seat - GameStore.GetMyIndex()) % 2 == 0 : seat == GameStore.GetMyIndex();

    /// <summary>The cells of a known move, one for each step.</summary>
    public static IReadOnlyList<int> GetPathFromPos(int seat, int from, int to)
    {
        var goesBack = MarbleBoard.IsTrack(from) && to == (from + MarbleBoard.Track - 4) % MarbleBoard.Track;
        var path = new List<int>();
        for (var cell = from; cell != to && path.Count < MarbleBoard.Track; )
            path.Add(cell = MarbleBoard.Next(cell, seat, Seats, goesBack, mayEnter: MarbleBoard.IsLane(to)));
        return path;
    }

    /// <param name="delay">In seconds.</param>
    public static void PlaySound(string name, float delay = 0) => SoundManager.PlaySound("Zadezuza/" + name, delay: delay);
}
