using System.Reflection;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Quorzel;

/// <summary>Lets null and empty text leave a plain value at its default.</summary>
sealed class WireContracts : DefaultContractResolver
{
    public static readonly WireContracts Instance = new();

    protected override JsonProperty CreateProperty(MemberInfo member, MemberSerialization memberSerialization)
    {
        var property = base.CreateProperty(member, memberSerialization);
        if (property is { Converter: null, PropertyType: { IsValueType: true } type } && Nullable.GetUnderlyingType(type) == null)
            property.NullValueHandling = NullValueHandling.Ignore;
        return property;
    }
}
