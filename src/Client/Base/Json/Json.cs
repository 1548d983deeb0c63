using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>The one way to parse JSON, to map it to models and to write it.</summary>
public static class Json
{
    static readonly JsonSerializer writer = JsonSerializer.Create(Settings());
    static readonly JsonSerializer reader = JsonSerializer.Create(Settings());

    static Json() =>
        reader.Error += (_, args) =>
        {
            // Only a member or an element may be left out; a value that is wrong as a whole is the caller's to handle.
            var context = args.ErrorContext;
            if (context.OriginalObject == null || context.Error is UnreadableValueException)
                return;
            context.Handled = true;
            // The error itself may quote the value, which no log should hold.
            Log.Warning($"Left out what cannot be read at '{context.Path}' in {context.OriginalObject.GetType().Name}.");
        };

    static readonly JsonLoadSettings plain = new() { LineInfoHandling = LineInfoHandling.Ignore };

    /// <summary>Reads text into a tree. Dates stay the texts they are.</summary>
    /// <exception cref="JsonReaderException">The text is not one JSON value, or one of too many parts.</exception>
    public static JToken Parse(string text)
    {
        using var source = new LimitedReader(new StringReader(text)) { DateParseHandling = DateParseHandling.None };
        var tree = JToken.ReadFrom(source, plain);
        // The reader itself refuses any further value.
        while (source.Read()) { }
        return tree;
    }

    public static bool TryParse([NotNullWhen(true)] string? text, [NotNullWhen(true)] out JToken? tree)
    {
        tree = null;
        if (string.IsNullOrWhiteSpace(text))
            return false;
        try
        {
            tree = Parse(text);
            return true;
        }
        catch (JsonReaderException)
        {
            return false;
        }
    }

    public static T? Read<T>(string text) => Read<T>(Parse(text));

    /// <summary>Maps a tree to a model. A member that cannot be read keeps its default.</summary>
    public static T? Read<T>(JToken? tree) => tree == null ? default : tree.ToObject<T>(reader);

    /// <summary>Puts a tree into a model that exists. What cannot be read, or is null for a plain value, stays as it was.</summary>
    public static void ReadInto(JToken tree, object model)
    {
        using var source = tree.CreateReader();
        reader.Populate(source, model);
    }

    /// <inheritdoc cref="Read{T}(JToken?)"/>
    public static object? Read(JToken tree, Type type) => tree.ToObject(type, reader);

    public static string Write(object? value, Formatting formatting = Formatting.None)
    {
        var text = new StringWriter(CultureInfo.InvariantCulture);
        using (var target = new JsonTextWriter(text) { Formatting = formatting })
            writer.Serialize(target, value);
        return text.ToString();
    }

    public static JToken ToTree(object? value) => value == null ? JValue.CreateNull() : JToken.FromObject(value, writer);

    static JsonSerializerSettings Settings() =>
        new()
        {
            ContractResolver = WireContracts.Instance,
            Culture = CultureInfo.InvariantCulture,
            DateParseHandling = DateParseHandling.None,
            // Whatever zone the server writes, models hold UTC.
            DateTimeZoneHandling = DateTimeZoneHandling.Utc,
            // A list that a constructor fills would otherwise grow at every reading.
            ObjectCreationHandling = ObjectCreationHandling.Replace,
            Converters = { new PointConvertor() },
        };
}
