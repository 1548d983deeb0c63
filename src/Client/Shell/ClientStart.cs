using Quorzel.Interface;

namespace Quorzel.Shell;

/// <summary>Puts the client into an engine: its assets, its templates and what its features do at load.</summary>
public static class ClientStart
{
    public static void Load(GameHost host)
    {
        host.Background = Theme.Night;
        var client = typeof(ClientStart).Assembly;
        Resources.Mount(Path.Combine(AppContext.BaseDirectory, "assets"));
        Resources.Register(client);
        host.Load(client);
    }
}
