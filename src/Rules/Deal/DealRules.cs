namespace Quorzel.Rules.Deal;

/// <summary>
/// What differs between the games that trade property. In all of them three complete sets win, and a turn has three moves.
/// </summary>
public sealed record DealRules
{
    public const int CardsEach = 5,
        Draws = 2,
        Moves = 3,
        MostInHand = 7,
        SetsToWin = 3;

    /// <summary>Cards that answer what another player does.</summary>
    public static IReadOnlyList<string> StopCards { get; } =
    ["ultimate_no", "just_say_no", "give_him_what_he_wants", "reverse_action", "not_paying_properties", "not_paying_rent"];

    /// <summary>Cards that make others pay a fixed sum.</summary>
    public static IReadOnlyList<string> PayActions { get; } = ["birthday", "saher", "debt_collector"];

    public static DealRules ZevizOvev { get; } =
        new()
        {
            Module = "ZevizOvev",
            Colors = ["green", "lightgreen", "orange", "red", "lightpink", "pink", "blue", "yellow", "lightblue", "gray", "brown", "black"],
            Large = ["black", "green"],
            Small = ["brown", "gray", "blue", "pink"],
            Buildings = ["house", "hotel", "masjid"],
            NeverBanked = "give_the_poor",
            Stoppers = ["ultimate_no", "just_say_no"],
            AnswersMustBeStronger = true,
            ForcesPayments = true,
            Recolouring = "change_color",
        };

    public static DealRules VororeroVizo { get; } =
        new()
        {
            Module = "VororeroVizo",
            Colors = ["green", "white", "orange", "red", "pink", "blue", "yellow", "lightblue", "brown", "black"],
            Large = ["black"],
            Small = ["brown", "white", "blue"],
            Unbuilt = ["black"],
            NeverBanked = "jail",
        };

    public static DealRules ZodadaDeal { get; } =
        new()
        {
            Module = "ZodadaDeal",
            Colors = ["green", "lightgreen", "orange", "red", "pink", "blue", "yellow", "lightblue", "brown", "black"],
            Large = ["black"],
            Small = ["brown", "lightgreen", "blue"],
            Unbuilt = ["lightgreen", "black"],
            NeverBanked = "give_the_poor",
        };

    public required string Module { get; init; }

    /// <summary>In the order in which players choose among them.</summary>
    public required IReadOnlyList<string> Colors { get; init; }

    public IReadOnlyList<string> Buildings { get; private init; } = ["house", "hotel"];

    /// <summary>An action card that is no money.</summary>
    public required string NeverBanked { get; init; }

    /// <summary>The cards that stop any action.</summary>
    public IReadOnlyList<string> Stoppers { get; private init; } = ["just_say_no"];

    /// <summary>Than the stop card that they answer; otherwise as strong is enough.</summary>
    public bool AnswersMustBeStronger { get; private init; }

    /// <summary>"force_to_pay" goes along with a payment, and only one "double_the_rent" does.</summary>
    public bool ForcesPayments { get; private init; }

    /// <summary>Whoever takes a wild property names its colour.</summary>
    public bool AsksColourOfTaken => !ForcesPayments;

    /// <summary>The action by which a wild property changes its colour.</summary>
    public string Recolouring { get; private init; } = "switch_color";

    /// <summary>Where nothing may be built.</summary>
    public IReadOnlyList<string> Unbuilt { get; private init; } = [];

    /// <summary>Colours of four properties.</summary>
    IReadOnlyList<string> Large { get; init; } = [];

    /// <summary>Colours of two.</summary>
    IReadOnlyList<string> Small { get; init; } = [];

    /// <summary>How many properties complete a set.</summary>
    public int SlotsOf(string color) =>
        Large.Contains(color) ? 4
        : Small.Contains(color) ? 2
        : 3;

    /// <param name="built">The names of what already stands on the complete set.</param>
    public bool MayBuild(string building, string color, IReadOnlyCollection<string> built) =>
        Buildings.Contains(building)
        && !Unbuilt.Contains(color)
        && building switch
        {
            "house" => !built.Contains("house") && !built.Contains("hotel"),
            "hotel" => built.Contains("house") && !built.Contains("hotel"),
            _ => !built.Contains(building),
        };

    /// <summary>Whether a stop card is strong enough.</summary>
    /// <param name="last">The strength of the stop card that it answers, or 0.</param>
    public bool Answers(int strength, int last) => AnswersMustBeStronger ? strength > last : strength >= last;
}
