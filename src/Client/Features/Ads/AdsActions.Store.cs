using Quorzel.Models;

namespace Quorzel;

public static partial class AdsActions
{
    /// <summary>Asks once a run which banners the store has.</summary>
    public static void GetAdsBanner()
    {
        if (UniduxWrapper.State.GetState<StoreState>().storeAdsBanner is null)
            QuorzelAPI.Ask("get", "advertisements?placement_key=store", onSuccess: static answer =>
                UniduxWrapper.Dispatch(StoreReducer.ActionCreator.SetAdsBanner(Json.Read<Advertisements>(answer)))
            );
    }

    /// <summary>Fetches how many tokens the player has now.</summary>
    public static void RequestUserUpdate() =>
        QuorzelAPI.Ask("get", "users/tokens", onSuccess: static answer => UserHelper.MergeUser(SignedIn.User!, answer.ToString()));
}
