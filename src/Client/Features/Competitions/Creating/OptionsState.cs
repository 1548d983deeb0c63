using System.Globalization;
using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>What the player has chosen for a new competition, and the request that asks for it.</summary>
sealed class OptionsState
{
    public const string Today = "Today",
        Tomorrow = "Tomorrow";

    const string DateFormat = "yyyy-MM-dd",
        // Sent for every game, whether it is played for a score or not.
        UsualScore = "31";
    const int PricePerSeat = 300,
        PrizeParts = 10,
        LastDay = 6,
        LastHour = 23;

    /// <summary>Hours by which the server's day is ahead of the universal one.</summary>
    const int ServerZone = 3;

    /// <summary>In seconds, as the older form offers them.</summary>
    public static readonly int[] PlayTimeoutOptions = [45, 20, 8];

    public static readonly string[] StartsWithin = ["15", "30", "45", "60"];

    /// <summary>Counted from 0, as all that is chosen among a few.</summary>
    public int numRounds = 1;
    public int startWithin = 1;

    /// <summary>One of <see cref="PlayTimeoutOptions"/>; in the newer form the seconds themselves.</summary>
    public int timer = 1;
    public int seats_per_comp = 4;
    public int CompsCount = 1;
    public string entryFee = "",
        prize = "";

    /// <summary>A day, "Today" or "Tomorrow", and an hour such as "09:00"; empty unless it starts at a fixed time.</summary>
    public string startDate = "",
        startTime = "";

    /// <summary>"group" for a club or a party.</summary>
    public string optionsCompType = "general";
    public long? groupId;
    public bool autoAccept,
        shuffle,
        chat = true,
        send_to_chat,
        joinCode,
        voiceChat;

    /// <summary>What the game lets its players choose, by key.</summary>
    public JObject Choices { get; } = [];

    /// <summary>Of one competition. Six seats at a table count like four.</summary>
    public int Seats => SeatsOf(numRounds);

    /// <summary>The prize, and either the price of the seats or a tenth of the prize, whichever is more.</summary>
    public long price => CompsCount * (Amount(prize) + Math.Max((long)PricePerSeat * Seats, (Amount(prize) + PrizeParts - 1) / PrizeParts));

    /// <summary>In seconds.</summary>
    public int PlayTimeout => SignedIn.Settings is { new_competitions_game_speed: true } ? timer : PlayTimeoutOptions[timer];

    public static long Amount(string text) => long.TryParse(text, CultureInfo.InvariantCulture, out var amount) ? amount : 0;

    /// <summary>The days on which one may start. Late in the evening none is left of this one.</summary>
    public static string[] Days() =>
        [
            .. Time.Now.Hour < LastHour ? [Today] : Array.Empty<string>(),
            Tomorrow,
            .. Enumerable.Range(2, LastDay - 1).Select(days => Time.Now.AddDays(days).ToString(DateFormat, CultureInfo.InvariantCulture)),
        ];

    /// <summary>Those that are still to come on that day. There is always one, though it may just have passed.</summary>
    public static string[] Hours(string day) =>
        [
            .. Enumerable
                .Range(0, LastHour + 1)
                .Where(hour => day != Today || hour > Time.Now.Hour || Time.Now.Hour == LastHour)
                .Select(hour => $"{hour:00}:00"),
        ];

    public int SeatsOf(int rounds) => (seats_per_comp == 2 ? 2 : 4) << rounds;

    public JObject CompetitionOptions()
    {
        var (date, hour) = ParseDateTime();
        return new()
        {
            ["competition"] = new JObject
            {
                ["game_module"] = UniduxWrapper.State.GetState<CompetitionState>().gameModule,
                ["options"] = new JObject
                {
                    ["type"] = optionsCompType,
                    ["group_id"] = groupId,
                    ["trophies"] = "none",
                },
                ["final_score"] = (Choices["final_score"] ?? UsualScore).ToString(),
                ["start_within_minutes"] = StartsWithin[startWithin],
                ["play_timeout"] = PlayTimeout,
                ["num_rounds"] = numRounds + 1,
                ["entry_fee"] = entryFee,
                ["prize"] = prize,
                ["allow_comp_chat"] = chat ? "on" : "off",
                ["auto_start_and_accept"] = autoAccept,
                ["start_date"] = date,
                ["round_hour"] = hour,
                ["auto_shuffle"] = shuffle,
                ["seats_per_comp_game"] = seats_per_comp,
                ["send_to_chat"] = send_to_chat,
                ["voice_chat"] = voiceChat,
                ["close_doubled_cards"] = Choices["close_doubled_cards"],
                ["direct_mode"] = Choices["direct_mode"],
                ["game_options"] = Choices.DeepClone(),
            },
            ["count"] = CompsCount,
            ["has_join_code"] = joinCode,
        };
    }

    /// <summary>Day and hour as the server counts them.</summary>
    (string Date, string Hour) ParseDateTime()
    {
        if (startDate == "" || startTime == "")
            return ("", "");
        var day = startDate switch
        {
            Today => Time.Now.Date,
            Tomorrow => Time.Now.Date.AddDays(1),
            _ => DateTime.ParseExact(startDate, DateFormat, CultureInfo.InvariantCulture),
        };
        var offset = Math.Truncate(ServerZone - GameHost.Current.Clock.Zone.GetUtcOffset(Time.UtcNow).TotalHours);
        var start = day.AddHours(int.Parse(startTime[..2], CultureInfo.InvariantCulture) + offset);
        return (start.ToString(DateFormat, CultureInfo.InvariantCulture), start.Hour.ToString(CultureInfo.InvariantCulture));
    }
}
