using System.Numerics;

namespace Quorzel;

/// <summary>A die at rest, dark once it has been played. Its layers take three orders.</summary>
sealed class DieFace : Component
{
    public required SpriteRenderer picture { get; init; }

    public required SceneObject dim { get; init; }

    /// <param name="size">In units of the world.</param>
    public static SceneObject Build(string name, float size, int order)
    {
        var picture = Layer("die-1", size, order + 1);
        var dim = new SceneObject("Dim") { ActiveSelf = false, Components = { Layer("die-dim", size, order + 2) } };
        return new SceneObject(name)
        {
            Components =
            {
                new DieFace { picture = picture, dim = dim },
            },
            Children =
            {
                new SceneObject("Shadow")
                {
                    Transform = { AnchoredPosition = new Vector2(0.03f, -0.09f) * size },
                    Components = { Layer("shadow", size * 1.2f, order) },
                },
                new SceneObject("Picture") { Components = { picture } },
                dim,
            },
        };
    }

    public static SpriteRenderer Layer(string name, float size, int order) =>
        new()
        {
            Sprite = Resources.Load<Sprite>("Dice/" + name),
            Size = new(size),
            SortingLayer = SortingLayer.InGame,
            SortingOrder = order,
        };

    /// <param name="value">From 1 to 6.</param>
    public void Show(int value)
    {
        picture.Sprite = Resources.Load<Sprite>($"Dice/die-{value}");
        dim.SetActive(false);
        Object.SetActive(true);
    }

    public void Dim(bool value) => dim.SetActive(value);
}
