using System.Numerics;

namespace Quorzel.Interface;

/// <summary>A picture in its own colours, named by its path: `new Artwork("Items/silverTokens", size: 72)`.</summary>
class Artwork : RoomyObject
{
    /// <param name="path">None leaves the place free for later.</param>
    public Artwork(string? path, float size, string? name = null)
        : this(path, new Vector2(size), name) { }

    public Artwork(string? path, float width, float height, string? name = null)
        : this(path, new Vector2(width, height), name) { }

    public Artwork(string? path, Vector2 size, string? name = null)
        : this(
            name ?? path?[(path.LastIndexOf('/') + 1)..] ?? "Picture",
            new()
            {
                Sprite = path is null ? null : Resources.Load<Sprite>(path),
                KeepsProportions = true,
                TakesRays = false,
            },
            size.X,
            size.Y
        ) { }

    /// <param name="image">Held by code that knows what is to be seen.</param>
    public Artwork(string name, Image image, float size)
        : this(name, image, size, size) { }

    public Artwork(string name, Image image, float width, float height)
        : base(name)
    {
        Image = image;
        Transform.Size = new(width, height);
        (Width, Height) = (width, height);
        Components.Add(Image);
        Components.Add(new Upright());
    }

    public Image Image { get; }
}
