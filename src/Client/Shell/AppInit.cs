using Quorzel.Haptics;
using Quorzel.Shared.UI.Popups.Core;
using Quorzel.Utilities;

namespace Quorzel;

/// <summary>Sets the process up once, and follows its pauses.</summary>
public sealed class AppInit : DoNotDestroy<AppInit>
{
    const double BetweenUnloads = 35;

    static readonly PerRun<long> focusTime = new(() => 0),
        pauseTime = new(() => 0);
    static readonly PerRun<Signal> focused = new(() => new());
    static readonly PerRun<Routes?> table = new(() => new());

    /// <summary>After a table, and once the player is home: what the first finds, the second gives back.</summary>
    static readonly PerRun<int> timesToTidy = new(() => 0);

    /// <summary>None while an account is about to be deleted: links are ignored then.</summary>
    public static Routes? routes
    {
        get => table.Value;
        set => table.Value = value;
    }

    /// <summary>Local time in milliseconds.</summary>
    public static long lastFocusTime => focusTime.Value;

    /// <summary>Local time in milliseconds.</summary>
    public static long lastPauseTime => pauseTime.Value;

    /// <summary>The application came back from the background.</summary>
    public static Signal applicationFocusEvent => focused.Value;

    public static bool HapticsEnabled() =>
        StorageHelper.ES3_Load(StorageHelper.VibrationsKey, SignedIn.Settings?.haptics_on_by_default == true);

    static bool IsAtTable => ScreenStack.IsGame(OurSceneManager.GetActiveScene());

    internal static long Now => Time.Now.Ticks / TimeSpan.TicksPerMillisecond;

    protected override void InitializeOnAwake()
    {
        EventsManager.ThrottlerInit();
        UniduxWrapper.Dispatch(GlobalReducer.ActionCreator.SetCurrentTab(""));
        QuorzelHaptics.Initialize(HapticsEnabled);
        I18n.LanguageChanged.Add(BeginAgain);
        SharedEvents.ScreenArrived.Add(ExpectLeftovers);
        PopupsScheduler.OnPopupDismissed.Add(ExpectLeftovers);
        CallLater(UnloadUnused, BetweenUnloads, BetweenUnloads);
    }

    protected override void WhenPaused(bool paused)
    {
        Analytics.Log("Application is pausing " + paused);
        if (paused)
        {
            pauseTime.Value = Now;
            return;
        }
        focusTime.Value = Now;
        applicationFocusEvent.Raise();
    }

    protected override void WhenQuitting() => Analytics.Log("Quitting the app...");

    static void BeginAgain()
    {
        QuorzelHandlers.ResetWebURLConfiguration();
        OurSceneManager.ResetToSplash();
    }

    static void ExpectLeftovers()
    {
        if (IsAtTable || OurSceneManager.IsActive("Home"))
            timesToTidy.Value = 2;
    }

    /// <summary>Not at a table, where it might be seen.</summary>
    static void UnloadUnused()
    {
        if (IsAtTable)
            return;
        Resources.UnloadUnused();
        if (timesToTidy.Value == 0)
            return;
        timesToTidy.Value--;
        ImageLoader.LetGo();
        FreedMemory.GiveBack().Forget();
    }
}
