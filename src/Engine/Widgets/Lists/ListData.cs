using System.Collections;

namespace Quorzel.Engine;

/// <summary>The items of a list. Whatever is done to them here is seen at once, and leaves the rows of all others alone.</summary>
public sealed class ListData<T>(RecyclingList list) : IReadOnlyList<T>
{
    readonly List<T> items = [];

    public int Count => items.Count;

    /// <summary>Another value binds the item's row anew.</summary>
    public T this[int index]
    {
        get => items[index];
        set
        {
            items[index] = value;
            list.ChangeItems(index);
        }
    }

    /// <summary>Shows other items, all bound anew.</summary>
    public void Reset(IEnumerable<T> all)
    {
        var taken = all.ToList();
        items.Clear();
        items.AddRange(taken);
        list.ResetItems(items.Count);
    }

    public void Insert(int index, params IReadOnlyCollection<T> added)
    {
        if (added.Count == 0)
            return;
        items.InsertRange(index, added);
        list.InsertItems(index, added.Count);
    }

    public void Add(params IReadOnlyCollection<T> added) => Insert(Count, added);

    public void Remove(int index, int count = 1)
    {
        if (count <= 0)
            return;
        items.RemoveRange(index, count);
        list.RemoveItems(index, count);
    }

    /// <summary>Takes over the items as they are now: only what came, went, moved or changed is touched.</summary>
    /// <param name="identify">What stays the same when an item changes, such as its number.</param>
    public void Update<TKey>(IReadOnlyList<T> now, Func<T, TKey> identify)
        where TKey : notnull
    {
        if (items.Count == 0)
        {
            Reset(now);
            return;
        }
        var staying = now.Select(identify).ToHashSet();
        for (var end = items.Count; end > 0; end--)
        {
            var start = end;
            while (start > 0 && !staying.Contains(identify(items[start - 1])))
                start--;
            Remove(start, end - start);
            end = start;
        }
        var known = items.Select(identify).ToHashSet();
        for (var i = 0; i < now.Count; i++)
        {
            if (i < items.Count && Equals(identify(items[i]), identify(now[i])))
            {
                if (!Equals(items[i], now[i]))
                    this[i] = now[i];
                continue;
            }
            if (
                known.Contains(identify(now[i]))
                && items.FindIndex(i, item => Equals(identify(item), identify(now[i]))) is >= 0 and var moved
            )
                Remove(moved);
            var next = i + 1;
            while (next < now.Count && !known.Contains(identify(now[next])))
                next++;
            Insert(i, [.. now.Skip(i).Take(next - i)]);
            i = next - 1;
        }
        Remove(now.Count, items.Count - now.Count);
        list.NoteFilled();
    }

    public IEnumerator<T> GetEnumerator() => items.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
