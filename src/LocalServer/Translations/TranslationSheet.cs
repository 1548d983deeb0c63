using System.Text;

namespace Quorzel.LocalServer.Translations;

/// <summary>The client's texts in one table, joined from the fragments that its features keep.</summary>
sealed class TranslationSheet
{
    const string Header = "Key,Type,Desc,Arabic [ar],English [en]";

    TranslationSheet(string text)
    {
        Text = text;
        Version = (int)(text.Aggregate(2166136261u, (sum, letter) => (sum ^ letter) * 16777619u) & int.MaxValue);
    }

    public string Text { get; }

    /// <summary>Differs whenever a text differs, so that clients fetch the sheet again.</summary>
    public int Version { get; }

    public static TranslationSheet Read(string folder)
    {
        var sheet = new StringBuilder(Header).Append('\n');
        foreach (var file in Fragments(folder))
        {
            var rows = File.ReadAllText(file).ReplaceLineEndings("\n").Trim('\n');
            if (rows.StartsWith("Key,", StringComparison.Ordinal))
                rows = string.Join('\n', rows.Split('\n')[1..]);
            if (rows.Length > 0)
                sheet.Append(rows).Append('\n');
        }
        return new(sheet.ToString());
    }

    static IEnumerable<string> Fragments(string folder) =>
        Directory.Exists(folder) ? Directory.GetFiles(folder, "*.csv").Order(StringComparer.Ordinal) : [];
}
