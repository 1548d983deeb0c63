namespace Quorzel.Interface;

/// <summary>A quiet square button with an icon: `new IconButton("Close", "close") { Clicked = { Close } }`.</summary>
sealed class IconButton : GenericButton
{
    public IconButton(string name, string icon)
        : base(name)
    {
        Surface = Theme.Row;
        Icon = icon;
        Padding = default;
        Width = Height = Theme.Space.TouchTarget;
    }
}
