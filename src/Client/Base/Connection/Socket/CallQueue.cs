namespace Quorzel;

/// <summary>Calls that wait for a connection, oldest first. They go out only for the account that made them.</summary>
sealed class CallQueue
{
    readonly List<string> calls = [];
    string account = "";

    /// <summary>Was made, and has no answer yet.</summary>
    string? awaited;
    bool isRepeated;

    /// <param name="once">Leaves it out if the very same call waits already.</param>
    public void Add(string call, bool once)
    {
        DropOthers();
        if (!once || !calls.Contains(call))
            calls.Add(call);
    }

    /// <summary>Makes a call again on the next connection, unless it is answered before: what was sent while the last one died may be lost.</summary>
    public void Await(string call)
    {
        DropOthers();
        (awaited, isRepeated) = (call, false);
    }

    /// <summary>True if the call was made again, so that the server may have heard it twice.</summary>
    public bool EndAwait()
    {
        var wasRepeated = isRepeated;
        (awaited, isRepeated) = (null, false);
        return wasRepeated;
    }

    /// <summary>Each call leaves once it is sent; the others wait for the next connection.</summary>
    public void SendThrough(ISocket socket)
    {
        DropOthers();
        if (awaited is not null && !calls.Contains(awaited))
        {
            calls.Insert(0, awaited);
            isRepeated = true;
        }
        while (calls is [var first, ..] && socket.State == SocketState.Open)
        {
            socket.Send(first);
            calls.RemoveAt(0);
        }
    }

    public void Clear()
    {
        calls.Clear();
        EndAwait();
    }

    /// <summary>The server may renew the session of an account at any time.</summary>
    void DropOthers()
    {
        var current = StorageHelper.ReadStorage(StorageHelper.UserId);
        if (current == account)
            return;
        account = current;
        Clear();
    }
}
