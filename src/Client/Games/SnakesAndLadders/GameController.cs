using Newtonsoft.Json.Linq;
using Quorzel.Rules.SnakesAndLadders;

namespace Quorzel.Tower;

/// <summary>The hub of the table. At each change of the turn it reads what has happened, and lets all others show it.</summary>
sealed class GameController : StateWidget
{
    static readonly PerRun<GameController?> latest = new(() => null);

    Playback[] playbacks = [];

    protected override string[] events { get; } = ["change:gs:hs:player_turn"];

    [ReturnsAlive]
    public static GameController Instance => latest.Value!;

    /// <summary>The table is on display.</summary>
    public static bool IsThere => latest.Value != null;

    public required GameGenerator Generator { get; init; }
    public required Platforms Platforms { get; init; }
    public required Players Players { get; init; }
    public required Balloon Balloon { get; init; }
    public required CameraMovement CameraMovement { get; init; }
    public required GameUI GameUI { get; init; }
    public required PowerUp PowerUp { get; init; }
    public required Sounds Sounds { get; init; }
    public required Snakes Snakes { get; init; }
    public required MyPlayerPowerUpInfo MySlots { get; init; }

    public bool InHand { get; private set; }

    /// <summary>Pawns walk in this batch.</summary>
    public bool MoveAnimation { get; private set; }

    /// <summary>The real seat that is to move.</summary>
    public int PlayerTurn { get; private set; } = -1;

    public Playback PlaybackOf(int seat) => seat >= 0 && seat < playbacks.Length ? playbacks[seat] : default;

    public override void Change()
    {
        Generator.GenerateProperties();
        if (!GameStore.InState("in_hand"))
        {
            InHand = false;
            return;
        }
        ReadTurn();
        PowerUp.Begin();
        foreach (var step in Steps())
            Replay(step);
        GameUI.ChangeTurn();
        foreach (var pawn in Players.List)
            Move(pawn);
        if (!MoveAnimation)
            Players.Settle();
        CameraMovement.ChangeTurn();
        PowerUp.ChangeTurn();
    }

    /// <summary>Everybody stands where the state says, and nothing is replayed.</summary>
    protected override void Restore()
    {
        Generator.GenerateProperties();
        ReadTurn();
        PowerUp.Restore();
        var positions = GameStore.Read("players_positions") as JArray ?? [];
        foreach (var pawn in Players.List)
            pawn.Place((int?)positions.ElementAtOrDefault(pawn.playerIndex) ?? 0);
        Players.Settle();
        GameUI.Restore();
        CameraMovement.Restore();
        PowerUp.ChangeTurn();
    }

    protected override void WhenCreated() => latest.Value = this;

    protected override void WhenEnabled()
    {
        GameEventManager.On(this, ["change:gs:board"], LayBoard);
        base.WhenEnabled();
    }

    /// <summary>It may come by itself, and then nobody has moved.</summary>
    void LayBoard()
    {
        Generator.GenerateProperties();
        if (InHand)
            Players.HandlePositions();
    }

    static IEnumerable<JToken> Steps() => GameStore.Read("playback") as JArray ?? [];

    void ReadTurn()
    {
        InHand = GameStore.InState("in_hand");
        MoveAnimation = (bool)GameStore.Read("move_animation", false);
        PlayerTurn = (int)GameStore.Read("hs.player_turn", -1);
        playbacks = new Playback[Players.List.Count];
    }

    void Replay(JToken step)
    {
        var (seat, action) = ((int)step["player_index"]!, step["action"].ToText());
        playbacks[seat] = playbacks[seat].With(step, Platforms);
        var isExpiry = Playback.Is(action, "expirepowerup");
        if ((isExpiry || Playback.Is(action, "powerup")) && Playback.TryName<PowerUpKind>(step["type"].ToText(), out var kind))
        {
            if (isExpiry)
                PowerUp.DeActivatePowerUp(kind, seat);
            else
                PowerUp.ActivatePowerUp(kind, seat);
        }
    }

    void Move(Player pawn)
    {
        var playback = PlaybackOf(pawn.playerIndex);
        if (MoveAnimation && playback.HasMove)
            pawn.Play(playback);
        else if (!MoveAnimation && pawn.Movement.IsResting)
        {
            pawn.Animation.Direction(pawn.CurrentPlatform);
            pawn.Rest();
        }
    }
}
