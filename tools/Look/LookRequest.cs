/*
 * Parses the command line into an immutable request. Parse walks the words once and copies the
 * record for each option or plain word, while options with a value fetch it through Next, which
 * moves the shared index on. Mistakes are thrown as FormatException, which the program answers
 * with the help text.
 */
using System.Globalization;
using SkiaSharp;

namespace Quorzel.Look;

/// <summary>What is to be drawn, how large and in which languages.</summary>
sealed record LookRequest
{
    public const string Help = """
        ./look PATH [OUT.png]   draws a registered template or a sample, such as a popup with its texts
        ./look --all FOLDER     draws them all in both languages
        ./look --list           names them
          --size 1080x1620      size of the window in pixels; a tall one is 1080x2340, a wide table 2340x1080
          --language Arabic     Arabic or English
          --seconds 1           how long it runs before the picture is taken
        """;

    public string? Path { get; private init; }
    public string? Out { get; private init; }
    public bool IsAll { get; private init; }
    public bool IsList { get; private init; }
    public SKSizeI Size { get; private init; } = new(1080, 1620);
    public IReadOnlyList<string> Languages { get; private init; } = ["Arabic"];
    public double Seconds { get; private init; } = 1;

    /// <exception cref="FormatException">The words make no sense.</exception>
    public static LookRequest Parse(string[] words)
    {
        var request = new LookRequest();
        for (var i = 0; i < words.Length; i++)
        {
            // Later words win: --all sets both languages, so a --language after it narrows them to
            // one, while a --language before it is overwritten. The first plain word is the path
            // and the next one the output; after --all a plain word replaces the folder.
            request = words[i] switch
            {
                "--all" => request with { IsAll = true, Out = Next(words, ref i), Languages = ["Arabic", "English"] },
                "--list" => request with { IsList = true },
                "--size" => request with { Size = ToSize(Next(words, ref i)) },
                "--language" => request with { Languages = [Next(words, ref i)] },
                "--seconds" => request with { Seconds = double.Parse(Next(words, ref i), CultureInfo.InvariantCulture) },
                ['-', ..] => throw new FormatException($"Unknown option {words[i]}"),
                _ when request.Path is null && !request.IsAll => request with { Path = words[i] },
                _ => request with { Out = words[i] },
            };
        }
        return request.Path is null && !request.IsAll && !request.IsList ? throw new FormatException("Which template?") : request;
    }

    /// <summary>
    /// The index moves first, so the loop's own step then passes the value. When --size ends the
    /// line, words[i - 1] is still --size and the message names it.
    /// </summary>
    static string Next(string[] words, ref int i) =>
        ++i < words.Length ? words[i] : throw new FormatException($"{words[i - 1]} needs a value");

    /// <summary>
    /// Takes exactly two positive whole numbers, so 1080, 1080x0 and 1x2x3 are all rejected.
    /// </summary>
    static SKSizeI ToSize(string text) =>
        text.Split('x') is [var width, var height] && int.TryParse(width, out var w) && int.TryParse(height, out var h) && w > 0 && h > 0
            ? new(w, h)
            : throw new FormatException($"{text} is no size such as 1080x1620");
}
