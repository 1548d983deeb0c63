using Quorzel.Collectables.Helpers;
using Quorzel.Shared.UI.Popups.Core;

namespace Quorzel.Collectables;

public static partial class CollectablesActions
{
    /// <param name="onComplete">Told whether there is a first visit to play. No failure is told to the player.</param>
    public static void GetOnboardingData(Action<bool, OnboardingData?>? onComplete) =>
        QuorzelAPI.Ask(
            "get",
            "special_items_store/onboarding_data",
            onSuccess: answer =>
            {
                Analytics.Log("on boarding Success");
                onComplete?.Invoke(answer.HasValues, answer.HasValues ? Json.Read<OnboardingData>(answer) : null);
            },
            onFailure: () => onComplete?.Invoke(false, null),
            isSilent: true
        );

    /// <summary>Ends the first visit and shows the screen as it is from now on. If the server refuses, the visit can be made again.</summary>
    public static void FinishOnBoarding() =>
        QuorzelAPI.Ask(
            "post",
            "special_items_store/onboarding_finished",
            onSuccess: _ =>
            {
                CollectablesHelper.OnBoardingState = OnBoardingState.ItemUpgraded;
                UniduxWrapper.Dispatch(SettingsReducer.ActionCreator.UpdateCollectablesOnBoarding(true));
                PopupsScheduler.Dismiss(CollectablesPopupsHelper.MascotPopup);
                OurSceneManager.GoToScene("Home", () => OurSceneManager.GoToScene("CollectableItems"));
            },
            onFailure: () => PopupsScheduler.Dismiss(CollectablesPopupsHelper.MascotPopup)
        );
}
