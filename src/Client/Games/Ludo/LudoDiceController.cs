using System.Numerics;
using Newtonsoft.Json.Linq;

namespace Quorzel;

/// <summary>The player's own die: picked up, dragged and let go, it is thrown.</summary>
sealed class LudoDiceController : StateWidget, IPressHandler, IDragHandler
{
    public enum DiceState
    {
        Idle,
        inHold,
        Rolling,
        Presenting,
        Disabled,
    }

    const float smoothTime = 0.01f,
        Opened = 1.5f,
        Held = 1.5f,
        Thrown = 0.9f;
    const double Return = 0.25,
        Spin = 0.5,
        Patience = 5,
        Fade = 0.2,
        BeforeOpening = 0.25,
        BeforeClosing = 0.65;

    /// <summary>Where the player has it, from its place in the tray.</summary>
    Vector2 held;

    Vector2 velocity;
    int rollsBefore;
    double thrownAt;

    protected override string[] events { get; } = ["change:gs", "change:gs:valid_roll", "change:gs:state", "change:gs:hs:player_turn"];

    public DiceState currentState
    {
        get;
        private set
        {
            field = value;
            button.Interactable = value is DiceState.Idle or DiceState.inHold;
        }
    } = DiceState.Disabled;

    public required Button button { get; init; }

    /// <summary>The tray below it. It opens when the player may roll.</summary>
    public required SceneObject tooltip { get; init; }

    public required SceneObject holder { get; init; }

    public required SceneObject diceAnimation { get; init; }

    public required DieFace diceAnimationSprite { get; init; }

    /// <summary>For a six.</summary>
    public required ParticleEmitter stars { get; init; }

    static bool MayRoll => GameStore.Read("valid_roll") is JValue { Value: true };

    /// <summary>After a six the same player throws again in a moment.</summary>
    static bool WillRoll => MayRoll || (int)GameStore.Read("six_roll_count", 0) is 1 or 2;

    static int Rolls => (int)GameStore.Read("rolls_count", 0);

    public override void Change()
    {
        if (currentState == DiceState.Rolling || !GameStore.InState("in_hand"))
            return;
        // For a player who is late, the server throws.
        if (button.Interactable && GameStore.IsMyTurn() && Rolls != rollsBefore)
            Tumble();
        else
            SetActive(GameStore.IsMyTurn());
    }

    /// <summary>Opens the tray, or puts it away.</summary>
    public void SetActive(bool active)
    {
        var target =
            active && MayRoll ? DiceState.Idle
            : active && WillRoll && currentState != DiceState.Disabled ? DiceState.Presenting
            : DiceState.Disabled;
        if (currentState == target || currentState is DiceState.Rolling or DiceState.inHold)
            return;
        var (wasOpen, isOpen) = (currentState != DiceState.Disabled, target != DiceState.Disabled);
        (currentState, rollsBefore) = (target, Rolls);
        if (wasOpen != isOpen)
            Open(isOpen, isOpen ? BeforeOpening : BeforeClosing);
    }

    public void DropDice()
    {
        rollsBefore = Rolls;
        LudoActions.RollDice();
        Tumble();
    }

    void Tumble()
    {
        Tweens.Kill(holder.Transform);
        (currentState, thrownAt) = (DiceState.Rolling, Time.Game);
        ActivateAnimation(true);
        LudoAudioManager.PlayRollSound();
        holder.Transform.LocalMoveTo(Vector3.Zero, Return).Ease(Ease.InBack);
        holder.Transform.ScaleTo(Thrown, Return).Ease(Ease.InOutCubic);
    }

    public void RenderDiceNumber()
    {
        currentState = DiceState.Presenting;
        ActivateAnimation(false);
        diceAnimationSprite.Show((int)GameStore.Read("last_dice")!);
        LudoAudioManager.PlayTossSound();
        if ((int)GameStore.Read("six_roll_count", 0) > 0)
            stars.Play();
        LudoAudioManager.PlayRoll6Sound();
        SetActive(GameStore.IsMyTurn());
    }

    public void ActivateAnimation(bool active)
    {
        diceAnimation.SetActive(active);
        diceAnimationSprite.Object.SetActive(!active);
    }

    void IPressHandler.OnPointerDown(PointerEvent pointer)
    {
        if (currentState != DiceState.Idle)
            return;
        (currentState, held) = (DiceState.inHold, default);
        holder.Transform.ScaleTo(Held, Fade);
    }

    void IDragHandler.OnDrag(PointerEvent pointer)
    {
        var pointed = tooltip.Transform.ToLocal(Camera.ScreenToWorld(pointer.Position));
        held = new(pointed.X, pointed.Y);
    }

    void IPressHandler.OnPointerUp(PointerEvent pointer)
    {
        if (currentState != DiceState.inHold)
            return;
        DropDice();
    }

    /// <summary>It falls once the server has said how, but not before it was seen to roll.</summary>
    protected override void Step()
    {
        if (currentState == DiceState.inHold)
            holder.Transform.AnchoredPosition = Motion.Smooth(
                holder.Transform.AnchoredPosition,
                held,
                ref velocity,
                smoothTime,
                Time.Delta
            );
        if (currentState != DiceState.Rolling || Time.Game - thrownAt < Spin)
            return;
        var isKnown = Rolls != rollsBefore;
        if (isKnown && GameStore.Exists("last_dice"))
            RenderDiceNumber();
        // On a slow line the turn may be over already, and the throw with it.
        else if (isKnown || Time.Game - thrownAt > Patience)
            Restore();
    }

    protected override void Restore()
    {
        Tweens.Kill(holder.Transform);
        holder.Transform.AnchoredPosition = default;
        holder.Transform.LocalScale = new(Thrown);
        ActivateAnimation(false);
        diceAnimationSprite.Show((int)GameStore.Read("last_dice", 6));
        currentState = DiceState.Disabled;
        tooltip.Transform.LocalScale = Vector3.Zero;
        Change();
    }

    void Open(bool isOpen, double delay)
    {
        Tweens.Kill(tooltip.Transform);
        tooltip.Transform.ScaleTo(isOpen ? Opened : 0, Fade).Ease(isOpen ? Ease.OutBack : Ease.InBack).After(delay);
    }
}
