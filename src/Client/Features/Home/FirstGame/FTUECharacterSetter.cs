namespace Quorzel;

/// <summary>Shows the guide who leads new players: which of the two, the server says.</summary>
public sealed class FTUECharacterSetter : Component
{
    public required Image imageCached { get; init; }

    protected override void WhenStarted() =>
        imageCached.Sprite = Resources.Load<Sprite>(
            "Sprites/Guides/" + (SignedIn.Settings is { use_onboarding_sultan: true } ? "sultan" : "kelvo")
        );
}
