using System.Globalization;

namespace Quorzel;

/// <param name="Name">In English, as the sheet heads its column.</param>
readonly record struct Language(string Name, string Code)
{
    static readonly HashSet<string> rightToLeft =
    [
        "ar",
        "ar-AE",
        "ar-BH",
        "ar-DZ",
        "ar-EG",
        "ar-IQ",
        "ar-JO",
        "ar-KW",
        "ar-LB",
        "ar-LY",
        "ar-MA",
        "ar-OM",
        "ar-QA",
        "ar-SA",
        "ar-SY",
        "ar-TN",
        "ar-YE",
        "dv",
        "fa",
        "ha",
        "he",
        "ji",
        "kh",
        "ks",
        "ku",
        "ps",
        "ur",
        "yi",
    ];

    public static bool IsRightToLeft(string code) => rightToLeft.Contains(code);

    /// <summary>From a heading such as "Arabic [ar]"; the code may be left out.</summary>
    public static Language Parse(string heading)
    {
        var bracket = heading.IndexOf('[');
        var name = (bracket < 0 ? heading : heading[..bracket]).Trim();
        return new(name, bracket < 0 ? CodeOf(name) : heading[(bracket + 1)..].TrimEnd(' ', ']'));
    }

    /// <summary>Empty for a name that is no language's.</summary>
    public static string CodeOf(string name) =>
        CultureInfo.GetCultures(CultureTypes.NeutralCultures).FirstOrDefault(culture => culture.EnglishName == name)?.Name ?? "";
}
