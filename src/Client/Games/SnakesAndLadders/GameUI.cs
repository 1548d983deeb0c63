using Newtonsoft.Json.Linq;
using Quorzel.Rules.SnakesAndLadders;

namespace Quorzel.Tower;

/// <summary>The dice: the player's own, which he throws, and those that show what the others have thrown.</summary>
sealed class GameUI : Component
{
    const int Six = 6;
    const double Open = 0.2;

    bool rollDiceActionCalled;
    int lastPlayerTurn = -1;

    public required Dice myDice { get; init; }

    /// <summary>By screen seat.</summary>
    public required Dice[] playersDices { get; init; }

    public required ParticleEmitter particleDiceSix { get; init; }

    static GameController Controller => GameController.Instance;

    static PowerUp PowerUp => Controller.PowerUp;

    /// <summary>The die of a real seat.</summary>
    public Dice DiceOf(int seat) =>
        GameStore.IAmPlaying() && seat == GameStore.GetMyIndex() ? myDice : playersDices[GameStore.MapIndexToUIIndex(seat)];

    /// <summary>It gives way to the card of a power-up.</summary>
    public void EnableMyDice(bool value) => myDice.Object.SetActive(value && !PowerUp.ActivationPowerUpStateEnabled);

    public void ChangeTurn()
    {
        var (seat, thrown) = (Controller.PlayerTurn, Controller.PlaybackOf(Controller.PlayerTurn).Dice);
        var die = DiceOf(seat);
        ShowOnly(die);
        if (Controller.MoveAnimation)
        {
            // Without a throw the die stays as it is.
            if (thrown > 0)
                ShowResult(die, thrown, PowerUp.IsPowerUpExpired(PowerUpKind.DoubleRollValue, seat) ? Dice.Type.Double : Dice.Type.Dots);
            return;
        }
        if (PowerUp.CanPickAPowerUp())
        {
            EnableMyDice(false);
            return;
        }
        rollDiceActionCalled = false;
        if (die == myDice)
            EnableMyDice(true);
        else
            DimMine();
        die.Idle(ColourOf(seat));
    }

    public void Restore()
    {
        rollDiceActionCalled = false;
        lastPlayerTurn = -1;
        EnableMyDice(Controller.InHand && GameStore.IAmPlaying() && !PowerUp.CanPickAPowerUp());
        ShowOnly(null);
        if (!Controller.InHand)
            return;
        var die = DiceOf(Controller.PlayerTurn);
        ShowOnly(die);
        die.Idle(ColourOf(Controller.PlayerTurn));
        if (die != myDice)
            DimMine();
    }

    void DimMine()
    {
        EnableMyDice(GameStore.IAmPlaying());
        myDice.Dim();
    }

    protected override void WhenCreated() => (myDice.action, myDice.canClickAction) = (RollTheDice, CanClickOnDice);

    static Dice.Color ColourOf(int seat) =>
        PowerUp.IsPowerUpActivated(PowerUpKind.Reverse, seat) ? Dice.Color.Purple
        : PowerUp.IsPowerUpActivated(PowerUpKind.DoubleRollValue, seat) ? Dice.Color.Red
        : Dice.Color.White;

    bool CanClickOnDice(bool value) => GameStore.IsMyTurn() && !Controller.MoveAnimation && !rollDiceActionCalled;

    void RollTheDice()
    {
        if (!CanClickOnDice(true) || PowerUp.IsActivating || PowerUp.IsPowerUpActivated(PowerUpKind.Progress, Controller.PlayerTurn))
            return;
        rollDiceActionCalled = true;
        myDice.Animate();
        Sounds.RollTheDice();
        GameStore.UpdateGameState(new JObject { ["action"] = "roll_dice" });
    }

    void ShowResult(Dice die, int value, Dice.Type type)
    {
        Sounds.ResultTheDice(type);
        if (die == myDice)
            die.SetDice(value, type);
        else
            Routines.Start(die.AnimateWithValue(value, type), GameStore.GAME_COROUTINES);
        if (value == Six && lastPlayerTurn != Controller.PlayerTurn)
        {
            Sounds.PlaySix();
            particleDiceSix.Transform.Position = die.Transform.Position;
            particleDiceSix.Play();
        }
        lastPlayerTurn = Controller.PlayerTurn;
    }

    /// <summary>Others have a die only while they play.</summary>
    void ShowOnly(Dice? shown)
    {
        foreach (var die in playersDices)
        {
            if (die.Object.ActiveSelf == (die == shown))
                continue;
            die.Object.SetActive(die == shown);
            die.Transform.LocalScale = System.Numerics.Vector3.Zero;
            die.Transform.ScaleTo(1, Open).Ease(Ease.OutBack);
        }
    }
}
