using System.Globalization;
using Newtonsoft.Json.Linq;

namespace Quorzel.Games.Core;

public static partial class GameStore
{
    const string stackElementStr = "stack_",
        saneElementStr = "sane_table";

    /// <summary>
    /// Writes below the path and notes "change:gs:…" for the next batch, except for a whole stack, which has an event
    /// of its own. An index past the end of an array appends.
    /// </summary>
    /// <param name="silent">Changes nothing here; batches pass it on.</param>
    /// <param name="currentGame">Notes nothing: the tree is another game's.</param>
    /// <param name="gameState">The tree to write to, in place of the table's.</param>
    /// <exception cref="InvalidOperationException">The path leads through an array or a plain value.</exception>
    public static void Write(string key, JToken value, bool silent = false, bool currentGame = false, JObject? gameState = null)
    {
        var parts = key.Split('.');
        var leaf = parts[^1];
        var isIndex = int.TryParse(leaf, NumberStyles.None, CultureInfo.InvariantCulture, out var index);
        JContainer node = gameState ?? gs;
        for (var i = 0; i < parts.Length - 1; i++)
            node = Descend(node, parts[i], isIndex && i == parts.Length - 2 ? index : null);

        if (isIndex && node is JArray array)
        {
            if (index < array.Count)
                array[index] = value;
            else
                array.Add(value);
            if (!currentGame)
                NoteChange(key[..key.LastIndexOf('.')]);
            return;
        }
        if (node is not JObject parent)
            throw Astray(leaf);
        parent[leaf] = value;
        var isStack = leaf.Contains(stackElementStr, StringComparison.Ordinal) || leaf.Contains(saneElementStr, StringComparison.Ordinal);
        if (!currentGame && !isStack)
            NoteChange(key);
    }

    /// <summary>Sets a member of the state itself and tells nobody.</summary>
    public static void AddToGS(string key, JToken value) => gs[key] = value;

    /// <param name="index">What is missing becomes an array with room before this index.</param>
    static JContainer Descend(JContainer node, string name, int? index)
    {
        if (node is not JObject parent)
            throw Astray(name);
        if (IsMissing(parent[name]))
            parent[name] = index is { } place ? new JArray(Enumerable.Repeat(JValue.CreateNull(), place)) : new JObject();
        return parent[name] as JContainer ?? throw Astray(name);
    }

    static InvalidOperationException Astray(string name) => new($"The state has no object above '{name}'");

    static void NoteChange(string path) => table.Value.Changed.Add("change:gs:" + path.Replace('.', ':'));
}
