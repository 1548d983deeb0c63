namespace Quorzel;

public enum SheetUpdate
{
    /// <summary>The sheet is all there is from now on.</summary>
    Replace,
    Merge,
}

/// <summary>Every term in every language.</summary>
sealed class TextTable
{
    const int FirstLanguage = 3;

    readonly List<Language> languages = [];
    readonly Dictionary<string, string[]> terms = new(StringComparer.Ordinal);

    public IReadOnlyList<Language> Languages => languages;

    public IEnumerable<string> Terms => terms.Keys;

    /// <summary>The table that ships with the client: one fragment for each feature.</summary>
    public static TextTable BuiltIn()
    {
        var table = new TextTable();
        var assembly = typeof(TextTable).Assembly;
        foreach (
            var name in assembly
                .GetManifestResourceNames()
                .Where(name => name.StartsWith("Texts/", StringComparison.Ordinal))
                .Order(StringComparer.Ordinal)
        )
        {
            using var reader = new StreamReader(assembly.GetManifestResourceStream(name)!);
            if (!table.Import(reader.ReadToEnd(), SheetUpdate.Merge, ','))
                throw new InvalidDataException($"The texts in {name} have no heading");
        }
        return table;
    }

    public TextTable Copy()
    {
        var copy = new TextTable();
        copy.languages.AddRange(languages);
        foreach (var (term, texts) in terms)
            copy.terms[term] = [.. texts];
        return copy;
    }

    /// <summary>None when there is no such term in the language, empty when it has no text.</summary>
    public string? Find(string term, string language)
    {
        var column = languages.FindIndex(known => known.Name == language);
        return column >= 0 && terms.TryGetValue(term, out var texts) && column < texts.Length ? texts[column] ?? "" : null;
    }

    /// <summary>False, and nothing changed, when the first row does not head the columns.</summary>
    public bool Import(string sheet, SheetUpdate update, char separator)
    {
        using var rows = SheetReader.Rows(sheet, separator).GetEnumerator();
        if (!rows.MoveNext() || rows.Current is not ["Key", "Type", "Desc" or "Description", _, ..] heading)
            return false;
        if (update == SheetUpdate.Replace)
        {
            languages.Clear();
            terms.Clear();
        }
        var columns = Array.ConvertAll(heading[FirstLanguage..], ColumnOf);
        while (rows.MoveNext())
        {
            if (rows.Current[0] != "")
                Add(rows.Current, columns);
        }
        return true;
    }

    int ColumnOf(string heading)
    {
        var language = Language.Parse(heading);
        var column = languages.FindIndex(known => known.Name == language.Name);
        if (column >= 0)
            return column;
        languages.Add(language);
        return languages.Count - 1;
    }

    void Add(string[] row, int[] columns)
    {
        if (!terms.TryGetValue(row[0], out var texts) || texts.Length < languages.Count)
            Array.Resize(ref texts, languages.Count);
        for (var i = 0; i < columns.Length && FirstLanguage + i < row.Length; i++)
            texts[columns[i]] = row[FirstLanguage + i];
        terms[row[0]] = texts;
    }
}
