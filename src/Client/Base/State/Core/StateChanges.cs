using System.Collections.Concurrent;
using System.Reflection;

namespace Quorzel;

/// <summary>Keeps the changed flags of a state and of what lies directly in it.</summary>
static class StateChanges
{
    static readonly ConcurrentDictionary<Type, MemberInfo[]> parts = new();

    /// <summary>Flags what differs between an old state and the one that replaces it.</summary>
    public static bool Apply(IStateChanged? old, IStateChanged? current)
    {
        if (old == null || current == null)
            return old != current;
        var changed = false;
        foreach (var member in EntityEquality.MembersOf(current.GetType()))
        {
            var (before, now) = (EntityEquality.Read(member, old), EntityEquality.Read(member, current));
            changed |= now is IStateChanged part ? Apply((IStateChanged?)before, part) : !Equals(now, before);
        }
        if (changed)
            current.SetStateChanged(true);
        return changed;
    }

    public static void Reset(IStateChanged state)
    {
        state.SetStateChanged(false);
        foreach (var member in parts.GetOrAdd(state.GetType(), FindParts))
            ((IStateChanged?)EntityEquality.Read(member, state))?.SetStateChanged(false);
    }

    static MemberInfo[] FindParts(Type type) =>
        Array.FindAll(EntityEquality.MembersOf(type), member =>
            ((member as PropertyInfo)?.PropertyType ?? ((FieldInfo)member).FieldType).IsAssignableTo(typeof(IStateChanged))
        );
}
