namespace Quorzel.NewEdge.GameState;

// How subclasses say what they follow.
public abstract partial class EngineStateBehaviour
{
    /// <summary>When a handler runs after its event.</summary>
    public enum TriggerBehaviour
    {
        NextFrame,

        /// <summary>Before all other handlers of the next frame.</summary>
        NextFrameWithPriority,

        /// <summary>While the event is being dispatched.</summary>
        Instant,
    }

    /// <summary>Calls the method when any of these events fires.</summary>
    [AttributeUsage(AttributeTargets.Method)]
    public sealed class KeyChangeEventAttribute(params string[] eventKeys) : Attribute
    {
        /// <summary>In full, such as "change:gs:hs:player_turn".</summary>
        public string[] EventKeys => eventKeys;

        /// <summary>The path whose value the method takes; without one it takes nothing.</summary>
        public string ReadKey { get; init; } = "";

        public TriggerBehaviour Behavior { get; init; }
    }

    /// <summary>The key is called exactly like the member.</summary>
    [AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
    public sealed class LiteralKeyNameAttribute : Attribute;

    /// <summary>The key lies below that path, whose steps are joined by ":".</summary>
    [AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
    public sealed class ParentPathAttribute(string value) : Attribute
    {
        public string Value => value;
    }

    /// <summary>The event and the path are these, whatever the member is called.</summary>
    [AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
    public sealed class CustomKeyInfoAttribute(string eventKey, string readKey) : Attribute
    {
        public string EventKey => eventKey;
        public string ReadKey => readKey;
    }
}
