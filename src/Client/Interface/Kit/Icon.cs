using SkiaSharp;

namespace Quorzel.Interface;

/// <summary>An icon from "Icons/", tinted.</summary>
sealed class Icon : KitObject
{
    readonly LayoutElement room = new();

    /// <param name="icon">None leaves the place free for later.</param>
    public Icon(string? icon, SKColor color, float size = Theme.IconSize.Medium, string name = "Icon")
        : base(name)
    {
        Image = new Image
        {
            Color = color,
            KeepsProportions = true,
            TakesRays = false,
            Sprite = Load(icon),
        };
        Components.Add(Image);
        Components.Add(room);
        Components.Add(new Upright());
        Size = size;
    }

    public Image Image { get; }

    public float Size
    {
        set
        {
            Transform.Size = new(value);
            room.Width = room.Height = value;
        }
    }

    public static Sprite? Load(string? icon) => icon is null ? null : Resources.Load<Sprite>("Icons/" + icon);
}
