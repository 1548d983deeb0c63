namespace Quorzel.Engine;

public enum LogLevel
{
    Info,
    Warning,
    Error,
}

public readonly record struct LogLine(LogLevel Level, string Text, Exception? Exception);

/// <summary>The one place diagnostics go through. A test host fails on an error that it was not told to expect.</summary>
public static class Log
{
    const string Concealment = "…";

    static readonly PerRun<HashSet<string>> saidOnce = new(() => new());

    static readonly PerRun<string> secret = new(() => "");

    /// <summary>May be raised on any thread.</summary>
    public static event Action<LogLine>? Written;

    public static void Info(string text) => Write(new(LogLevel.Info, text, null));

    public static void Warning(string text) => Write(new(LogLevel.Warning, text, null));

    public static void Error(string text, Exception? exception = null) => Write(new(LogLevel.Error, text, exception));

    /// <summary>For what is missing for the whole run, such as a sound device.</summary>
    public static void WarnOnce(string text) => Once(new(LogLevel.Warning, text, null));

    /// <summary>For what concerns developers more than players.</summary>
    public static void InfoOnce(string text) => Once(new(LogLevel.Info, text, null));

    /// <summary>Keeps a text out of all lines from now on.</summary>
    public static void Conceal(string text) => secret.Value = text;

    /// <summary>The text as it may be written down anywhere.</summary>
    public static string Concealed(string text) =>
        secret.Value is { Length: > 0 } hidden ? text.Replace(hidden, Concealment, StringComparison.Ordinal) : text;

    static void Once(in LogLine line)
    {
        bool isNew;
        lock (saidOnce)
            isNew = saidOnce.Value.Add(line.Text);
        if (isNew)
            Write(line);
    }

    static void Write(in LogLine line) => Written?.Invoke(line with { Text = Concealed(line.Text) });
}
