using System.Collections.Concurrent;
using System.Reflection;

namespace Quorzel.Engine;

/// <summary>What an assembly says of itself in attributes, read once. There are thousands, so another core may begin early.</summary>
public static class AssemblyNotes
{
    static readonly ConcurrentDictionary<Assembly, Lazy<Attribute[]>> read = new();

    public static void Read(Assembly assembly) => All(assembly);

    public static IEnumerable<T> Of<T>(Assembly assembly)
        where T : Attribute => All(assembly).OfType<T>();

    static Attribute[] All(Assembly assembly) => read.GetOrAdd(assembly, static from => new(() => [.. from.GetCustomAttributes()])).Value;
}
