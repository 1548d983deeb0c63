using Quorzel.Interface;

namespace Quorzel;

/// <summary>Pulses around whoever is first in an arena, and around what that brings.</summary>
static class WinnerRim
{
    public static SceneObject Build() =>
        new Filling(
            "Highlight",
            new RoundedImage
            {
                IsHollow = true,
                OutlineColor = Theme.BrassLight,
                OutlineWidth = 5,
                Radius = Theme.Radius.Button,
                TakesRays = false,
            },
            new PulsingPicture(),
            new LayoutElement { IgnoresLayout = true }
        );
}
