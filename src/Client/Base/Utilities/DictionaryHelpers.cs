namespace Quorzel;

public static class DictionaryHelpers
{
    /// <summary>Writes every entry of the second into the first.</summary>
    public static void Merge<TKey, TValue>(this IDictionary<TKey, TValue> me, IEnumerable<KeyValuePair<TKey, TValue>> merge)
    {
        foreach (var (key, value) in merge)
            me[key] = value;
    }
}
