namespace Quorzel.Interface;

/// <summary>A line to type into: `new InputField("Name") { Term = "cancel" }`.</summary>
sealed class InputField : KitObject
{
    readonly SceneObject placeholder = new("Placeholder");

    public InputField(string name) : base(name)
    {
        var text = new SceneObject("Text") { Components = { Component.View!, new Upright() } };
        Fill(text);
        Fill(placeholder);
        Component.Placeholder = placeholder;
        Components.Add(Theme.Row.Image(Theme.Radius.Button));
        Components.Add(new LayoutElement { MinHeight = Theme.Space.TouchTarget, PreferredHeight = Theme.Space.TouchTarget });
        Components.Add(Component);
        Components.Add(new FocusRing());
        Children.Add(placeholder);
        Children.Add(text);
    }

    public TextField Component { get; } = new() { View = new TextFieldView { FontSize = Theme.Body1.Size, Color = Theme.Ivory } };

    /// <summary>The term of what is shown while there is no text.</summary>
    public string Term
    {
        set
        {
            var start = I18n.IsCurrentLangRTL() ? TextAlignment.MiddleRight : TextAlignment.MiddleLeft;
            placeholder.Components.Add(Theme.Body1.Label(Theme.Mist, alignment: start));
            placeholder.Components.Add(new LocalizedText { Term = value });
            placeholder.Components.Add(new Upright());
        }
    }

    static void Fill(SceneObject item)
    {
        item.Transform.Fill();
        item.Transform.SizeDelta = new(-2 * Theme.Space.Inside, 0);
    }
}
