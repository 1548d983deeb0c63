using System.Diagnostics.CodeAnalysis;

namespace Quorzel.Engine;

/// <summary>
/// Base of scene objects, components and assets. Once destroyed it equals null, so whoever still holds
/// a reference finds it absent. Compare with ==, never with `is null`, `?.` or `??`, which see the dead reference.
/// </summary>
public abstract class EngineObject
{
    /// <summary>The object's name; features compare it.</summary>
    public virtual string Name { get; set; } = "";

    public bool IsDestroyed { get; private protected set; }

    /// <summary>Destroys it after this frame's late steps: until then it exists, is found and is counted.</summary>
    public void Destroy()
    {
        if (!IsDestroyed)
            GameHost.Current.Doomed.Add(this);
    }

    /// <summary>Destroys it inside this call.</summary>
    public void DestroyNow() => Die();

    internal virtual void Die() => IsDestroyed = true;

    public static bool operator ==(EngineObject? left, EngineObject? right)
    {
        var leftAbsent = left is null || left.IsDestroyed;
        var rightAbsent = right is null || right.IsDestroyed;
        return leftAbsent || rightAbsent ? leftAbsent && rightAbsent : ReferenceEquals(left, right);
    }

    public static bool operator !=(EngineObject? left, EngineObject? right) => !(left == right);

    public sealed override bool Equals([NotNullWhen(true)] object? other) => ReferenceEquals(this, other);

    public sealed override int GetHashCode() => System.Runtime.CompilerServices.RuntimeHelpers.GetHashCode(this);

    public override string ToString() => $"{Name} ({GetType().Name})";
}

public static class EngineObjectExtensions
{
    /// <summary>The object itself, or a true null when it is destroyed: for `?.` and `??`.</summary>
    public static T? OrNull<T>(this T? value)
        where T : EngineObject => value == null ? null : value;
}
