using System.Globalization;
using System.Numerics;
using SkiaSharp;

namespace Quorzel;

/// <summary>
/// A die that its owner lets rest, roll or show a value. A tap or a flick of the player only asks for a throw; the value
/// comes from the server.
/// </summary>
sealed class Dice : Component, IPressHandler
{
    public enum Color
    {
        White,
        Purple,
        Red,
    }

    /// <summary>How a value looks.</summary>
    public enum Type
    {
        Numbers,
        Dots,
        Double,
    }

    const float FlickDistance = 25,
        FlickSeconds = 0.15f,
        FlightHeight = 500,
        OutTime = 0.05f,
        BackTime = 0.1f;
    const double Tumbling = 0.05;

    Color diceColor;
    bool canClick,
        swipe,
        backToDefaultPosition;
    double startTime;
    Vector2 startPos,
        defaultPosition,
        swipePosition,
        velocity;

    public required DiceSpine DiceSpine { get; init; }

    /// <summary>Throws.</summary>
    public Action? action { get; set; }

    /// <summary>Asked when the die is pressed.</summary>
    public Func<bool, bool>? canClickAction { get; set; }

    /// <summary>It has been flicked, and is still on its way.</summary>
    public bool isSwiping { get; private set; }

    public static SceneObject Build(string name, float size)
    {
        var figure = DiceSpine.Build(size);
        return new SceneObject(name)
        {
            Transform = { Size = new(size) },
            // The button lets the keyboard reach it.
            Components =
            {
                new Image { Color = SKColors.Transparent },
                new Button { Tints = Tints.None },
                new Dice { DiceSpine = figure.Get<DiceSpine>()! },
            },
            Children = { figure },
        };
    }

    public void Idle(Color color)
    {
        diceColor = color;
        Play("idle");
    }

    public void Animate() => Play("roll");

    /// <exception cref="DiceException">No die has that value.</exception>
    public void SetDice(int value, Type type)
    {
        if (value is < 1 or > 6)
            throw new DiceException(string.Create(CultureInfo.InvariantCulture, $"Dice value should be between 1 and 6, it was {value}"));
        DiceSpine.SetValue(value, diceColor, type);
    }

    /// <summary>Is seen to roll first.</summary>
    public IEnumerator<Wait> AnimateWithValue(int value, Type type)
    {
        Animate();
        yield return Wait.Seconds(Tumbling);
        SetDice(value, type);
    }

    public void SetSkin(Color color) => DiceSpine.SetSkin(color);

    public void Dim() => DiceSpine.Dim();

    void IPressHandler.OnPointerDown(PointerEvent pointer)
    {
        canClick = canClickAction?.Invoke(true) == true;
        (startTime, startPos) = (Time.Game, pointer.Position);
    }

    void IPressHandler.OnPointerUp(PointerEvent pointer)
    {
        // On its way, it has been thrown already.
        if (!canClick || isSwiping)
            return;
        canClick = false;
        var isFlick = Vector2.Distance(startPos, pointer.Position) > FlickDistance && Time.Game - startTime < FlickSeconds;
        if (isFlick)
            Fly();
        else
            action?.Invoke();
    }

    protected override void WhenCreated() => defaultPosition = Transform.AnchoredPosition;

    protected override void Step()
    {
        if (swipe && Approach(swipePosition, OutTime))
            (swipe, backToDefaultPosition) = (false, true);
        else if (backToDefaultPosition && Approach(defaultPosition, BackTime))
        {
            isSwiping = backToDefaultPosition = false;
            action?.Invoke();
        }
    }

    /// <summary>Out and back; only then it counts.</summary>
    void Fly()
    {
        swipePosition = Transform.AnchoredPosition + new Vector2(0, FlightHeight);
        isSwiping = swipe = true;
        Animate();
    }

    /// <returns>Whether it has arrived.</returns>
    bool Approach(Vector2 target, float seconds)
    {
        Transform.AnchoredPosition = Motion.Smooth(Transform.AnchoredPosition, target, ref velocity, seconds, Time.Delta);
        return Vector2.DistanceSquared(Transform.AnchoredPosition, target) < 1;
    }

    void Play(string view)
    {
        DiceSpine.UnDim();
        DiceSpine.SetSkin(diceColor);
        DiceSpine.skeletonAnimation.Play(view, loops: true);
    }
}
