/*
 * Takes the splash from a cold start to home as one chain of awaited steps: stored items, early
 * SDKs, the player, late SDKs, then bundles, with the bar moving on between them. Run wraps the
 * chain and turns a failure into a connection error in the store, which ShowError reads. The order
 * matters: a session is looked for or created before MeApiAsync sends the player's details, and
 * the emotes and texts wait for that answer.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Shared.UI.Auth.Accounts;

namespace Quorzel;

public sealed partial class LoadUser
{
    const double BarStep = 0.1;

    static readonly PerRun<bool> addressableBundlesLoaded = new(() => false);

    /// <summary>Whatever fails on the way, the player is told and can try again.</summary>
    async Task Run()
    {
        try
        {
            await Loading();
        }
        catch (Exception exception) when (exception is not OperationCanceledException)
        {
            // A cancellation is not caught above, so it shows no error and leaves the task
            // cancelled.
            Analytics.LogException(exception);
            UniduxWrapper.Dispatch(GlobalReducer.ActionCreator.SetConnError(I18n.TFixer("splash.not_connected")));
        }
    }

    async Task Loading()
    {
        progress.FillAmount = 0;
        await StorageHelper.LoadCachedItems();
        progress.FillAmount = 0.05f;

        await StartSDKs(SDKInitializer.LoadingTime.BeforeLoadUser);
        // The splash may go during an await, for instance when a link opens another screen first.
        // Its bar must not be touched after that, so the chain ends quietly here and at the checks
        // below.
        if (IsGone)
            return;
        progress.FillTo(0.35f, BarStep);

        await HandleUserAsync();
        if (IsGone)
            return;
        StartScene.Current?.PrepareFloor();
        progress.FillTo(0.5f, BarStep);
        Analytics.Log("User Loaded");
        OurSceneManager.HandleHideNavbarInAllCompetitions();

        await StartSDKs(SDKInitializer.LoadingTime.AfterLoadUser);
        if (IsGone)
            return;
        progress.FillTo(0.7f, BarStep);

        await AddressableHelper.InitializeAsync();
        if (IsGone)
            return;
        progress.FillTo(0.85f, BarStep);
        await HandleAddressableBundlesAsync();
        if (IsGone)
            return;
        // Leaving hangs on the bar reaching its end; this task does not wait for it.
        progress.FillTo(1, BarStep).OnComplete(LoadHome);
    }

    static async Task StartSDKs(SDKInitializer.LoadingTime time)
    {
        if (!SDKInitializer.IsDone(time))
            await SDKInitializer.Run(time);
        Analytics.Log("SDKs Initialized " + time);
    }

    async Task HandleUserAsync()
    {
        if (StorageHelper.IsKeyEmpty(StorageHelper.SessionKey))
        {
            Analytics.Log("Going To CreateOrFind");
            var answer = await AccountActions.CreateOrFindUserAsync();
            // 201 means that the account was created just now. Other answers leave isNewUser alone
            // and send no sign-up.
            if (answer.StatusCode == 201)
            {
                isNewUser = true;
                Analytics.SendSignUp(((JObject)Json.Parse(answer.Text))["user"]!["id"]!.ToString());
            }
            if (IsGone)
                return;
        }
        Analytics.Log("Going To MeApi");
        await MeApiAsync();
    }

    async Task MeApiAsync()
    {
        // Started here but awaited only after ReadAhead, so that the reading fills the wait.
        var answer = AccountActions.UpdateMyInfoAsync(new() { ["gcm_token"] = StorageHelper.ReadStorage(StorageHelper.FcmTokenKey) });
        ReadAhead();
        await answer;
        if (IsGone)
            return;
        PatchHandler.CheckForPatches();
        StorageHelper.LoadFiles();
        await PreloadUserEmotesAsync();
        if (IsGone)
            return;
        Report("UserFinishedLoading");
        LoadSplashImage();
        await LoadTranslationSheet();
    }

    /// <summary>Reads what the way home needs next while the server thinks.</summary>
    static void ReadAhead()
    {
        Resources.Prepare<SoundClip>("Sounds/InGame/shuffle");
        Resources.Prepare<SoundClip>("Sounds/NavigationBar/navigation_home");
        Bundles.Locate();
    }

    /// <summary>Has the player's emotes known before the first table, or goes on without them.</summary>
    static Task PreloadUserEmotesAsync()
    {
        if (SignedIn.Settings is not { preload_user_emotes: true })
            return Task.CompletedTask;
        var loaded = new TaskCompletionSource();
        ItemsProvider.GetItems(EmotesHelper.GetMiniEmotes(EmotesHelper.MyEmotesNames), _ => loaded.SetResult(), saveItemInBackground: true);
        return loaded.Task;
    }

    /// <summary>Downloads what should be there from the start, once a run.</summary>
    static async Task HandleAddressableBundlesAsync()
    {
        // The flag is tested first, so a second pass in the same run does not even ask for the
        // locations.
        if (!addressableBundlesLoaded.Value && await AddressableHelper.LoadOnInitializeLocations() > 0)
        {
            var loaded = new TaskCompletionSource();
            AddressableHelper.DownloadDependencies("on_initialize", loaded.SetResult);
            await loaded.Task;
        }
        // Has to read the flag before it is set below: the first pass reports Finished, even with
        // nothing to download, later ones Already.
        Report(addressableBundlesLoaded.Value ? "Addressable Bundles Already Loaded" : "Addressable Bundles Finished Loading");
        addressableBundlesLoaded.Value = true;
    }

    /// <summary>Brings the texts up to date. Without the server's, those that are there serve as well.</summary>
    static Task LoadTranslationSheet()
    {
        var loaded = new TaskCompletionSource();
        if (I2SheetHandler.ShouldUpdateLocalSheet())
            I2SheetHandler.DownloadSheet(Take);
        else
            Take(false, "");
        return loaded.Task;

        void Take(bool isNew, string text)
        {
            if (isNew)
                I2SheetHandler.UpdateLocalSheet(text);
            I2SheetHandler.LoadLocalSheet();
            // Comes last, so that whoever awaits finds the texts loaded.
            loaded.SetResult();
        }
    }
}
