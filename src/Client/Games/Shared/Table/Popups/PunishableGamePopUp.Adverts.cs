using Quorzel.Models;

namespace Quorzel;

// At public tables so many games may be left; for others an advert is watched first.
public sealed partial class PunishableGamePopUp
{
    AdsModels.LeaverAdsStats? leaves;
    bool hasAsked;

    public required QuorzelGenericButton watchAndLeaveBtn { get; init; }
    public required SceneObject loadingCircle { get; init; }

    /// <summary>Which of the free ones this would be.</summary>
    public required Label counterText { get; init; }

    bool HasLeavesLeft => leaves is { } known && known.game_leaves_count < known.allowed_game_leaves;

    /// <summary>Until it is known how often the player may leave, he can only stay.</summary>
    void ShowLeaverAdvert()
    {
        if (!hasAsked)
            AdsActions.GetLeavingGamesStats(
                (_, answer) =>
                {
                    leaves = answer;
                    if (this != null)
                        Change();
                }
            );
        hasAsked = true;
        loadingCircle.SetActive(leaves is null);
        translations.Object.SetActive(leaves is not null);
        leaveButton.Object.SetActive(leaves is null || HasLeavesLeft);
        leaveButton.interactable = leaves is not null;
        watchAndLeaveBtn.Object.SetActive(leaves is not null && !HasLeavesLeft);
        counterText.Object.SetActive(HasLeavesLeft);
        if (leaves is null)
            return;
        translations.SetParameter("ALLOWED_LEAVES", leaves.allowed_game_leaves);
        translations.Term = HasLeavesLeft ? "ingame.leave_punishable_game.ad_x_to_watch" : "ingame.leave_punishable_game.ad_watch_to_leave";
        counterText.Text = $"({leaves.game_leaves_count + 1}/{leaves.allowed_game_leaves})";
    }

    static void WatchAndLeave()
    {
        if (InterstitialAdsController.Instance is { } adverts)
            adverts.ShowBefore(LeaveGame);
        else
            LeaveGame();
    }
}
