using System.Globalization;
using System.Text;
using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;

namespace Quorzel.LocalServer.Features;

/// <summary>
/// Somebody who lives here and has written to every player for weeks, by the file of that id in the folder `Talk`:
/// "= 9 20:40" begins an evening so many days ago, "&lt;" is said by the friend and "&gt;" by the player. Behind these,
/// "/2" answers the message two lines further up, "-" is deleted, "*" an emote, "@" a picture, "~" a recording and "#" a card.
/// </summary>
static class OldFriend
{
    public const long Id = 15;

    static readonly TimeSpan pause = TimeSpan.FromSeconds(50);

    public static string ChannelWith(long player) => $"f_{Id},{player}";

    public static IEnumerable<EarlierMessage> Talk(Account player, DateTimeOffset now)
    {
        using var lines = new StreamReader(new MemoryStream(Embedded.Find($"Talk/{Id}.txt")!), Encoding.UTF8);
        var (today, at) = (new DateTimeOffset(now.UtcDateTime.Date, TimeSpan.Zero), now);
        while (lines.ReadLine() is { } line)
        {
            if (line.Split(' ') is ["=", var days, var time])
                at = today.AddDays(-int.Parse(days, CultureInfo.InvariantCulture)) + TimeSpan.Parse(time, CultureInfo.InvariantCulture);
            else
                yield return Read(line, player, at += pause);
        }
    }

    /// <summary>Null if there is none of that name.</summary>
    public static byte[]? Recording(string name) => name.EndsWith(".ogg", StringComparison.Ordinal) ? Embedded.Find("Talk/" + name) : null;

    static EarlierMessage Read(string line, Account player, DateTimeOffset at)
    {
        var friend = Resident.All.First(resident => resident.Id == Id).Login;
        var ((author, from, to), words) = (line[0] == '<' ? (Id, friend, player.Login) : (player.Id, player.Login, friend), line[2..]);
        return words[0] switch
        {
            '/' => new(author, at, words[3..], Answers: words[1] - '0'),
            '-' => new(author, at, words[1..], IsDeleted: true),
            '*' => new(author, at, "", "emote", With("emote_data", new() { ["emote_name"] = words[1..], ["emote_version"] = 1 })),
            '@' => new(
                author,
                at,
                "",
                "image",
                With("image", new() { ["url"] = $"pictures/{words[1..]}.png", ["thumb_url"] = $"pictures/{words[1..]}.png" })
            ),
            '~' => new(author, at, "", "voice", With("voice", new() { ["url"] = $"talk/{words[1..]}.ogg" })),
            '#' => new(author, at, "", "bubble", Card(words[1..].Split(' '), from, to)),
            _ => new(author, at, words),
        };
    }

    /// <summary>The tables and competitions of then are over.</summary>
    static JObject Card(string[] words, string from, string to) =>
        words switch
        {
            ["game", var game] => With(
                "game_data",
                new()
                {
                    ["id"] = 1,
                    ["game_module"] = game,
                    ["game_speed"] = 20,
                    ["public_chat"] = true,
                }
            ),
            ["competition", var game, var entry, var prize, var seats] => With(
                "competition_data",
                new()
                {
                    ["id"] = 1,
                    ["game_module"] = game,
                    ["entry"] = int.Parse(entry, CultureInfo.InvariantCulture),
                    ["prize"] = int.Parse(prize, CultureInfo.InvariantCulture),
                    ["max_seats"] = int.Parse(seats, CultureInfo.InvariantCulture),
                    ["reward_type"] = "tokens",
                }
            ),
            ["gift", var gift, var value] => With(
                "gift_data",
                new()
                {
                    ["sender"] = from,
                    ["receiver"] = to,
                    ["count"] = 1,
                    ["value"] = int.Parse(value, CultureInfo.InvariantCulture),
                    ["gift"] = new JObject { ["image"] = $"pictures/items/{gift}.png" },
                }
            ),
            _ => throw new InvalidDataException($"No card is made of \"{string.Join(' ', words)}\""),
        };

    static JObject With(string name, JObject content) => new() { [name] = content };
}
