using System.Globalization;
using Newtonsoft.Json.Linq;

namespace Quorzel.Games.Core;

public static partial class GamesHelper
{
    /// <summary>Games with a short name for tight places.</summary>
    public static readonly string[] shortcutsGamesName = ["HandDavovPartnerNew", "Tarneeb400", "TarneebSyrian41", "ZadezuzaComplex"];

    static readonly string[] trixFamily =
    [
        "TrixComplex",
        "Trix",
        "TrixPartner",
        "TrixComplexPartner",
        "ComplexComplexPartner",
        "ComplexComplex",
    ];

    /// <summary>Known as long as its table is on display, also while the state is being cleared.</summary>
    static Game? Present => GameStore.GetGame(GameStore.gameModuleName);

    /// <param name="fix">The name itself, and not only its term.</param>
    public static string GetGameName(string gameModule, bool fix)
    {
        var term = (shortcutsGamesName.Contains(gameModule) ? "games.shortcuts." : "games.") + gameModule;
        return fix ? I18n.T(term) : term;
    }

    public static bool IsGameUsingNewBackCard() => Present is { ShowsCardBacks: true };

    /// <summary>Closed cards show their player's card back, and others' hands lie on a curve.</summary>
    public static bool ShouldUseTheNewCircleStacker() =>
        SignedIn.Settings is { new_ingame_cards_stacker: true } settings
        && IsGameUsingNewBackCard()
        && settings.games_with_card_backs_disabled?.Contains(GameStore.gameModuleName) != true;

    public static bool GamesWithStartInvitePopup(string gameModule) =>
        SignedIn.Settings?.games_with_new_start_invite_popup?.Contains(gameModule) == true;

    public static bool ShouldShowNewStartInvitePopup() =>
        GameStore.IsCompetition()
        && ShouldUseTheNewCircleStacker()
        && GamesWithStartInvitePopup(GameStore.gameModuleName)
        && SignedIn.Settings is { new_start_invite_popup: true };

    public static bool IsTrixGame() => GameStore.gameModuleName.StartsWith("Trix", StringComparison.Ordinal);

    public static bool IsInTrixFamily(string gameName) => trixFamily.Contains(gameName);

    public static bool IsSyrian() => Present is { HasOwnScores: true };

    public static bool IsHouseStack(string stackName) => StringHelpers.StartsWith(stackName, "stack_h_");

    public static bool IsOnTableStack(string stack) => StringHelpers.StartsWith(stack, "stack_ontable");

    public static bool IsPlayerFinished(int index) =>
        GameStore.Read("players_finished") is JArray { Count: > 0 } finished && (bool)finished[index];

    public static bool AmIFinished() => IsPlayerFinished(GameStore.GetMyIndex());

    public static bool HasWentDown(int index) => IsSet("hs.player_went_down", index);

    /// <summary>By the state; a game may see it otherwise, see <see cref="Game.IWentDown"/>.</summary>
    public static bool IWentDown() => HasWentDown(GameStore.GetMyIndex());

    public static bool HasStabbed() => IsSet("hs.player_stabbed", GameStore.GetMyIndex());

    /// <summary>The table teaches the game.</summary>
    public static bool IsFtueGame() => (bool)GameStore.Read("ftue", false);

    public static bool IsHandgameFtue() => IsFtueGame() && GameStore.IsHandGame();

    static bool IsSet(string key, int seat) =>
        GameStore.Read(key) is JObject seats && (bool?)seats[seat.ToString(CultureInfo.InvariantCulture)] == true;
}
