using Quorzel.LocalServer;
using Quorzel.Shell;

namespace Quorzel.Desktop;

/// <summary>The stand-in server inside this program. It starts beside the window, and the splash screen waits for it.</summary>
/// <exception cref="FolderTakenException">Another server is at work there.</exception>
sealed class BuiltInServer(string? clientData) : AsyncTask, IDisposable
{
    static readonly TimeSpan patience = TimeSpan.FromSeconds(3);

    readonly Task<LocalServerHost> starting = LocalServerHost.StartAsync(
        new()
        {
            DataFolder = Folder(clientData),
            IsWatched = false,
            IsPrivate = true,
            // No network lies between.
            AnswerDelay = TimeSpan.Zero,
            DrawsFirstDealer = true,
            Lessons = Lessons.Once,
            HasOldFriend = false,
            Settings = { ["ftue_selector"] = true },
        }
    );

    public async Task Run()
    {
        var server = await starting;
        Log.Conceal(server.Address.AbsolutePath.Trim('/'));
        StorageHelper.EnterAddress(server.Address);
        ClientStart.Connect(server.Address, server.TelemetryAddress);
    }

    /// <summary>Lets go of the folder before another window may open.</summary>
    public void Dispose()
    {
        if (starting.IsCompletedSuccessfully)
            Task.Run(async () => await (await starting).DisposeAsync()).Wait(patience);
    }

    /// <summary>Never inside the client's own.</summary>
    static string Folder(string? clientData) =>
        clientData is null ? LocalServerOptions.UsualDataFolder : Path.TrimEndingDirectorySeparator(clientData) + "-server";
}
