using Quorzel.LocalServer.Accounts;

namespace Quorzel.LocalServer.Features;

/// <summary>All clubs of a server. There are some from the start.</summary>
sealed class ClubRegister
{
    const int FoundedByResidents = 6;

    static readonly string[] names =
    [
        "نجوم عمّان",
        "Desert Falcons",
        "ملوك الطرنيب",
        "Cedar Circle",
        "أهل الديرة",
        "Night Owls",
        "فرسان البلوت",
        "The Fourth Hand",
        "ليالي بيروت",
        "Golden Dunes",
        "قهوة الحارة",
        "Harbour Lights",
        "أصدقاء الشدة",
        "Red Lanterns",
        "روّاد القاهرة",
        "Quiet Corner",
        "صقور الخليج",
        "Jasmine House",
        "بيت العز",
        "Silk Road",
        "أبطال التركس",
        "Blue Minaret",
        "سهرة الخميس",
        "Last Trick",
    ];

    static readonly string[] countries = ["jo", "sa", "eg", "lb", "kw", "iq"];
    static readonly string[] types = ["open", "closed", "private"];
    static readonly string[] games = ["Baloot", "Vavader", "Trix", "Handgame"];

    static readonly (string Arabic, string English)[] posts =
    [
        (
            "بطولة الخميس في التاسعة مساءً: فافادر، أزواج، حتى 31. سجّلوا أسماءكم هنا مع شركائكم.",
            "Tournament on Thursday at nine: Vavader, pairs, up to 31. Write your names below, with your partners."
        ),
        (
            "شكرًا لكل من لعب معنا هذا الأسبوع. المستوى التالي قريب!",
            "Thank you to everybody who played with us this week. The next level is near!"
        ),
        ("رحّبوا بالأعضاء الجدد، فقد كنّا جميعًا جددًا يومًا ما.", "Say hello to our new members: all of us were new one day."),
    ];

    static readonly (string Arabic, string English)[] comments =
    [
        ("أنا وشريكي معكم!", "My partner and I are in!"),
        ("أبحث عن شريك، من يلعب معي؟", "I'm looking for a partner, who plays with me?"),
        ("أحسنتم جميعًا", "Well done, everybody"),
    ];

    static readonly (string Arabic, string English)[] talk =
    [
        ("مساء الخير يا جماعة!", "Good evening, everybody!"),
        ("من يلعب الليلة؟ ينقصنا اثنان.", "Who plays tonight? We are two short."),
        ("أنا جاهز بعد العشاء.", "I'm in, after dinner."),
        ("وأنا أيضًا، لكن جولة واحدة فقط.", "Me too, but only one round."),
        ("هذا ما قلته أمس، ولعبنا حتى منتصف الليل 😄", "That's what you said yesterday, and we played until midnight 😄"),
        ("القهوة على من يخسر ☕", "Whoever loses makes the coffee ☕"),
    ];

    public List<Club> Clubs { get; set; } = [.. names.Select(Begin)];

    public bool HasHistory { get; set; }

    /// <summary>Begins a new week if it is time, and once what members of the first clubs have written lately, and won.</summary>
    public void Remember(DateTimeOffset now)
    {
        var week = (now - DateTimeOffset.UnixEpoch).Days / 7;
        foreach (var club in Clubs)
            club.BeginWeek(week);
        if (HasHistory)
            return;
        HasHistory = true;
        foreach (var club in Clubs)
        {
            Write(club, now);
            club.Trophies.AddRange(
                ClubTrophy
                    .Reached(club.Points)
                    .OrderBy(trophy => trophy.Points)
                    .Select((trophy, i) => new WonTrophy(trophy.Id, club.Founded.AddDays(20 * i)))
            );
        }
    }

    /// <summary>What members of a club said last evening, if it is one of the first.</summary>
    public static IEnumerable<EarlierMessage> TalkIn(Club club, DateTimeOffset now) =>
        club.Members[0].Player >= Account.FirstPlayer
            ? []
            : talk.Select(
                (text, i) =>
                    new EarlierMessage(
                        club.Members[i % 4].Player,
                        now.AddHours(-20).AddMinutes(3 * i),
                        club.IsArabic ? text.Arabic : text.English
                    )
            );

    static Club Begin(string name, int number)
    {
        var club = new Club
        {
            Id = number + 1,
            Name = name,
            Avatar = $"pictures/clubs/{number + 1}.png",
            Type = types[number % types.Length],
            Country = countries[number % countries.Length],
            Game = games[number % games.Length],
            LastGame = games[(number + 1) % games.Length],
            Founded = DateTimeOffset.UnixEpoch.AddDays(19_000 + number * 31),
        };
        club.Description = club.IsArabic
            ? "نلعب الورق كل مساء، والقهوة على من يخسر."
            : "Cards every evening. Whoever loses makes the coffee.";
        // One is full.
        var size = number == 3 ? Club.Room : 4 + number;
        for (var i = 0; i < size; i++)
        {
            // The first clubs are those of people whom players know.
            var player = i == 0 && number < FoundedByResidents ? Resident.All[number].Id : Resident.FirstGuest + number * 27 + i;
            var member = club.Add(
                player,
                i == 0 ? "creator"
                    : i == 1 ? "admin"
                    : "member"
            );
            (member.PointsLastWeek, member.Points) = (40 + (i * 41 + number * 29) % 400, 40 + (i * 37 + number * 53) % 400);
            member.PointsBefore = member.PointsLastWeek;
        }
        club.PointsBefore = club.Members.Sum(member => member.PointsBefore);
        return club;
    }

    static void Write(Club club, DateTimeOffset now)
    {
        foreach (var (i, text) in posts.Index())
        {
            var post = new ClubPost
            {
                Id = club.Next(),
                Author = club.Members[i % 2].Player,
                Text = club.IsArabic ? text.Arabic : text.English,
                At = now.AddDays(i - 3).AddHours(-club.Id),
                IsPinned = i == 0,
            };
            post.Likes.AddRange(club.Members.Take(2 + i * 2).Select(member => new ClubGuest(club.Next(), member.Player)));
            post.Comments.AddRange(
                comments
                    .Take(3 - i)
                    .Select(
                        (comment, at) =>
                            new ClubComment(
                                club.Next(),
                                club.Members[at + 1].Player,
                                club.IsArabic ? comment.Arabic : comment.English,
                                post.At.AddHours(at + 1)
                            )
                    )
            );
            club.Posts.Add(post);
        }
    }
}
