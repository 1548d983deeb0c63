using System.Numerics;
using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>Lets the two dice show what the server has thrown: who starts, and what may be moved.</summary>
sealed class TawlaDiceController : StateWidget
{
    static readonly PerRun<TawlaDiceController?> latest = new(() => null);

    /// <summary>Where dice rest, on the side of whoever throws them.</summary>
    static readonly Vector2 first = new(2, 0.5f),
        second = new(2.5f, -0.75f),
        starting = new(2.75f, 0.5f);

    bool isWhoStartRollingPlayedFirst,
        isAnimationPlayedBefore,
        canRollChoosingDealer,
        canRoll;

    protected override string[] events { get; } = ["change:gs:hs:player_turn"];

    [ReturnsAlive]
    public static TawlaDiceController ins => latest.Value!;

    /// <summary>The player's own when it is thrown for the start.</summary>
    public required TawlaDiceAnimation dice0 { get; init; }

    public required TawlaDiceAnimation dice1 { get; init; }

    public required SceneObject rollDiceButton { get; init; }

    public required TawlaWhoStarts uiWhoStarts { get; init; }

    static JArray Dices => GameStore.Read("dices") as JArray ?? [];

    static bool IsDoubled => Dices.Count == 4;

    public void RollADice()
    {
        // One throw for one press.
        rollDiceButton.SetActive(false);
        TawlaSounds.PlayRollButton();
        GameStore.UpdateGameState(new JObject { ["action"] = "roll" });
    }

    public static void StartingRoll() => GameStore.UpdateGameState(new JObject { ["action"] = "starting_roll" });

    public override void Change()
    {
        uiWhoStarts.Object.SetActive(GameStore.InState("choosing_dealer"));
        if (GameStore.InState("after_hands"))
        {
            rollDiceButton.SetActive(false);
            return;
        }
        var hasBegun = GameStore.InState(["choosing_dealer", "in_hand"]);
        dice0.Object.SetActive(hasBegun);
        dice1.Object.SetActive(hasBegun);
        if (GameStore.InState("choosing_dealer"))
            ThrowForStart((GameStore.Read("starting_dice") ?? new JArray()).Select(value => (int)value).ToArray());
        else if (GameStore.InState("in_hand"))
            Play();
        rollDiceButton.SetActive(GameStore.InState("in_hand") && GameStore.IsMyTurn() && TawlaBoardController.IsValidRoll());
    }

    /// <summary>Dims what has been played, and what the selected pawn can't use.</summary>
    public void DimDices()
    {
        if (Dices.Count == 0)
            return;
        var moves = TawlaRaycastInputController.sourceCell switch
        {
            < 0 => null,
            < TawlaSheeshbeeshGraveyard.FirstIndex and var cell => TawlaBoardController.GetValidMoves(cell),
            _ => TawlaBoardController.GetValidMovesFromGraveyard(),
        };
        // With two dice the last of three moves takes both.
        var counted = moves
            ?.Take(moves.Count is 3 or 5 ? moves.Count - 1 : moves.Count)
            .Select(move => (int)move["dices_values"]![0]!)
            .ToList();
        for (var i = 0; i < Dices.Count; i++)
            (i % 2 == 0 ? dice0 : dice1).EnableDimDice(
                (bool)Dices[i][1]! || counted?.Contains((int)Dices[i][0]!) == false,
                isDouble: i > 1
            );
    }

    /// <summary>Dice that nobody has seen thrown lie there at once.</summary>
    protected override void Restore()
    {
        (isWhoStartRollingPlayedFirst, isAnimationPlayedBefore, canRollChoosingDealer, canRoll) = (false, false, true, false);
        Change();
    }

    protected override void WhenCreated() => latest.Value = this;

    void ThrowForStart(int[] values)
    {
        if (values.Length == 0 || !isWhoStartRollingPlayedFirst)
        {
            PutAside(dice0, isMine: true);
            PutAside(dice1, isMine: false);
        }
        if (values.Length == 0)
        {
            isWhoStartRollingPlayedFirst = true;
            uiWhoStarts.Ask();
            if (canRollChoosingDealer)
                StartingRoll();
            canRollChoosingDealer = false;
            return;
        }
        canRollChoosingDealer = true;
        var me = GameStore.GetMyIndex();
        var (mine, other) = (values[me], values[1 - me]);
        if (!isWhoStartRollingPlayedFirst)
        {
            isWhoStartRollingPlayedFirst = true;
            dice0.InitFixedPosition(starting, mine, false);
            dice1.InitFixedPosition(starting * new Vector2(-1, 1), other, false);
        }
        else if (TawlaBoardController.IsAnimtionTurn())
        {
            dice0.RoleTheDice(mine, false, starting);
            dice1.RoleTheDice(other, false, starting * new Vector2(-1, 1));
            TawlaSounds.PlayStartingDice();
        }
        if (!TawlaBoardController.IsSecondAnimtionTurn())
            return;
        if (mine == other)
        {
            dice0.ShakeAnimation();
            dice1.ShakeAnimation();
            TawlaSounds.PlayDrawDices();
            return;
        }
        (mine > other ? dice0 : dice1).StartWonAnimation();
        uiWhoStarts.Tell(mine > other ? me : 1 - me);
    }

    void Play()
    {
        var isMine = GameStore.IsMyTurn();
        if (TawlaBoardController.IsValidRoll())
        {
            canRoll = true;
            PutAside(dice0, isMine);
            PutAside(dice1, isMine, isBehind: true);
            return;
        }
        if (Dices.Count == 0)
            return;
        var side = new Vector2(isMine ? 1 : -1, 1);
        if (TawlaBoardController.IsAnimtionTurn() && canRoll)
        {
            (canRoll, isAnimationPlayedBefore) = (false, true);
            dice0.RoleTheDice(ValueOf(0), IsDoubled, first * side);
            dice1.RoleTheDice(ValueOf(1), IsDoubled, second * side);
            return;
        }
        if (!isAnimationPlayedBefore)
        {
            isAnimationPlayedBefore = true;
            dice0.InitFixedPosition(first * side, ValueOf(0), IsDoubled);
            dice1.InitFixedPosition(second * side, ValueOf(1), IsDoubled);
        }
        if (Dices.Any(dice => (bool)dice[1]!))
            DimDices();
    }

    /// <summary>The dice wait outside, at the lower right for the player and at the upper left for the other.</summary>
    static void PutAside(TawlaDiceAnimation dice, bool isMine, bool isBehind = false)
    {
        var (startX, endX, startY, endY) = isBehind ? (10.5f, 13f, -5.5f, -5.75f) : (9f, 11f, -3.5f, -4f);
        var side = isMine ? 1 : -1;
        dice.Init(side * startX, side * endX, side * startY, side * endY, direction: isMine ? 0 : 1);
    }

    static int ValueOf(int dice) => (int)Dices[dice][0]!;
}
