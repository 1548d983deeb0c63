using System.Globalization;
using Quorzel.Interface;
using Quorzel.Models;
using Quorzel.Parties.Scripts.Controllers;
using Quorzel.Parties.Scripts.Models;

namespace Quorzel.Parties.Scripts.Views;

/// <summary>The party's part of its week: the best players, the best pair, and what all have played.</summary>
abstract class PartyStatsRenderer
{
    const int Places = 3;
    const float PictureSize = 92;

    public static SceneObject Build(Party party, PartyStatsResponse week)
    {
        var part = new Column("Party", Theme.Space.BetweenTargets) { ExpandsWidth = true };
        var stats = week.party_stats ?? new();
        part.Children.Add(
            stats.top_players.Count == 0
                ? PopupPanel.Field("NoPlayers", PopupPanel.Line("Text", "parties.stats.nobody_yet", Theme.Body1, Theme.Mist))
                : TopPlayers(party, week, stats.top_players)
        );
        if (stats.best_partners.Count > 0)
        {
            part.Children.Add(StatBlocks.Heading("parties.stats.best_pair"));
            foreach (var pair in stats.best_partners)
                part.Children.Add(BestPartnership(party, week, pair));
        }
        var streak = stats.consecutive_wins ?? new();
        part.Children.Add(
            StatBlocks.Row(
                StatBlocks.Number("total_competitions", stats.total_competitions.ToString(CultureInfo.InvariantCulture)),
                StatBlocks.Number(
                    "best_consecutive_wins",
                    streak.best_consecutive_wins.ToString(CultureInfo.InvariantCulture),
                    [.. streak.users_ids.Select(id => StatBlocks.Find(party, week, id))]
                )
            )
        );
        return part;
    }

    /// <summary>The first in the middle, if there are three.</summary>
    static SceneObject TopPlayers(Party party, PartyStatsResponse week, List<TopPlayer> players)
    {
        var cards = players
            .Take(Places)
            .Select(player => TopPlayerRenderer.Build(player, StatBlocks.Find(party, week, player.user_id)))
            .ToList();
        if (cards.Count == Places)
            (cards[0], cards[1]) = (cards[1], cards[0]);
        var row = new Row("TopPlayers", Theme.Space.BetweenTargets, Alignment.LowerCenter) { ExpandsWidth = true };
        foreach (var card in cards)
            row.Children.Add(card);
        return row;
    }

    static SceneObject BestPartnership(Party party, PartyStatsResponse week, BestPartner pair)
    {
        var (first, second) = (StatBlocks.Find(party, week, pair.user_id), StatBlocks.Find(party, week, pair.partner_id));
        var (one, other) = (new PlayerPicture(PictureSize), new PlayerPicture(PictureSize));
        one.Component.SetUser(first);
        other.Component.SetUser(second);
        var row = new ListRow("BestPair")
        {
            Height = ListRow.TwoLines,
            Clicked = { () => PartyPopupsController.ShowPartyStatsDetails(pair.game_stats) },
        };
        row.Texts.Add(StatBlocks.Name(first, Theme.Title3, Alignment.MiddleLeft));
        row.Texts.Add(StatBlocks.Name(second, Theme.Title3, Alignment.MiddleLeft));
        row.Start = other;
        row.Start = one;
        row.End.Add(new Words("Wins", Theme.Title3.Label(Theme.BrassLight, StatBlocks.Wins(pair.wins))));
        return row;
    }
}

/// <summary>One of the three best, the first one higher and in green.</summary>
abstract class TopPlayerRenderer
{
    const float FirstHeight = 320,
        OtherHeight = 272,
        FirstPicture = 132,
        OtherPicture = 112,
        MedalSize = 60,
        NameRoom = 240;

    static readonly Surface first = new(Theme.Buttons.Green.Top, Theme.Buttons.Green.Bottom, Theme.Ivory)
    {
        Rim = Theme.Brass,
        RimWidth = 4,
    };

    public static SceneObject Build(TopPlayer topPlayer, MinUser player)
    {
        var isFirst = topPlayer.rank == 1;
        var (face, picture) = (new RoundedImage { Radius = Theme.Radius.Panel }, new PlayerPicture(isFirst ? FirstPicture : OtherPicture));
        (isFirst ? first : Theme.Row).Cover(face);
        picture.Component.SetUser(player);
        var medal = new Icon(null, SkiaSharp.SKColors.White, MedalSize) { Transform = { AnchorMin = new(1, 1), AnchorMax = new(1, 1) } };
        medal.Image.Sprite = Resources.Load<Sprite>(
            topPlayer.rank switch
            {
                1 => "Marks/badge-gold",
                2 => "Marks/badge-silver",
                _ => "Marks/badge-bronze",
            }
        );
        medal.Components.Add(new LayoutElement { IgnoresLayout = true });
        picture.Children.Add(medal);
        var height = isFirst ? FirstHeight : OtherHeight;
        var name = StatBlocks.Name(player, Theme.Title3, Alignment.MiddleCenter);
        name.Components.Add(new LayoutElement { Width = NameRoom });
        var card = new Column("TopPlayer", Theme.Space.Step, Alignment.MiddleCenter)
        {
            Height = height,
            Width = 0,
            Grows = true,
            Components = { face },
            Children =
            {
                picture,
                name,
                new Words(
                    "Score",
                    (isFirst ? Theme.Subtitle3 : Theme.Caption2).Label(
                        isFirst ? Theme.BrassLight : Theme.Mist,
                        StatBlocks.Wins(topPlayer.total_competition_wins)
                    )
                ),
            },
        };
        if (topPlayer.competition_game_stats.Count > 0)
            card.Components.Add(
                new Button
                {
                    Target = face,
                    Tints = ButtonFace.Tints,
                    Clicked = { () => PartyPopupsController.ShowPartyStatsDetails(topPlayer.competition_game_stats) },
                }
            );
        return card;
    }
}
