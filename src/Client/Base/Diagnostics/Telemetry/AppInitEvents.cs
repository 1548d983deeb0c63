namespace Quorzel;

/// <summary>How long something of the outside took to start.</summary>
public sealed class AppInitEvents(string name, AppInitEvents.SDKInitialzeEvent sdkEvent) : AbstractEvent(name)
{
    public SDKInitialzeEvent sdkEvent = sdkEvent;

    public sealed class SDKInitialzeEvent(string sdkName, bool timeout, float initializeTimeAmount)
    {
        public string sdkName = sdkName;
        public bool timeout = timeout;

        /// <summary>In seconds.</summary>
        public float initializeTimeAmount = initializeTimeAmount;
    }
}
