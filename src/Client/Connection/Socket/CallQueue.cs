namespace Quorzel;

/// <summary>Calls that wait for a connection, oldest first. They go out only for the account that made them.</summary>
sealed class CallQueue
{
    readonly List<string> calls = [];
    string account = "";

    /// <param name="once">Leaves it out if the very same call waits already.</param>
    public void Add(string call, bool once)
    {
        DropOthers();
        if (!once || !calls.Contains(call))
            calls.Add(call);
    }

    /// <summary>Each call leaves once it is sent; the others wait for the next connection.</summary>
    public void SendThrough(ISocket socket)
    {
        DropOthers();
        while (calls is [var first, ..] && socket.State == SocketState.Open)
        {
            socket.Send(first);
            calls.RemoveAt(0);
        }
    }

    public void Clear() => calls.Clear();

    /// <summary>The server may renew the session of an account at any time.</summary>
    void DropOthers()
    {
        var current = StorageHelper.ReadStorage(StorageHelper.UserId);
        if (current == account)
            return;
        account = current;
        calls.Clear();
    }
}
