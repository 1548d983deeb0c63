namespace Quorzel;

/// <summary>Lies in each table screen: fetches the game that the player is to see, and builds its table once the state is there.</summary>
public sealed partial class LoadGame : Component
{
    static readonly PerRun<bool> tableExists = new(() => false);

    readonly string[] events = ["change:gs"];
    bool isCalled;

    /// <summary>The table has been created, in this screen or an earlier one.</summary>
    public static bool isLoaded
    {
        get => tableExists.Value;
        internal set => tableExists.Value = value;
    }

    /// <summary>Where the table goes.</summary>
    public Transform? templateParent { get; set; }

    /// <summary>The screen's popups, which wait for the table.</summary>
    public SceneObject? popups { get; set; }

    public SceneObject? game { get; private set; }

    public static void GetGS(long gameId) => GameStore.RequestGame(gameId);

    public void Change()
    {
        if (GameStore.IsEmpty())
        {
            Analytics.Log("Empty GameStore");
            return;
        }
        // Without a module there is nothing to build, and the player is on the way back.
        if (isCalled || GameStore.gameModule is null)
            return;
        isCalled = true;
        Object.GetInParents<TableDesign>()?.FitGame();
        LoadGameTemplate();
    }

    protected override void WhenEnabled() => GameEventManager.On(this, events, Change);

    protected override void WhenStarted()
    {
        var target = UniduxWrapper.State.GetState<GameListState>();
        if (RoutesManagerHelper.ShouldUseNewRouteManager())
        {
            // The state is there already, unless the table was turned, or its screen opened by name.
            var isMissing = GameStore.IsEmpty();
            if (!(GameStore.changingOrientation || isMissing) || target.goToGame is not { } wanted)
                return;
            GameStore.changingOrientation = false;
            if (GameStore.recording && !isMissing)
                Change();
            else
                GetGS(wanted);
        }
        else if (GameStore.changingOrientation)
        {
            Change();
            GameStore.changingOrientation = false;
        }
        else if (target.goToGame is not { } id)
        {
            StartRoutine(GetBack());
        }
        else if (target.isRecording == true && GameStore.recordingCommands.Length > 0)
        {
            StartRoutine(GoOnWithRecording());
        }
        else if (target.isRecording == true)
        {
            GameStore.GetGsCompetitionJSON(id);
        }
        else
        {
            GetGS(id);
        }
    }

    protected override void WhenDestroyed()
    {
        if (!isCalled)
            GameStore.ForgetRequest();
    }

    /// <summary>There is nothing to wait for, once this screen is on display.</summary>
    internal static IEnumerator<Wait> GetBack()
    {
        yield return Wait.Until(static () => !OurSceneManager.loadingScene);
        OurSceneManager.GetBack();
    }

    /// <summary>The table has been turned, and the screen that goes takes the state along.</summary>
    static IEnumerator<Wait> GoOnWithRecording()
    {
        yield return Wait.Until(static () => !OurSceneManager.loadingScene);
        GameStore.SetGS(GameStore.GetRecordedState(GameStore.recordingStep), silent: true);
    }

    void CreateGame(Template template)
    {
        game = Create(template);
        popups.OrNull()?.SetActive(true);
        isLoaded = true;
        Object.SetActive(false);
        FixLightBoxCanvasInGameLandscape();
        GameStore.OfferCardsStyle();
    }

    /// <summary>Popups of a wide table go by its height, unless the screen is nearly square.</summary>
    static void FixLightBoxCanvasInGameLandscape()
    {
        if (Scenes.Find("/InGameLandscape(Clone)/LightBoxesCanvas")?.Get<CanvasScaler>() is not { } scaler)
            return;
        scaler.Match = DeviceScreenController.Ratio >= 1.5f ? 1 : 0;
        scaler.ReferenceSize = new(DeviceScreenController.HeightReferenceResolution, DeviceScreenController.WidthReferenceResolution);
    }

    SceneObject Create(Template template)
    {
        var made = template.Create((templateParent ?? Transform).Object);
        made.Name = template.Name;
        return made;
    }
}
