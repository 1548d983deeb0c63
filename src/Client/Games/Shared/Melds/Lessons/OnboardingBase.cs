using System.Numerics;
using Newtonsoft.Json.Linq;
using Quorzel.NewEdge.GameState;
using SkiaSharp;

namespace Quorzel;

/// <summary>
/// Leads newcomers through a game whose deal is fixed. Whenever the cards have changed, a hint says what to do next, and a
/// hand shows how.
/// </summary>
public abstract class OnboardingBase : EngineStateBehaviour
{
    const string animationTag = "Animation";
    const int Times = 3,
        TimesInPlace = 8,
        AboveCards = 1150;
    const float Idle = 0.8f,
        Pressed = 0.6f,
        Tilt = -11,
        Edge = -0.75f,
        Past = -0.35f;

    /// <summary>In seconds. Who has done nothing for so long is told again.</summary>
    const double Patience = 10;

    const double WelcomeLasts = 3;

    bool isWelcomed;
    double taughtAt;
    Tween? animationSequence;
    CardController? cardToBeDragged;
    SceneObject handPointer = null!;

    protected InGameTooltip inGameTooltip { get; private set; } = null!;

    /// <summary>How many turns the player has finished, and the opponent.</summary>
    protected static int[] Turns =>
        GameStore.Read("turns_count") is JArray { Count: > 0 } turns ? [.. turns.Select(static count => (int)count)] : [0];

    protected static MeldGame Game => (MeldGame)GameStore.gameModule!;

    /// <summary>From here on the player needs no more hints.</summary>
    protected virtual bool HasTaughtAll => false;

    /// <summary>For the tables of games that teach themselves.</summary>
    public static SceneObject Build(OnboardingBase lesson)
    {
        lesson.inGameTooltip = new InGameTooltip();
        lesson.handPointer = new SceneObject("HandPointer")
        {
            ActiveSelf = false,
            // The tip of its finger is what points.
            Transform = { Pivot = new(0.36f, 0.93f), Size = new(104, 160) },
            Components =
            {
                new Image { Sprite = Resources.Load<Sprite>("Marks/pointing-hand"), TakesRays = false },
                new Canvas
                {
                    OverridesSorting = true,
                    SortingLayer = SortingLayer.InGame,
                    SortingOrder = AboveCards,
                },
            },
        };
        return new SceneObject("Onboarding")
        {
            Components = { lesson },
            Children = { InGameTooltip.Build(lesson.inGameTooltip), lesson.handPointer },
        };
    }

    protected static bool IsMyCurrentTurnEquals(int n) => GameStore.IsMyTurn() && Turns[0] == n;

    internal static bool IsNotMyTurnAndAt(int n) => !GameStore.IsMyTurn() && Turns[0] == n;

    protected static bool IsTopOfStackFireEqualTo(int value) =>
        GameStore.GetStack(MeldGame.Fire).LastOrDefault() is { } top && (int)top["val"]! == value;

    /// <summary>The other card lies right after the one: on its other side they would make no run.</summary>
    protected static bool AreCardsAdjacent(int one, int other) => PlaceOf(one) is >= 0 and var place && PlaceOf(other) == place + 1;

    protected static bool Holds(int value) => PlaceOf(value) >= 0;

    protected static bool TookACard() => Game.IStabbed() || Game.ITookFromTable();

    /// <summary>The first hint of all. The next one comes a little later.</summary>
    /// <returns>False once that has been said.</returns>
    protected bool Welcome(string term, Action next)
    {
        if (isWelcomed)
            return false;
        isWelcomed = true;
        inGameTooltip.ShowTooltip(term);
        CallLater(next, WelcomeLasts);
        return true;
    }

    /// <summary>From one card to another.</summary>
    protected void AnimateBetweenTwoCards(int from, int to, float speed, double delay) =>
        Start(delay, () => (PositionOf(from, remember: true), PositionOf(to, Past)), speed);

    protected void AnimateBetweenACardAndStackFire(int card) =>
        Start(1, () => (PositionOf(card, remember: true), PositionOf(MeldGame.Fire)));

    protected void PressOnDropMeld() => Start(0, static () => (PositionOf("GoDownButton"), PositionOf("GoDownButton")));

    protected void PressOnStackDeck() => Start(0, static () => (PositionOf(MeldGame.Deck), PositionOf(MeldGame.Deck)));

    protected void PressOnStackFire() => Start(1, static () => (PositionOf(MeldGame.Fire), PositionOf(MeldGame.Fire)));

    /// <summary>Says what to do next, as the cards lie now.</summary>
    public abstract void OnChangeStacks();

    /// <summary>The player has understood, or something else is to be shown.</summary>
    protected void KillAnimation()
    {
        taughtAt = Time.Game;
        Routines.Stop(animationTag);
        animationSequence?.Kill();
        animationSequence = null;
        handPointer.SetActive(false);
        Mark(null);
    }

    protected override void Step()
    {
        if (cardToBeDragged != null && cardToBeDragged.CardPositioning.IsDragging && animationSequence is not null)
            KillAnimation();
        if (HasTaughtAll || !GameStore.InState("in_hand") || !GameStore.IsMyTurn() || Time.Game - taughtAt < Patience)
            return;
        taughtAt = Time.Game;
        inGameTooltip.ForgetHidden();
        OnChangeStacks();
    }

    protected override void Restore()
    {
        base.Restore();
        OnChangeStacks();
    }

    protected override void WhenDestroyed()
    {
        base.WhenDestroyed();
        KillAnimation();
    }

    static int PlaceOf(int value) => GameStore.GetMyStack().ToList().FindIndex(card => (int)card["val"]! == value);

    static Vector3 PositionOf(string stack) => Scenes.Find(stack)!.Transform.Position;

    /// <param name="side">From the middle of the card, in halves of it.</param>
    Vector3 PositionOf(int value, float side = Edge, bool remember = false)
    {
        var card = CardsController.ins!.allCards.FirstOrDefault(card => card.Value == value);
        if (remember)
            Mark(card);
        // The next card may cover all but the edge.
        return card == null
            ? default
            : card.Transform.ToWorld(new(side * card.CardMarkerBounds.GetExtentX() / card.Transform.LocalScale.X, 0, 0));
    }

    /// <summary>The card that is meant stands out from the hand.</summary>
    void Mark(CardController? card)
    {
        if (card == cardToBeDragged)
            return;
        cardToBeDragged.OrNull()?.EnableBurnMask(false);
        cardToBeDragged = card;
        card.OrNull()?.EnableBurnMask(true);
    }

    void Start(double delay, Func<(Vector3 From, Vector3 To)> find, float speed = 5) =>
        Routines.Start(Animate(delay, find, speed), animationTag);

    IEnumerator<Wait> Animate(double delay, Func<(Vector3 From, Vector3 To)> find, float speed)
    {
        yield return Wait.Seconds(delay);
        var (hand, picture) = (handPointer.Transform, handPointer.Get<Image>()!);
        var way = 0f;
        // A press is short, and the player may still be watching the cards.
        for (var time = 0; time < (way > 0 ? Times : TimesInPlace); time++)
        {
            // The cards may have moved meanwhile.
            var (from, to) = find();
            way = Vector3.Distance(from, to);
            handPointer.SetActive(true);
            (hand.Position, hand.Angle, hand.LocalScale, picture.Color) = (from, 0, new(Idle), SKColors.White.WithAlpha(0));
            var gesture = Tweens.Sequence();
            gesture.Append(picture.FadeTo(1, 0.3));
            gesture.Append(hand.LocalTurnTo(Tilt, 0.2));
            gesture.Join(hand.ScaleTo(Pressed, 0.2).Ease(Ease.OutSine));
            if (way > 0)
                gesture.Append(
                    CurvedTween
                        .DOJumpArc2D(hand, to, way / 3, way / TableLayout.UnitsInWorld / speed, invert: from.X < to.X)
                        .Ease(Ease.InOutQuad)
                );
            gesture.Append(hand.ScaleTo(Idle, 0.2));
            gesture.Join(hand.LocalTurnTo(0, 0.2));
            gesture.Append(picture.FadeTo(0, 0.3));
            animationSequence = gesture;
            while (gesture.IsRunning)
                yield return Wait.NextFrame;
        }
        // The card that is meant stays marked: the words still speak of it.
        handPointer.SetActive(false);
    }
}
