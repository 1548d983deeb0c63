using System.Text;

namespace Quorzel.Desktop;

/// <summary>Writes down what goes wrong, for most players start the program where it has no console.</summary>
sealed class LastRun : IDisposable
{
    const string FileName = "last_run.log";
    const int Longest = 256 << 10;

    readonly Lock turn = new();
    readonly StreamWriter? file;

    /// <param name="folder">Where it takes the place of what the run before has written.</param>
    public LastRun(string folder)
    {
        var options = new FileStreamOptions
        {
            Mode = FileMode.Create,
            Access = FileAccess.Write,
            Share = FileShare.Read,
        };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        try
        {
            file = new(Path.Combine(folder, FileName), new UTF8Encoding(encoderShouldEmitUTF8Identifier: false), options)
            {
                AutoFlush = true,
            };
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Nothing of this run is written down: {exception.Message}");
            return;
        }
        Log.Written += Write;
    }

    public void Dispose()
    {
        Log.Written -= Write;
        file?.Dispose();
    }

    void Write(LogLine line)
    {
        if (line.Level == LogLevel.Info)
            return;
        lock (turn)
        {
            if (file!.BaseStream.Length < Longest)
                file.WriteLine(
                    $"{TimeProvider.System.GetLocalNow():s} {LogText.Of(line)}{(line.Exception is null ? "" : Circumstances())}"
                );
        }
    }

    static string Circumstances() => "\n" + string.Join(", ", Analytics.BugEnvVars.Select(static known => $"{known.Key}: {known.Value}"));
}

static class LogText
{
    public static string Of(in LogLine line) => line.Exception is null ? line.Text : $"{line.Text}\n{Log.Concealed($"{line.Exception}")}";
}
