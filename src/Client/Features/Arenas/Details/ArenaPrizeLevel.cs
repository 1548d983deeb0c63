using System.Numerics;
using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel;

/// <summary>The prizes of ranks that stand together, a chest for each of them.</summary>
sealed class ArenaPrizeLevel : Component
{
    const int Large = 4,
        Small = 7;
    const float Width = Theme.CanvasWidth - 2 * Theme.Space.ScreenMargin - 2 * Theme.Space.Inside,
        LargeHeight = 196;
    const double Rising = 0.35;

    public required VerticalGroup Place { get; init; }
    public required TransparencyGroup Fade { get; init; }

    public static SceneObject Build(Arena.WinnersCategory category, Action<ArenaPrizeGridItem> onClick)
    {
        var columns = category.show_badge ? Large : Small;
        var side = (Width - (columns - 1) * Theme.Space.BetweenTargets) / columns;
        var cells = new SceneObject("Cells")
        {
            Components =
            {
                ReadingGrid.Of(columns, new Vector2(side, category.show_badge ? LargeHeight : side), Theme.Space.BetweenTargets),
            },
        };
        foreach (var range in category.reward_bundle_ranges ?? [])
        {
            for (var rank = range.min_rank; rank <= range.max_rank; rank++)
                cells.Children.Add(ArenaPrizeGridItem.Build(category.show_badge ? rank : null, range.reward_bundle ?? new(), onClick));
        }
        var level = new ArenaPrizeLevel
        {
            Place = new() { ExpandsWidth = true },
            Fade = new(),
        };
        var title = Theme.Title1.Label(Theme.BrassLight, I18n.T(category.name ?? ""));
        title.Wraps = false;
        return new("PrizeLevel")
        {
            Components = { level, level.Place, level.Fade },
            Children =
            {
                new Column("Panel", 12)
                {
                    Padding = new(Theme.Space.Inside, Theme.Space.Inside, 20, Theme.Space.Inside),
                    ExpandsWidth = true,
                    Components = { Theme.Panel.Image(Theme.Radius.Panel) },
                    Children = { new Words("Title", title, atStart: true), cells },
                },
            },
        };
    }

    public void Enter(double after) => ArenaPage.Rise(Place, Fade, Rising, after);
}
