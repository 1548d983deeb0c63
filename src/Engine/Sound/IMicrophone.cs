namespace Quorzel.Engine;

/// <summary>Hears the player. It is open only as long as somebody keeps what <see cref="Open"/> gives.</summary>
public interface IMicrophone
{
    /// <summary>Samples a second, on one channel.</summary>
    const int Rate = 16000;

    /// <summary>False where the machine has none, or does not let us use it.</summary>
    bool IsPresent { get; }

    /// <summary>None when it cannot be opened.</summary>
    IHearing? Open();
}

/// <summary>An open microphone, until it is disposed of.</summary>
public interface IHearing : IDisposable
{
    /// <summary>Takes what was heard since the last call, as far as there is room, and tells how much that is.</summary>
    int Read(Span<float> samples);
}
