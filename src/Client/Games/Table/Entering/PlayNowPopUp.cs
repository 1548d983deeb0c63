using Newtonsoft.Json.Linq;
using Quorzel.Shared.UI.Popups;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel;

/// <summary>Leads to a table of the chosen game without much ado.</summary>
public sealed partial class PlayNowPopUp : GenericPopupRenderer
{
    const double LongestSearch = 5;

    static readonly string[] countedInMatches = ["ShootIt", "SnakesAndLadders", "Pool"];

    /// <summary>What the player has chosen here; travels with every call but the voice table's.</summary>
    readonly JObject extraOptions = [];

    string currentGameName = "";

    public required QuorzelGenericButton casualGameButton { get; init; }
    public required QuorzelGenericButton quickGameButton { get; init; }
    public required QuorzelGenericButton createGameButton { get; init; }
    public required LocalizedText buttonText { get; init; }
    public required LocalizedText gameName { get; init; }

    protected override void WhenStarted()
    {
        currentGameName = UniduxWrapper.State.GetState<GameListState>().gameName ?? "";
        gameName.Term = GamesHelper.GetGameName(currentGameName, fix: false);
        casualGameButton.OnClick(() => Go(RegularGamesActions.PlayNow));

        buttonText.Term = countedInMatches.Contains(currentGameName) ? "quick_round.button.title" : "One Round";
        quickGameButton.OnClick(() => Go(RegularGamesActions.QuickGame));
        quickGameButton.Object.SetActive(HasQuickRounds);

        createGameButton.OnClick(CommonPopupsHelper.ShowCreateGamePopup);
        createGameButton.Object.SetActive(OffersNewTable && CommonPopupsHelper.CanCreateGames);
    }

    bool HasQuickRounds => UniduxWrapper.State.GetState<SettingsState>().consts?.app_consts?.quick_game_modules?.Contains(currentGameName) == true;

    /// <summary>Home has other buttons then in the place of the one for new tables.</summary>
    bool OffersNewTable =>
        SignedIn.Settings is { } settings
        && (settings.quick_access_competitions || settings.quick_access_carousel_competitions || settings.rooms_game_modules?.Contains(currentGameName) == true);

    /// <summary>The player is led away when a table is found; until then one call is enough.</summary>
    void Go(Action<string, JObject?> join)
    {
        SetInteractable(false);
        CallLater(Unlock, LongestSearch);
        join(currentGameName, extraOptions);
    }

    void Unlock() => SetInteractable(true);

    void SetInteractable(bool value) => casualGameButton.interactable = quickGameButton.interactable = value;
}
