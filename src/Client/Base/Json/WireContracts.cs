using System.Reflection;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Quorzel;

/// <summary>
/// Lets null and empty text leave a plain value at its default. Fields are set as they are: code made for each of the
/// hundreds that a start reads would cost more than it ever saves.
/// </summary>
sealed class WireContracts : DefaultContractResolver
{
    // No model has members that decide about others: looking for them would only take time.
    public static readonly WireContracts Instance = new() { IgnoreIsSpecifiedMembers = true, IgnoreShouldSerializeMembers = true };

    protected override JsonProperty CreateProperty(MemberInfo member, MemberSerialization memberSerialization)
    {
        var property = base.CreateProperty(member, memberSerialization);
        if (property is { Converter: null, PropertyType: { IsValueType: true } type } && Nullable.GetUnderlyingType(type) == null)
            property.NullValueHandling = NullValueHandling.Ignore;
        return property;
    }

    protected override IValueProvider CreateMemberValueProvider(MemberInfo member) =>
        member is FieldInfo ? new ReflectionValueProvider(member) : base.CreateMemberValueProvider(member);

    protected override JsonContract CreateContract(Type objectType)
    {
        var contract = base.CreateContract(objectType);
        if (contract.DefaultCreator != null && !objectType.IsAbstract)
            contract.DefaultCreator = () => Activator.CreateInstance(contract.CreatedType, nonPublic: true)!;
        return contract;
    }
}
