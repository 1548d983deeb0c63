namespace Quorzel;

/// <summary>Sizes of the save files in bytes.</summary>
public sealed class EasySaveEvent(string eventName, Dictionary<string, long> data) : AbstractEvent(eventName)
{
    public Dictionary<string, long> data = data;
}
