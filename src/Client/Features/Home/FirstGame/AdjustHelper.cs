using Newtonsoft.Json.Linq;
using Quorzel.Models;

namespace Quorzel.Home;

/// <summary>What has brought a player here. On the desktop no service knows, and each installation has a number drawn for it.</summary>
static class AdjustHelper
{
    const string IdKey = "AttributionId",
        GamePiece = "Game-";
    const double BeforeGameIsChosen = 1;

    /// <summary>The campaign that this installation came from.</summary>
    public static PerRun<Attribution?> Campaign { get; } = new(() => null);

    /// <summary>The player has no part in it, so a failure is only logged.</summary>
    public static void UpdateTrackingInfo()
    {
        if (StorageHelper.IsKeyEmpty(IdKey))
            StorageHelper.WriteStorage(IdKey, Guid.NewGuid().ToString());
        var id = StorageHelper.ReadStorage(IdKey);
        QuorzelAPI.HTTPRequest(
            new()
            {
                [QuorzelAPI.URL] = "adjust/update_att_data",
                [QuorzelAPI.REQUEST_METHOD] = "post",
                [QuorzelAPI.DATA] = new JObject
                {
                    ["device_id"] = DeviceHelper.GetUDID(),
                    ["adid"] = id,
                    ["gps_adid"] = id,
                },
                [QuorzelAPI.ON_FAILURE_CALLBACK] = new QuorzelAPICallBack(
                    static (HTTPResponse? _) => Analytics.Log("The number of this installation was not uploaded")
                ),
            }
        );
    }

    /// <summary>Whoever came for a certain game begins with that one.</summary>
    public static bool ShouldSkipSelector(Attribution? attribution)
    {
        if (attribution is null)
            return false;
        if (TryExtractGameName(attribution.Creative) is not { } game || !LocalConsts.localGames.Contains(game))
            return UniduxWrapper
                    .State.GetState<SettingsState>()
                    .consts?.app_consts?.adjust_skip_selector_trackers?.Contains(attribution.TrackerName) == true;
        HomeHub.Instance?.CallLater(
            () =>
            {
                UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateFavoriteGames([game]));
                HomeHub.SetCurrentGame(game);
            },
            BeforeGameIsChosen
        );
        return true;
    }

    /// <summary>Pieces are divided by " | ", and the first may name a game.</summary>
    static string? TryExtractGameName(string? creative) =>
        creative?.Split(" | ")[0] is { } piece && piece.StartsWith(GamePiece, StringComparison.Ordinal)
            ? piece.Replace(GamePiece, "", StringComparison.Ordinal).Trim()
            : null;
}

sealed record Attribution(string? Creative, string TrackerName = "");
