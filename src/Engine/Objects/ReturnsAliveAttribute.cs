namespace Quorzel.Engine;

/// <summary>Marks a property that never hands out a destroyed object, so that `?.`, `??` and `is null` may follow it.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class ReturnsAliveAttribute : Attribute;
