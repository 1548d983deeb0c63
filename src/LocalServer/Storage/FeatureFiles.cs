namespace Quorzel.LocalServer.Storage;

/// <summary>What features keep that belongs to no account: a folder for each feature, a file for each thing.</summary>
sealed class FeatureFiles(KeptFiles files)
{
    readonly Dictionary<string, object> known = [];
    readonly Dictionary<object, string> names = new(ReferenceEqualityComparer.Instance);

    public T Open<T>(string feature, string name)
        where T : class, new()
    {
        // Names may come from clients: escaped, they lead nowhere else.
        var file = Path.Combine(feature, Uri.EscapeDataString(name) + ".json");
        if (known.GetValueOrDefault(file) is T open)
            return open;
        if (known.TryGetValue(file, out var other))
            throw new InvalidOperationException($"{file} holds a {other.GetType().Name}, and no {typeof(T).Name}");
        var content = files.Read<T>(file);
        known[file] = content;
        names[content] = file;
        return content;
    }

    public void Save(object content) => files.Note(names[content], content);

    /// <summary>One that nothing of its kind has had, in no run of the server: what old messages name is never something else.</summary>
    public long NextNumber(string kind, long after)
    {
        var last = Open<LastNumber>("Numbers", kind);
        last.Value = Math.Max(last.Value, after) + 1;
        Save(last);
        return last.Value;
    }

    public void Delete(object content)
    {
        names.Remove(content, out var file);
        known.Remove(file!);
        files.Delete(file!);
    }

    sealed class LastNumber
    {
        public long Value { get; set; }
    }
}
