namespace Quorzel.Home;

/// <summary>Tells how long it took until home was up.</summary>
sealed class HomeUI : Component
{
    static readonly PerRun<bool> homeFinishedLoadingLogged = new(() => false);

    protected override void WhenStarted()
    {
        if (RoutesManagerHelper.ShouldUseNewRouteManager())
            return;
        ReportLoaded();
        StorageHelper.ES3_Log();
    }

    /// <summary>Only the first time that home comes up in a run says how long the start took.</summary>
    internal static void ReportLoaded()
    {
        if (homeFinishedLoadingLogged.Value)
            return;
        homeFinishedLoadingLogged.Value = true;
        Analytics.SendFinishedLoadingTime("HomeFinishedLoading", Time.SinceStart);
        QuorzelHandlers.VarduneLog(
            new JObjectEvent(
                "home_finished_loading",
                new() { ["is_first_session"] = SignedIn.IsNew, ["elapsed_time"] = (float)Time.SinceStart }
            )
        );
    }
}
