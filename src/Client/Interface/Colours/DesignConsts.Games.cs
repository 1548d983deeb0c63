namespace Quorzel;

public static partial class DesignConsts
{
    const string OtherGames = "default";

    /// <summary>The colour of each game module, under the spellings that the server uses; the others take "default".</summary>
    public static readonly IReadOnlyDictionary<string, string> GAMES_COLOURS = new (string Colour, string[] Modules)[]
    {
        ("#2FB293", ["Baloot", "baloot"]),
        ("#4E6093", ["Banakil", "banakil"]),
        ("#267F74", ["Basra", "Tonj", "basra", "tonj"]),
        ("#B66E5E", ["Chess", "chess"]),
        (
            "#C7212F",
            [
                "ComplexComplex",
                "ComplexComplexPartner",
                "Trix",
                "TrixComplex",
                "TrixComplexPartner",
                "TrixPartner",
                "complexcomplex",
                "complexcomplexpartner",
                "trix",
                "trixcomplex",
                "trixcomplexpartner",
                "trixpartner",
                "default",
            ]
        ),
        (
            "#007B3C",
            [
                "Concan",
                "HandPartner",
                "HandDavov",
                "HandDavovPartnerNew",
                "Handgame",
                "concan",
                "handpartner",
                "handsaudi",
                "handsaudipartnernew",
                "handgame",
            ]
        ),
        ("#B66E5F", ["Dama", "TawlaMahboseh", "Tawla31", "Zadezuza", "ZadezuzaComplex", "dama", "zadezuza", "zadezuzacomplex"]),
        ("#1A9591", ["Dominoes", "DominoesPartner", "dominoes", "dominoespartner"]),
        ("#3699C6", ["Estimation", "estimation"]),
        ("#4D795F", ["QuorzelDeal", "ZodadaDeal", "ZevizOvev", "Uno", "quorzeldeal", "zodadadeal", "zevizovev", "uno", "UnoPlus"]),
        ("#F30B2A", ["Kasra", "KasraPartner", "Leekha", "Sbeetiya", "kasra", "kasrapartner", "leekha", "sbeetiya"]),
        ("#2FA6B5", ["KoutBo4", "KoutBo6", "koutBo4", "koutBo6"]),
        ("#304F77", ["Ronda", "ronda"]),
        ("#FDB632", ["Vavader", "Tarneeb400", "TarneebSyrian41", "TarneebEgyptian", "tarneeb", "tarneeb400", "tarneebSyrian41"]),
    }
        .SelectMany(entry => entry.Modules, (entry, module) => (module, entry.Colour))
        .ToDictionary(StringComparer.Ordinal);

    public static string ColourOfGame(string module) => GAMES_COLOURS.GetValueOrDefault(module, GAMES_COLOURS[OtherGames]);
}
