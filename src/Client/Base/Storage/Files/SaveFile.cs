using System.Security.Cryptography;
using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>
/// A document of values by key. On disk each change is written at once; held in memory, only when asked.
/// A file that cannot be understood is set aside; one that cannot be read is left as it is.
/// </summary>
/// <param name="vault">Seals the file; none leaves it readable.</param>
sealed class SaveFile(DataFolder folder, string name, Vault? vault = null)
{
    readonly Lock writing = new();
    Dictionary<string, JToken>? content;
    bool isHeld;
    long changes;
    long written;

    public string Name => name;

    public bool Exists => content != null || folder.Exists(name);

    public JToken? Get(string key) => Read()?.GetValueOrDefault(key);

    /// <summary>Sets the value of a key, or removes the key when there is none.</summary>
    public void Set(string key, JToken? value)
    {
        if (Read() is not { } values)
        {
            Log.Warning($"'{key}' is not kept, since {name} cannot be read");
            return;
        }
        if (value != null)
            values[key] = value;
        else if (!values.Remove(key))
            return;
        content = values;
        changes++;
        if (!isHeld)
            WriteThrough();
    }

    public void Clear()
    {
        if (!Exists)
            return;
        content = [];
        changes++;
        if (!isHeld)
            WriteThrough();
    }

    /// <summary>From now on the file is read no more, and written only by <see cref="PrepareWrite"/>. Does nothing for one that does not exist.</summary>
    public void Hold()
    {
        if (isHeld || !folder.Exists(name) || Read() is not { } values)
            return;
        content = values;
        isHeld = true;
    }

    /// <summary>Writes what is held; from now on each change is written at once.</summary>
    public void Release()
    {
        isHeld = false;
        if (content != null)
            WriteThrough();
    }

    /// <summary>What another thread has to do to write the file as it is now; nothing if the disk has it all.</summary>
    public Action? PrepareWrite()
    {
        if (content == null || changes == Interlocked.Read(ref written))
            return null;
        var (copy, version) = (new Dictionary<string, JToken>(content), changes);
        return () => TryWrite(copy, version);
    }

    void WriteThrough()
    {
        // What the disk refuses stays here, to be written with the next change.
        if (TryWrite(content!, changes))
            content = null;
    }

    bool TryWrite(Dictionary<string, JToken> values, long version)
    {
        try
        {
            lock (writing)
            {
                // A later state may have overtaken this one.
                if (version > written)
                {
                    var bytes = Encoding.UTF8.GetBytes(Json.Write(values));
                    folder.Write(name, vault == null ? bytes : vault.Seal(bytes, name), ownerOnly: vault != null);
                    Interlocked.Exchange(ref written, version);
                }
            }
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{name} could not be written: {exception.Message}");
            return false;
        }
    }

    /// <summary>None when the disk does not give the file.</summary>
    Dictionary<string, JToken>? Read()
    {
        if (content != null)
            return content;
        try
        {
            return folder.Read(name) is { } bytes ? Parse(bytes) ?? BeginAfresh() : [];
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.WarnOnce($"{name} cannot be read: {exception.Message}");
            return null;
        }
    }

    Dictionary<string, JToken>? Parse(byte[] bytes)
    {
        try
        {
            var text = Encoding.UTF8.GetString(vault == null ? bytes : vault.Open(bytes, name));
            return Json.Parse(text) is JObject values ? values.Properties().ToDictionary(value => value.Name, value => value.Value) : null;
        }
        catch (Exception exception) when (exception is JsonException or CryptographicException)
        {
            return null;
        }
    }

    Dictionary<string, JToken> BeginAfresh()
    {
        folder.SetAside(name);
        Log.Warning($"{name} was damaged and begins afresh");
        return [];
    }
}
