namespace Quorzel.Interface;

/// <summary>A button with an icon above its text, one of several side by side.</summary>
sealed class Tile : GenericButton
{
    public Tile(string name, string icon)
        : base(name, new VerticalGroup { Spacing = 24 })
    {
        Surface = Theme.Panel;
        Radius = Theme.Radius.Panel;
        Icon = icon;
        IconColor = Theme.Brass;
        IconSize = Theme.IconSize.Large;
        Type = Theme.ButtonS;
        Height = 208;
    }
}
