namespace Quorzel;

/// <summary>Fits its canvas to the shape of the screen, and to tables that lie on their side.</summary>
public sealed partial class CanvasScalerController : Component
{
    public void ReChange(string sceneName) => NotYet.Say("Fitting canvases to the scene");
}
