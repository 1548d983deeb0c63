using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Quorzel.Engine;

/// <summary>
/// A private field that a copy of the component takes over; public fields and settable auto-properties are taken anyway.
/// On a class: a component's copy gets an object of its own, with all fields. So settings are copied, and what names
/// the parts of a tree.
/// </summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Class)]
public sealed class CopiedAttribute : Attribute;

/// <summary>A helper object inside a component that knows which part of itself a copy takes over.</summary>
public interface ICopyable
{
    object Copy(ObjectCopier copier);
}

/// <summary>
/// Copies a tree like a template: what was set in it is copied, with references inside the tree pointing into
/// the copy; what came at run time (listeners, routines, tweens, subscriptions) is not.
/// </summary>
public sealed class ObjectCopier
{
    const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    static readonly Dictionary<Type, FieldInfo[]> copiedFields = [];

    readonly Dictionary<object, object> copies = new(ReferenceEqualityComparer.Instance);

    internal SceneObject CopyTree(SceneObject original)
    {
        var copy = CopyShape(original);
        foreach (var (from, to) in copies.ToList())
        {
            if (from is Component)
                CopyFields(from, to, from.GetType());
        }
        return copy;
    }

    /// <summary>The value as the copy should hold it.</summary>
    public object? Copy(object? value)
    {
        if (value is null or string || value.GetType().IsPrimitive || value.GetType().IsEnum)
            return value;
        if (copies.TryGetValue(value, out var known))
            return known;
        switch (value)
        {
            case EngineObject:
                return value;
            case ICopyable copyable:
                return copies[value] = copyable.Copy(this);
            case Delegate single:
                return CopyDelegate(single);
            case Array array:
                return CopyArray(array);
            case IList list when value.GetType() is { IsGenericType: true } type && type.GetGenericTypeDefinition() == typeof(List<>):
                return CopyList(list);
            case IDictionary map
                when value.GetType() is { IsGenericType: true } type && type.GetGenericTypeDefinition() == typeof(Dictionary<,>):
                return CopyMap(map);
        }
        return IsClosure(value.GetType()) || value.GetType().IsDefined(typeof(CopiedAttribute)) ? CopyFieldByField(value) : value;
    }

    SceneObject CopyShape(SceneObject original)
    {
        var copy = new SceneObject(original.Name)
        {
            Tag = original.Tag,
            Layer = original.Layer,
            ActiveSelf = original.ActiveSelf,
        };
        copies[original] = copy;
        copies[original.Transform] = copy.Transform;
        copy.Transform.CopyFrom(original.Transform);
        foreach (var component in original.Components)
        {
            var twin = (Component)Activator.CreateInstance(component.GetType(), nonPublic: true)!;
            copies[component] = twin;
            twin.Enabled = component.Enabled;
            copy.Components.Add(twin);
        }
        foreach (var child in original.Children)
            copy.Children.Add(CopyShape(child));
        return copy;
    }

    void CopyFields(object from, object to, Type type)
    {
        foreach (var field in FieldsOf(type))
            field.SetValue(to, Copy(field.GetValue(from)));
    }

    static FieldInfo[] FieldsOf(Type type)
    {
        if (copiedFields.TryGetValue(type, out var known))
            return known;
        var fields = new List<FieldInfo>();
        for (var at = type; at != typeof(Component) && at is not null; at = at.BaseType)
        {
            var properties = at.GetProperties(Own)
                .Where(property => property.SetMethod is { IsPublic: true })
                .Select(property => $"<{property.Name}>k__BackingField")
                .ToHashSet();
            fields.AddRange(
                at.GetFields(Own)
                    .Where(field =>
                        (field.IsPublic && !field.IsInitOnly) || properties.Contains(field.Name) || field.IsDefined(typeof(CopiedAttribute))
                    )
            );
        }
        return copiedFields[type] = [.. fields];
    }

    Delegate CopyDelegate(Delegate value)
    {
        var parts = value.GetInvocationList();
        if (parts.Length > 1)
            return Delegate.Combine(Array.ConvertAll(parts, CopyDelegate))!;
        return value.Target is { } target && Copy(target) is var copy && !ReferenceEquals(copy, target)
            ? Delegate.CreateDelegate(value.GetType(), copy, value.Method)
            : value;
    }

    /// <summary>A listener written as a lambda keeps what it uses in an object of the compiler's; the copy's needs its own.</summary>
    object CopyFieldByField(object value)
    {
        var copy = RuntimeHelpers.GetUninitializedObject(value.GetType());
        copies[value] = copy;
        // A class does not list the private fields of those that it derives from.
        for (var at = value.GetType(); at is not null; at = at.BaseType)
        {
            foreach (var field in at.GetFields(Own))
                field.SetValue(copy, Copy(field.GetValue(value)));
        }
        return copy;
    }

    static bool IsClosure(Type type) => type.IsDefined(typeof(CompilerGeneratedAttribute)) && type.Name.Contains("DisplayClass");

    Array CopyArray(Array array)
    {
        var copy = (Array)array.Clone();
        copies[array] = copy;
        if (array.Rank == 1 && !array.GetType().GetElementType()!.IsPrimitive)
        {
            for (var i = 0; i < array.Length; i++)
                copy.SetValue(Copy(array.GetValue(i)), i);
        }
        return copy;
    }

    IList CopyList(IList list)
    {
        var copy = (IList)Activator.CreateInstance(list.GetType())!;
        copies[list] = copy;
        foreach (var item in list)
            copy.Add(Copy(item));
        return copy;
    }

    IDictionary CopyMap(IDictionary map)
    {
        var copy = (IDictionary)Activator.CreateInstance(map.GetType())!;
        copies[map] = copy;
        foreach (DictionaryEntry entry in map)
            copy.Add(Copy(entry.Key)!, Copy(entry.Value));
        return copy;
    }
}
