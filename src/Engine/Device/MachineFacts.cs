namespace Quorzel.Engine;

/// <summary>What a machine is, and what memory it has. Empty texts and -1 stand for what the system does not tell.</summary>
public sealed record MachineFacts
{
    public string Processor { get; init; } = "";
    public string Maker { get; init; } = "";
    public string Model { get; init; } = "";

    /// <summary>In bytes, like <see cref="FreeMemory"/>.</summary>
    public long TotalMemory { get; init; } = -1;
    public long FreeMemory { get; init; } = -1;
}
