/*
 * Builds what telemetry events have in common: a checked name, a place in the session and a
 * snapshot of the signed-in player. A subclass passes its name to the constructor and adds public
 * fields of its own, and ToJSON later writes the whole object. The session id and the counter are
 * shared by the subclasses, so the numbering runs across kinds of event.
 */
namespace Quorzel;

/// <summary>Base of what is told to the monitoring service. Public fields travel under their names.</summary>
public abstract class AbstractEvent
{
    static readonly PerRun<string> sessionId = new(() => Guid.NewGuid().ToString());
    static readonly PerRun<int> created = new(() => 0);

    public SessionInfo session_info;
    public string _event;

    /// <summary>None before the player is loaded.</summary>
    public MinUser? user;

    protected AbstractEvent(string name)
    {
        _event = CheckName(name);
        // The counter is raised before it is read, so the first event gets seq 1.
        session_info = new()
        {
            seq = ++created.Value,
            scene = Whereabouts.Now.Screen,
            uuid = sessionId.Value,
        };
        if (SignedIn.User is { } player)
        {
            // The values are copied now, so an event that waits to be sent still shows the player
            // as he was when it was made.
            user = new()
            {
                uid = player.id,
                level = player.level,
                game_tokens = player.game_tokens,
                zorva = player.IsZorva(),
                total_exp_points = player.total_exp_points,
                ip_country = player.ip_country,
            };
        }
    }

    public string ToJSON() => Json.Write(this);

    static string CheckName(string name)
    {
        // A name that fits passes untouched. Another is converted and tested again, and if it
        // still does not fit, it is returned as it came, so a bad name is logged but does not stop
        // the event.
        if (StringHelpers.IsUnderscorePattern(name))
            return name;
        var corrected = StringHelpers.CamelCaseToUnderscore(name);
        if (StringHelpers.IsUnderscorePattern(corrected))
        {
            Log.Warning($"[Vardune Logs] Autocorrected '{name}' to '{corrected}' for pattern compliance.");
            return corrected;
        }
        Log.Error(
            $"[Vardune Logs] Invalid pattern name for '{name}'. The expected pattern should include one or more words separated by underscores, such as 'word_word', 'word_..', or 'word'."
        );
        return name;
    }

    public sealed class SessionInfo
    {
        public int seq;
        public string? scene;
        public string? uuid;
    }

    public sealed class MinUser
    {
        public long uid;
        public int level;
        public int game_tokens;
        public bool zorva;
        public int total_exp_points;
        public string? ip_country;
    }
}
