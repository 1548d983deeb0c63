using System.Globalization;

namespace Quorzel;

/// <summary>The splash screen's work: from a cold start to the home screen.</summary>
public sealed partial class LoadUser : Component
{
    const string InstallTime = "installTime";
    const int DaysToKeepPicture = 30;

    public required Image splashBg { get; init; }
    public required Image progress { get; init; }
    public required SceneObject emptySlider { get; init; }
    public required Label errorText { get; init; }

    /// <summary>Covers the screen; a tap on it tries again.</summary>
    public required Button errorPanel { get; init; }
    public required SceneObject retryButton { get; init; }

    /// <summary>The way out for a player who is banned.</summary>
    public required Button helpshiftButton { get; init; }

    /// <summary>This run has created the player.</summary>
    public static bool isNewUser
    {
        get => SignedIn.IsNew;
        set => SignedIn.IsNew = value;
    }

    /// <summary>The scene went while something was awaited.</summary>
    bool IsGone => this == null;

    protected override void WhenCreated()
    {
        OurSceneManager.Reset();
        if (StorageHelper.ReadStorage(StorageHelper.UserId) is { Length: > 0 } id)
            Analytics.SetUser(
                StorageHelper.ReadStorage(StorageHelper.UserLogin),
                id,
                StorageHelper.ReadStorage(StorageHelper.UserIpCountry)
            );
        LoadSplashImage();
    }

    protected override void WhenStarted()
    {
        Report("EngineFinishedLoading");
        NoteInstallTime();
        UniduxWrapper.Dispatch(ClubsReducer.ActionCreator.ClearReducer());
        UniduxWrapper.Dispatch(CompetitionReducer.ActionCreator.ClearReducer());
        UniduxWrapper.Dispatch(PowerEventReducer.ActionCreator.ClearReducer());
        StorageHelper.LoadConsts();
        DeviceHelper.FindRNCookie();
        I2SheetHandler.CreateLocalSheetPath();
        GlobalReducer.On(this, ShowError);
        Run().Forget();
    }

    /// <summary>The server may name a picture for behind the bar, which is shown at once from the next start on.</summary>
    void LoadSplashImage()
    {
        var known = StorageHelper.ReadStorage(StorageHelper.SplashImageKey);
        var url = SignedIn.Settings is { } settings ? settings.splash_image : known;
        if (string.IsNullOrEmpty(url))
            return;
        if (url != known)
            StorageHelper.WriteStorage(StorageHelper.SplashImageKey, url);
        ImageLoader.LoadSpriteToTarget(url, splashBg, _ => splashBg.Object.SetActive(true), new() { DaysToCache = DaysToKeepPicture });
    }

    static void Report(string milestone)
    {
        Analytics.SendFinishedLoadingTime(milestone, Time.SinceStart);
        Analytics.Log(string.Create(CultureInfo.InvariantCulture, $"{milestone} {Time.SinceStart:0.00}"));
    }

    static void NoteInstallTime()
    {
        var preferences = GameHost.Current.Preferences;
        if (long.TryParse(preferences.GetText(InstallTime), CultureInfo.InvariantCulture, out var known) && known != 0)
            return;
        preferences.Set(InstallTime, new DateTimeOffset(Time.UtcNow).ToUnixTimeSeconds().ToString(CultureInfo.InvariantCulture));
    }
}
