using Newtonsoft.Json.Linq;

namespace Quorzel.LocalServer.Tables.Tricks;

/// <summary>Before the first hand somebody chooses who plays on his side, and whoever is chosen may refuse.</summary>
sealed class Partnering(int seats, Random random)
{
    public const string State = "partnering";

    readonly int chooser = random.Next(seats);
    readonly HashSet<int> refused = [];
    readonly List<int> accepted = [];
    int[] chosen = [];
    IReadOnlyList<int>? seating;

    public bool IsSettled => chosen.Length > 0 && accepted.Count == chosen.Length;

    public IReadOnlyList<int> ToAct => chosen.Length == 0 ? [chooser] : [.. chosen.Except(accepted)];

    /// <summary>For each seat, who sits there now: partners have every second one, and the first is the host's.</summary>
    int[] SeatingFrom(int host)
    {
        var seating = new int[seats];
        int[] others = [.. Enumerable.Range(1, seats - 1).Select(After).Except(chosen)];
        int[] side = [chooser, .. chosen];
        for (var i = 0; i < seats; i++)
            seating[i] = i % 2 == 0 ? side[i / 2] : others[i / 2];
        var first = Array.IndexOf(seating, host);
        return [.. seating[first..], .. seating[..first]];
    }

    int Wanted => seats / 2 - 1;

    /// <param name="host">The seat of the table's host.</param>
    /// <param name="begin">Deals the first hand, once all have agreed.</param>
    public Outcome Act(int seat, JObject action, int host, Action begin) =>
        !ToAct.Contains(seat)
            ? Outcome.Ignored
            : (string?)action["action"] switch
            {
                "choose" when chosen.Length == 0 => Choose(action["partners"] as JArray ?? []),
                "accept" when chosen.Length > 0 => Answer(seat, (bool?)action["accept"] == true, host, begin),
                _ => Outcome.Ignored,
            };

    /// <summary>As <see cref="TableGame.TakeSeating"/> wants it.</summary>
    public IReadOnlyList<int>? TakeSeating()
    {
        var taken = seating;
        seating = null;
        return taken;
    }

    /// <summary>What an opponent does, who plays with anybody.</summary>
    public JObject Choose()
    {
        if (chosen.Length > 0)
            return new() { ["action"] = "accept", ["accept"] = true };
        int[] others = [.. Enumerable.Range(1, seats - 1).Select(After)];
        random.Shuffle(others);
        return new() { ["action"] = "choose", ["partners"] = new JArray(others.OrderBy(refused.Contains).Take(Wanted)) };
    }

    public void Describe(JObject state)
    {
        state["partner_chooser"] = chooser;
        state["partner_with"] = new JArray(chosen);
        state["accepted_partnering"] = new JArray(accepted);
    }

    Outcome Choose(JArray partners)
    {
        int[] wanted = [.. partners.Select(seat => (int)seat).Distinct()];
        if (wanted.Length != Wanted || wanted.Any(seat => seat < 0 || seat >= seats || seat == chooser))
            return Outcome.Refused;
        chosen = wanted;
        return Outcome.Done;
    }

    Outcome Answer(int seat, bool accepts, int host, Action begin)
    {
        if (accepts)
        {
            accepted.Add(seat);
            if (!IsSettled)
                return Outcome.Done;
            seating = SeatingFrom(host);
            begin();
            return Outcome.Done;
        }
        refused.Add(seat);
        accepted.Clear();
        chosen = [];
        // The chooser's client has put its question away, and asks again only when all is new.
        seating = [.. Enumerable.Range(0, seats)];
        return Outcome.Done;
    }

    int After(int places) => (chooser + places) % seats;
}
