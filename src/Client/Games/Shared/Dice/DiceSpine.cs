using Quorzel.Interface;

namespace Quorzel;

/// <summary>The figure of a die: at rest, tumbling, or showing what was thrown.</summary>
sealed class DiceSpine : Component
{
    static readonly string[] numbers = Faces("number"),
        dots = Faces("dots"),
        doubles = Faces("double");

    public required SkeletonPlayer skeletonAnimation { get; init; }

    /// <summary>Veils over one die, and over two.</summary>
    public required SceneObject dimObj { get; init; }
    public required SceneObject dimDoubleObj { get; init; }

    /// <summary>The style shown last.</summary>
    public Dice.Type type { get; private set; } = Dice.Type.Dots;

    public static SceneObject Build(float size)
    {
        var figure = new SkeletonPlayer
        {
            Skeleton = Resources.Load<Skeleton>("Skeletons/Die"),
            FirstAnimation = "idle",
            LoopsFirst = true,
        };
        var (one, two) = (new SceneObject("Dim") { ActiveSelf = false }, new SceneObject("DimDouble") { ActiveSelf = false });
        Veil(one, size * 0.8f, 0);
        Veil(two, size * 0.56f, size * -0.17f);
        Veil(two, size * 0.56f, size * 0.17f);
        return new SceneObject("Figure")
        {
            Transform = { Size = new(size) },
            Components =
            {
                new Image { TakesRays = false },
                figure,
                new DiceSpine
                {
                    skeletonAnimation = figure,
                    dimObj = one,
                    dimDoubleObj = two,
                },
            },
            Children = { one, two },
        };
    }

    /// <param name="value">From 1 to 6.</param>
    public void SetValue(int value, Dice.Color color, Dice.Type style)
    {
        type = style;
        UnDim();
        SetSkin(color);
        var faces = style switch
        {
            Dice.Type.Numbers => numbers,
            Dice.Type.Dots => dots,
            Dice.Type.Double => doubles,
            _ => [],
        };
        if (faces.Length > 0)
            skeletonAnimation.Play(faces[value - 1]);
    }

    public void SetSkin(Dice.Color color)
    {
        if (skeletonAnimation.Skin != $"{color}")
            skeletonAnimation.Skin = $"{color}";
    }

    public void Dim() => Show(isOne: type != Dice.Type.Double, isTwo: type == Dice.Type.Double);

    public void UnDim() => Show(isOne: false, isTwo: false);

    void Show(bool isOne, bool isTwo)
    {
        dimObj.SetActive(isOne);
        dimDoubleObj.SetActive(isTwo);
    }

    static void Veil(SceneObject on, float size, float offset) =>
        on.Children.Add(new Artwork("Dice/die-dim", size) { Transform = { AnchoredPosition = new(offset, offset * 0.76f) } });

    static string[] Faces(string style) => [.. Enumerable.Range(1, 6).Select(value => $"{style}-{value}")];
}
