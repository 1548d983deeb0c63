using Quorzel.Models;

namespace Quorzel.Games.Core;

// Which game it is.
public static partial class GameStore
{
    public static bool IsGameModule(string gameName) => gameModuleName == gameName;

    public static bool IsBaloot() => Is("Baloot");

    public static bool IsBanakil() => Is("Banakil");

    public static bool IsBatak() => Is("Batak");

    public static bool IsBiriba() => Is("Biriba");

    public static bool IsBrazilian() => Is("Brazilian");

    public static bool IsChess() => Is("Chess");

    public static bool IsConcan() => Is("Concan");

    public static bool IsDama() => Is("Dama");

    public static bool IsDominoes() => Is("Dominoes");

    public static bool IsDominoesFamily() => Is("Dominoes", "DominoesPartner");

    public static bool IsVororeroVizo() => Is("VororeroVizo");

    public static bool IsZodadaDeal() => Is("ZodadaDeal");

    public static bool IsZevizOvev() => Is("ZevizOvev");

    public static bool IsDeal() => Is("ZevizOvev", "ZodadaDeal", "VororeroVizo");

    public static bool IsQuorzelDeal() => Is("QuorzelDeal");

    public static bool IsEstimation() => Is("Estimation");

    public static bool IsHandGame() => Is("Handgame", "HandPartner", "HandDavov", "Concan", "HandDavovPartnerNew");

    public static bool IsHandOrBanakil() => IsHandGame() || IsBanakil();

    public static bool IsHandRussian() => Is("HandRussian");

    public static bool IsZadezuza() => Is("Zadezuza", "ZadezuzaComplex");

    public static bool IsKasra() => Is("Kasra", "KasraPartner");

    public static bool IsKoutBo4() => Is("KoutBo4");

    public static bool IsKoutbo6() => Is("KoutBo6");

    public static bool IsLudo() => Is("Ludo");

    public static bool IsMineSweeper() => Is("Minesweeper");

    public static bool IsOmani61() => Is("Omani61");

    public static bool IsPool() => Is("Pool");

    public static bool IsRonda() => Is("Ronda");

    public static bool IsSevenDiamond() => Is("SevenOfDiamondsPartner");

    public static bool IsShayeb() => Is("Shayeb");

    public static bool IsShootIt() => Is("ShootIt");

    public static bool IsSnakesAndLadders() => Is("SnakesAndLadders");

    public static bool IsSolitaire() => Is("Solitaire");

    public static bool IsSpiderSolitaire() => Is("SpiderSolitaire");

    public static bool IsSolitaireFamily() => Is("Solitaire", "SpiderSolitaire");

    public static bool IsTarneeb() => Is("Vavader");

    public static bool IsTarneeb400() => Is("Tarneeb400");

    public static bool IsTarneebEgyptian() => Is("TarneebEgyptian");

    public static bool IsTarneebSyrian41() => Is("TarneebSyrian41");

    public static bool IsTawlaMahboseh() => Is("TawlaMahboseh");

    public static bool IsTawla31() => Is("Tawla31");

    public static bool IsTawlaSheeshbeesh() => Is("Sheeshbeesh");

    public static bool IsTawla() => Is("TawlaMahboseh", "Tawla31", "Sheeshbeesh");

    public static bool IsTito() => Is("Tito");

    public static bool IsTonj() => Is("Tonj");

    public static bool IsTrix() => GamesHelper.IsInTrixFamily(gameModuleName);

    public static bool IsUno() => Is("Uno");

    public static bool IsUnoPlus() => Is("UnoPlus");

    public static bool IsBoardGame() => LocalConsts.boardGames.Contains(gameModuleName);

    /// <summary>The table shows no scores.</summary>
    public static bool IsWithoutScores() => GetGame(gameModuleName) is not { IsScored: true };

    /// <summary>Scores are shown for each player, although partners play together.</summary>
    public static bool NonParterningScore() => GetGame(gameModuleName) is { ListsOwnScores: true };

    public static bool IsQoyodGame() => IsBaloot() && Flag("qoyod_game");

    static bool Is(params ReadOnlySpan<string> names) => names.Contains(gameModuleName);
}
