namespace Quorzel;

public static partial class StringHelpers
{
    /// <summary>Shows some flags as others, whoever wrote them.</summary>
    public static string? ReplaceFlags(string? text) =>
        text?.Replace(Flag("IL"), Flag("PS"), StringComparison.Ordinal).Replace(Flag("SY"), "\u07DB", StringComparison.Ordinal);

    /// <summary>A flag is written as the two letters of its country, in a range of their own.</summary>
    static string Flag(string country) => string.Concat(country.Select(letter => char.ConvertFromUtf32(0x1F1E6 + letter - 'A')));
}
