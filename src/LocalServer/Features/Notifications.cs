using Newtonsoft.Json.Linq;
using Quorzel.LocalServer.Accounts;
using Quorzel.LocalServer.Features;
using Quorzel.LocalServer.Sockets;

[assembly: Feature<Notifications>]

namespace Quorzel.LocalServer.Features;

/// <summary>What players are told of while they are away. Other features send it.</summary>
sealed class Notifications : Feature
{
    const int MostKept = 200, UsualPage = 15;

    /// <summary>Keeps it for a player, and pushes it to his clients.</summary>
    /// <param name="url">The link that it leads to.</param>
    /// <param name="category">"alerts" or "competitions".</param>
    public void Send(long to, Account by, string kind, string arabic, string english, string url, string category = "alerts")
    {
        if (State.Accounts.Find(to) is not { IsResident: false } player) return;
        var box = RecordOf<Box>(player);
        var note = new Note(++box.LastId, category, kind, arabic, english, url, by.Id, State.Time.GetUtcNow());
        box.Notes.Insert(0, note);
        if (box.Notes.Count > MostKept) box.Notes.RemoveAt(MostKept);
        Save();
        State.Players.Tell(to, server => ["addNotifications", new JArray(Describe(box, note, server))]);
    }

    public override void AddCalls(CallTable calls)
    {
        calls.Add("symposium", "init_symposium", call =>
        {
            var box = RecordOf<Box>(call.Connection.Player!);
            int Unseen(string category) => box.Notes.Count(note => note.Category == category && !box.Seen.Contains(note.Id));
            call.Reply("unseenNotifsCount", new JObject { ["alerts"] = Unseen("alerts"), ["competitions"] = Unseen("competitions"), ["alerts_muted"] = 0, ["competitions_muted"] = 0 });
        });
        calls.Add("symposium", "get_notifications", call => Page(call, call.Argument(0)!));
        calls.Add("symposium", "mark_seen", call =>
        {
            var (box, category, ids) = (RecordOf<Box>(call.Connection.Player!), (string?)call.Argument(0)!["category"], call.Argument(0)!["ids"]?.Select(id => id.ToString()).ToHashSet() ?? []);
            // No ids mean all.
            box.Seen.UnionWith(box.Notes.Where(note => note.Category == category && (ids.Count == 0 || ids.Contains($"{note.Id}"))).Select(note => note.Id));
            Save();
        }, when: call => call.Argument(0) is JObject);
    }

    void Page(SocketCall call, JToken wanted)
    {
        var (box, category, isMuted) = (RecordOf<Box>(call.Connection.Player!), (string?)wanted["category"], (bool?)wanted["muted"] == true);
        var size = Math.Clamp((int?)wanted["page_size"] ?? UsualPage, 1, MostKept);
        // The token is the last id sent: what comes meanwhile moves no page.
        var before = int.TryParse((string?)wanted["page_token"], out var id) ? id : int.MaxValue;
        var left = isMuted ? [] : box.Notes.FindAll(note => note.Category == category && note.Id < before);
        call.Reply(isMuted ? "userNotificationsMuted" : "userNotifications", new JObject
        {
            ["category"] = category,
            ["notifications"] = new JArray(left.Take(size).Select(note => Describe(box, note, call.Connection.Server))),
            ["next_page_token"] = left.Count > size ? $"{left[size - 1].Id}" : "",
        });
    }

    JObject Describe(Box box, Note note, Uri server)
    {
        var by = State.Accounts.Find(note.By) is { } player ? State.Features.Card(player, server) : [];
        return new()
        {
            ["id"] = note.Id,
            ["uuid"] = $"{note.Id}",
            ["category"] = note.Category,
            ["sub_category"] = note.Kind,
            ["seen"] = box.Seen.Contains(note.Id),
            ["muted"] = false,
            ["created_at"] = note.At.ToString("O"),
            ["data"] = new JObject { ["trans"] = new JObject { ["ar"] = note.Arabic, ["en"] = note.English }, ["url"] = note.Url, ["avatar"] = by["avatar"], ["user"] = by },
        };
    }

    sealed record Note(int Id, string Category, string Kind, string Arabic, string English, string Url, long By, DateTimeOffset At);

    sealed class Box
    {
        public int LastId { get; set; }
        /// <summary>The newest first.</summary>
        public List<Note> Notes { get; set; } = [];
        public HashSet<int> Seen { get; set; } = [];
    }
}
