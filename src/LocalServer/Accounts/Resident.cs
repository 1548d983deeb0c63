namespace Quorzel.LocalServer.Accounts;

/// <summary>Someone who lives on this server: a friend of every player, and an opponent at the tables.</summary>
sealed record Resident(
    long Id,
    string Login,
    int Level,
    string Portrait,
    string Country = Account.UsualCountry,
    string Bio = "",
    int Cover = 0
)
{
    public static readonly IReadOnlyList<Resident> All =
    [
        new(11, "سلمى", 14, "salma", "SY", "قهوة، ياسمين، وطرنيب بعد العشاء.", Cover: 702),
        new(12, "Karim", 9, "samir", "LB"),
        new(13, "أبو ليث", 31, "faisal", "SA", "من يلعب معي لا ينسحب.", Cover: 701),
        new(14, "Nour", 6, "nour", "EG", "Learning Trix, be gentle."),
        new(15, "هدى", 22, "huda", "IQ", "أحب الشطرنج والناس الهادئة.", Cover: 705),
        new(16, "Omar_77", 18, "omar"),
        new(17, "ليان", 4, "layla", "PS"),
        new(18, "Yousef", 12, "yousef", "KW", "Baloot on Thursdays."),
        new(19, "أم خالد", 27, "amina", "SA", "ربيت خمسة أولاد على الكونكان."),
        new(20, "Tala", 8, "tala", "AE"),
        new(21, "فارس", 16, "idris", "EG"),
        new(22, "Rami", 11, "karim", "LB"),
    ];

    /// <summary>Those who are only seen in rankings and the like: nothing is known of them but name, face and level.</summary>
    public const int FirstGuest = 200,
        Guests = 800;

    static readonly string[] women =

        [
            "ريم",
            "Sara",
            "نورة",
            "Dana",
            "مريم",
            "Lina",
            "أم يوسف",
            "Hala",
            "شهد",
            "Maya",
            "غادة",
            "Rana",
            "سميرة",
            "Jana",
            "وردة الشام",
            "Farah",
            "دلال",
            "Yasmin",
            "بنت النيل",
        ],
        men =

        [
            "خالد",
            "Ziad",
            "أبو سعود",
            "Adam",
            "مازن",
            "Tariq",
            "ملك الورق",
            "Hadi",
            "سلطان",
            "Fadi",
            "جاسم",
            "Majed",
            "أبو علي",
            "Nabil",
            "بدر",
            "Sami",
            "حمزة",
            "Walid",
            "ابن البلد",
            "Anas",
            "راشد",
            "Jad",
            "أيهم",
        ],
        womensPortraits = ["amina", "huda", "layla", "nour", "salma", "tala"],
        mensPortraits = ["faisal", "idris", "karim", "omar", "samir", "yousef"];

    /// <summary>The account of a resident or a guest, as it begins; null for any other id.</summary>
    public static Account? AccountOf(long id) =>
        All.FirstOrDefault(resident => resident.Id == id) is { } resident ? resident.Begin()
        : id is >= FirstGuest and < FirstGuest + Guests
            ? new()
            {
                Id = id,
                Login = GuestNamed(id) is { } guest ? guest.Name : $"Guest{id}",
                ExperiencePoints = Levels.StartOf((int)(id % 17) + 1),
            }
        : null;

    /// <summary>Most of them have a name of their own, and a face. The others never chose one, as among players.</summary>
    public static (string Name, string Portrait)? GuestNamed(long id)
    {
        var place = (int)(id - FirstGuest);
        if (place is < 0 or >= Guests || place % 8 == 5)
            return null;
        var (names, portraits) = place % 2 == 0 ? (women, womensPortraits) : (men, mensPortraits);
        var (name, round) = (names[place / 2 % names.Length], place / 2 / names.Length);
        var number = round == 0 ? "" : $"_{10 + place % 90}";
        return (name + number, portraits[place / 2 % portraits.Length]);
    }

    Account Begin() =>
        new()
        {
            Id = Id,
            Login = Login,
            Country = Country,
            ExperiencePoints = Levels.StartOf(Level),
            Items =
                Cover == 0
                    ? []
                    :
                    [
                        new()
                        {
                            Id = 1,
                            ItemId = Cover,
                            IsActive = true,
                        },
                    ],
        };

    /// <summary>In the form that players' pictures are written in: a kind and its value.</summary>
    public static string AvatarOf(Uri server, long id) => "custom:" + new Uri(server, $"pictures/avatars/{id}.png").AbsoluteUri;
}
