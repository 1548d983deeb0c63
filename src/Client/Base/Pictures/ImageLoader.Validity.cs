using System.Collections;
using System.Reflection;

namespace Quorzel;

public static partial class ImageLoader
{
    static readonly Dictionary<Type, FieldInfo[]> fieldsOf = [];

    /// <summary>
    /// Whether the object is alive, or holds anything of the engine that is. So a closure lives as long as the screen
    /// that it was written in, and one that holds only texts and numbers never does.
    /// </summary>
    public static bool IsTargetValid(object? target)
    {
        if (target is null)
            return false;
        if (IsAlive(target))
            return true;
        var visited = new HashSet<object>(ReferenceEqualityComparer.Instance) { target };
        var left = new Stack<object>(visited);
        while (left.TryPop(out var item))
        {
            if (item is EngineObject)
                continue;
            foreach (var field in FieldsOf(item.GetType()))
            {
                var value = field.GetValue(item);
                if (IsAlive(value) || (IsSequence(field) && value is IEnumerable held && held.Cast<object?>().Any(IsAlive)))
                    return true;
                // Descriptions of code lead to everything that there is.
                if (value is not (null or MemberInfo) && !IsSequence(field) && visited.Add(value))
                    left.Push(value);
            }
        }
        return false;
    }

    static bool IsValid(Delegate? callback) => callback is not null && (callback.Target is null || IsTargetValid(callback.Target));

    static bool IsAlive(object? item) => item is EngineObject { IsDestroyed: false };

    static bool IsSequence(FieldInfo field) => typeof(IEnumerable).IsAssignableFrom(field.FieldType);

    static FieldInfo[] FieldsOf(Type type)
    {
        if (fieldsOf.TryGetValue(type, out var known))
            return known;
        var fields = new List<FieldInfo>();
        for (var at = type; at is not null; at = at.BaseType)
            fields.AddRange(
                at.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
                    .Where(CanHold)
            );
        return fieldsOf[type] = [.. fields];
    }

    static bool CanHold(FieldInfo field) =>
        field.FieldType is { IsPrimitive: false, IsEnum: false, IsPointer: false } type && type != typeof(string);
}
