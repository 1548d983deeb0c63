namespace Quorzel.LocalServer.Accounts;

/// <summary>One that may sign in to an account.</summary>
sealed class Device
{
    /// <summary>Of its id, which nobody else may know.</summary>
    public string Digest { get; set; } = "";

    /// <summary>What players are shown in place of the id.</summary>
    public string ShownId { get; set; } = "";

    public string Model { get; set; } = "";

    public string System { get; set; } = "";

    public string Platform { get; set; } = "";

    public string Address { get; set; } = "";

    public DateTimeOffset LastSeen { get; set; }
}
