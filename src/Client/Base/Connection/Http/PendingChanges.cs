namespace Quorzel;

/// <summary>What the server was asked to change and has not answered yet: a second press asks for nothing more.</summary>
static class PendingChanges
{
    static readonly PerRun<HashSet<string>> pending = new(() => []);

    /// <summary>False if the very same change is on its way.</summary>
    public static bool Begin(string change) => pending.Value.Add(change);

    public static void End(string change) => pending.Value.Remove(change);
}
