using Quorzel.Interface;
using Quorzel.Models;

namespace Quorzel;

/// <summary>The chest of one rank. A press tells what is in it.</summary>
sealed class ArenaPrizeGridItem : Component
{
    const float LargePicture = 148,
        SmallPicture = 88,
        BadgeSize = 72;

    public required RewardBundle prizeBundle { get; init; }

    /// <summary>Above it is told what the chest holds.</summary>
    public SceneObject Top { get; } =
        new("Top")
        {
            Transform = { AnchorMin = new(0.5f, 1), AnchorMax = new(0.5f, 1) },
            Components = { new LayoutElement { IgnoresLayout = true } },
        };

    /// <param name="rank">None for those who only took part.</param>
    public static SceneObject Build(int? rank, RewardBundle bundle, Action<ArenaPrizeGridItem> onClick)
    {
        var cell = new ArenaPrizeGridItem { prizeBundle = bundle };
        var size = rank is null ? SmallPicture : LargePicture;
        var button = new GenericButton("Prize")
        {
            Surface = Theme.Row,
            Padding = default,
            Components = { cell },
            Children =
            {
                new Artwork(
                    "Roads/"
                        + rank switch
                        {
                            1 => "chest-pearl",
                            null => "chest-wood",
                            _ => "chest-brass",
                        },
                    size,
                    name: "Chest"
                ),
            },
        };
        button.Children.Add(cell.Top);
        button.Component.OnClick(() => onClick(cell));
        if (rank == 1)
            button.Children.Add(WinnerRim.Build());
        if (rank is { } place)
            button.Children.Add(RankBadge.Build(place, BadgeSize).Object);
        return button;
    }
}
