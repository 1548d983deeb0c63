using System.Numerics;

namespace Quorzel;

/// <summary>A die that slides over the board when it is thrown. After a double another one lies beside it.</summary>
sealed class TawlaDiceAnimation : Component
{
    public const float Size = 0.83f;

    const float Tick = 1 / 60f,
        CentreEdge = 4.7f,
        Friction = 10,
        Resting = 0.05f;

    static readonly Vector2 push = new(-1500, 500);
    static readonly PerRun<Random> random = new(Randomness.Generator);

    Vector2 velocity,
        rest;
    float damping,
        owed;
    int direction,
        diceNumber;
    bool isItDoubled,
        isSliding;

    public required Animator animator { get; init; }

    /// <summary>Seen while it tumbles.</summary>
    public required SceneObject diceAnimationSprites { get; init; }

    public required DieFace dice { get; init; }

    public required DieFace doubleDice { get; init; }

    public int DiceNumber => diceNumber;

    static float Between(float start, float end) => random.Value.Between(start, end);

    /// <summary>Puts it where it will be thrown from. Nobody sees it there, however broad the window is.</summary>
    public void Init(float startX, float endX, float startY, float endY, int direction)
    {
        this.direction = direction;
        Stop();
        Transform.AnchoredPosition = new(Between(startX, endX), Between(startY, endY));
        diceAnimationSprites.SetActive(false);
        dice.Object.SetActive(false);
        doubleDice.Object.SetActive(false);
    }

    /// <summary>Shows a value that was thrown before.</summary>
    public void InitFixedPosition(Vector2 position, int number, bool doubled)
    {
        (diceNumber, isItDoubled) = (number, doubled);
        Stop();
        Transform.AnchoredPosition = position;
        SetImage();
    }

    /// <param name="restsAt">The middle of the board leads it there.</param>
    public void RoleTheDice(int number, bool doubled, Vector2 restsAt)
    {
        (diceNumber, isItDoubled, rest) = (number, doubled, restsAt);
        velocity = push * Tick * (direction == 0 ? 1 : -1);
        isSliding = true;
        diceAnimationSprites.SetActive(true);
        animator.SetTrigger("roll");
    }

    public void SetImage()
    {
        diceAnimationSprites.SetActive(false);
        dice.Show(diceNumber);
        doubleDice.Object.SetActive(false);
        if (isItDoubled)
            PlayDoubleAnimation(diceNumber);
    }

    public void PlayDoubleAnimation(int number)
    {
        doubleDice.Show(number);
        animator.SetTrigger("double");
    }

    public void EnableDimDice(bool value, bool isDouble) => (isDouble ? doubleDice : dice).Dim(value);

    public void StartWonAnimation() => animator.SetTrigger("dice_won");

    public void ShakeAnimation() => animator.SetTrigger("shake");

    protected override void Step()
    {
        if (!isSliding)
            return;
        for (owed += Time.Delta; owed >= Tick && isSliding; owed -= Tick)
            Slide();
    }

    /// <summary>Free at first; the middle of the board takes hold of it.</summary>
    void Slide()
    {
        velocity /= 1 + damping * Tick;
        Transform.AnchoredPosition += velocity * Tick;
        if (damping == 0 && MathF.Abs(Transform.AnchoredPosition.X) < CentreEdge)
        {
            damping = Friction;
            velocity = (rest - Transform.AnchoredPosition) * damping;
            if (TawlaBoardController.State == "in_hand")
                TawlaSounds.PlayRollingDice();
        }
        if (damping == 0 || velocity.Length() > Resting)
            return;
        Stop();
        Transform.AnchoredPosition = rest;
    }

    void Stop() => (isSliding, damping, velocity, owed) = (false, 0, default, 0);
}
