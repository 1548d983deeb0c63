using Quorzel.LocalServer.Accounts;

namespace Quorzel.LocalServer.Features;

/// <summary>A club as it is kept. What members write and do there has ids that count up within the club.</summary>
sealed class Club
{
    public const int Room = 50;
    const int ActiveFrom = 100;

    public static readonly int[] Thresholds = [5, 15, 30, 50, 80];

    public long Id { get; set; }
    public string Name { get; set; } = "";
    public string Description { get; set; } = "";
    public string Rules { get; set; } = "";
    /// <summary>"open", "closed" or "private".</summary>
    public string Type { get; set; } = "open";
    public string Country { get; set; } = "jo";
    public string? Avatar { get; set; }
    public string? Game { get; set; }
    public DateTimeOffset Founded { get; set; }
    public DateTimeOffset? Deleted { get; set; }
    public List<ClubMember> Members { get; set; } = [];
    public List<ClubRequest> Requests { get; set; } = [];
    public List<ClubPost> Posts { get; set; } = [];
    public List<ClubDeed> Log { get; set; } = [];
    public List<ClubGuest> Guests { get; set; } = [];
    public bool GuestsChat { get; set; } = true;
    public bool GuestsPlay { get; set; } = true;
    public ClubRoom? Voice { get; set; }
    public long LastId { get; set; }

    public long Next() => ++LastId;

    public int Engaged => Members.Count(member => member.Points >= ActiveFrom);

    public int Level => 1 + Thresholds.Count(threshold => threshold <= Engaged);

    public ClubMember? MemberOf(long player) => Members.Find(member => member.Player == player);

    public ClubMember Add(long player, string rank = "member")
    {
        var member = new ClubMember { Id = Next(), Player = player, Rank = rank };
        Members.Add(member);
        return member;
    }
}

sealed class ClubMember
{
    public long Id { get; set; }
    public long Player { get; set; }
    /// <summary>"creator", "super_admin", "admin" or "member".</summary>
    public string Rank { get; set; } = "member";
    /// <summary>A bit for each.</summary>
    public int Rights { get; set; }
    /// <summary>Of this week.</summary>
    public int Points { get; set; }

    public bool May(int right) => Rank is "creator" or "super_admin" || (right & ~Rights) == 0;
}

/// <param name="IsInvitation">The club has asked the player.</param>
sealed record ClubRequest(long Player, bool IsInvitation);

sealed class ClubPost
{
    public long Id { get; set; }
    public long Author { get; set; }
    public string Text { get; set; } = "";
    public DateTimeOffset At { get; set; }
    public bool IsPinned { get; set; }
    public List<ClubGuest> Likes { get; set; } = [];
    public List<ClubComment> Comments { get; set; } = [];
}

sealed record ClubComment(long Id, long Author, string Text, DateTimeOffset At);

/// <summary>A line of the log.</summary>
sealed record ClubDeed(long Id, long Player, long Target, string Deed, DateTimeOffset At);

/// <summary>A player under an id of his own there: a guest, or somebody who likes a post.</summary>
sealed record ClubGuest(long Id, long Player);

/// <summary>Where members talk.</summary>
sealed class ClubRoom
{
    public long Id { get; set; }
    public long Creator { get; set; }
    public List<ClubVoice> People { get; set; } = [];
    public List<ClubGuest> Invited { get; set; } = [];
}

sealed class ClubVoice
{
    public long Id { get; set; }
    public long Player { get; set; }
    public bool Speaks { get; set; }
    public bool RaisesHand { get; set; }
}

/// <summary>All clubs of a server. There are some from the start.</summary>
sealed class ClubRegister
{
    static readonly string[] names =
    [
        "نجوم عمّان", "Desert Falcons", "ملوك الطرنيب", "Cedar Circle", "أهل الديرة", "Night Owls", "فرسان البلوت", "The Fourth Hand", "ليالي بيروت", "Golden Dunes", "قهوة الحارة", "Harbour Lights",
        "أصدقاء الشدة", "Red Lanterns", "روّاد القاهرة", "Quiet Corner", "صقور الخليج", "Jasmine House", "بيت العز", "Silk Road", "أبطال التركس", "Blue Minaret", "سهرة الخميس", "Last Trick",
    ];

    static readonly string[] countries = ["jo", "sa", "eg", "lb", "kw", "iq"];
    static readonly string[] types = ["open", "closed", "private"];

    public List<Club> Clubs { get; set; } = [.. names.Select(Begin)];

    static Club Begin(string name, int number)
    {
        var club = new Club
        {
            Id = number + 1,
            Name = name,
            Avatar = $"pictures/clubs/{number + 1}.png",
            Type = types[number % types.Length],
            Country = countries[number % countries.Length],
            Founded = DateTimeOffset.UnixEpoch.AddDays(19_000 + number * 31),
        };
        // One is full.
        var size = number == 3 ? Club.Room : 4 + number;
        for (var i = 0; i < size; i++)
        {
            var member = club.Add(Resident.FirstGuest + number * 27 + i, i == 0 ? "creator" : i == 1 ? "admin" : "member");
            member.Points = 40 + (i * 37 + number * 53) % 400;
        }
        return club;
    }
}
