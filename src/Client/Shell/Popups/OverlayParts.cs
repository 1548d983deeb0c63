namespace Quorzel.Shared.UI.Popups.Core;

/// <summary>What popups and light boxes have in common.</summary>
static class OverlayParts
{
    /// <summary>Lets taps on the content end there, and not close it like those beside it.</summary>
    public static void KeepTaps(SceneObject content) => content.Add(new Button { Interactable = false, Tints = Tints.None });

    public static SceneObject? FindCloseButton(SceneObject content) =>
        content.FindDeepChild("LBCloseButton") ?? content.FindDeepChild("CloseButton");

    /// <summary>The button does nothing else from now on, whatever its template says.</summary>
    public static void BindClose(SceneObject button, Action close)
    {
        var control = button.GetOrAdd<Button>();
        control.Clicked = new();
        control.Clicked.AddListener(close);
    }
}
