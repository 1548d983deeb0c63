using System.Numerics;

namespace Quorzel.Engine;

/// <summary>A picture cut into an ordered list of sprites, each named after the sheet and its index.</summary>
public sealed class SpriteSheet : EngineObject
{
    public SpriteSheet(string name, IEnumerable<Sprite> slices)
    {
        Name = name;
        Slices = [.. slices];
        for (var i = 0; i < Slices.Count; i++)
            Slices[i].Name = $"{name}_{i}";
    }

    public IReadOnlyList<Sprite> Slices { get; }

    public Sprite this[int index] => Slices[index];

    /// <summary>Cuts rows of equal cells, from the upper left.</summary>
    public static SpriteSheet Cut(string name, Picture picture, int columns, int rows)
    {
        var cell = new Vector2(picture.Width / (float)columns, picture.Height / (float)rows);
        var slices = new List<Sprite>();
        for (var row = rows - 1; row >= 0; row--)
        {
            for (var column = 0; column < columns; column++)
                slices.Add(new Sprite(picture, new Rect(new Vector2(column, row) * cell, cell)));
        }
        return new SpriteSheet(name, slices);
    }
}
