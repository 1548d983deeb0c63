using Quorzel.Home;
using Quorzel.Interface;

[assembly: Template<Quorzel.Shared.UI.Settings.SettingsScreen>("Scenes/Settings")]

namespace Quorzel.Shared.UI.Settings;

public sealed partial class SettingsScreen : ITemplate
{
    const float BelowHeader = 220, RowHeight = 144;

    public static SceneObject Build()
    {
        var (sounds, uiSounds) = (new Switch("Switch"), new Switch("Switch"));
        var language = Row("Language", "settings.language", new SceneObject("Chosen")
        {
            Components = { Theme.Title2.Label(Theme.Brass), new LocalizedText { Term = "languages." + I18n.CurrentLanguage.ToLowerInvariant() } },
        });
        language.Components.Add(new Button { Clicked = { ShowChooseLanguagePopup } });
        var help = Row("Help", "help.title", new Icon("info", Theme.Brass));
        help.Components.Add(new Button { Clicked = { ShowHelp } });
        var column = new SceneObject("Column")
        {
            Components = { new VerticalGroup { Padding = new(0, 0, BelowHeader, 0), Spacing = Theme.Space.BetweenBlocks, ExpandsWidth = true } },
            Children = { Row("Sounds", "settings.sounds", sounds), Row("InterfaceSounds", "settings.ui_sounds", uiSounds), language, help },
        };
        var panel = ScreenColumn.Around(column);
        panel.Name = "Panel";
        panel.Components.Add(new RTL());
        var screen = new SceneObject("Settings")
        {
            Components = { new SettingsRouteRenderer(), new SettingsScreen { toggleSounds = sounds.Component, uiSoundsToggle = uiSounds.Component } },
            Children = { panel },
        };
        screen.Transform.Fill();
        return screen;
    }

    static SceneObject Row(string name, string term, SceneObject control) => new(name)
    {
        Components =
        {
            Theme.Row.Image(Theme.Radius.Panel),
            new LayoutElement { PreferredHeight = RowHeight },
            new HorizontalGroup { Padding = new(Theme.Space.InsideWide, 0), Alignment = Alignment.MiddleLeft },
        },
        Children =
        {
            new SceneObject("Label")
            {
                Components =
                {
                    Theme.Title2.Label(Theme.Ivory, alignment: TextAlignment.MiddleLeft), new LocalizedText { Term = term },
                    new LayoutElement { FlexibleWidth = 1 },
                },
            },
            control,
        },
    };
}
