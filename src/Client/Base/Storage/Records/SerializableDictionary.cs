using System.Diagnostics.CodeAnalysis;

namespace Quorzel;

/// <summary>A small dictionary kept as two lists. Of equal keys the first one counts.</summary>
public sealed class SerializableDictionary<TKey, TValue>
{
    public List<TKey> keys = [];
    public List<TValue> values = [];

    public void Add(TKey key, TValue value)
    {
        keys.Add(key);
        values.Add(value);
    }

    public bool TryGetValue(TKey key, [MaybeNullWhen(false)] out TValue value)
    {
        var place = keys.IndexOf(key);
        value = place < 0 ? default : values[place];
        return place >= 0;
    }
}
