using System.Numerics;

namespace Quorzel.Interface;

/// <summary>Tiles two beside each other, from where the language begins to read; an odd one has the last line for itself.</summary>
static class PairedRows
{
    /// <param name="parent">Has a layout element, and no group.</param>
    public static void Arrange(SceneObject parent, IReadOnlyList<SceneObject> tiles, float width, float tileHeight, float gap)
    {
        var height = (tiles.Count + 1) / 2 * (tileHeight + gap) - gap;
        parent.Get<LayoutElement>()!.MinHeight = height;
        for (var i = 0; i < tiles.Count; i++)
        {
            var isAlone = i % 2 == 0 && i == tiles.Count - 1;
            var size = new Vector2(isAlone ? width : (width - gap) / 2, tileHeight);
            var side =
                isAlone ? 0
                : i % 2 == 0 == I18n.IsCurrentLangRTL() ? 1
                : -1;
            tiles[i].Transform.Size = size;
            tiles[i].Transform.AnchoredPosition = new(side * (size.X + gap) / 2, (height - tileHeight) / 2 - i / 2 * (tileHeight + gap));
        }
    }
}
