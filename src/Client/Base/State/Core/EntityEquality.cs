/*
 * Decides by reflection whether two objects of the same type hold equal values. AreEqual goes
 * through the members that MembersOf lists, reads each from both sides and passes the pairs to
 * ValuesAreEqual, which treats sequences item by item. Only the outer object is taken apart in
 * this way; an object within it is compared by its own Equals. The member lists are kept for each
 * type, so reflection looks them up once and later calls reuse them.
 */
using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;

namespace Quorzel;

/// <summary>Compares state objects by their public members.</summary>
static class EntityEquality
{
    static readonly ConcurrentDictionary<Type, MemberInfo[]> members = new();

    public static bool AreEqual(object? left, object? right)
    {
        if (ReferenceEquals(left, right))
            return true;
        return left != null
            && right != null
            && left.GetType() == right.GetType()
            && MembersOf(left.GetType()).All(member => ValuesAreEqual(Read(member, left), Read(member, right)));
    }

    /// <summary>Public properties, then public fields.</summary>
    public static MemberInfo[] MembersOf(Type type) =>
        members.GetOrAdd(type, static type =>
            [
                .. type.GetProperties().Where(property => property.CanRead && property.GetIndexParameters().Length == 0),
                .. type.GetFields(BindingFlags.Public | BindingFlags.Instance),
            ]
        );

    /// <summary>
    /// The cast holds for what MembersOf returns, which is properties and fields only.
    /// </summary>
    public static object? Read(MemberInfo member, object owner) =>
        member is PropertyInfo property ? property.GetValue(owner) : ((FieldInfo)member).GetValue(owner);

    static bool ValuesAreEqual(object? left, object? right)
    {
        if (left == null || right == null)
            return ReferenceEquals(left, right);
        // A list and an array with the same items therefore differ, as do an int 1 and a long 1.
        if (left.GetType() != right.GetType())
            return false;
        // Epsilon is the smallest positive value of its type, not a rounding margin: 0.1 + 0.2 and
        // 0.3 count as different doubles. Strings are sequences too and are compared by their
        // characters.
        return (left, right) switch
        {
            (double a, double b) => Math.Abs(a - b) <= double.Epsilon,
            (float a, float b) => Math.Abs(a - b) <= float.Epsilon,
            (IEnumerable a, IEnumerable b) => SequencesAreEqual(a, b),
            _ => left.Equals(right),
        };
    }

    /// <summary>
    /// Order matters. The last MoveNext catches a longer right side: for 1, 2 and 1, 2, 3 the loop
    /// finds no difference, but the 3 is left over.
    /// </summary>
    static bool SequencesAreEqual(IEnumerable left, IEnumerable right)
    {
        var others = right.GetEnumerator();
        foreach (var item in left)
        {
            if (!others.MoveNext() || !ValuesAreEqual(item, others.Current))
                return false;
        }
        return !others.MoveNext();
    }
}
