/*
 * Answers from the game store who holds, owns or is touched by a power-up, and keeps what the
 * store doesn't tell: what has ended in this batch, whether one has begun, and whether a card is
 * up. Begin opens a batch and must come before ActivatePowerUp and DeActivatePowerUp, since it
 * wipes their marks. ChangeTurn then brings shields, the six dice and the panels in line with
 * both. Restore throws away a running display and starts again from the state alone.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Rules.SnakesAndLadders;

namespace Quorzel.Tower;

/// <summary>Which power-ups are in force, as the state tells it, and what is to be seen of them.</summary>
sealed partial class PowerUp : Component
{
    /// <summary>
    /// Filled by DeActivatePowerUp and emptied by Begin; it keeps a shield in sight for the batch
    /// in which it ends.
    /// </summary>
    readonly HashSet<(PowerUpKind Kind, int Seat)> expired = [];
    /// <summary>
    /// Keeps the six dice from opening again after a choice. Only a new Progress activation or
    /// Restore clears it.
    /// </summary>
    bool progressPowerUpPlayed;
    /// <summary>
    /// Kept so that Restore can stop a card or effect halfway.
    /// </summary>
    Routine? showing;

    /// <summary>This batch has begun one.</summary>
    public bool IsActivating { get; private set; }

    /// <summary>A card is on display, and no die beside it.</summary>
    public bool ActivationPowerUpStateEnabled { get; private set; }

    public required PowerUpInfo[] Panels { get; init; }
    public required ProgressPowerUpUI progressPowerUpUI { get; init; }

    /// <summary>Where cards are shown large.</summary>
    public required SceneObject Stage { get; init; }

    public required ParticleEmitter sparks { get; init; }

    static GameController Controller => GameController.Instance;

    /// <summary>
    /// Read anew on each use, so answers follow the store; a missing list counts as empty.
    /// </summary>
    static IEnumerable<JToken> ActivePowerUps => GameStore.Read("active_powerups") as JArray ?? [];

    /// <summary>
    /// Asks who is touched, not who used it. With owner 0 and affected players 1 and 2, this is
    /// true for seats 1 and 2, while AmIOwner is true for seat 0.
    /// </summary>
    public static bool IsPowerUpActivated(PowerUpKind kind, int seat) =>
        ActivePowerUps.Any(active => IsKind(active, kind) && active["affected_players"]!.Any(affected => (int)affected == seat));

    public static bool AmIOwner(PowerUpKind kind, int seat) =>
        ActivePowerUps.Any(active => IsKind(active, kind) && (int)active["owner"]! == seat);

    /// <summary>One of a kind at a time for each owner.</summary>
    public static bool CanActivatePowerUp(PowerUpKind kind, int seat) =>
        (bool)GameStore.Read("can_use_powerup", false) && !AmIOwner(kind, seat);

    public static bool CanPickAPowerUp() => (bool)GameStore.Read("must_pick_powerup", false);

    public static int CountOfSlots() => (int)GameStore.Read("max_powerups", 1);

    /// <summary>
    /// A seat without an entry gives an empty list, not null.
    /// </summary>
    public static List<PowerUpKind> GetPlayerPowerUps(int seat) =>
        Kinds((GameStore.Read("player_powerups") as JArray)?.ElementAtOrDefault(seat));

    public static List<PowerUpKind> GetLootBoxPowerUps() => Kinds(GameStore.Read("powerups_in_lootbox"));

    public bool IsPowerUpExpired(PowerUpKind kind, int seat) => expired.Contains((kind, seat));

    /// <summary>A new batch tells anew what begins and what ends.</summary>
    public void Begin()
    {
        expired.Clear();
        IsActivating = false;
    }

    public void ActivatePowerUp(PowerUpKind kind, int seat)
    {
        IsActivating = true;
        showing = StartRoutine(Activate(kind, seat));
    }

    /// <summary>
    /// Ladders thaw at once; a shield stays until a later ChangeTurn finds its mark gone.
    /// </summary>
    public void DeActivatePowerUp(PowerUpKind kind, int seat)
    {
        expired.Add((kind, seat));
        if (kind == PowerUpKind.FreezeLadders)
            FreezeLadders(false, animate: false);
    }

    public void ChangeTurn()
    {
        ShowShields();
        ShowProgress();
        foreach (var panel in Panels)
            panel.ChangeTurn();
    }

    public void Restore()
    {
        Begin();
        // The routine must stop before its card is destroyed below, or it would go on working with
        // a card that is gone.
        showing?.Stop();
        ActivationPowerUpStateEnabled = progressPowerUpPlayed = false;
        // Runs from the last child to the first, so that removing one doesn't shift those still to
        // come.
        for (var i = Stage.ChildCount - 1; i >= 0; i--)
            Stage.Children[i].DestroyNow();
        progressPowerUpUI.Object.SetActive(false);
        // Ladders are frozen or not for the player whose turn it is, and change without animation,
        // as this is no new event.
        FreezeLadders(IsPowerUpActivated(PowerUpKind.FreezeLadders, Controller.PlayerTurn), animate: false);
    }

    /// <summary>
    /// A type that names no known kind matches nothing.
    /// </summary>
    static bool IsKind(JToken active, PowerUpKind kind) =>
        Playback.TryName<PowerUpKind>(active["type"].ToText(), out var known) && known == kind;

    /// <summary>
    /// Names that aren't known are dropped, so the list can be shorter than the array.
    /// </summary>
    static List<PowerUpKind> Kinds(JToken? names) =>
        [
            .. (names as JArray ?? [])
                .Select(name => Playback.TryName<PowerUpKind>(name.ToText(), out var kind) ? kind : (PowerUpKind?)null)
                .OfType<PowerUpKind>(),
        ];

    static void FreezeLadders(bool value, bool animate)
    {
        foreach (var ladder in Controller.Generator.Ladders)
            ladder.EnableFreezeLadderPowerUp(value, animate);
    }

    void ShowShields()
    {
        // The "and" binds before the "or": an owned shield shows when nothing has begun in this
        // batch, while one that has just expired shows in either case. A new shield is switched on
        // by Activate, after its card.
        foreach (var pawn in Controller.Players.List)
            pawn.EnableShield(
                AmIOwner(PowerUpKind.Shield, pawn.playerIndex) && !IsActivating || IsPowerUpExpired(PowerUpKind.Shield, pawn.playerIndex)
            );
    }

    /// <summary>In place of the die, the player chooses how far to go.</summary>
    void ShowProgress()
    {
        // Turns false as soon as the pawn moves, the turn passes or the power-up ends, and each of
        // these closes the panel below.
        var isMine = GameStore.IsMyTurn() && !Controller.MoveAnimation && IsPowerUpActivated(PowerUpKind.Progress, Controller.PlayerTurn);
        if (isMine && !IsActivating && !progressPowerUpPlayed)
        {
            // Set on opening, not on choosing, so that further calls during the same turn leave
            // the panel alone.
            progressPowerUpPlayed = true;
            progressPowerUpUI.Object.SetActive(true);
            Controller.GameUI.EnableMyDice(false);
        }
        else if (!isMine && progressPowerUpUI.Object.ActiveSelf)
        {
            progressPowerUpUI.Object.SetActive(false);
        }
    }
}
