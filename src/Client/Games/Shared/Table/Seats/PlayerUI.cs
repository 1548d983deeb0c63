using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>A seat as it is seen. Whatever belongs to it lies below and asks it which one it is.</summary>
public sealed partial class PlayerUI : StateWidget
{
    const int Nobody = -1;

    protected override string[] events { get; } =
    ["change:gs", "change:gs:players_info", "change:gs:players_away", "change:gs:players_idle", "change:gs:state"];

    [Copied]
    int index;
    TransparencyGroup? _playerCanvas;

    /// <summary>The screen seat.</summary>
    public int Index
    {
        get => index;
        init => index = value;
    }

    /// <summary>The place in the state that is shown here now; -1 when the table has no such seat.</summary>
    public int RealIndex => GameStore.Exists("num_players") ? GameStore.MapIndexToRealIndex(index) : Nobody;

    /// <summary>The entry of whoever sits here. An empty seat has one without an id.</summary>
    public JObject? Player => GameStore.GetPlayer(RealIndex) as JObject;

    public SceneObject? sitButton { get; set; }

    public SceneObject? awayIcon { get; set; }

    /// <summary>Only there while somebody plays here.</summary>
    public SceneObject? scoreBadge { get; set; }

    /// <summary>Gives way to the popup of a table that waits for its game to start.</summary>
    public bool canHideInNewGameState { get; set; } = true;

    [ReturnsAlive]
    public TransparencyGroup playerCanvas => _playerCanvas.OrNull() ?? (_playerCanvas = Object.GetOrAdd<TransparencyGroup>());

    public void SetIndex(int realIndex)
    {
        index = GameStore.MapIndexToUIIndex(realIndex);
        Change();
    }

    public override void Change()
    {
        FadePlayer();
        var seat = RealIndex;
        Object.FindDeepChild("Avatar")?.SetActive(seat != Nobody);
        Object.FindDeepChild("TimerBox")?.SetActive(seat != Nobody);
        scoreBadge
            .OrNull()
            ?.SetActive(
                GameStore.gameModule?.HasPlayerScore() != false
                    && Player?["login"] is not null
                    && !GameStore.IsWaitingToStart()
                    && !GameStore.InState("partnering")
            );
        if (seat == Nobody || sitButton == null || awayIcon == null)
            return;
        sitButton.SetActive(GameStore.CanSitAt(seat));
        awayIcon.SetActive(GameStore.IsAwayOrIdle(seat));
    }

    public void FadePlayer()
    {
        if (!canHideInNewGameState || !GamesHelper.ShouldShowNewStartInvitePopup())
            return;
        var isShown = !GameStore.IsWaitingToStart();
        playerCanvas.Alpha = isShown ? 1 : 0;
        Object.GetInChildren<TimerCircleUI>(includeInactive: true)?.Object.SetActive(isShown);
    }
}
