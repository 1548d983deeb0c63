namespace Quorzel;

public static partial class I18n
{
    public static string GetPluralizationKey(long count) =>
        (Locale(), count) switch
        {
            (_, 0) => "zero",
            ("tr", _) => "many",
            (_, 1 or -1) => "one",
            ("ar", 2 or -2) => "two",
            ("ar", _) when count % 100 is (>= 3 and <= 10) or (>= -10 and <= -3) => "few",
            _ => "many",
        };

    /// <summary>The term of the form for that many, or the bare one when there is none.</summary>
    static string FormFor(string key, long? count) =>
        count is { } many && $"{key}.{GetPluralizationKey(many)}" is var form && TermExists(form) ? form : key;
}
