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
        numbers.Remove(key);
        texts[key] = value;
        changed = true;
    }

    public void Set(string key, long value)
    {
        texts.Remove(key);
        numbers[key] = value;
        changed = true;
    }

    public void Delete(string key) => changed |= texts.Remove(key) | numbers.Remove(key);

    /// <summary>Deletes all values but those of the keys.</summary>
    public void DeleteAllBut(IReadOnlyCollection<string> kept)
    {
        foreach (var key in texts.Keys.Concat(numbers.Keys).Except(kept).ToList())
            Delete(key);
    }

    /// <summary>When this returns, all values are on disk.</summary>
    public void Save()
    {
        if (!changed)
            return;
        var root = new JsonObject();
        foreach (var (key, value) in texts)
            root[key] = value;
        foreach (var (key, value) in numbers)
            root[key] = value;
        // What could not be read may still be worth reading by hand.
        if (unread)
            folder.SetAside(FileName);
        unread = false;
        // Preferences may hold what only the player should read.
        folder.Write(FileName, JsonSerializer.SerializeToUtf8Bytes(root), ownerOnly: true);
        changed = false;
    }

    void Load()
    {
        try
        {
            if (folder.Read(FileName) is not { } content)
                return;
            foreach (var (key, value) in JsonNode.Parse(content)!.AsObject())
            {
                if (value!.GetValueKind() == JsonValueKind.Number)
                    numbers[key] = value.GetValue<long>();
                else
                    texts[key] = value.GetValue<string>();
            }
        }
        catch (Exception exception) when (exception is JsonException or InvalidOperationException or NullReferenceException or FormatException)
        {
            Log.Warning($"The preferences were damaged and begin afresh: {exception.Message}");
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
