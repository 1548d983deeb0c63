using System.Runtime.InteropServices;
using Quorzel.LocalServer;

if (!TryReadArguments(args, out var options))
{
    Console.Error.WriteLine("Usage: LocalServer [--port N] [--data DIR]");
    return 2;
}

await using var host = await LocalServerHost.StartAsync(options);
host.Log.Added += entry => Console.WriteLine(entry);
Console.WriteLine($"Listening on {host.Address}, accounts in {options.DataFolder}");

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
    options = new LocalServerOptions { DataFolder = LocalServerOptions.UsualDataFolder };
    for (var i = 0; i + 1 < args.Length; i += 2)
    {
        switch (args[i])
        {
            case "--port" when ushort.TryParse(args[i + 1], out var port):
                options = options with { Port = port };
                break;
            case "--data":
                options = options with { DataFolder = args[i + 1] };
                break;
            default:
                return false;
        }
    }
    return args.Length % 2 == 0;
}
