using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Shared.UI.Popups.Core;

[assembly: Template<Quorzel.Shared.UI.Settings.DebugInfoPopup>("Prefabs/Popups/DebugInfoPopup")]

namespace Quorzel.Shared.UI.Settings;

/// <summary>For testers: a button that lists which features the server has switched on.</summary>
sealed class DebugInfoPanel : Component
{
    public static SceneObject Build()
    {
        var button = new GenericButton("DebugInfo")
        {
            Surface = Theme.Buttons.SolidGrey,
            Term = "settings.debug_info",
            Clicked = { ShowDebugInfo },
        };
        button.Components.Add(new DebugInfoPanel());
        return button;
    }

    protected override void WhenStarted() => Object.SetActive(SignedIn.Settings is { debug_info: true });

    static void ShowDebugInfo() => PopupsScheduler.Enqueue(new BasePopup("debug_info") { TemplatePath = "Prefabs/Popups/DebugInfoPopup" });
}

sealed class DebugInfoPopup : Component, ITemplate
{
    static float Height => UprightCanvas.Between(1240, 1400);

    public required Label infoText { get; init; }

    public static SceneObject Build()
    {
        var list = new ScrollingText("List") { Components = { new LayoutElement { PreferredHeight = Height } } };
        return new PopupPanel("DebugInfoPopup", "settings")
        {
            Components = { new DebugInfoPopup { infoText = list.Label } },
            Children = { list },
        };
    }

    /// <summary>The newest switch first.</summary>
    protected override void WhenStarted()
    {
        var settings = SignedIn.Settings ?? new();
        infoText.Text = string.Concat(
            typeof(UserSettings)
                .GetFields()
                .Where(field => field.FieldType == typeof(bool))
                .OrderByDescending(field => field.MetadataToken)
                .Select(field => $"{field.Name}: {field.GetValue(settings)}\n")
        );
    }
}
