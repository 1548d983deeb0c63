using System.Text.Json;

namespace Quorzel.Rules.Deal;

/// <summary>The card list of a game. A card's place in it is the value by which the state names it.</summary>
public sealed class DealCards
{
    static readonly JsonSerializerOptions asWritten = new() { PropertyNameCaseInsensitive = true };

    readonly Dictionary<string, int[]> rents;
    readonly Dictionary<string, int> powers;

    DealCards(File file) => (All, rents, powers) = (file.Cards, file.Rents, file.Stop_action_powers);

    public IReadOnlyList<DealCard> All { get; }

    public DealCard this[int value] => All[value];

    public static DealCards Read(string json) => new(JsonSerializer.Deserialize<File>(json, asWritten)!);

    /// <summary>The rent for one property of that colour, for two, and so on.</summary>
    public IReadOnlyList<int> RentsOf(string color) => rents.GetValueOrDefault(color, []);

    /// <summary>How strong a stop card is; 0 for any other card.</summary>
    public int StrengthOf(int value) => powers.GetValueOrDefault(All[value].Name);

    /// <param name="cards">All that lie in that colour.</param>
    /// <param name="isComplete">Only then buildings count.</param>
    public int RentFor(string color, IEnumerable<DealCard> cards, bool isComplete)
    {
        var lying = cards.ToList();
        var count = lying.Count(card => card.IsProperty);
        var ladder = RentsOf(color);
        if (count == 0 || ladder.Count == 0)
            return 0;
        var built = isComplete
            ? lying
                .Select(card => card.Name)
                .Distinct()
                .Sum(name =>
                    name switch
                    {
                        "house" => 3,
                        "hotel" => 4,
                        "masjid" => 5,
                        _ => 0,
                    }
                )
            : 0;
        return ladder[Math.Min(count, ladder.Count) - 1] + built;
    }

    // The names of the file.
    sealed record File(DealCard[] Cards, Dictionary<string, int[]> Rents, Dictionary<string, int> Stop_action_powers);
}
