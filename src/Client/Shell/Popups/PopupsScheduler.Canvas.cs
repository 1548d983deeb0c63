namespace Quorzel.Shared.UI.Popups.Core;

public static partial class PopupsScheduler
{
    const string UsualCanvas = "LightBoxCanvas";

    static readonly PerRun<string> lBCanvasName = new(() => UsualCanvas);
    static readonly PerRun<Transform?> lBCanvas = new(() => null);

    /// <summary>The object on which popups are built. Every screen that shows popups holds one.</summary>
    /// <exception cref="InvalidOperationException">This one does not.</exception>
    public static Transform LBCanvas
    {
        get
        {
            if (lBCanvas.Value is { } known && known.Object.IsAlive)
                return known;
            if (Scenes.Find(lBCanvasName.Value) is not { } canvas)
            {
                lBCanvasName.Value = UsualCanvas;
                canvas = Scenes.Find(UsualCanvas) ?? throw new InvalidOperationException($"There is no {UsualCanvas} to show popups on");
            }
            return lBCanvas.Value = canvas.Transform;
        }
    }

    /// <summary>An empty name means the usual canvas. It is looked for when the next popup comes.</summary>
    public static void SetupLightBoxCanvas(string? lightBoxCanvasName)
    {
        lBCanvasName.Value = string.IsNullOrEmpty(lightBoxCanvasName) ? UsualCanvas : lightBoxCanvasName;
        lBCanvas.Value = null;
    }
}
