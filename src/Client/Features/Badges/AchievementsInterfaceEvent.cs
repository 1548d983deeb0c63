namespace Quorzel;

/// <summary>The player looks at his badges, or one could not be shown.</summary>
sealed class AchievementsInterfaceEvent(string name, Dictionary<string, string> buttonData) : AbstractEvent(name)
{
    public Dictionary<string, string> data = buttonData;
}
