/*
 * Builds a template and places it in the scene, adding a canvas around it when it brings none of
 * its own.
 */
using Quorzel.Interface;

namespace Quorzel.Look;

static class SampleScreen
{
    public static void Show(string path) => Show(Resources.Load<Template>(path)!);

    /// <summary>A part of a screen gets a canvas to lie on.</summary>
    public static void Show(Template template)
    {
        var made = template.Build();
        // Inactive children count as well, so a template whose canvas starts switched off is not
        // wrapped in a second one.
        if (
            made.GetInChildren<Canvas>(includeInactive: true) is not null
            || made.GetInChildren<WorldGraphic>(includeInactive: true) is not null
        )
        {
            Scenes.Place(made);
            return;
        }
        // Only whole screens are stretched over the canvas; other parts keep their own size.
        if (template.Path.StartsWith("Scenes/", StringComparison.Ordinal))
            made.Transform.Fill();
        Scenes.Place(new SceneObject("Look") { Components = { new Canvas(), UprightCanvas.Scaler() }, Children = { made } });
    }
}
