using System.Numerics;
using Quorzel.Games.SpecialMoments;
using Quorzel.Interface;

[assembly: AtLoad<Quorzel.MovingTables>]

namespace Quorzel;

/// <summary>Tables that players can own, with something alive in their corners. The rest stands still: who plays on them shall not pay for it.</summary>
abstract class MovingTables : IAtLoad
{
    /// <summary>What keeps its shape of the cloth, and how far from its corners something stands.</summary>
    const float Corner = 330,
        Inset = 56,
        AtUpperEdge = 530,
        ThingSize = 104;

    const float PixelsPerUnit = 100;

    static readonly Vector2 upright = new(912, 1190),
        wide = new(1720, 820);

    public static void AtLoad()
    {
        Add("lanterns", "midnight", "lantern", "sparks");
        Add("roses", "pomegranate", "rose", "roses");
    }

    static void Add(string name, string cloth, string thing, string look)
    {
        Resources.Register(
            new Template($"Tables/Moving/{name}", () =>
                Build(Resources.Load<Sprite>("Tables/" + cloth)!.WithBorder(new(Corner)), upright, thing, look)
            )
        );
        Resources.Register(
            new Template($"Tables/Moving/{name}-wide", () => Build(Resources.Load<Sprite>($"Tables/{cloth}-wide")!, wide, thing, look))
        );
    }

    static SceneObject Build(Sprite cloth, Vector2 size, string thing, string look)
    {
        var table = new SceneObject("Cloth")
        {
            Transform = { LocalScale = new(1 / PixelsPerUnit), Size = size },
            Components =
            {
                new Image { Sprite = cloth, TakesRays = false },
            },
        };
        var corner = size / 2 - new Vector2(Inset);
        Vector2[] places = [corner * new Vector2(-1, 1), corner, corner * new Vector2(1, -1), -corner];
        // In a broad window the frame and the hand stand there.
        if (TableLayout.FillsWindow)
            places = [new(-AtUpperEdge, corner.Y), new(AtUpperEdge, corner.Y)];
        foreach (var place in places)
        {
            var sparks = MomentLook
                .All.First(known => known.Name == look)
                .Particles(ThingSize, new(0.05f, 0.3f), new(0.08f, 0.18f), new(1, 2), rate: 3, area: new(0.6f));
            (sparks.PlayWhenEnabled, sparks.Most) = (true, 8);
            table.Children.Add(
                new Artwork("Gifts/" + thing, ThingSize)
                {
                    Transform = { AnchoredPosition = place },
                    Children = { new("Sparks") { Components = { sparks } } },
                }
            );
        }
        return new("MovingTable") { Children = { table } };
    }
}
