namespace Quorzel.LocalServer.Features;

/// <summary>
/// Settings that open a screen which nobody has built yet, by its template. Whoever builds it moves them to the feature's own
/// settings; a test reminds him.
/// </summary>
static class SettingsToCome
{
    public static readonly IReadOnlyDictionary<string, string[]> ByTemplate = new Dictionary<string, string[]>
    {
        ["Prefabs/Popups/AchievementsLobby"] = ["new_badges_system"],
    };
}
