namespace Quorzel;

/// <summary>How an optional number or flag is stored. Only the member of its kind carries a meaning.</summary>
public sealed class NullableWrapper
{
    public float floatVal;
    public int intVal;
    public bool boolVal;
    public bool isNull;

    public NullableWrapper() { }

    public NullableWrapper(int? value) => (intVal, isNull) = (value ?? 0, value == null);

    public NullableWrapper(float? value) => (floatVal, isNull) = (value ?? 0, value == null);

    public NullableWrapper(bool? value) => (boolVal, isNull) = (value ?? false, value == null);

    public int? GetInt() => isNull ? null : intVal;

    public float? GetFloat() => isNull ? null : floatVal;

    public bool? GetBool() => isNull ? null : boolVal;
}
