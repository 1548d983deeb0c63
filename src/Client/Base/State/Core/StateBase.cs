using System.Runtime.CompilerServices;

namespace Quorzel;

/// <summary>Base of the root state.</summary>
public abstract class StateBase : IStateChanged, ICloneable
{
    public virtual bool IsStateChanged { get; private set; }

    /// <summary>Class names of the reducers that took part in the last untyped dispatch.</summary>
    internal IReadOnlyList<string> ChangedReducers { get; set; } = [];

    public virtual void SetStateChanged(bool changed) => IsStateChanged = changed;

    public virtual object Clone() => MemberwiseClone();

    public override bool Equals(object? obj) => EntityEquality.AreEqual(this, obj);

    public override int GetHashCode() => RuntimeHelpers.GetHashCode(this);
}
