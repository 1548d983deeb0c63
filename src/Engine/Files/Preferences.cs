/*
 * Holds the values in memory in two dictionaries, filled once by the constructor from a flat JSON
 * object. Setters and deletions touch only memory and mark it as changed; Save then writes
 * everything anew through the folder. A file that cannot be understood is set aside at loading,
 * one that cannot be read only just before the next write.
 */
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Quorzel.Engine;

/// <summary>Texts and integers by key, kept between runs. Written on request and at quit.</summary>
public sealed class Preferences
{
    const string FileName = "preferences.json";

    readonly DataFolder folder;
    readonly Dictionary<string, string> texts = new(StringComparer.Ordinal);
    readonly Dictionary<string, long> numbers = new(StringComparer.Ordinal);
    bool changed;
    bool unread;

    public Preferences(DataFolder folder)
    {
        this.folder = folder;
        Load();
    }

    public string GetText(string key, string missing = "") => texts.GetValueOrDefault(key, missing);

    public long GetNumber(string key, long missing = 0) => numbers.GetValueOrDefault(key, missing);

    public bool Has(string key) => texts.ContainsKey(key) || numbers.ContainsKey(key);

    public void Set(string key, string value)
    {
        // A key lives in one dictionary only, so the other forgets it. The single | evaluates both
        // sides: with || a removal would skip the comparison.
        changed |= numbers.Remove(key) | texts.GetValueOrDefault(key) != value;
        texts[key] = value;
    }

    public void Set(string key, long value)
    {
        // A missing key leaves 0 in last, so storing 0 under a new key counts as a change only
        // through the failed lookup.
        changed |= texts.Remove(key) | !numbers.TryGetValue(key, out var last) | last != value;
        numbers[key] = value;
    }

    public void Delete(string key) => changed |= texts.Remove(key) | numbers.Remove(key);

    /// <summary>Deletes all values but those of the keys.</summary>
    public void DeleteAllBut(IReadOnlyCollection<string> kept)
    {
        // The list is a copy, since Delete changes the dictionaries being walked.
        foreach (var key in texts.Keys.Concat(numbers.Keys).Except(kept).ToList())
            Delete(key);
    }

    /// <summary>False while the last ones are lost at the end.</summary>
    public bool AreKept { get; private set; } = true;

    /// <summary>When this returns, all values are on disk, unless the log says that they could not be written.</summary>
    public void Save()
    {
        if (!changed)
            return;
        try
        {
            Write();
            AreKept = true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // The change mark is still set here, so the next Save tries again.
            Log.Warning($"The preferences could not be written: {exception.Message}");
            AreKept = false;
        }
    }

    void Write()
    {
        using var content = new MemoryStream();
        // Disposing the writer flushes it; content is complete only after this block.
        using (var root = new Utf8JsonWriter(content))
        {
            root.WriteStartObject();
            foreach (var (key, value) in texts)
                root.WriteString(key, value);
            foreach (var (key, value) in numbers)
                root.WriteNumber(key, value);
            root.WriteEndObject();
        }
        // What could not be read may still be worth reading by hand.
        if (unread)
            folder.SetAside(FileName);
        // Reached only once the old file is out of the way. If moving it fails, the mark stays and
        // nothing is written over it.
        unread = false;
        // Preferences may hold what only the player should read.
        folder.Write(FileName, content.ToArray(), ownerOnly: true);
        changed = false;
    }

    void Load()
    {
        try
        {
            if (folder.Read(FileName) is not { } content)
                return;
            // A bare null, another kind of root, or a value such as true or 1.5 throws here and
            // counts as damage.
            foreach (var (key, value) in JsonNode.Parse(content)!.AsObject())
            {
                if (value!.GetValueKind() == JsonValueKind.Number)
                    numbers[key] = value.GetValue<long>();
                else
                    texts[key] = value.GetValue<string>();
            }
        }
        catch (Exception exception)
            when (exception is JsonException or InvalidOperationException or NullReferenceException or FormatException)
        {
            Log.Warning($"The preferences were damaged and begin afresh: {exception.Message}");
            // Entries read before the bad one go too, so no half of a file is kept.
            texts.Clear();
            numbers.Clear();
            Guard.Run(() => folder.SetAside(FileName));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The preferences cannot be read: {exception.Message}");
            unread = true;
        }
    }
}
