/*
 * Builds one light box layout and registers it under two template names. The title, both buttons
 * and their row start hidden; LightBox finds the parts by name, writes their texts and shows what
 * it needs. A part renamed here must therefore be renamed there too.
 */
using Quorzel.Interface;

[assembly: Template<Quorzel.GenericLightBox>("GenericLightBox")]
[assembly: Template<Quorzel.GenericLightBox>("GenericLightBoxLandscape")]

namespace Quorzel;

/// <summary>A message with an optional title and up to two buttons, which <see cref="LightBox"/> fills by their names.</summary>
abstract class GenericLightBox : ITemplate
{
    public static SceneObject Build()
    {
        // The row is hidden as well as its buttons, so Bind has to activate both.
        var buttons = PopupPanel.Buttons(Button("CallBack1", Theme.Buttons.Green), Button("CallBack2", Theme.Buttons.Outline));
        buttons.SetActive(false);
        return new PopupPanel("GenericLightBox", "info")
        {
            Children =
            {
                new SceneObject("HeaderTitle") { ActiveSelf = false, Components = { Theme.Headline1.Label(Theme.BrassLight) } },
                PopupPanel.Field("Message", new SceneObject("Text") { Components = { Theme.Body1.Label(Theme.Ivory) } }),
                buttons,
            },
        };
    }

    /// <summary>
    /// The ellipsis only holds the place until Bind writes the real text.
    /// </summary>
    static GenericButton Button(string name, Surface surface) =>
        new(name)
        {
            Surface = surface,
            Text = "…",
            Object = { ActiveSelf = false },
        };
}
