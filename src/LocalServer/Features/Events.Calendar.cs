using Newtonsoft.Json;
using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Items;

namespace Quorzel.LocalServer.Features;

// Which events there are, and when.
sealed partial class Events
{
    static readonly Kind[] kinds =
    [
        new(1, "caravan", "درب القوافل", "Caravan Road", 10, Begins: -18, Lasts: 72)
        {
            Renewals = 2,
            CanBeRetaken = true,
            More = new() { [2] = (1, new() { Tokens = 300 }), [10] = (3, new() { Tokens = 3000 }) },
            Prizes = new()
            {
                [2] = [new(new() { Tokens = 200 })],
                [4] = [new(new() { Points = 30 }, Hearts: 1)],
                [6] = [new(new() { Tokens = 500 }), new(new() { Items = [new(2005, 3)] })],
                [10] =
                [
                    new(
                        new()
                        {
                            Tokens = 3000,
                            PremiumDays = 3,
                            Items = [new(2010)],
                        }
                    ),
                ],
            },
        },
        new(2, "citadel", "حصار القلعة", "Siege of the Citadel", 5, Begins: -5, Lasts: 48)
        {
            Games = [("Baloot", 4)],
            Fee = 500,
            TakesTickets = true,
            CanBeRetaken = true,
            Prizes = new() { [3] = [new(new() { Tokens = 600 })], [5] = [new(new() { Tokens = 2500 })] },
        },
        new(3, "coffee", "مجلس القهوة", "Coffee Council", 100, Begins: -2, Lasts: 2.17) { HasRanking = true, Renewals = 5 },
        new(4, "friends", "ليلة الأصدقاء", "Friends' Night", 3, Begins: -1, Lasts: 24)
        {
            // The news tell it.
            Code = "2026",
            Prizes = new() { [3] = [new(new() { Tokens = 500 })] },
        },
        new(5, "clubs", "كأس النوادي", "Cup of the Clubs", 7, Begins: -9, Lasts: 60)
        {
            ForClubs = true,
            Renewals = 3,
            Prizes = new() { [7] = [new(new() { Tokens = 1500 })] },
        },
        new(6, "members", "ليالي الفوانيس", "Lantern Nights", 6, Begins: -3, Lasts: 30)
        {
            ForMembers = true,
            Prizes = new() { [1] = [new(new() { Tokens = 100 })], [6] = [new(new() { Tokens = 2000 })] },
        },
        new(7, "choice", "واحة الألعاب", "Oasis of Games", 4, Begins: -4, Lasts: 40)
        {
            Games = [("Vavader", 4), ("TrixComplex", 4), ("Dama", 2)],
            Renewals = 1,
            Prizes = new() { [4] = [new(new() { Tokens = 800 })] },
        },
        new(8, "tomorrow", "سباق المراكب", "Race of the Dhows", 8, Begins: 0.5, Lasts: 24)
        {
            Prizes = new() { [8] = [new(new() { Tokens = 1500 })] },
        },
        new(9, "cardamom", "مجلس الهيل", "Cardamom Council", 100, Begins: -26, Lasts: 24) { HasRanking = true },
    ];

    protected override IReadOnlyList<Kind> Kinds => kinds;

    Progress? ProgressOf(Account player, Edition<Kind> edition) => RecordOf<Taking>(player).Part.GetValueOrDefault(edition.Id);

    internal sealed record Kind(int Number, string Name, string Arabic, string English, int Levels, double Begins, double Lasts)
        : EventKind(Number, Name, Arabic, English, Begins, Lasts)
    {
        public const int Hearts = 3,
            HeartsCost = 300;

        /// <summary>With more than one, players choose.</summary>
        public (string Module, int Seats)[] Games { get; init; } = [("Vavader", 4)];

        public int Fee { get; init; }

        public bool TakesTickets { get; init; }

        /// <summary>How often a player gets new hearts.</summary>
        public int Renewals { get; init; }

        public bool CanBeRetaken { get; init; }

        public bool HasRanking { get; init; }

        public string? Code { get; init; }

        public bool ForClubs { get; init; }

        public bool ForMembers { get; init; }

        /// <summary>By level. Of several a player takes one.</summary>
        public Dictionary<int, Prize[]> Prizes { get; init; } = [];

        /// <summary>What some levels give besides, once so many adverts were watched.</summary>
        public Dictionary<int, (int Views, Bundle Bundle)> More { get; init; } = [];
    }

    internal sealed record Prize(Bundle Bundle, int Hearts = 0);

    sealed class Taking
    {
        /// <summary>By the edition.</summary>
        public Dictionary<int, Progress> Part { get; set; } = [];
    }

    /// <summary>How far a player has come.</summary>
    sealed class Progress
    {
        public string Game { get; set; } = "";

        public int Seats { get; set; }

        public int Wins { get; set; }

        /// <summary>With those of earlier tries.</summary>
        public int AllWins { get; set; }

        public int Losses { get; set; }

        /// <summary>Adverts watched for new hearts.</summary>
        public int Views { get; set; }

        /// <summary>Those watched for more than a level gives, by the level.</summary>
        public Dictionary<int, int> ViewsForMore { get; set; } = [];

        public List<int> ClaimedMore { get; set; } = [];

        public int Hearts { get; set; } = Kind.Hearts;

        public int Renewals { get; set; }

        public List<int> Claimed { get; set; } = [];

        /// <summary>The prize for his place in the ranking was paid, if there was one.</summary>
        public bool IsRanked { get; set; }

        /// <summary>The table where he plays for the next level. Whoever leaves it has lost.</summary>
        [JsonIgnore]
        public long? Table { get; set; }
    }
}
