namespace FM;

/// <summary>What the request for a rating remembers on this device.</summary>
static class Prefs
{
    public const string SESSION_COUNT = "SessionCount",
        EVENT_COUNT = "EventCount",
        RATED = "Rated",
        POSTPONED = "Postponed",
        POSTPONE_TIME = "PostponeTime",
        OPTED_OUT = "OptedOut",
        APP_VERSION = "AppVersion";
}
