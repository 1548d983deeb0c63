namespace Quorzel.Home;

/// <summary>Makes the picture of the game smaller on short screens, where the card has less height than it needs.</summary>
sealed class HomeScaler : Component
{
    /// <summary>A smaller picture says nothing any more, and is left out.</summary>
    const float Smallest = 0.35f;

    /// <summary>A larger one would reach below the buttons at the card's side.</summary>
    const float Largest = 0.9f;

    /// <summary>What the picture needs at its full size.</summary>
    public required float height;

    protected override void WhenEnabled() => Fit();

    protected override void WhenResized() => Fit();

    void Fit()
    {
        var scale = Math.Clamp(Transform.Size.Y / height, 0, Largest);
        Transform.LocalScale = new(scale < Smallest ? 0 : scale);
    }
}
