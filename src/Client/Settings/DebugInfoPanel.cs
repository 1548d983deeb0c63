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
        var button = new GenericButton("DebugInfo") { Surface = Theme.Buttons.SolidGrey, Term = "settings.debug_info", Clicked = { ShowDebugInfo } };
        button.Components.Add(new DebugInfoPanel());
        return button;
    }

    protected override void WhenStarted() => Object.SetActive(SignedIn.Settings is { debug_info: true });

    static void ShowDebugInfo() => PopupsScheduler.Enqueue(new BasePopup("debug_info") { TemplatePath = "Prefabs/Popups/DebugInfoPopup" });
}

sealed class DebugInfoPopup : Component, ITemplate
{
    const float Height = 1400;

    public required Label infoText { get; init; }

    public static SceneObject Build()
    {
        var text = Theme.Caption2.Label(Theme.Ivory, alignment: TextAlignment.TopLeft);
        var content = new SceneObject("Content")
        {
            Transform = { AnchorMin = new(0, 1), AnchorMax = new(1, 1), Pivot = new(0.5f, 1) },
            Components = { new VerticalGroup { ExpandsWidth = true }, new ContentFitter { Height = Fit.Preferred } },
            Children = { new SceneObject("Text") { Components = { text } } },
        };
        return new PopupPanel("DebugInfoPopup", "settings")
        {
            Components = { new DebugInfoPopup { infoText = text } },
            Children =
            {
                new SceneObject("List")
                {
                    Components =
                    {
                        new Image { Color = SkiaSharp.SKColors.Transparent }, new RectangleMask(),
                        new ScrollView { Content = content.Transform, Horizontal = false }, new LayoutElement { PreferredHeight = Height },
                    },
                    Children = { content },
                },
            },
        };
    }

    /// <summary>The newest switch first.</summary>
    protected override void WhenStarted()
    {
        var settings = SignedIn.Settings ?? new();
        infoText.Text = string.Concat(typeof(UserSettings).GetFields()
            .Where(field => field.FieldType == typeof(bool))
            .OrderByDescending(field => field.MetadataToken)
            .Select(field => $"{field.Name}: {field.GetValue(settings)}\n"));
    }
}
