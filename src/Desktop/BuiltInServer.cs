using Quorzel.LocalServer;
using Quorzel.Shell;

namespace Quorzel.Desktop;

/// <summary>The stand-in server inside this program. It starts beside the window, and the splash screen waits for it.</summary>
sealed class BuiltInServer(string? clientData) : AsyncTask
{
    /// <summary>The same whatever port it takes.</summary>
    public const string Name = "built-in";

    readonly Task<LocalServerHost> starting = Task.Run(() =>
        LocalServerHost.StartAsync(
            new()
            {
                DataFolder = Folder(clientData),
                IsWatched = false,
                IsPrivate = true,
                // No network lies between.
                AnswerDelay = TimeSpan.Zero,
                DrawsFirstDealer = true,
                Lessons = Lessons.Once,
                Settings = { ["ftue_selector"] = true },
            }
        )
    );

    public async Task Run()
    {
        var server = await starting;
        Log.Conceal(server.Address.AbsolutePath.Trim('/'));
        StorageHelper.EnterAddress(server.Address);
        ClientStart.Connect(server.Address, server.TelemetryAddress);
    }

    /// <summary>Never inside the client's own.</summary>
    static string Folder(string? clientData) =>
        clientData is null ? LocalServerOptions.UsualDataFolder : Path.TrimEndingDirectorySeparator(clientData) + "-server";
}
