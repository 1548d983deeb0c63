using Newtonsoft.Json;
using Quorzel.LocalServer.Http;

namespace Quorzel.LocalServer.Features;

/// <summary>A feature whose events come and go. Each kind begins anew some hours after it was over.</summary>
abstract class RecurringFeature<TKind> : Feature
    where TKind : EventKind
{
    static readonly TimeSpan untilAgain = TimeSpan.FromHours(12);

    bool isRenewing;

    protected abstract IReadOnlyList<TKind> Kinds { get; }

    /// <summary>The latest edition of each kind.</summary>
    protected List<Edition<TKind>> Editions
    {
        get
        {
            var calendar = FileOf<EventCalendar<TKind>>("calendar");
            // Whoever is paid meanwhile is described anew, perhaps with his events.
            if (!isRenewing)
            {
                isRenewing = true;
                try
                {
                    Renew(calendar);
                }
                finally
                {
                    isRenewing = false;
                }
            }
            return [.. calendar.Editions.Where(edition => edition.Kind is not null).OrderBy(edition => edition.Number)];
        }
    }

    /// <summary>An event is over: pays those who have earned something, each once.</summary>
    /// <param name="isGoing">Nobody can claim anything himself any more.</param>
    protected abstract void PayOut(Edition<TKind> edition, bool isGoing);

    void Renew(EventCalendar<TKind> calendar)
    {
        var now = State.Time.GetUtcNow();
        foreach (var kind in Kinds)
        {
            var latest = calendar.Editions.Find(edition => edition.Number == kind.Number);
            latest?.Kind = kind;
            var isGoing = latest is not null && now >= latest.Ends + State.Hurried(untilAgain);
            if (latest is not null && now >= latest.Ends)
                PayOut(latest, isGoing);
            if (latest is not null && !isGoing)
                continue;
            if (latest is not null)
                calendar.Editions.Remove(latest);
            var begins = now + (latest is null ? State.Hurried(TimeSpan.FromHours(kind.Begins)) : TimeSpan.Zero);
            calendar.Editions.Add(
                new()
                {
                    Id = ++calendar.LastId,
                    Number = kind.Number,
                    Starts = begins,
                    Ends = begins + State.Hurried(TimeSpan.FromHours(kind.Lasts)),
                    Kind = kind,
                }
            );
            Save(calendar);
        }
    }

    protected string StateOf(Edition<TKind> edition) =>
        State.Time.GetUtcNow() is var now && now < edition.Starts ? "upcoming"
        : now < edition.Ends ? "started"
        : "ended";

    /// <summary>How much of it is over, from 0 to 1.</summary>
    protected double ShareOf(Edition<TKind> edition) =>
        Math.Clamp((State.Time.GetUtcNow() - edition.Starts) / (edition.Ends - edition.Starts), 0, 1);

    protected Edition<TKind>? Find(object? id) =>
        int.TryParse($"{id}", out var number) ? Editions.Find(edition => edition.Id == number) : null;

    /// <summary>With the name of the event on it.</summary>
    protected static string Picture(Edition<TKind> edition, ApiRequest request) =>
        new Uri(request.Server, $"pictures/events/{edition.Kind.Name}.{(request.Locale == "ar" ? "ar" : "en")}.png").AbsoluteUri;
}

/// <param name="Name">Of its picture.</param>
/// <param name="Begins">In hours, from when the server was started for the first time.</param>
/// <param name="Lasts">In hours.</param>
abstract record EventKind(int Number, string Name, string Arabic, string English, double Begins, double Lasts);

sealed class EventCalendar<TKind>
{
    public int LastId { get; set; }

    public List<Edition<TKind>> Editions { get; set; } = [];
}

/// <summary>One time that an event takes place.</summary>
sealed class Edition<TKind>
{
    public int Id { get; set; }

    /// <summary>Of its kind.</summary>
    public int Number { get; set; }

    public DateTimeOffset Starts { get; set; }

    public DateTimeOffset Ends { get; set; }

    [JsonIgnore]
    public TKind Kind { get; set; } = default!;
}
