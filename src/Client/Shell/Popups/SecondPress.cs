using SkiaSharp;

namespace Quorzel.Shared.UI.Popups.Core;

/// <summary>Lies under the pointer for a moment: the second press of a double click was meant for what is gone, not for what lay below.</summary>
sealed class SecondPress : Component
{
    const float Size = 60;
    const double Stays = 0.35;

    /// <param name="parent">It covers what this one holds already, and all below.</param>
    public static void Catch(SceneObject parent)
    {
        var spot = new SceneObject("SecondPress")
        {
            Transform = { Size = new(Size) },
            Components = { new Image { Color = SKColors.Transparent }, new LayoutElement { IgnoresLayout = true }, new SecondPress() },
        };
        spot.SetParent(parent, keepWorldPose: false);
        spot.Transform.Position = Pointer.WorldPosition;
    }

    protected override void WhenStarted() => CallLater(Object.Destroy, Stays);
}
