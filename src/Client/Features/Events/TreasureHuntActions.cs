/*
 * Sends the treasure hunt requests through QuorzelAPI.Ask, reads each JSON answer into its API
 * class and dispatches it to TreasureHuntReducer. GetTreasureHunts fills the list and
 * GetTreasureHunt the open hunt with its user, while joining and claiming replace the user alone.
 * After those two, currentTreasureHunt is still whatever GetTreasureHunt last stored.
 */
using Quorzel.Models;

namespace Quorzel.TreasureHunts;

/// <summary>What treasure hunts ask of the server. Answers are in the store before anybody is called back.</summary>
public static class TreasureHuntActions
{
    public static void GetTreasureHunts(Action<State>? callBack) => QuorzelAPI.Ask("get", "competition_roads", onSuccess: answer =>
        {
            UniduxWrapper.Dispatch(TreasureHuntReducer.ActionCreator.UpdateTreasureHuntsList(Json.Read<TreasureHuntsListApi>(answer)!));
            callBack?.Invoke(UniduxWrapper.State);
        });

    /// <summary>
    /// The id becomes part of the path: id 7 asks for competition_roads/7.
    /// </summary>
    public static void GetTreasureHunt(long id, Action? callBack) => QuorzelAPI.Ask("get", $"competition_roads/{id}", onSuccess: answer =>
        {
            UniduxWrapper.Dispatch(TreasureHuntReducer.ActionCreator.UpdateCurrentTreasureHunt(Json.Read<TreasureHuntApi>(answer)!));
            callBack?.Invoke();
        });

    /// <param name="gameModule">None where there is nothing to choose.</param>
    /// <param name="callBack">None opens the hunt.</param>
    public static void JoinTreasureHunt(long treasureId, string? gameModule, Action? callBack, Action? onFailure = null) =>
        QuorzelAPI.Ask(
            "post",
            $"competition_roads/{treasureId}/competition_road_users",
            new() { ["game_module"] = gameModule },
            answer =>
            {
                UniduxWrapper.Dispatch(
                    TreasureHuntReducer.ActionCreator.UpdateCurrentTreasureHuntUser(Json.Read<TreasureHuntApi>(answer)!)
                );
                // A caller that gives a callback has to change the scene itself, since the
                // callback takes the place of the move to InTreasureHunt.
                if (callBack is null)
                    OurSceneManager.GoToScene("InTreasureHunt");
                else
                    callBack();
            },
            onFailure
        );

    public static void ClaimPrize(long treasureId, Action? callBack, Action? onFailure = null) =>
        QuorzelAPI.Ask(
            "post",
            $"competition_roads/{treasureId}/competition_road_users/claim_prize",
            onSuccess: answer =>
            {
                UniduxWrapper.Dispatch(
                    TreasureHuntReducer.ActionCreator.UpdateCurrentTreasureHuntUser(Json.Read<TreasureHuntApi>(answer)!)
                );
                // The count goes by ref so that TakeOne can change the field in the settings
                // object itself. Without settings this step is skipped, and the callback still
                // runs.
                if (SignedIn.Settings is { } settings)
                    EventsCount.TakeOne(ref settings.competition_roads_count);
                callBack?.Invoke();
            },
            onFailure: onFailure
        );
}
