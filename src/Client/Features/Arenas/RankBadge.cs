/*
 * Hangs a small picture with a number on it in the upper corner where reading begins. Build lays
 * it out and fills it through Show, which can be called again on the same badge when the rank
 * changes.
 */
using System.Globalization;
using Quorzel.Interface;

namespace Quorzel;

/// <summary>A rank on gold or silver, in the corner of what it belongs to.</summary>
sealed class RankBadge : Component
{
    public required Image badgeImage { get; init; }
    public required Label rankText { get; init; }

    public static RankBadge Build(int rank, float size)
    {
        var badge = new RankBadge
        {
            badgeImage = new() { TakesRays = false },
            rankText = Theme.Title3.Label(Theme.Ink),
        };
        // Left corner, or the right one in a language read from right to left; inwards then turns
        // the offset round. A size of 40 puts the badge 24 in from the side and 24 down.
        var (corner, inwards) = I18n.IsCurrentLangRTL() ? (1, -1) : (0, 1);
        _ = new SceneObject("Badge")
        {
            Transform =
            {
                AnchorMin = new(corner, 1),
                AnchorMax = new(corner, 1),
                Size = new(size),
                AnchoredPosition = new(inwards * (size / 2 + 4), -size / 2 - 4),
            },
            Components =
            {
                badge.badgeImage,
                badge,
                new LayoutElement { IgnoresLayout = true },
            },
            Children = { new Filling("Rank", badge.rankText, new Upright()) },
        };
        badge.Show(rank);
        return badge;
    }

    public void Show(int rank)
    {
        badgeImage.Sprite = Resources.Load<Sprite>("Arenas/" + (rank == 1 ? "badge-gold" : "badge-silver"));
        rankText.Text = rank.ToString(CultureInfo.InvariantCulture);
    }
}
