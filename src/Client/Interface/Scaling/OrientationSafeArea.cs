namespace Quorzel;

/// <summary>Keeps panels clear of what covers the screen, in each orientation in its own way.</summary>
public sealed partial class OrientationSafeArea : Component
{
    public void Change(ScreenOrientation orientation) => NotYet.Say("Safe areas by orientation");
}
