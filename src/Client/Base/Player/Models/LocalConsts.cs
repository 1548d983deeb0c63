/*
 * Holds fixed tables built into the client: card styles, scene names, playable game modules and
 * quick-chat messages. Nothing is computed; other code reads the tables directly. The fields are
 * readonly, but the arrays and the JSON object can still be altered by whoever holds them, so
 * treat them as read-only. Since a chat message carries a place in "texts", new texts belong at
 * its end; one put in between would change the meaning of later places.
 */
using Newtonsoft.Json.Linq;

namespace Quorzel.Models;

/// <summary>What this client itself can play and say.</summary>
public static class LocalConsts
{
    /// <summary>The card faces. None is chosen until the player chooses.</summary>
    public enum CardStyle
    {
        /// <summary>
        /// Has the value 0, so a CardStyle that was never set reads as no choice made.
        /// </summary>
        None,
        Default,
        Classic,
    }

    /// <summary>
    /// Scene names are plain strings, so a renamed scene must be renamed here by hand.
    /// </summary>
    public static readonly string[] landscapeScenes = ["InGameLandscape", "InGameArabDeal"];

    /// <summary>Every list of games that the server sends is filtered through this one.</summary>
    public static readonly string[] localGames =
    [
        "Vavader",
        "TarneebSyrian41",
        "Tarneeb400",
        "TarneebEgyptian",
        "TrixComplex",
        "TrixComplexPartner",
        "TrixPartner",
        "Trix",
        "Handgame",
        "HandPartner",
        "HandDavov",
        "HandDavovPartnerNew",
        "Banakil",
        "ComplexComplex",
        "ComplexComplexPartner",
        "Kasra",
        "KasraPartner",
        "KoutBo4",
        "KoutBo6",
        "Baloot",
        "Estimation",
        "Zadezuza",
        "ZadezuzaComplex",
        "Dama",
        "Leekha",
        "Sbeetiya",
        "Basra",
        "Tonj",
        "Concan",
        "Dominoes",
        "DominoesPartner",
        "Ronda",
        "ZevizOvev",
        "ZodadaDeal",
        "Uno",
        "Chess",
        "Ludo",
        "VororeroVizo",
        "TawlaMahboseh",
        "Tawla31",
        "Shayeb",
        "Sheeshbeesh",
        "SevenOfDiamondsPartner",
        "Batak",
        "Biriba",
        "Tito",
        "Solitaire",
        "UnoPlus",
        "SpiderSolitaire",
        "SnakesAndLadders",
        "Pool",
        "ShootIt",
        "Omani61",
        "Minesweeper",
        "HandRussian",
        "Brazilian",
    ];

    /// <summary>
    /// These names also stand in localGames with the same spelling; rename them in both.
    /// </summary>
    public static readonly string[] boardGames = ["Dama", "Ludo", "Minesweeper"];

    /// <summary>The built-in quick-chat messages. A message carries its place in "texts".</summary>
    public static readonly JObject msgs = new()
    {
        ["emojis"] = new JArray("Happy", "Sad", "SmileWithTeeth", "Angry", "Confused"),
        ["texts"] = new JArray(
            "game_chat.msgs.sorry",
            "game_chat.msgs.faster",
            "game_chat.msgs.thank_you",
            "game_chat.msgs.nice_move",
            "game_chat.msgs.congrats",
            "game_chat.msgs.why",
            "game_chat.msgs.laugh",
            "game_chat.msgs.its_ok",
            "game_chat.msgs.hard_luck"
        ),
    };
}
