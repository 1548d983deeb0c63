using System.Runtime.CompilerServices;

namespace Quorzel;

public interface IStateChanged
{
    bool IsStateChanged { get; }

    void SetStateChanged(bool changed);
}

/// <summary>Base of what one feature keeps in the store. Two are equal when all their public members are.</summary>
public abstract class StateElement : IStateChanged
{
    public bool IsStateChanged { get; private set; }

    public void SetStateChanged(bool changed) => IsStateChanged = changed;

    /// <summary>Goes when another player signs in.</summary>
    internal virtual bool BelongsToAccount => true;

    internal abstract StateElement Afresh();

    public override bool Equals(object? obj) => EntityEquality.AreEqual(this, obj);

    public override int GetHashCode() => RuntimeHelpers.GetHashCode(this);
}

/// <summary>A slice that joins the root state before the first scene, given `[assembly: BeforeFirstScene&lt;TSelf&gt;]`.</summary>
public abstract class Slice<TSelf> : StateElement, IBeforeFirstScene
    where TSelf : Slice<TSelf>, new()
{
    public static void RegisterState() => UniduxWrapper.State.RegisterState<TSelf>();

    internal override StateElement Afresh() => new TSelf();

    static void IBeforeFirstScene.BeforeFirstScene() => RegisterState();
}
