namespace Quorzel.LocalServer.Features;

/// <summary>A trophy that clubs win by the points of their members.</summary>
sealed record ClubTrophy(int Id, string Category, int Points, string Arabic, string English)
{
    /// <summary>The first is one game away.</summary>
    public static readonly IReadOnlyList<ClubTrophy> All =
    [
        new(1, "tables", 20, "النرد", "Die"),
        new(2, "tables", 500, "البستوني", "Spade"),
        new(3, "tables", 1500, "الحصان", "Horse"),
        new(4, "tables", 4000, "القلعة", "Tower"),
        new(5, "tables", 10000, "التاج", "Crown"),
        new(6, "evenings", 60, "الشاي", "Tea"),
        new(7, "evenings", 800, "القهوة", "Coffee pot"),
        new(8, "evenings", 2200, "الفانوس", "Lantern"),
        new(9, "evenings", 5500, "العود", "Lute"),
        new(10, "evenings", 15000, "القمر", "Moon"),
        new(11, "journeys", 120, "الجمل", "Camel"),
        new(12, "journeys", 1000, "السفينة", "Ship"),
        new(13, "journeys", 3000, "النخلة", "Palm"),
        new(14, "journeys", 7000, "الصقر", "Falcon"),
        new(15, "journeys", 20000, "الشمس", "Sun"),
    ];

    public static IEnumerable<ClubTrophy> Reached(int points) => All.Where(trophy => trophy.Points <= points);
}

/// <param name="Id">Of the trophy.</param>
sealed record WonTrophy(int Id, DateTimeOffset At);
