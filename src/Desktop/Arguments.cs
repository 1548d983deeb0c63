namespace Quorzel.Desktop;

/// <summary>What the program was started with.</summary>
sealed record Arguments
{
    public const string Help = """
        quorzel [LINK] [--server URL] [--data DIR] [--patch-key KEY]
          LINK          a quorzel:// address to open, in the window that is open already if there is one
          --server URL  use this server instead of the built-in one
          --data DIR    keep settings, saves and caches there; each folder is a player of its own
          --patch-key KEY
                        run corrections of this program that the server offers, if they are signed for this public key
        """;

    public Uri? Server { get; private init; }
    public string? Data { get; private init; }
    public string PatchKey { get; private init; } = "";
    public string? Link { get; private init; }
    public bool WantsHelp { get; private init; }

    /// <exception cref="FormatException">They make no sense; the message says why.</exception>
    public static Arguments Parse(string[] words)
    {
        var arguments = new Arguments();
        for (var i = 0; i < words.Length; i++)
        {
            arguments = words[i] switch
            {
                "--server" => arguments with { Server = WebAddress(Next(words, ref i)) },
                "--data" => arguments with { Data = Path.GetFullPath(Next(words, ref i)) },
                "--patch-key" => arguments with { PatchKey = Next(words, ref i) },
                "--help" or "-h" => arguments with { WantsHelp = true },
                ['-', ..] => throw new FormatException($"Unknown option {words[i]}"),
                _ when arguments.Link is null => arguments with { Link = words[i] },
                _ => throw new FormatException($"One link at most: {words[i]} is too many"),
            };
        }
        return arguments;
    }

    static string Next(string[] words, ref int i) =>
        ++i < words.Length ? words[i] : throw new FormatException($"{words[i - 1]} needs a value");

    static Uri WebAddress(string text) =>
        Uri.TryCreate(text, UriKind.Absolute, out var address) && address.Scheme is "http" or "https"
            ? address
            : throw new FormatException($"{text} is no web address");
}
