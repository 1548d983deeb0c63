namespace Quorzel.Client.Tests;

/// <summary>The engine with the client's load hooks run, before its first scene.</summary>
sealed class ClientHost : TestHost
{
    public ClientHost() => Load();

    /// <summary>Starts on what an earlier run has left.</summary>
    public ClientHost(Platform platform)
        : base(platform) => Load();

    void Load() => Engine.Load(typeof(State).Assembly);
}
