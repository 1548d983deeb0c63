using System.Text.RegularExpressions;

namespace Quorzel.Client.Tests.Texts;

public partial class SheetTests
{
    /// <summary>Fragments come from many hands: a term that two of them have would take one's text at random.</summary>
    [Fact]
    public void Every_term_is_written_once_and_in_both_languages()
    {
        var rows = Directory
            .EnumerateFiles(Repository.Folder("assets", "Texts"), "*.csv")
            .SelectMany(file => SheetReader.Rows(File.ReadAllText(file), ',').Skip(1))
            .ToList();
        Assert.NotEmpty(rows);
        Assert.Empty(rows.GroupBy(row => row[0]).Where(term => term.Count() > 1).Select(term => term.Key));
        Assert.Empty(rows.Where(row => row is not [_, _, _, not "", not ""]).Select(row => row[0]));
        // The forms for one and two may say the number in words.
        Assert.Empty(rows.Where(row => !PluralForm().IsMatch(row[0]) && !Places(row[3]).SetEquals(Places(row[4]))).Select(row => row[0]));
    }

    [Fact]
    public void Every_term_that_the_code_names_exists()
    {
        var terms = TextTable.BuiltIn().Terms.ToHashSet();
        var features = terms.Where(term => term.Contains('.')).Select(term => term[..term.IndexOf('.')]).ToHashSet();
        var missing = Sources()
            .SelectMany(file =>
                Named(Repository.Code(file), features)
                    .Where(term => !terms.Contains(term))
                    .Select(term => $"{Path.GetFileName(file)}: {term}")
            )
            .ToList();
        Assert.True(missing.Count == 0, string.Join(Environment.NewLine, missing));
    }

    static IEnumerable<string> Sources() =>
        Repository.Sources("src/Client").Where(file => !file.Contains("/Storage/") && Path.GetFileName(file) != "Publisher.cs");

    /// <summary>What is handed to the lookup, and every literal that begins like the terms of a feature.</summary>
    static IEnumerable<string> Named(string source, HashSet<string> features) =>
        Lookups()
            .Matches(source)
            .Select(match => match.Groups[1].Value)
            .Concat(
                Dotted().Matches(source).Where(match => features.Contains(match.Groups[2].Value)).Select(match => match.Groups[1].Value)
            );

    static HashSet<string> Places(string text) => [.. Place().Matches(text).Select(match => match.Value)];

    [GeneratedRegex("""(?:\bI18n\.T\(|\bTFixer\(|\bTerm =|\bterm:)\s*\(?"([^"{]+[^".{])"(?!\s*\+)""")]
    private static partial Regex Lookups();

    /// <summary>Names of popups may look like terms, and so does that of our site.</summary>
    [GeneratedRegex("""(?<!\$|Popup =\s*|BasePopup\(\s*)"(?!quorzel\.com")(([a-z_]+)(?:\.[a-z0-9_]+)+)"(?!\s*\+)""")]
    private static partial Regex Dotted();

    [GeneratedRegex(@"\.(zero|one|two|few|many)$")]
    private static partial Regex PluralForm();

    [GeneratedRegex(@"\{\[\w+\]\}")]
    private static partial Regex Place();
}
