using Newtonsoft.Json.Linq;
using SkiaSharp;

namespace Quorzel;

/// <summary>
/// The ring around a player's picture that drains while the player is to move. The server tells now and then how
/// much time is left; in between the ring runs by itself.
/// </summary>
sealed partial class TimerCircleUI : StateWidget
{
    static readonly SKColor runningBackground = SKColors.Black.WithAlpha(200),
        restingBackground = new(21, 21, 21, 100);

    protected override string[] events { get; } =
    [
        "change:gs",
        "change:gs:state",
        "change:gs:players_info",
        "change:gs:players_away",
        "change:gs:timeouts",
        "change:gs:state_tm_constant",
    ];

    /// <summary>The seat.</summary>
    public PlayerUI playerUI = null!;
    public LoginTextUI loginNew = null!;
    public TurnRing timeImg = null!;
    public Graphic loginBackground = null!;

    /// <summary>What is only there while the ring runs.</summary>
    public SceneObject timerObj = null!,
        emptyBarObj = null!,
        glassObj = null!,
        lightSweep = null!;

    /// <summary>Makes the ring pulse when time runs out.</summary>
    public PlayerTurnGlowEffect pulse = null!;

    bool useNewPlayerTurn;
    float stateTimeout,
        fill;

    public void SetUser()
    {
        if (playerUI.RealIndex < 0)
            return;
        // Whoever was invited comes as a watcher, and has to take a seat.
        if (GameStore.CanSitAt(playerUI.RealIndex))
            loginNew.SetLogin(I18n.TFixer("ingame.sit_here"));
        else
            loginNew.SetUser(playerUI.Player ?? [], ItemsHelpers.DARK_BACKGROUND);
    }

    /// <summary>Writes down what is left, for the ring that takes over in the middle of the turn.</summary>
    public void Keep()
    {
        var (seat, left) = (playerUI.RealIndex, fill * stateTimeout);
        if (left > 0 && left < GameStore.GetTimeout(seat) && GameStore.Read("timeouts") is JArray times)
            times[seat] = left;
    }

    public override void Change()
    {
        if (!playerUI.Object.IsActive)
            return;
        var seat = playerUI.RealIndex;
        if (seat < 0)
        {
            Hide();
            return;
        }
        stateTimeout = TurnTime.Full;
        fill = GameStore.gameModule is { TakesTurns: false } ? 0 : TurnTime.Share(ShownTime(seat), stateTimeout);
        ShowFill();
        Show(fill > 0 && !GameStore.InState("after_hands"));
        SetUser();
    }

    protected override void WhenCreated() => useNewPlayerTurn = SignedIn.Settings is { new_player_turn: true };

    protected override void WhenEnabled()
    {
        if (useNewPlayerTurn)
            base.WhenEnabled();
        else
            Hide();
    }

    protected override void FixedStep()
    {
        if (fill <= 0)
            return;
        fill = MathF.Max(0, fill - (float)Time.FixedStep / stateTimeout);
        ShowFill();
        if (fill == 0)
            Show(false);
    }

    /// <summary>Who is away, or a computer, is shown a whole turn as long as there is any time left.</summary>
    float ShownTime(int seat)
    {
        var left = GameStore.GetTimeout(seat);
        return left > 0 && (GameStore.IsAway(seat) || !GameStore.IsRealPlayer(playerUI.Player)) ? stateTimeout : left;
    }

    void ShowFill()
    {
        timeImg.FillAmount = fill;
        pulse.Enabled = fill * stateTimeout <= Interface.Theme.Motion.TurnEnds;
        sparksTimerParticleHolder.EulerAngles = new(0, 0, -fill * 360);
    }

    void Show(bool isRunning)
    {
        timerObj.SetActive(isRunning);
        emptyBarObj.SetActive(isRunning);
        glassObj.SetActive(isRunning);
        lightSweep.SetActive(isRunning);
        loginBackground.Color = isRunning ? runningBackground : restingBackground;
        ShowSparks(isRunning);
    }

    void Hide()
    {
        lightSweep.SetActive(false);
        Object.SetActive(false);
    }
}
