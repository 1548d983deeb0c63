/*
 * A button with the picture and name of one player, used by the popups that ask for partners.
 * ForOthers creates the tiles without seats, Grid lays them out in threes, and Show must then give
 * each its real seat and user before Seat means anything. The tile doesn't decide whether it is
 * chosen: its owner switches YellowBorder and listens to Clicked.
 */
using System.Globalization;
using Quorzel.Interface;

namespace Quorzel;

/// <summary>One of the others at the table, to be chosen as partner.</summary>
sealed class PlayerTile : GenericButton
{
    const int Columns = 3;
    const float PictureSize = 112,
        TileHeight = 196,
        Gap = Theme.Space.BetweenTargets,
        RimWidth = 6,
        SmallestName = 18;

    readonly PlayerPicture picture = new(PictureSize);
    readonly PlayerName name = new(Theme.Caption1)
    {
        Component = { smallestSize = SmallestName },
        Transform = { Size = new(TileWidth - 16, 40) },
    };

    /// <param name="place">Counted from the player.</param>
    PlayerTile(int place)
        : base("Player" + place.ToString(CultureInfo.InvariantCulture), new VerticalGroup { Padding = new(8), Spacing = 8 })
    {
        Surface = Theme.Row with { Rim = Theme.Line, RimWidth = Theme.Hairline };
        // A press chooses the player, and does not tell about him.
        picture.Rim.TakesRays = false;
        Children.Add(picture);
        Children.Add(name);
        // The fixed preferred size, with a priority above the usual, keeps a long name from
        // widening its tile; the text can shrink down to SmallestName instead.
        name.Components.Add(
            new LayoutElement
            {
                PreferredWidth = TileWidth - 16,
                PreferredHeight = 40,
                LayoutPriority = 2,
            }
        );
        YellowBorder.Transform.Fill();
        // Added last, so that the border is drawn over picture and name. It ignores the layout, or
        // the vertical group would stack it below them, and it takes no rays, so presses still
        // reach the tile.
        Children.Add(YellowBorder);
    }

    /// <summary>Shown while the player is chosen.</summary>
    public SceneObject YellowBorder { get; } =
        new("YellowBorder")
        {
            ActiveSelf = false,
            Components =
            {
                new RoundedImage
                {
                    IsHollow = true,
                    Radius = Theme.Radius.Button,
                    OutlineColor = Theme.Brass,
                    OutlineWidth = RimWidth,
                    TakesRays = false,
                },
                new LayoutElement { IgnoresLayout = true },
            },
        };

    /// <summary>A real seat.</summary>
    public int Seat { get; private set; }

    /// <summary>
    /// Three tiles and the two gaps between them fill the room exactly. Were the room 620 and the
    /// gap 10, a tile would be 630 / 3 - 10 = 200, and 3 * 200 + 2 * 10 = 620.
    /// </summary>
    static float TileWidth => (TablePopup.Room + Gap) / Columns - Gap;

    /// <summary>One for each of the others, in the order of their seats.</summary>
    public static PlayerTile[] ForOthers(int players) =>
        [.. Enumerable.Range(1, players - 1).Select(static place => new PlayerTile(place))];

    public static SceneObject Grid(PlayerTile[] tiles)
    {
        var cells = ReadingGrid.Of(Columns, new(TileWidth, TileHeight), Gap);
        cells.Alignment = Alignment.UpperCenter;
        var grid = new SceneObject("Players") { Components = { cells } };
        foreach (var tile in tiles)
            grid.Children.Add(tile);
        return grid;
    }

    /// <summary>
    /// May be called again whenever the seats change. A seat without a readable user gets an empty
    /// MinUser, so picture and name of the former one don't stay.
    /// </summary>
    public void Show(int seat)
    {
        Seat = seat;
        var player = Json.Read<Quorzel.Models.MinUser>(GameStore.GetPlayer(seat)) ?? new();
        picture.Component.SetUser(player);
        name.Component.SetUser(player, ItemsHelpers.DARK_BACKGROUND);
    }
}
