/*
 * Puts two tiles on the home screen, one for collections and one for cues, registered by the Entry
 * attributes with orders 30 and 32. Each tile derives what it shows from the signed-in settings
 * and calls Refresh when something else it depends on has changed. The collections tile also
 * points newcomers to itself after a short delay.
 */
using Quorzel.Collectables.Helpers;
using Quorzel.Home;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Quorzel.Entry<Quorzel.Collectables.CollectablesHomeButton>(order: 30)]
[assembly: Quorzel.Entry<Quorzel.Collectables.CuesHomeButton>(order: 32)]

namespace Quorzel.Collectables;

/// <summary>Leads to the player's collections. Whoever has never been there is told of them.</summary>
sealed class CollectablesHomeButton : HomeTile
{
    const double UntilTold = 1.5;

    /// <summary>
    /// Set by a press and cleared by the settings subscription, so the dot stays away only until
    /// that next reports.
    /// </summary>
    bool isSeen;

    public override string Icon => "packs";

    public override string Term => "home.features.packs";

    public override int Count => !isSeen && SignedIn.User is { collections_red_dot_enabled: true } ? 1 : 0;

    public override bool IsOffered => SignedIn.Settings is { show_item_collection_home_screen_button: true };

    /// <summary>
    /// Null when the settings are missing or their packs icon is off, so no level is given then.
    /// </summary>
    public override int? OpensAtLevel =>
        SignedIn.Settings is { show_home_packs_icon: true } settings ? settings.features_packs_level_unlocked : null;

    public override void Press()
    {
        // Must precede Refresh, so that Count is already 0 when the tile is drawn anew.
        isSeen = true;
        Refresh();
        PopupsScheduler.DismissInQueue(CollectablesPopupsHelper.MascotPopup);
        OurSceneManager.GoToScene(CollectablesHelper.DidUserFinishOnBoarding() ? "CollectableItems" : "CollectableItemsOnBoarding");
    }

    protected override void WhenEnabled()
    {
        SettingsReducer.On(this, _ => isSeen = false);
        // Cancelling first keeps a single call pending if the tile is enabled again within the 1.5
        // seconds.
        CancelCalls(RenderKelvoOnBoarding);
        CallLater(RenderKelvoOnBoarding, UntilTold);
    }

    /// <summary>Newcomers are shown how to play and where the games are first, and hear of collections when they come home again. Whoever is awaited at a table goes back there first.</summary>
    void RenderKelvoOnBoarding()
    {
        var isDue =
            IsOffered
            && CollectablesHelper.ShouldShowOnBoardingHomeButton()
            && !PopupsScheduler.QueueContainsPopup(CollectablesPopupsHelper.MascotPopup);
        // Judged when the delay is over, not when it starts. If a condition fails, nothing is
        // saved or retried here; the next enabling schedules another check. The flag is saved as
        // false only once the hint is dismissed.
        if (
            isDue
            && RegularGamesInit.CurrentGame == 0
            && !PlayHint.IsDue
            && !NavBarController.HasTip
            && Face.OrNull() is { IsActive: true } face
        )
            Guide.PointAt(
                face,
                "collectables.onboarding.home",
                "collectables.onboarding.home.title",
                isClosedAnywhere: true,
                waits: true,
                dismissed: static () => StorageHelper.ES3_Save(StorageHelper.ShowCollectablesHomeOnboarding, false)
            );
    }
}

/// <summary>Leads to the cues while pool is the game at home.</summary>
sealed class CuesHomeButton : HomeTile
{
    public override string Icon => "cues";

    public override string Term => "home.features.cues";

    public override bool IsOffered => SignedIn.Settings is { pool_game_store: true } && HomeHub.GetCurrentGame() == "Pool";

    public override void Press() =>
        OurSceneManager.GoToScene(SignedIn.Settings is { collectables_cue_scene: true } ? "PoolCollectableItems" : "CollectableItems");

    /// <summary>
    /// IsOffered depends on the hub's current game, so the tile listens to the hub. WhenDestroyed
    /// must unregister the same method, or the hub would go on calling a destroyed tile.
    /// </summary>
    protected override void WhenCreated() => HomeHub.Register(RenderCueButton, callAfterRegister: true);

    protected override void WhenDestroyed() => HomeHub.UnRegister(RenderCueButton);

    void RenderCueButton(string gameName) => Refresh();
}
