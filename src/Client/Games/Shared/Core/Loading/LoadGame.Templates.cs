[assembly: Quorzel.StillToCome("Scenes/GamesUI/UI")]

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
        var isOldDominoes = GameStore.IsDominoesFamily() && SignedIn.Settings is not { use_new_dominoes_game: true };
        if (isOldDominoes && Resources.Load<Template>("Scenes/GamesUI/UI") is { } overlay)
            UI = Create(overlay);
        var name = isOldDominoes ? "Deprecated/Dominoes" : TemplateOf(module);
        if (Resources.Load<Template>("Scenes/Games/" + name) is { } template)
            CreateGame(template);
        else
            Log.Error($"There is no table {name} for {module}");
    }

    /// <summary>The table that games without one of their own share.</summary>
    public static string GetGameTemplateName() =>
        GamesHelper.IsLandscapeGame(GameStore.GetGameModuleName()) ? "GamesLandscape" : "GamesPortrait";

    public static string GetHandTemplateName(string gm) => LyingAs(gm, "Hand", SignedIn.Settings is { use_deprecated_hand_scene: true });

    public static string GetBanakilTemplateName(string gm) => LyingAs(gm, "Banakil", SignedIn.Settings is { use_deprecated_banakil_scene: true });

    internal static string TemplateOf(string module) => module switch
    {
        "TarneebSyrian41" or "Tarneeb400" => "Vavader",
        "ZadezuzaComplex" => "Zadezuza",
        "Tawla" or "Tawla31" or "TawlaMahboseh" or "Sheeshbeesh" => "Tawla",
        "QuorzelDeal" => "ArabDeal",
        "HandDavovPartnerNew" => "Hand",
        "Handgame" or "HandDavov" or "HandPartner" or "Concan" => GetHandTemplateName(module),
        "Banakil" => GetBanakilTemplateName(module),
        "Brazilian" => GamesHelper.IsPortraitMode(module) ? "Brazilian" : "BrazilianLandscape",
        "DominoesPartner" => "Dominoes",
        "Kasra" or "KasraPartner" or "KoutBo6" or "Dama" or "Basra" or "Ronda" or "Tonj" => GetGameTemplateName(),
        _ when GamesHelper.IsInTrixFamily(module) => "Trix",
        _ => module,
    };

    static string LyingAs(string module, string name, bool isDeprecated)
    {
        var folder = isDeprecated ? "Deprecated/" : "";
        if (GamesHelper.IsPortraitMode(module) && GamesHelper.IsInTestNewGames(module))
            return folder + name;
        return GamesHelper.IsInTestNewLandscapeGames(module) ? $"{folder}{name}Landscape" : "GamesLandscape";
    }
}
