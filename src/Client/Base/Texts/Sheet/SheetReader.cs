using System.Text;

namespace Quorzel;

/// <summary>Reads a table of separated values: quoted fields may hold separators, line breaks and doubled quotes.</summary>
static class SheetReader
{
    public static IEnumerable<string[]> Rows(string text, char separator)
    {
        var row = new List<string>();
        var field = new StringBuilder();
        var isQuoted = false;
        for (var i = text.StartsWith('\uFEFF') ? 1 : 0; i < text.Length; i++)
        {
            var letter = text[i];
            if (letter == '"' && (isQuoted || field.Length == 0))
            {
                if (isQuoted && i + 1 < text.Length && text[i + 1] == '"')
                    field.Append(text[i++]);
                else
                    isQuoted = !isQuoted;
            }
            else if (isQuoted)
            {
                field.Append(letter);
            }
            else if (letter == separator)
            {
                EndField();
            }
            else if (letter == '\n')
            {
                EndField();
                yield return EndRow();
            }
            else if (letter != '\r')
            {
                field.Append(letter);
            }
        }
        if (field.Length > 0 || row.Count > 0)
        {
            EndField();
            yield return EndRow();
        }

        void EndField()
        {
            row.Add(field.ToString());
            field.Clear();
        }

        string[] EndRow()
        {
            var fields = row.ToArray();
            row.Clear();
            return fields;
        }
    }
}
