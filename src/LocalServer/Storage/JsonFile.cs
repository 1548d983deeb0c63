using System.Text;
using Newtonsoft.Json;

namespace Quorzel.LocalServer.Storage;

/// <summary>Files that outlive the server. Only their owner may read them, and none is ever half written.</summary>
static class JsonFile
{
    const string Next = ".new";

    /// <summary>Texts stay as written, and lists that a new record would begin with are not mixed in.</summary>
    public static readonly JsonSerializerSettings Reading = new()
    {
        DateParseHandling = DateParseHandling.None,
        ObjectCreationHandling = ObjectCreationHandling.Replace,
        // Whatever could be written can be read again.
        MaxDepth = null,
    };

    public static void Write(string file, object content)
    {
        Prepare(file, content);
        PutInPlace(file);
    }

    /// <summary>Writes it beside the old one, which stays until <see cref="PutInPlace"/>.</summary>
    public static void Prepare(string file, object content)
    {
        var text = JsonConvert.SerializeObject(content, Formatting.Indented);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        var options = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using (var stream = new FileStream(file + Next, options))
        {
            stream.Write(Encoding.UTF8.GetBytes(text));
            stream.Flush(flushToDisk: true);
        }
    }

    /// <summary>Does nothing if that was done before.</summary>
    public static void PutInPlace(string file)
    {
        if (File.Exists(file + Next))
            File.Move(file + Next, file, overwrite: true);
    }

    /// <summary>A new one if there is none. What cannot be read is set aside.</summary>
    public static T Read<T>(string file)
        where T : class, new()
    {
        if (!File.Exists(file))
            return new();
        try
        {
            return JsonConvert.DeserializeObject<T>(File.ReadAllText(file), Reading) ?? new();
        }
        catch (JsonException)
        {
            File.Move(file, file + ".unreadable", overwrite: true);
            return new();
        }
    }
}
