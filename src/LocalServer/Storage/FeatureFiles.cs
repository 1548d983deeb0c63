namespace Quorzel.LocalServer.Storage;

/// <summary>What features keep that belongs to no account: a folder for each feature, a file for each thing.</summary>
/// <param name="folder">Null keeps it in memory.</param>
/// <param name="report">Told when a file cannot be written. It lasts as long as the server then.</param>
sealed class FeatureFiles(string? folder, Action<Exception> report)
{
    readonly Dictionary<(string Feature, string Name), object> known = [];
    readonly Dictionary<object, (string Feature, string Name)> names = new(ReferenceEqualityComparer.Instance);

    public T Open<T>(string feature, string name)
        where T : class, new()
    {
        if (known.GetValueOrDefault((feature, name)) is T open)
            return open;
        var content = folder is null ? new() : JsonFile.Read<T>(PathOf(feature, name));
        known[(feature, name)] = content;
        names[content] = (feature, name);
        return content;
    }

    public void Save(object content)
    {
        var (feature, name) = names[content];
        if (folder is null)
            return;
        try
        {
            JsonFile.Write(PathOf(feature, name), content);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            report(error);
        }
    }

    public void Delete(object content)
    {
        names.Remove(content, out var file);
        known.Remove(file);
        if (folder is null)
            return;
        try
        {
            File.Delete(PathOf(file.Feature, file.Name));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            report(error);
        }
    }

    // Names may come from clients: escaped, they lead nowhere else.
    string PathOf(string feature, string name) => Path.Combine(folder!, feature, Uri.EscapeDataString(name) + ".json");
}
