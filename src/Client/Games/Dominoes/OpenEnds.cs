/*
 * Shows the outer number at each end of the chain, read anew on each change of the game state or
 * the chain. OpenEnds takes the numbers from the chain and passes them to two HalfTile components,
 * which draw them as pips. A HalfTile builds its nine pips once and afterwards only switches them
 * on and off.
 */
using Quorzel.Interface;

namespace Quorzel.Games.Dominoes;

/// <summary>The two open numbers as halves of tiles, for whoever has lost the ends of a long line.</summary>
sealed class OpenEnds : StateWidget
{
    protected override string[] events { get; } = ["change:gs", "change:gs:chain"];

    public required HalfTile Left { get; init; }
    public required HalfTile Right { get; init; }

    public static SceneObject Build()
    {
        // Built ahead of the row, since each half serves twice: as a child of the row and as the
        // component that OpenEnds keeps.
        var (left, right) = (HalfTile.Build("Left"), HalfTile.Build("Right"));
        return new Row("OpenEnds", spacing: Theme.Space.BetweenTargets, Alignment.MiddleCenter)
        {
            Components =
            {
                Theme.Panel.Image(Theme.Radius.Button),
                new OpenEnds { Left = left.Get<HalfTile>()!, Right = right.Get<HalfTile>()! },
            },
            Children =
            {
                new Words("Name", Theme.Body2, Theme.Mist) { Term = "dominoes.ends" },
                left,
                right,
            },
        };
    }

    public override void Change()
    {
        var chain = DominoesHelper.Chain();
        // The chain is stored as it lies, so the free halves are A of the first tile and B of the
        // last. A single tile (3, 5) shows 3 and 5.
        Left.Show(chain.Count == 0 ? null : chain[0].A);
        Right.Show(chain.Count == 0 ? null : chain[^1].B);
    }
}

/// <summary>
/// Takes numbers from 0 to 6, the range of its table of pips.
/// </summary>
sealed class HalfTile : Component
{
    const float Size = 64,
        Radius = 14,
        PipSize = 13,
        Apart = 19;

    /// <summary>Where there are pips, for each number of them: a bit for each place, line by line.</summary>
    static readonly int[] pips = [0, 0b_000_010_000, 0b_100_000_001, 0b_100_010_001, 0b_101_000_101, 0b_101_010_101, 0b_101_101_101];

    public static SceneObject Build(string name)
    {
        var half = new SceneObject(name)
        {
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.CardPaper,
                    Radius = Radius,
                    TakesRays = false,
                },
                new LayoutElement { PreferredWidth = Size, PreferredHeight = Size },
                new HalfTile(),
            },
        };
        // The order of the children is the place number that Show uses, so nothing may be put in
        // front of the pips. Place 0 lies at (-19, 19), place 4 in the middle and place 8 at (19,
        // -19).
        for (var place = 0; place < 9; place++)
            half.Children.Add(
                new SceneObject("Pip")
                {
                    Transform = { AnchoredPosition = new((place % 3 - 1) * Apart, (1 - place / 3) * Apart), Size = new(PipSize) },
                    Components =
                    {
                        new RoundedImage
                        {
                            Color = Theme.Ink,
                            Radius = Corners.Pill,
                            TakesRays = false,
                        },
                    },
                }
            );
        return half;
    }

    /// <param name="number">None while no tile lies there.</param>
    public void Show(int? number)
    {
        // A blank half and a missing tile both show no pips. Only the colour tells them apart.
        Object.Get<RoundedImage>()!.Color = number is null ? Theme.Reef : Theme.CardPaper;
        // The lowest bit is place 0. For 2 the bits 0 and 8 are set, which gives two opposite
        // corners.
        for (var place = 0; place < 9; place++)
            Object.Children[place].SetActive((pips[number ?? 0] >> place & 1) == 1);
    }
}
