using Quorzel.Shared.UI.Popups.Core;
using SkiaSharp;

namespace Quorzel;

/// <summary>The older way to put a panel over the screen; see <see cref="PopupsScheduler"/> for the newer.</summary>
public static partial class LightBox
{
    /// <param name="lightBox">What was opened.</param>
    public delegate void LBFunction(SceneObject lightBox);

    public delegate void GenericFunction();

    const string CanvasName = "LightBoxCanvas";

    static readonly string[] landscapeScenes = ["InGameLandscape", "InGameArabDeal"];
    static readonly PerRun<List<SceneObject>> panels = new(() => []);

    /// <summary>Names of the open ones, the last on top.</summary>
    public static IReadOnlyList<string> LightBoxes => panels.Value.ConvertAll(panel => panel.Name);

    /// <summary>Whether nothing has opened since the last one.</summary>
    internal static bool IsOnTop => panels.Value is [.., var last] && BackButtonManager.LastAction()?.ID == last.Name;

    public static bool AlreadyExist(string name) => LightBoxes.Contains(ListName(ForScreen(name)));

    /// <summary>Shows it once the callback has filled it.</summary>
    public static void ShowLightBox(string name, LBFunction callback)
    {
        if (InitLB(name, isShown: false) is not { } lightBox)
            return;
        callback(lightBox);
        lightBox.SetActive(true);
    }

    public static void ShowLightBox(string name) => InitLB(name);

    public static void ShowLightBox(Template template) => InitLB(template.Name, template: template);

    /// <summary>None when one of that name is open already.</summary>
    public static SceneObject? ShowLightBoxAndReturn(string name) => InitLB(name);

    /// <summary>None when one of that name is open already, or there is no template or canvas for it.</summary>
    public static SceneObject? InitLB(string name, bool isShown = true, Template? template = null)
    {
        name = ForScreen(name);
        Analytics.Log($"InitLB: {name}");
        if (AlreadyExist(name))
            return null;
        if (Scenes.Find(CanvasName) is not { } canvas || (template.OrNull() ?? Resources.Load<Template>(name)) is not { } found)
        {
            Log.Warning($"There is no canvas or template for the light box {name}");
            return null;
        }
        var panel = new SceneObject(ListName(name))
        {
            Components =
            {
                new Image { Color = SKColors.Transparent },
                new Button { Tints = Tints.None, Clicked = { Dismiss } },
            },
        };
        panel.Transform.Fill();
        panel.SetParent(canvas, keepWorldPose: false);
        panels.Value.Add(panel);
        BackButtonManager.PushAction(_ => Dismiss(), panel.Name);
        var lightBox = found.Create(panel);
        OverlayParts.KeepTaps(lightBox);
        if (OverlayParts.FindCloseButton(lightBox) is { } button)
            OverlayParts.BindClose(button, Dismiss);
        lightBox.SetActive(isShown);
        return lightBox;
    }

    /// <summary>Closes the one on top.</summary>
    public static void Dismiss()
    {
        if (panels.Value.Count == 0)
            return;
        var last = panels.Value[^1];
        panels.Value.RemoveAt(panels.Value.Count - 1);
        BackButtonManager.RemoveAction(last.Name);
        last.Destroy();
    }

    public static void DismissAll()
    {
        while (panels.Value.Count > 0)
            Dismiss();
    }

    /// <summary>Tables that lie on their side have a generic light box of their own.</summary>
    static string ForScreen(string name) =>
        name == Generic && landscapeScenes.Contains(OurSceneManager.GetActiveScene()) ? Generic + "Landscape" : name;

    static string ListName(string name) => name.Replace("/", "");
}
