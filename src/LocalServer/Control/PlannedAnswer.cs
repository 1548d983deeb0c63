namespace Quorzel.LocalServer.Control;

/// <summary>What becomes of the next requests to a path, in place of or on top of their usual answer.</summary>
/// <param name="Path">As the handlers know it, such as "main/load_user"; "mux" is the players' socket.</param>
public sealed record PlannedAnswer(string Path)
{
    /// <summary>Null leaves the answer itself as it is.</summary>
    public int? Status { get; init; }

    public string Body { get; init; } = "";

    public TimeSpan Late { get; init; }

    public bool Never { get; init; }

    /// <summary>How many requests it is for.</summary>
    public int Times { get; init; } = 1;
}
