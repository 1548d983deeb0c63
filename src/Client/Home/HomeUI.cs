namespace Quorzel.Home;

/// <summary>Tells how long it took until home was up.</summary>
sealed class HomeUI : Component
{
    static readonly PerRun<bool> homeFinishedLoadingLogged = new(() => false);

    protected override void WhenStarted()
    {
        if (RoutesManagerHelper.ShouldUseNewRouteManager())
            return;
        Analytics.SendFinishedLoadingTime("HomeFinishedLoading", Time.SinceStart);
        LogHomeFinishedLoading();
        StorageHelper.ES3_Log();
    }

    static void LogHomeFinishedLoading()
    {
        if (homeFinishedLoadingLogged.Value)
            return;
        homeFinishedLoadingLogged.Value = true;
        QuorzelHandlers.VarduneLog(new JObjectEvent("home_finished_loading", new()
        {
            ["is_first_session"] = LoadUser.isNewUser,
            ["elapsed_time"] = (float)Time.SinceStart,
        }));
    }
}
