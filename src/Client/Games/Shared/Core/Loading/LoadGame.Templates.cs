namespace Quorzel;

public sealed partial class LoadGame
{
    public void LoadGameTemplate()
    {
        if (game != null)
        {
            Log.Error("game != null");
            return;
        }
        var module = GameStore.GetGameModuleName();
        var name = TemplateOf(module);
        if (Resources.Load<Template>("Scenes/Games/" + name) is { } template)
            CreateGame(template);
        else
            Log.Error($"There is no table {name} for {module}");
    }

    /// <summary>The table that games without one of their own share.</summary>
    public static string GetGameTemplateName() =>
        GamesHelper.IsLandscapeGame(GameStore.GetGameModuleName()) ? "GamesLandscape" : "GamesPortrait";

    public static string GetHandTemplateName(string gm) => LyingAs(gm, "Hand", SignedIn.Settings is { use_deprecated_hand_scene: true });

    public static string GetBanakilTemplateName(string gm) =>
        LyingAs(gm, "Banakil", SignedIn.Settings is { use_deprecated_banakil_scene: true });

    internal static string TemplateOf(string module) => GameStore.GetGame(module)?.Table ?? module;

    static string LyingAs(string module, string name, bool isDeprecated)
    {
        var folder = isDeprecated ? "Deprecated/" : "";
        if (GamesHelper.IsPortraitMode(module) && GamesHelper.IsInTestNewGames(module))
            return folder + name;
        return GamesHelper.IsInTestNewLandscapeGames(module) ? $"{folder}{name}Landscape" : "GamesLandscape";
    }
}
