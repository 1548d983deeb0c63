using Quorzel.Models;

namespace Quorzel;

public static class AchievementsActions
{
    /// <summary>Fetches which badges there are.</summary>
    /// <param name="onSuccess">Called once they are in the store.</param>
    /// <param name="onFailure">Also called for an answer without them.</param>
    public static void GetBadgesDetails(Action? onSuccess, Action? onFailure = null) =>
        QuorzelAPI.Ask(
            "get",
            "badges/badges_data",
            onSuccess: answer =>
            {
                if (Json.Read<List<BadgeGroup>>(answer["badges_data"]) is not { } groups)
                {
                    onFailure?.Invoke();
                    return;
                }
                UniduxWrapper.Dispatch(AchievementsReducer.ActionCreator.UpdateStructure(groups));
                onSuccess?.Invoke();
            },
            onFailure: onFailure
        );
}
