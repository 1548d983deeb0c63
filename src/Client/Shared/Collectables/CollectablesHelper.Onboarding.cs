namespace Quorzel.Collectables.Helpers;

/// <summary>How far the player has come on the first visit.</summary>
public enum OnBoardingState
{
    None,
    FirstLootBox,
    ItemUpgraded,
    Done,
}

public static partial class CollectablesHelper
{
    const int AboveLightbox = 100;

    public static OnBoardingState OnBoardingState
    {
        get => (OnBoardingState)StorageHelper.ES3_Load(StorageHelper.CollectablesOnBoardingState, 0);
        set => StorageHelper.ES3_Save(StorageHelper.CollectablesOnBoardingState, (int)value);
    }

    public static bool DidUserFinishOnBoarding() => SignedIn.Settings is { user_got_collections_onboarding: true };

    public static bool ShouldShowOnBoardingHomeButton() =>
        !DidUserFinishOnBoarding() && StorageHelper.ES3_Load(StorageHelper.ShowCollectablesHomeOnboarding, true);

    /// <summary>For the next player on this device.</summary>
    public static void ClearOnBoarding()
    {
        StorageHelper.ES3_Delete(StorageHelper.CollectablesOnBoardingState);
        StorageHelper.ES3_Delete(StorageHelper.ShowCollectablesHomeOnboarding);
    }

    /// <summary>Lifts an object out of the dark that lies over the screen.</summary>
    /// <param name="withGraphicRaycast">It can be pressed.</param>
    public static void HighlightOnBoarding(SceneObject item, bool withGraphicRaycast)
    {
        var canvas = item.GetOrAdd<Canvas>();
        canvas.OverridesSorting = true;
        canvas.SortingLayer = SortingLayer.Lightbox;
        canvas.SortingOrder = AboveLightbox;
        if (withGraphicRaycast)
            item.GetOrAdd<RayTester>();
    }

    public static void DisableOnBoardingHighlight(SceneObject? item)
    {
        if (item.OrNull()?.Get<Canvas>() is not { OverridesSorting: true } canvas)
            return;
        item!.Get<RayTester>()?.Destroy();
        canvas.Destroy();
    }
}
