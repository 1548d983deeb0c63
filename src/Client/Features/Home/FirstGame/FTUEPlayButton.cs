using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>Shows a new player where to press to play. Until then the button opens a table at once.</summary>
public sealed partial class FTUEPlayButton : Component
{
    const float HandBob = 30;

    /// <summary>Holds the guide with a word to the player.</summary>
    public required Transform panelKelvo { get; init; }
    public required Transform pointerHand { get; init; }

    public void PlayNow()
    {
        StorageHelper.ES3_Save(StorageHelper.GamesSelectorToolTip, true);
        Object.SetActive(false);
        StartGameRightNow();
    }

    public static void StartGameRightNow()
    {
        var game = UniduxWrapper.State.GetState<GameListState>().gameName ?? "";
        var options = new JObject();
        if (GameStore.GetGame(game)?.ChosenOptions is { } chosen)
            options[RegularGamesActions.GameOptions] = chosen;
        options["join_source"] = "ftue_selector_play_now";
        RegularGamesActions.PlayNow(game, options);
    }

    protected override void WhenEnabled()
    {
        panelKelvo.AnchoredMoveXTo(0, 1).Ease(Ease.OutCubic);
        pointerHand.AnchoredPosition = new(pointerHand.AnchoredPosition.X, 0);
        pointerHand.AnchoredMoveYTo(-HandBob, 1).Loop(thereAndBack: true);
    }

    protected override void WhenDisabled() => Tweens.Kill(pointerHand);
}
