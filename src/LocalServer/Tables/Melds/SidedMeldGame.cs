using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Tables.Cards;

namespace Quorzel.LocalServer.Tables.Melds;

/// <summary>Two sides collect points by melds. A player may lay down as many as there are cards for.</summary>
abstract class SidedMeldGame(GameSetup setup, int seats, int rounds) : MeldGame(setup, seats, rounds)
{
    /// <summary>Clients know by a meld's number which seat has laid it down.</summary>
    const int PlacesEach = 100;

    readonly List<(int Seat, Pile Place)> places = [];
    readonly List<JArray> results = [];

    protected override bool IsPartnering => Seats > 2;

    protected override IReadOnlyCollection<int> Winners => Scores[0] == Scores[1] ? [] : SeatsOf(Scores[0] > Scores[1] ? 0 : 1);

    protected override Pile[] Places => [.. places.Select(place => place.Place)];

    /// <summary>Actions name cards by their id.</summary>
    protected override DealtCard? Find(int seat, JToken? name) => Hand(seat).Dealt.Find(card => card.Id == (int?)name);

    protected override JToken NameOf(int seat, Rules.Cards.Card card) => Hand(seat).Find(card)!.Id;

    protected override Pile FreePlace(int seat)
    {
        Pile[] mine = [.. places.Where(place => place.Seat == seat).Select(place => place.Place)];
        if (Array.Find(mine, place => place.Count == 0) is { } free)
            return free;
        var added = Pile(NameOfPlace(seat, seat * PlacesEach + mine.Length), isOpen: true);
        places.Add((seat, added));
        return added;
    }

    protected virtual string NameOfPlace(int seat, int number) => $"stack_ontable_{number}";

    /// <summary>The melds that a side has laid down.</summary>
    protected IEnumerable<Pile> MeldsOf(int side) =>
        places.Where(place => place.Seat % 2 == side && place.Place.Count > 0).Select(place => place.Place);

    protected override IEnumerable<Pile> MeldsFor(int seat) => MeldsOf(seat % 2);

    /// <param name="points">By side.</param>
    protected void Pay(int winner, params int[] points)
    {
        results.Add([new JArray(points), winner, false]);
        Score(Enumerable.Range(0, Seats).Select(seat => points[seat % 2]));
    }

    protected override void DescribeGame(JObject state, JObject hand, Viewer viewer)
    {
        base.DescribeGame(state, hand, viewer);
        state["track_scores"] = new JArray(results);
        if (IsPartnering)
            state["team_scores"] = new JArray(Scores.Take(2));
    }
}
