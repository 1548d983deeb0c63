namespace Quorzel.NewEdge.GameState;

public abstract partial class EngineStateBehaviour
{
    /// <summary>A value that follows one key of the table's state.</summary>
    interface IKey
    {
        void SetKeys(string eventKey, string readKey);

        void UpdateValue();
    }

    /// <inheritdoc/>
    public sealed class Key<T> : IKey
    {
        /// <summary>As it was last read.</summary>
        public T? value;

        public string eventKey { get; private set; } = "";

        public string readKey { get; private set; } = "";

        /// <summary>Told the value at every reading, changed or not.</summary>
        public event Action<T>? OnValueUpdate;

        public void SetKeys(string eventKey, string readKey) => (this.eventKey, this.readKey) = (eventKey, readKey);

        /// <summary>A missing number or flag reads as zero; anything else keeps its value.</summary>
        public void UpdateValue()
        {
            if (GetTypedKeyValue<T>(readKey) is not { } read)
                return;
            value = read;
            OnValueUpdate?.Invoke(read);
        }
    }
}
