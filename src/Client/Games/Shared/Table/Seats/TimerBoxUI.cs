/*
 * Change sets the bar from the time the seat has left, and Step drains it between those changes.
 * WhenCreated decides once whether this bar is in use; when it is not, WhenEnabled leaves out the
 * base call and Step does nothing.
 */
namespace Quorzel;

/// <summary>The name under a player's picture. Without the ring it is also a bar that drains while the player is to move.</summary>
sealed class TimerBoxUI : StateWidget
{
    protected override string[] events { get; } =
    ["change:gs", "change:gs:players_info", "change:gs:timeouts", "change:gs:state_tm_constant"];

    public SceneObject? loginNew;

    Image? timeImg;
    float stateTimeout;
    bool useOldPlayerTurn;

    public override void Change()
    {
        if (Object.GetInParents<PlayerUI>() is not { RealIndex: >= 0 } seat)
            return;
        stateTimeout = GameStore.IsRealPlayer(seat.Player) ? TurnTime.Full : (float)GameStore.Read("game_options.computer_timeout", 0);
        timeImg!.FillAmount = TurnTime.Share(GameStore.GetTimeout(seat.RealIndex), stateTimeout);
        loginNew
            .OrNull()
            ?.GetInChildren<LoginTextUI>()
            ?.SetUser(seat.Player ?? [], timeImg.FillAmount > 0 ? ItemsHelpers.TIMEOUT_BACKGROUND : ItemsHelpers.DARK_BACKGROUND);
    }

    protected override void WhenCreated()
    {
        useOldPlayerTurn = !GamesHelper.IsNewGameSystem() || SignedIn.Settings is not { new_player_turn: true };
        timeImg = Object.FindDeepChild("PlayerTurnForeground")?.Get<Image>();
        timeImg.OrNull()?.Object.SetActive(useOldPlayerTurn);
        // A missing image also switches the bar off, which lets Step use timeImg without a check.
        useOldPlayerTurn &= timeImg != null;
    }

    protected override void WhenEnabled()
    {
        if (useOldPlayerTurn)
            base.WhenEnabled();
    }

    protected override void Step()
    {
        // FillAmount is a share and not seconds: with a stateTimeout of 20, one second takes off 1
        // / 20 = 0.05. When Change finds a stateTimeout of 0, Share gives 0, so the division is
        // not reached.
        if (useOldPlayerTurn && timeImg!.FillAmount > 0)
            timeImg.FillAmount -= Time.Delta / stateTimeout;
    }
}
