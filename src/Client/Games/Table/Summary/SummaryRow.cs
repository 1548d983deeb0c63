/*
 * Builds one row of the summary as a scene object. The constructor makes a cell for each place
 * inside a group that takes the free width, and AddScore then appends the score behind it. The
 * number of places decides the form: a single player has a small picture beside the name, partners
 * have larger ones above their names.
 */
using Newtonsoft.Json.Linq;
using Quorzel.Interface;

namespace Quorzel;

/// <summary>A player, or partners side by side, with what they have reached.</summary>
sealed class SummaryRow : KitObject
{
    const float ScoreWidth = 190, NameHeight = 48;
    const float PartnerPicture = 144, PartnerName = 200, SinglePicture = 96, SingleName = 320;

    /// <param name="index">The seat by which the final result names the row.</param>
    /// <param name="places">The real seats of the players.</param>
    public SummaryRow(int index, int[] places) : base($"Team{index}")
    {
        var players = new SceneObject("Players")
        {
            Components =
            {
                new HorizontalGroup { Alignment = Alignment.MiddleCenter, Spacing = Theme.Space.Step },
                new ReadingOrder(),
                new LayoutElement { FlexibleWidth = 1 },
            },
        };
        // Places [1, 3] give two cells in the form for partners, and [2] gives one in the form for
        // a single player.
        foreach (var place in places)
            players.Children.Add(Player(place, isAlone: places.Length == 1));
        Components.Add(new RoundedImage { Color = Theme.Reef, Radius = Theme.Radius.Panel });
        Components.Add(new HorizontalGroup { Alignment = Alignment.MiddleCenter, Padding = new(Theme.Space.BetweenBlocks, places.Length == 1 ? 16 : 28) });
        Components.Add(new ReadingOrder());
        Children.Add(players);
    }

    /// <summary>
    /// Meant to be called once per row, as each call appends another label.
    /// </summary>
    public void AddScore(string? text, bool hasWon)
    {
        // In a game without scores no column is added at all, so the players have the whole width.
        if (!GameStore.IsWithoutScores())
        {
            Children.Add(new SceneObject("FinalScore")
            {
                Components =
                {
                    Theme.Display2.Label(hasWon ? DesignConsts.GREEN : DesignConsts.LIGHT_GRAY, text ?? ""),
                    new LayoutElement { MinWidth = ScoreWidth, PreferredWidth = ScoreWidth },
                },
            });
        }
    }

    /// <summary>Rows of single players are many, and lower.</summary>
    static SceneObject Player(int place, bool isAlone)
    {
        // A seat without a player's data gets an empty object, so its cell is still drawn and the
        // row keeps its form.
        var player = GameStore.GetPlayer(place) as JObject ?? [];
        var picture = new PlayerPicture(isAlone ? SinglePicture : PartnerPicture);
        // Marks the player's own picture. Whether they play is asked first, so that a watcher has
        // no picture marked.
        if (GameStore.IAmPlaying() && place == GameStore.GetMyIndex())
            picture.Rim.OutlineColor = Theme.Brass;
        var size = new System.Numerics.Vector2(isAlone ? SingleName : PartnerName, NameHeight);
        var name = new PlayerName(Theme.Body2_Bold, alignment: isAlone ? Alignment.MiddleLeft : Alignment.MiddleCenter)
        {
            Component = { shortens = true },
            Transform = { Size = size },
        };
        // Holds each name to the same width, whatever its length, with a priority meant to outrank
        // the label's own wish; longer names are shortened.
        name.Components.Add(new LayoutElement { PreferredWidth = size.X, PreferredHeight = size.Y, LayoutPriority = 2 });
        LinearGroup group = isAlone ? new HorizontalGroup { Spacing = Theme.Space.BetweenBlocks } : new VerticalGroup { Spacing = Theme.Space.Step };
        group.Alignment = Alignment.MiddleCenter;
        var seat = new SceneObject($"Player{place}") { Components = { group, new ReadingOrder() }, Children = { picture, name } };
        picture.Component.SetUserWithTag(player, $"SummaryPlayer{place}");
        name.Component.SetUser(player, ItemsHelpers.LIGHT_BACKGROUND);
        return seat;
    }
}
