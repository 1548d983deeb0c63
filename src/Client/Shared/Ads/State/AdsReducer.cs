using Quorzel.Ads;

[assembly: AtLoad<Quorzel.AdsReducer>]

namespace Quorzel;

public abstract class AdsReducer : IAtLoad
{
    public const string name = "Ads";

    public enum ActionType
    {
        UpdateAdsCooldownTimers,
        UpdateGameSummaryRewardedAdsDetails,
        ClearGameSummaryAdsDetails,
    }

    public static void On(Component component, SubCallback callback) => UniduxWrapper.Subscribe(component, [name], callback);

    public static void RegisterReducer() => UniduxWrapper.RegisterReducer(new Reducer());

    static void IAtLoad.AtLoad() => RegisterReducer();

    /// <summary>Carries what its type needs.</summary>
    public sealed class Action
    {
        public ActionType ActionType;
        public ProgressiveAdsCooldownTimer? progressiveAdsCooldownTimer;
        public GameSummaryRewardedAdsDetails? gameSummaryRewardedAdsDetails;
    }

    public static class ActionCreator
    {
        public static Action UpdateAdsCooldownTimers(ProgressiveAdsCooldownTimer timers) =>
            new() { ActionType = ActionType.UpdateAdsCooldownTimers, progressiveAdsCooldownTimer = timers };

        public static Action UpdateGameSummaryRewardedAdsDetails(GameSummaryRewardedAdsDetails details) =>
            new() { ActionType = ActionType.UpdateGameSummaryRewardedAdsDetails, gameSummaryRewardedAdsDetails = details };

        public static Action ClearExistingGameSummaryAdsDetails() => new() { ActionType = ActionType.ClearGameSummaryAdsDetails };
    }

    public sealed class Reducer : ReducerBase<State, Action>
    {
        public override State Reduce(State state, Action action)
        {
            var ads = state.GetState<AdsState>();
            switch (action.ActionType)
            {
                case ActionType.UpdateAdsCooldownTimers:
                    ads.progressive_ads_timers = action.progressiveAdsCooldownTimer;
                    break;
                case ActionType.UpdateGameSummaryRewardedAdsDetails:
                    ads.gameSummaryRewardedAdsDetails = action.gameSummaryRewardedAdsDetails;
                    break;
                case ActionType.ClearGameSummaryAdsDetails:
                    ads.gameSummaryRewardedAdsDetails = null;
                    break;
            }
            return state;
        }
    }
}
