using System.Reflection;

namespace Quorzel;

[AttributeUsage(AttributeTargets.Assembly, AllowMultiple = true)]
public abstract class EntryAttribute(int order) : Attribute
{
    internal int Order => order;

    internal abstract Type Type { get; }

    internal abstract object Create();
}

/// <summary>Enters something into a hub, which the class derives from: `[assembly: Entry&lt;GiftRoadTile&gt;(order: 10)]`.</summary>
/// <param name="order">Lower numbers come first in reading order.</param>
public sealed class EntryAttribute<T>(int order = 0) : EntryAttribute(order)
    where T : class, new()
{
    internal override Type Type => typeof(T);

    internal override object Create() => new T();
}

/// <summary>What features have entered into the hubs.</summary>
public static class Entries
{
    static readonly PerRun<List<EntryAttribute>> all = new(() => [.. AssemblyNotes.Of<EntryAttribute>(typeof(Entries).Assembly)]);

    /// <summary>Has the hubs know what other assemblies than the client's enter.</summary>
    public static void Register(Assembly assembly) => all.Value.AddRange(AssemblyNotes.Of<EntryAttribute>(assembly));

    /// <summary>New ones of all that have entered a hub, in their order.</summary>
    public static List<THub> Create<THub>()
        where THub : class =>
        [
            .. all
                .Value.Where(entry => entry.Type.IsAssignableTo(typeof(THub)))
                .OrderBy(entry => entry.Order)
                .ThenBy(entry => entry.Type.Name, StringComparer.Ordinal)
                .Select(entry => (THub)entry.Create()),
        ];

    /// <summary>Lays new ones on the object that holds their hub.</summary>
    /// <param name="show">Looks at all of them again.</param>
    internal static List<THub> Enter<THub>(SceneObject hub, Action show)
        where THub : HubEntry
    {
        var entries = Create<THub>();
        foreach (var entry in entries)
        {
            entry.Changed = show;
            hub.Components.Add(entry);
        }
        return entries;
    }
}
