using System.Globalization;
using Quorzel.Interface;
using Quorzel.Parties.Scripts.Controllers;
using Quorzel.Parties.Scripts.Models;

namespace Quorzel.Parties.Scripts.Views;

/// <summary>The player's own part of the party's week.</summary>
abstract class UserStatsRenderer
{
    public static SceneObject Build(Party party, PartyStatsResponse week)
    {
        var mine = week.user_stats ?? new();
        var part = new Column("Mine", Theme.Space.BetweenTargets)
        {
            ExpandsWidth = true,
            Children =
            {
                StatBlocks.Heading("parties.user_stats"),
                StatBlocks.Row(
                    StatBlocks.Number("played_games", Or(mine.played_games, "")),
                    StatBlocks.Number("wins_percentage", Or(mine.wins_percentage, "%")),
                    StatBlocks.Number("best_consecutive_wins", Or(mine.best_consecutive_wins, ""))
                ),
            },
        };
        var records = RecordsOf(party, mine);
        if (records.Count == 0)
        {
            part.Children.Add(PopupPanel.Field("NoRecords", PopupPanel.Line("Text", "parties.user_stats.alone", Theme.Body1, Theme.Mist)));
            return part;
        }
        part.Children.Add(StatBlocks.Heading("parties.user_stats.against"));
        foreach (var record in records)
            part.Children.Add(FaceOffsRenderer.Build(party, week, record));
        return part;
    }

    /// <summary>Whoever the player has not met yet stands there with nothing won or lost.</summary>
    internal static List<OpponentRecord> RecordsOf(Party party, UserStats mine) =>
        [
            .. mine.opponent_records,
            .. party
                .party_users.Where(member =>
                    member.Id != SignedIn.User?.id && !mine.opponent_records.Exists(record => record.opponent_id == member.Id)
                )
                .Select(member => new OpponentRecord { opponent_id = member.Id }),
        ];

    static string Or(float value, string unit) => value == 0 ? "-" : value.ToString(CultureInfo.InvariantCulture) + unit;
}

/// <summary>How often the player has won against another member.</summary>
abstract class FaceOffsRenderer
{
    const float PictureSize = 92,
        BarWidth = 240,
        BarHeight = 20;

    public static SceneObject Build(Party party, PartyStatsResponse week, OpponentRecord record)
    {
        var opponent = StatBlocks.Find(party, week, record.opponent_id);
        var (picture, (won, lost)) = (new PlayerPicture(PictureSize), (record.wins_against, record.losses_against));
        picture.Component.SetUser(opponent);
        var color =
            won > lost ? DesignConsts.GREEN_TEXT
            : won < lost ? DesignConsts.RED_TEXT
            : Theme.Ivory;
        var row = new ListRow("FaceOff") { Start = picture, Texts = { StatBlocks.Name(opponent, Theme.Title3, Alignment.MiddleLeft) } };
        row.End.Add(Bar(won + lost == 0 ? 0 : (float)won / (won + lost), won >= lost ? Theme.Mint : Theme.Mist));
        row.End.Add(
            new("Score")
            {
                Components =
                {
                    Theme.Title3.Label(color, string.Create(CultureInfo.InvariantCulture, $"{won} : {lost}")),
                    new LayoutElement { MinWidth = 110 },
                },
            }
        );
        if (record.game_stats.Count > 0)
            row.Clicked.Add(() => PartyPopupsController.ShowUserStatsDetails(record.game_stats, record.opponent_id));
        else
            row.Button.Enabled = false;
        return row;
    }

    static SceneObject Bar(float share, SkiaSharp.SKColor color) =>
        new("Bar")
        {
            Components =
            {
                new RoundedImage
                {
                    Color = Theme.Night,
                    Radius = Corners.Pill,
                    TakesRays = false,
                },
                new LayoutElement
                {
                    Width = BarWidth,
                    Height = BarHeight,
                    FlexibleHeight = 0,
                },
            },
            Children =
            {
                new SceneObject("Fill")
                {
                    Transform =
                    {
                        AnchorMin = default,
                        AnchorMax = new(share, 1),
                        SizeDelta = default,
                    },
                    Components =
                    {
                        new RoundedImage
                        {
                            Color = color,
                            Radius = Corners.Pill,
                            TakesRays = false,
                        },
                    },
                },
            },
        };
}
