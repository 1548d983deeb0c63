using System.Reflection;

namespace Quorzel.NewEdge.GameState;

public abstract partial class EngineStateBehaviour
{
    const BindingFlags instanceMembers = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    static readonly Dictionary<Type, MemberInfo[]> boundMembers = [];

    /// <summary>Binds methods, then properties, then fields. What a base class keeps private is not bound.</summary>
    void ProcessMembers()
    {
        foreach (var member in MembersOf(GetType()))
        {
            switch (member)
            {
                case MethodInfo method:
                    Bind(method, method.GetCustomAttribute<KeyChangeEventAttribute>()!);
                    break;
                case PropertyInfo property:
                    Bind(property, (IKey?)property.GetValue(this) ?? Fill(property.PropertyType, made => property.SetValue(this, made)));
                    break;
                case FieldInfo field:
                    Bind(field, (IKey?)field.GetValue(this) ?? Fill(field.FieldType, made => field.SetValue(this, made)));
                    break;
            }
        }
    }

    void Bind(MethodInfo method, KeyChangeEventAttribute wanted)
    {
        var parameters = method.GetParameters();
        if (parameters.Length != (wanted.ReadKey == "" ? 0 : 1))
        {
            throw new InvalidOperationException(
                $"Number of parameters of method {method.DeclaringType!.Name}.{method.Name} does not match the expected number, "
                    + (
                        wanted.ReadKey == ""
                            ? "'ReadKey' for the the attribute 'KeyChangeEvent' is not defined, expected a parameterless method."
                            : "expected a parameter count of 1."
                    )
            );
        }
        Action deliver =
            wanted.ReadKey == ""
                ? method.CreateDelegate<Action>(this)
                : () =>
                {
                    if (GetTypedKeyValue(wanted.ReadKey, parameters[0].ParameterType) is { } value)
                        method.Invoke(this, BindingFlags.DoNotWrapExceptions, null, [value], null);
                };
        Action listener =
            wanted.Behavior == TriggerBehaviour.Instant
                ? deliver
                : () => NextFrameCalls.Add(this, deliver, wanted.Behavior == TriggerBehaviour.NextFrameWithPriority);
        eventKeys.Add(new(wanted.EventKeys, listener, null));
    }

    void Bind(MemberInfo member, IKey key)
    {
        var (eventKey, readKey) = NamesOf(member);
        key.SetKeys(eventKey, readKey);
        eventKeys.Add(new([eventKey], key.UpdateValue, key));
    }

    (string EventKey, string ReadKey) NamesOf(MemberInfo member)
    {
        if (member.GetCustomAttribute<CustomKeyInfoAttribute>() is { } custom)
            return (custom.EventKey, custom.ReadKey);
        var name = member.IsDefined(typeof(LiteralKeyNameAttribute)) ? member.Name : member.Name.ToSnakeCase();
        string[] steps = [secondaryPath, member.GetCustomAttribute<ParentPathAttribute>()?.Value ?? "", name];
        var path = string.Join(':', steps.Where(step => step != ""));
        return ($"{basePath}:{path}", path.Replace(':', '.'));
    }

    static IKey Fill(Type type, Action<IKey> store)
    {
        var made = (IKey)Activator.CreateInstance(type)!;
        store(made);
        return made;
    }

    static MemberInfo[] MembersOf(Type type)
    {
        if (boundMembers.TryGetValue(type, out var known))
            return known;
        return boundMembers[type] = [
            .. type.GetMethods(instanceMembers).Where(method => method.IsDefined(typeof(KeyChangeEventAttribute))),
            .. type.GetProperties(instanceMembers).Where(property => property.PropertyType.IsAssignableTo(typeof(IKey))),
            // A property that keeps its value by itself has a field with a name that no code can use.
            .. type.GetFields(instanceMembers).Where(field => field.FieldType.IsAssignableTo(typeof(IKey)) && !field.Name.StartsWith('<')),
        ];
    }
}
