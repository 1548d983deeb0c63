using System.Globalization;
using System.Net.Sockets;
using System.Runtime.InteropServices;
using Quorzel.LocalServer;

if (!TryReadArguments(args, out var options))
{
    Console.Error.WriteLine(
        "Usage: LocalServer [--port N] [--data DIR] [--older-screens] [--banned] [--lessons] [--patch ASSEMBLY] [--premium DAYS] [--level N] [--hurry TIMES] [--setting NAME=VALUE]…"
    );
    return 2;
}

// Whatever the computer's country is, clients get the same numbers.
CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
LocalServerHost started;
try
{
    started = await LocalServerHost.StartAsync(options);
}
catch (Exception reason) when (reason is IOException or SocketException)
{
    // The folder or the port is another's.
    Console.Error.WriteLine(reason.Message);
    return 1;
}
await using var host = started;
host.Log.Added += entry => Console.WriteLine(entry);
Console.WriteLine($"Listening on {host.Address}, accounts in {options.DataFolder}");
if (options.Patch is not null)
    Console.WriteLine($"Clients take the patch with --patch-key {host.PatchKey}");

var asked = new TaskCompletionSource();
using var interrupt = PosixSignalRegistration.Create(PosixSignal.SIGINT, Stop);
using var terminate = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Stop);
await asked.Task;
return 0;

void Stop(PosixSignalContext signal)
{
    signal.Cancel = true;
    asked.TrySetResult();
}

static bool TryReadArguments(string[] args, out LocalServerOptions options)
{
    options = new LocalServerOptions
    {
        DataFolder = LocalServerOptions.UsualDataFolder,
        Lessons = Lessons.Once,
        DrawsFirstDealer = true,
    };
    for (var i = 0; i < args.Length; i++)
    {
        if (args[i] == "--older-screens")
        {
            options = options with { NewerScreens = false };
            continue;
        }
        if (args[i] == "--lessons")
        {
            options = options with { Lessons = Lessons.Always };
            continue;
        }
        if (args[i] == "--banned")
        {
            options = options with { BansPlayers = true };
            continue;
        }
        if (i + 1 == args.Length)
            return false;
        switch (args[i], args[++i])
        {
            case ("--port", var text) when ushort.TryParse(text, out var port):
                options = options with { Port = port };
                break;
            case ("--patch", var assembly) when File.Exists(assembly):
                options = options with { Patch = assembly };
                break;
            case ("--data", var folder):
                options = options with { DataFolder = folder };
                break;
            case ("--premium", var text) when int.TryParse(text, out var days):
                options = options with { PremiumDays = days };
                break;
            case ("--level", var text) when int.TryParse(text, out var level) && level > 0:
                options = options with { Level = level };
                break;
            case ("--hurry", var text) when double.TryParse(text, CultureInfo.InvariantCulture, out var times) && times >= 1:
                options = options with { Hurry = times };
                break;
            case ("--setting", var setting) when setting.Split('=', 2) is [var name, var value]:
                options.Settings[name] = Json.TryParse(value) ?? value;
                break;
            default:
                return false;
        }
    }
    return true;
}
