namespace Quorzel;

/// <summary>Calls that wait for a connection, oldest first. They go out only for the session that made them.</summary>
sealed class CallQueue
{
    readonly List<string> calls = [];
    string session = "";

    /// <param name="once">Leaves it out if the very same call waits already.</param>
    public void Add(string call, bool once)
    {
        DropOthers();
        if (!once || !calls.Contains(call))
            calls.Add(call);
    }

    public string[] TakeAll()
    {
        DropOthers();
        string[] all = [.. calls];
        calls.Clear();
        return all;
    }

    public void Clear() => calls.Clear();

    void DropOthers()
    {
        var current = StorageHelper.ReadStorage(StorageHelper.SessionKey);
        if (current == session)
            return;
        session = current;
        calls.Clear();
    }
}
