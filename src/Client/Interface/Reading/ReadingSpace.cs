namespace Quorzel.Interface;

/// <summary>Turns what was laid out for reading from the left, unless the screen around it has been turned already.</summary>
sealed class ReadingSpace : Component
{
    /// <summary>Off where each text is <see cref="Upright"/> by itself.</summary>
    public bool TurnsTexts { get; init; } = true;

    public bool LeavesAsIs { get; set; }

    protected override void WhenCreated()
    {
        if (!LeavesAsIs && ReadingOrder.BeginsAtRight(Transform))
            Object.Add(new RTL { reverseTexts = TurnsTexts });
    }
}
