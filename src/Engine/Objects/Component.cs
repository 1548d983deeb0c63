namespace Quorzel.Engine;

/// <summary>
/// A piece of behaviour on a scene object. The hooks below are called by the engine; only those that a class
/// overrides cost anything.
/// </summary>
public abstract partial class Component : EngineObject
{
    SceneObject? owner;
    bool enabled = true;

    /// <summary>The object this sits on. Reading it before the component is added is a mistake.</summary>
    [ReturnsAlive]
    public SceneObject Object => owner ?? throw new InvalidOperationException($"{GetType().Name} sits on no object yet");

    public Transform Transform => Object.Transform;

    public override string Name
    {
        get => owner is null ? GetType().Name : owner.Name;
        set => Object.Name = value;
    }

    /// <summary>The component's own switch; see also <see cref="IsActiveAndEnabled"/>.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value)
                return;
            enabled = value;
            if (owner is { IsAlive: true } && Stage != Stage.Unborn)
                SyncEnabled();
        }
    }

    public bool IsActiveAndEnabled => enabled && owner is { IsActive: true, IsAlive: true };

    /// <summary>Tells whoever noted it before that the component was disabled since.</summary>
    public int TimesDisabled { get; private set; }

    /// <summary>It sits on an object. What a template has only just made does not yet.</summary>
    public bool HasOwner => owner is not null;

    internal Stage Stage { get; private set; }
    internal bool HasStarted { get; private set; }

    /// <summary>Called once, inside the call that first shows the object: every field and reference is set.</summary>
    protected virtual void WhenCreated() { }

    /// <summary>Called whenever the component begins to be active and enabled.</summary>
    protected virtual void WhenEnabled() { }

    /// <summary>Called once, before the component's first step.</summary>
    protected virtual void WhenStarted() { }

    /// <summary>Called every 0.02 s of game time.</summary>
    protected virtual void FixedStep() { }

    /// <summary>Called every frame.</summary>
    protected virtual void Step() { }

    /// <summary>Called every frame, after all steps, routines and tweens.</summary>
    protected virtual void LateStep() { }

    protected virtual void WhenDisabled() { }

    /// <summary>Called when the object's rectangle got another size, while the component is enabled.</summary>
    protected virtual void WhenResized() { }

    /// <summary>Called once, if the component was created.</summary>
    protected virtual void WhenDestroyed() { }

    /// <summary>The application went to the background or came back.</summary>
    protected virtual void WhenPaused(bool paused) { }

    /// <summary>The application's window lost or gained the keyboard.</summary>
    protected virtual void WhenFocusChanged(bool focused) { }

    /// <summary>The application ends; every object still exists.</summary>
    protected virtual void WhenQuitting() { }

    internal void Attach(SceneObject to)
    {
        if (owner is not null)
            throw new InvalidOperationException($"{GetType().Name} already sits on {owner.Name}");
        owner = to;
    }

    internal void Create()
    {
        if (Stage != Stage.Unborn)
            return;
        Stage = Stage.Disabled;
        Call(Hook.Created);
    }

    /// <summary>Brings the enabled state in line with the component's and the object's switches.</summary>
    internal void SyncEnabled()
    {
        if (Stage is Stage.Unborn or Stage.Dead)
            return;
        var should = IsActiveAndEnabled;
        if (should == (Stage == Stage.Enabled))
            return;
        GameHost.Current.Renderer.OrderChanged();
        if (should)
        {
            Stage = Stage.Enabled;
            GameHost.Current.Steps.Add(this);
            Call(Hook.Enabled);
            MarkLayout();
        }
        else
        {
            SwitchOff();
        }
    }

    void SwitchOff()
    {
        Stage = Stage.Disabled;
        TimesDisabled++;
        GameHost.Current.Steps.Remove(this);
        EndListening();
        Call(Hook.Disabled);
        MarkLayout();
    }

    void MarkLayout()
    {
        if (this is ILayoutElement or ILayoutController)
            GameHost.Current.Layout.Mark(Object);
    }

    internal void Start()
    {
        if (HasStarted)
            return;
        HasStarted = true;
        Call(Hook.Started);
    }

    /// <summary>Takes the component off its object.</summary>
    internal override void Die()
    {
        if (Stage == Stage.Dead)
            return;
        if (Stage == Stage.Enabled)
        {
            SwitchOff();
            if (Stage == Stage.Dead)
                return;
        }
        var wasCreated = Stage != Stage.Unborn;
        Stage = Stage.Dead;
        EndSchedule();
        if (wasCreated)
            Call(Hook.Destroyed);
        owner?.Components.Forget(this);
        IsDestroyed = true;
    }

    internal void Call(Hook hook, bool argument = false)
    {
        try
        {
            switch (hook)
            {
                case Hook.Created:
                    WhenCreated();
                    break;
                case Hook.Enabled:
                    WhenEnabled();
                    break;
                case Hook.Started:
                    WhenStarted();
                    break;
                case Hook.FixedStep:
                    FixedStep();
                    break;
                case Hook.Step:
                    Step();
                    break;
                case Hook.LateStep:
                    LateStep();
                    break;
                case Hook.Disabled:
                    WhenDisabled();
                    break;
                case Hook.Resized:
                    WhenResized();
                    break;
                case Hook.Destroyed:
                    WhenDestroyed();
                    break;
                case Hook.Paused:
                    WhenPaused(argument);
                    break;
                case Hook.FocusChanged:
                    WhenFocusChanged(argument);
                    break;
                case Hook.Quitting:
                    WhenQuitting();
                    break;
            }
        }
        catch (Exception exception)
        {
            Guard.Report(exception, this);
        }
    }
}

enum Stage
{
    Unborn,
    Disabled,
    Enabled,
    Dead,
}

enum Hook
{
    Created,
    Enabled,
    Started,
    FixedStep,
    Step,
    LateStep,
    Disabled,
    Resized,
    Destroyed,
    Paused,
    FocusChanged,
    Quitting,
}
