using System.Runtime.CompilerServices;
using Newtonsoft.Json.Linq;
using Quorzel.Rules.Dominoes;

namespace Quorzel.LocalServer.Tables.Dominoes;

/// <summary>
/// Seven tiles each. Two players draw until they can play, more of them pass. Whoever is rid of his tiles gets the pips of the
/// others; if nobody can play, whoever holds fewest.
/// </summary>
sealed partial class DominoesGame : TableGame
{
    const int TilesEach = 7,
        Nobody = -1,
        Hidden = -1;

    static readonly TimeSpan DealShown = TimeSpan.FromSeconds(1.5),
        ScoreShown = TimeSpan.FromSeconds(7.5);

    readonly bool isPartnering;
    readonly int goal;
    readonly Chain chain = new();
    readonly List<Stone>[] hands;
    readonly List<Stone> drawer = [],
        table = [];
    readonly List<(int[] Points, int Winner)> rounds = [];
    readonly int[] scores;
    readonly HashSet<int>[] lacks;

    /// <summary>What each hand still held when the last round ended.</summary>
    Stone[][] leftOver = [];

    (int Left, int Right)? first;
    int turn = Nobody,
        opener = Nobody;
    bool isBlocked;

    DominoesGame(GameSetup setup, bool isPartnering)
        : base(setup)
    {
        this.isPartnering = isPartnering;
        Seats = isPartnering ? setup.Players(4) : setup.Players(2, 3, 4);
        goal = setup.Number("final_score", 100, 1, 500);
        hands = [.. Enumerable.Range(0, Seats).Select(_ => new List<Stone>())];
        lacks = [.. hands.Select(_ => new HashSet<int>())];
        scores = new int[isPartnering ? 2 : Seats];
    }

    [ModuleInitializer]
    internal static void Enter()
    {
        TableGames.Add("Dominoes", setup => new DominoesGame(setup, isPartnering: false));
        TableGames.Add("DominoesPartner", setup => new DominoesGame(setup, isPartnering: true));
    }

    public override int Seats { get; }

    public override IReadOnlyList<int> ToAct => turn < 0 ? [] : [turn];

    public override int PercentCompleted => Math.Min(100 * scores.Max() / goal, 100);

    public override void Deal()
    {
        do
        {
            var tiles = Tile.All.ToArray();
            Random.Shuffle(tiles);
            var stones = tiles.Select((tile, id) => new Stone(id, tile)).ToArray();
            for (var seat = 0; seat < Seats; seat++)
                Replace(hands[seat], stones[(seat * TilesEach)..((seat + 1) * TilesEach)]);
            Replace(drawer, stones[(Seats * TilesEach)..]);
        } while (rounds.Count == 0 && Opener() == Nobody);
        table.Clear();
        chain.Clear();
        foreach (var lacking in lacks)
            lacking.Clear();
        (first, isBlocked, turn) = (null, false, Nobody);
        State = TableState.Dealing;
        Pause = DealShown;
    }

    public override void Continue()
    {
        Pause = null;
        if (State == TableState.BetweenHands)
        {
            if (Setup.Quick || scores.Max() >= goal)
                State = TableState.Over;
            else
                Deal();
            return;
        }
        State = TableState.Playing;
        turn = rounds.Count == 0 ? Opener() : opener;
    }

    public override Outcome Act(int seat, JObject action)
    {
        if (seat != turn)
            return Outcome.Ignored;
        switch ((string?)action["action"])
        {
            case "move_stone":
                return Lay(seat, (int?)action["card"] ?? Hidden, (string?)action["direction"]) ? Outcome.Done : Outcome.Refused;
            case "take_stone" when MustDraw(seat) && drawer.Find(stone => stone.Id == (int?)action["card_id"]) is { } drawn:
                Note(seat);
                drawer.Remove(drawn);
                hands[seat].Add(drawn);
                return Outcome.Done;
            case "pass" when !CanPlay(seat) && !MustDraw(seat):
                Note(seat);
                GoOn();
                return Outcome.Done;
            default:
                return Outcome.Ignored;
        }
    }

    public override bool EndWith(IReadOnlyList<int> wanted)
    {
        if (wanted.Count < scores.Length)
            return false;
        for (var side = 0; side < scores.Length; side++)
            scores[side] = wanted[side];
        (State, turn, Pause) = (TableState.Over, Nobody, null);
        return true;
    }

    public override bool IsSentInPieces(string path) => path == "hs.stacks";

    /// <summary>Who begins: whoever holds the double six, and between two players else the highest double.</summary>
    int Opener()
    {
        for (var pips = Tile.MostPips; pips >= (Seats == 2 ? 0 : Tile.MostPips); pips--)
        {
            var holder = Array.FindIndex(hands, hand => hand.Exists(stone => stone.Tile == new Tile(pips, pips)));
            if (holder >= 0)
                return holder;
        }
        return Nobody;
    }

    bool CanPlay(int seat) => hands[seat].Exists(stone => MayLay(seat, stone.Tile));

    bool MayLay(int seat, Tile tile) => chain.IsEmpty && rounds.Count == 0 ? tile == Highest(seat) : chain.Takes(tile);

    Tile Highest(int seat) => hands[seat].Select(stone => stone.Tile).Where(tile => tile.IsDouble).MaxBy(tile => tile.High);

    bool MustDraw(int seat) => Seats == 2 && drawer.Count > 0 && !CanPlay(seat);

    /// <summary>Everybody has seen what a seat does not have.</summary>
    void Note(int seat) => lacks[seat].UnionWith([chain[ChainEnd.Left], chain[ChainEnd.Right]]);

    bool Lay(int seat, int value, string? direction)
    {
        if (hands[seat].Find(stone => stone.Tile.Value == value) is not { } stone || !MayLay(seat, stone.Tile))
            return false;
        var isFirst = chain.IsEmpty;
        if (!chain.Lay(stone.Tile, direction == "left" ? ChainEnd.Left : ChainEnd.Right))
            return false;
        if (isFirst)
            first = chain.Tiles.First();
        hands[seat].Remove(stone);
        table.Add(stone);
        if (hands[seat].Count == 0)
            End(seat);
        else
            GoOn();
        return true;
    }

    void GoOn()
    {
        turn = (turn + 1) % Seats;
        isBlocked = drawer.Count == 0 || Seats > 2 ? Enumerable.Range(0, Seats).All(seat => !CanPlay(seat)) : false;
        if (isBlocked)
            End(Nobody);
    }

    void End(int winner)
    {
        var pips = hands.Select(hand => hand.Sum(stone => stone.Tile.Pips)).ToArray();
        var sides = isPartnering ? [pips[0] + pips[2], pips[1] + pips[3]] : pips;
        var side =
            winner == Nobody ? Array.IndexOf(sides, sides.Min())
            : isPartnering ? winner % 2
            : winner;
        if (winner == Nobody && sides.Count(sum => sum == sides.Min()) > 1)
            side = Nobody;

        var points = new int[sides.Length];
        if (side != Nobody)
            scores[side] += points[side] = sides.Where((_, other) => other != side).Sum();
        leftOver = [.. hands.Select(hand => hand.ToArray())];
        rounds.Add((points, side));
        opener =
            winner != Nobody ? winner
            : side != Nobody ? side
            : turn;
        (State, turn, Pause) = (TableState.BetweenHands, Nobody, ScoreShown);
    }

    static void Replace(List<Stone> stones, IEnumerable<Stone> with)
    {
        stones.Clear();
        stones.AddRange(with);
    }

    /// <param name="Id">By which clients know it; it tells nothing of the tile.</param>
    sealed record Stone(int Id, Tile Tile);
}
