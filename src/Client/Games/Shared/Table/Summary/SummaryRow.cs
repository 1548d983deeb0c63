/*
 * Builds one row of the final table: the seats of a FinalRow side by side and, unless the game
 * goes without scores, a column with their shared score. The constructor picks the measures by the
 * number of seats, and Player builds each seat, with Season below it where the game has one. The
 * plate behind the score is transparent until ColourGround is called, which recolours the plate
 * and the number and so gives the row its other look.
 */
using System.Globalization;
using Newtonsoft.Json.Linq;
using Quorzel.Interface;
using SkiaSharp;

namespace Quorzel;

/// <summary>A player, or partners side by side, with what they have reached.</summary>
sealed class SummaryRow : Row
{
    const float NameHeight = 48,
        SmallestName = 26;

    readonly RoundedImage ground = new() { Color = Theme.Reef, Radius = Theme.Radius.Panel };
    readonly RoundedImage plate = new() { Color = SKColors.Transparent, Radius = Theme.Radius.Button };
    /// <summary>
    /// Made even when the game has no scores and the label is never added, so ColourGround can set
    /// its colour without asking.
    /// </summary>
    readonly Label number;

    /// <summary>Those who play alone need many rows, and partners much width.</summary>
    readonly record struct Sizes(float Picture, float Name, float Score, float Above, TypeStyle Number)
    {
        /// <summary>
        /// Three seats take the last case, and so does any other number: the names shrink to 164 so
        /// that they fit side by side.
        /// </summary>
        public static Sizes For(int players) =>
            players switch
            {
                1 => new(96, 320, 190, 16, Theme.Display2),
                2 => new(144, 200, 190, 28, Theme.Display2),
                _ => new(128, 164, 180, 28, Theme.Display3),
            };
    }

    public SummaryRow(FinalRow row)
        : base($"Team{row.Index}", alignment: Alignment.MiddleCenter)
    {
        var sizes = Sizes.For(row.Seats.Length);
        number = sizes.Number.Label(row.HasWon ? DesignConsts.GREEN : DesignConsts.LIGHT_GRAY, row.Score);
        number.Wraps = false;
        // The seats take the width that the score's column leaves.
        var players = new Row("Players", Theme.Space.Step, Alignment.MiddleCenter) { Grows = true };
        foreach (var seat in row.Seats)
            players.Children.Add(Player(seat, sizes, isAlone: row.Seats.Length == 1));
        Padding = new(Theme.Space.BetweenBlocks, sizes.Above);
        Components.Add(ground);
        Children.Add(players);
        if (!GameStore.IsWithoutScores())
        {
            Children.Add(
                new Column("FinalScore")
                {
                    ExpandsWidth = true,
                    Width = sizes.Score,
                    Components = { plate },
                    Children = { new Words("ScoreText", number) },
                }
            );
        }
    }

    /// <summary>As the older summary has it: the colour lies behind the score, and winners have a rim.</summary>
    public void ColourGround(bool hasWon)
    {
        (plate.Color, number.Color) = (hasWon ? DesignConsts.GREEN : DesignConsts.RED, Theme.Ink);
        if (hasWon)
            (ground.OutlineColor, ground.OutlineWidth) = (Theme.Brass, Theme.Hairline * 2);
    }

    static SceneObject Player(int place, Sizes sizes, bool isAlone)
    {
        // A seat without a JObject gets an empty one, and its points then read as missing.
        var player = GameStore.GetPlayer(place) as JObject ?? [];
        var picture = new PlayerPicture(sizes.Picture);
        if (GameStore.IAmPlaying() && place == GameStore.GetMyIndex())
            picture.Rim.OutlineColor = Theme.Brass;
        var name = new PlayerName(Theme.Body2_Bold, alignment: isAlone ? Alignment.MiddleLeft : Alignment.MiddleCenter)
        {
            Component = { smallestSize = SmallestName },
            Transform = { Size = new(sizes.Name, NameHeight) },
        };
        // The layout is told the same measures as the box itself, so the room for a name does not
        // depend on how long it is.
        name.Components.Add(
            new LayoutElement
            {
                PreferredWidth = sizes.Name,
                PreferredHeight = NameHeight,
                LayoutPriority = 2,
            }
        );
        // A lone player has his name beside the picture, which keeps the row low; partners have
        // theirs below, which keeps each of them narrow.
        LinearGroup group = isAlone
            ? new HorizontalGroup { Spacing = Theme.Space.BetweenBlocks }
            : new VerticalGroup { Spacing = Theme.Space.Step };
        group.Alignment = Alignment.MiddleCenter;
        var seat = new SceneObject($"Player{place}") { Components = { group, new ReadingOrder() }, Children = { picture, name } };
        if (GameStore.IsZozura())
            seat.Children.Add(Season(place, player));
        picture.Component.SetUserWithTag(player, $"SummaryPlayer{place}");
        name.Component.SetUser(player, ItemsHelpers.LIGHT_BACKGROUND);
        return seat;
    }

    /// <summary>What the game has brought the player in the ranked season, and what he has there now.</summary>
    static SceneObject Season(int place, JObject player)
    {
        // The changes are listed by seat. The result is null if the value is not an array, if the
        // array is too short or if the entry is null.
        var gained = (int?)(GameStore.Read("new_points") as JArray)?.ElementAtOrDefault(place);
        // The format has parts for above, below and at zero: 12 gives "+12", -5 gives "-5" and 0
        // gives "0". An unknown change gives empty text, and only a gain is mint.
        var (change, points) = (
            Theme.Body2_Bold.Label(gained > 0 ? Theme.Mint : Theme.Coral, gained?.ToString("+0;-0;0", CultureInfo.InvariantCulture) ?? ""),
            Theme.Body2.Label(Theme.Mist, player["points"].ToText())
        );
        change.Wraps = points.Wraps = false;
        return new Row("Season", Theme.Space.BetweenTargets, Alignment.MiddleCenter)
        {
            Children = { new Words("RankScore", change), new Words("RankPoints", points) },
        };
    }
}
